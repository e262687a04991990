/*
 * Picks the English or French policy by the current language. The group flag is not passed and so
 * keeps its default of false; the date stands in both branches.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PolicyEn } from './policy-en';
import { PolicyFr } from './policy-fr';

/** The policy of the second brand. */
@Component({
  selector: 'quorvane-data-sandrel',
  imports: [PolicyEn, PolicyFr],
  template: `
    @if (lang() === 'en') {
      <quorvane-policy-en updated="16/07/2019" />
    } @else {
      <quorvane-policy-fr updated="16/07/2019" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataSandrel {
  /**
   * A signal, so the policy follows a change of language.
   */
  protected readonly lang = inject(TranslateService).currentLang;
}
