import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AddressSample } from './address-sample';
import { BankSample } from './bank-sample';
import { ButtonsSample } from './buttons-sample';
import { CardsSample } from './cards-sample';
import { DialogSample } from './dialog-sample';
import { FieldsSample } from './fields-sample';
import { FilesSample } from './files-sample';
import { HelpButtonSample } from './help-button-sample';
import { IconsSample } from './icons-sample';
import { PhoneSample } from './phone-sample';
import { PopupsSample } from './popups-sample';

/** What screens are made of, on one page. A new widget gets a section of its own here. */
@Component({
  selector: 'quorvane-samples',
  imports: [
    AddressSample,
    BankSample,
    ButtonsSample,
    CardsSample,
    DialogSample,
    FieldsSample,
    FilesSample,
    HelpButtonSample,
    IconsSample,
    PhoneSample,
    PopupsSample,
  ],
  template: `
    <main class="page-width">
      <h1>Samples</h1>
      <quorvane-buttons-sample />
      <quorvane-fields-sample />
      <quorvane-bank-sample />
      <quorvane-address-sample />
      <quorvane-phone-sample />
      <quorvane-files-sample />
      <quorvane-cards-sample />
      <quorvane-popups-sample />
      <quorvane-dialog-sample />
      <quorvane-help-button-sample />
      <quorvane-icons-sample />
    </main>
  `,
  styles: `
    main {
      padding: 32px 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Samples {}
