/*
 * Lists two languages as buttons and passes the pressed one's code to the shared texts. The check
 * mark and the pressed state follow the translate service's current language, not the press, so
 * they move only once that signal has changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { CurrentTexts } from '@app/core/translation/current-texts';
import { Page } from '@app/ui/page/page';
import { Row } from './row';
import { Rows } from './rows';

/** Chooses the language of the phone app. */
@Component({
  selector: 'quorvane-app-account-language',
  imports: [Page, Row, Rows],
  template: `
    <quorvane-page heading="employeeArea.app.account.language">
      <quorvane-rows>
        @for (language of languages; track language.code) {
          @let isCurrent = language.code === currentLang();
          <button
            type="button"
            quorvaneRow
            [heading]="language.name"
            [attr.lang]="language.code"
            [attr.aria-pressed]="isCurrent"
            (click)="texts.choose(language.code)"
          >
            <span [class.im-check]="isCurrent"></span>
          </button>
        }
      </quorvane-rows>
    </quorvane-page>
  `,
  styles: `
    .im-check {
      color: var(--brand);
      font-size: 22px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Language {
  protected readonly texts = inject(CurrentTexts);
  protected readonly currentLang = inject(TranslateService).currentLang;
  /**
   * The code is compared with currentLang, passed to choose and set as the lang attribute, so it
   * must match the code the translate service uses. The names are plain texts, not keys: the row's
   * translate pipe by default gives back what it has no translation for.
   */
  protected readonly languages = [
    { code: 'fr', name: 'Français' },
    { code: 'en', name: 'English' },
  ];
}
