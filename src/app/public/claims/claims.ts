/*
 * Chooses the complaints text by language and puts a link back to the login page above it in the
 * phone app. English has its own component, and every other language falls back to the French one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Page } from '@app/ui/page/page';
import { BackLink } from '../back-link';
import { ClaimsEn } from './claims-en';
import { ClaimsFr } from './claims-fr';

/** How to make a complaint, and what follows. */
@Component({
  selector: 'quorvane-claims',
  imports: [BackLink, ClaimsEn, ClaimsFr, Page],
  template: `
    <quorvane-page>
      @if (isAppMobile) {
        <quorvane-back-link to="/login" />
      }
      @if (lang() === 'en') {
        <quorvane-claims-en />
      } @else {
        <quorvane-claims-fr />
      }
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Claims {
  /**
   * A signal, read in the template: switching the language swaps the text even with OnPush.
   */
  protected readonly lang = inject(TranslateService).currentLang;
  /**
   * A plain value taken once, unlike the language.
   */
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
}
