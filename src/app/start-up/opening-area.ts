import { ChangeDetectionStrategy, Component, DOCUMENT, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { rootClass } from '@app/core/platform/root-class';
import { BrandLogo } from '@app/frame/logos/brand-logo';

/** The brand and a sign of loading, or of its failure, over the whole page. What opens quickly never shows it. */
@Component({
  selector: 'quorvane-opening-area',
  imports: [BrandLogo, TranslatePipe],
  template: `
    <quorvane-brand-logo />
    @if (hasFailed()) {
      <p>{{ 'list.failed' | translate }}</p>
      <button type="button" class="btn btn-primary" (click)="window.location.reload()">
        {{ 'list.retry' | translate }}
      </button>
      <a class="btn btn-link" href="#/login">{{ 'Se déconnecter' | translate }}</a>
    } @else {
      <span class="bar"></span>
      <p class="soft">{{ 'Chargement...' | translate }}</p>
    }
  `,
  styleUrl: './opening-area.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OpeningArea {
  readonly hasFailed = input(false);
  protected readonly window = inject(DOCUMENT).defaultView!;

  constructor() {
    rootClass('opens-area');
  }
}
