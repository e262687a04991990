import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AddressSample } from './address-sample';
import { BankSample } from './bank-sample';
import { ButtonsSample } from './buttons-sample';
import { CardsSample } from './cards-sample';
import { CarouselSample } from './carousel-sample';
import { DialogSample } from './dialog-sample';
import { DocumentTileSample } from './document-tile-sample';
import { FieldsSample } from './fields-sample';
import { FilesSample } from './files-sample';
import { FoldingBlockSample } from './folding-block-sample';
import { HelpButtonSample } from './help-button-sample';
import { IconsSample } from './icons-sample';
import { InfoBulleSample } from './info-bulle-sample';
import { PhoneSample } from './phone-sample';
import { PopupsSample } from './popups-sample';
import { QuestionSample } from './question-sample';
import { SidePanelSample } from './side-panel-sample';
import { StepsSample } from './steps-sample';
import { TabsSample } from './tabs-sample';

/** What screens are made of, on one page. A new widget gets a section of its own here. */
@Component({
  selector: 'quorvane-samples',
  imports: [
    AddressSample,
    BankSample,
    ButtonsSample,
    CardsSample,
    CarouselSample,
    DialogSample,
    DocumentTileSample,
    FieldsSample,
    FilesSample,
    FoldingBlockSample,
    HelpButtonSample,
    IconsSample,
    InfoBulleSample,
    PhoneSample,
    PopupsSample,
    QuestionSample,
    RouterLink,
    SidePanelSample,
    StepsSample,
    TabsSample,
  ],
  template: `
    <main class="page-width">
      <h1>Samples</h1>
      <p>
        Whole pages, for whoever is signed in: <a routerLink="/samples/list-page">a list page</a>,
        <a routerLink="/samples/form-page">a form page</a>,
        <a routerLink="/samples/hr-page">an HR page</a>
      </p>
      <quorvane-buttons-sample />
      <quorvane-fields-sample />
      <quorvane-bank-sample />
      <quorvane-address-sample />
      <quorvane-phone-sample />
      <quorvane-files-sample />
      <quorvane-cards-sample />
      <quorvane-carousel-sample />
      <quorvane-steps-sample />
      <quorvane-folding-block-sample />
      <quorvane-question-sample />
      <quorvane-tabs-sample />
      <quorvane-document-tile-sample />
      <quorvane-info-bulle-sample />
      <quorvane-popups-sample />
      <quorvane-dialog-sample />
      <quorvane-side-panel-sample />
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
