import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ButtonsSample } from './buttons-sample';
import { CardsSample } from './cards-sample';
import { FieldsSample } from './fields-sample';
import { IconsSample } from './icons-sample';
import { PopupsSample } from './popups-sample';

/** What screens are made of, on one page. A new widget gets a section of its own here. */
@Component({
  selector: 'quorvane-samples',
  imports: [ButtonsSample, CardsSample, FieldsSample, IconsSample, PopupsSample],
  template: `
    <main class="page-width">
      <h1>Samples</h1>
      <quorvane-buttons-sample />
      <quorvane-fields-sample />
      <quorvane-cards-sample />
      <quorvane-popups-sample />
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
