import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { BrandLogo } from '@app/frame/logos/brand-logo';
import { rootClass } from '../core/platform/root-class';

/** The brand and a sign of loading, over the whole page. What opens quickly never shows it. */
@Component({
  selector: 'quorvane-opening-area',
  imports: [BrandLogo, TranslatePipe],
  template: `
    <quorvane-brand-logo />
    <span class="bar"></span>
    <p class="soft">{{ 'Chargement...' | translate }}</p>
  `,
  styleUrl: './opening-area.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OpeningArea {
  constructor() {
    rootClass('opens-area');
  }
}
