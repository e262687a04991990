import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { Field } from '@app/ui/field/field';
import { readerWords } from '../step/reader-words';

/**
 * Asks whether a person belongs to the Alsace-Moselle scheme: "true" or "false", as texts. Only people
 * whose fund code begins with "01" can, and nobody in the expatriate edition. The rule is the host's.
 *
 *     <quorvane-social-scheme [control]="form.controls.alsacemoselle" />
 */
@Component({
  selector: 'quorvane-social-scheme',
  imports: [Field, ReactiveFormsModule, TranslatePipe],
  template: `
    <quorvane-field
      [label]="words('membership.stepIdentity.form.alsacemoselle')"
      question="employeeArea.dashboard.marketplace.viewMore"
      [answer]="
        (words('membership.stepIdentity.form.alsacemoselle.info') | translate) +
        picture +
        link('membership.stepIdentity.form.alsacemoselle.article' | translate)
      "
    >
      <select [formControl]="control()">
        <option [ngValue]="empty()" disabled>{{ '-- Veuillez choisir --' | translate }}</option>
        <option value="true">
          {{ 'membership.stepIdentity.form.alsacemoselle.am' | translate }}
        </option>
        <option value="false">
          {{ 'membership.stepIdentity.form.alsacemoselle.as' | translate }}
        </option>
      </select>
    </quorvane-field>
  `,
  styles: ':host { display: block; margin-top: 8px; } select { max-width: 400px; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SocialScheme {
  readonly control = input.required<FormControl<string | null>>();

  private readonly article = inject(SETTINGS).localSchemeArticle;
  protected readonly words = readerWords();
  protected readonly picture =
    '<br><br><img src="/assets/icons/membership/organisationNumber03.jpg" alt="" width="320"><br>';
  /** Nothing chosen is null in some records, and an empty text in others. */
  protected readonly empty = computed(() => (this.control().value === '' ? '' : null));

  protected link(text: string): string {
    return `<a href="${this.article}" target="_blank">${text}</a>`;
  }
}
