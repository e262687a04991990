/*
 * Picks the English or French policy by the current language and gives both the same date and the
 * group flag, so a change of date has to be made in both branches.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PolicyEn } from './policy-en';
import { PolicyFr } from './policy-fr';

/** The policy of the first brand. */
@Component({
  selector: 'quorvane-data-quorvane',
  imports: [PolicyEn, PolicyFr],
  template: `
    @if (lang() === 'en') {
      <quorvane-policy-en updated="20/03/2019" [forGroup]="true" />
    } @else {
      <quorvane-policy-fr updated="20/03/2019" [forGroup]="true" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataQuorvane {
  /**
   * Any language but English gets the French text.
   */
  protected readonly lang = inject(TranslateService).currentLang;
}
