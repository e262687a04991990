import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { PopupService } from '@app/core/popup/popup-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { TranslateService } from '@ngx-translate/core';

const teletransmissionTexts = 'employeeArea.account.beneficiary.popup.teletransmission';

/** What several screens of the member's space offer alike. */
@Injectable({ providedIn: 'root' })
export class EmployeeAreaService {
  private readonly translate = inject(TranslateService);
  private readonly popups = inject(PopupService);
  private readonly router = inject(Router);

  /** Asks whether to switch a person's teletransmission, then opens the request for it. */
  changeTeletransmission(isActive: boolean, firstname: string): void {
    const action = isActive ? 'actionDisabled' : 'actionEnabled';
    const text = (name: string) =>
      this.translate.instant(`${teletransmissionTexts}.${action}.${name}`) as string;
    const label = (name: string) =>
      this.translate.instant(`word.teletransmission.${action}.${name}`) as string;
    const paragraphs = ['paragraphe1', 'paragraphe2', ...(isActive ? [] : ['paragraphe3'])];

    void this.popups.showPopup(
      text('title'),
      [...paragraphs.map(text), `<strong>${text('question')}</strong>`]
        .map((paragraph) => `<p>${paragraph}</p>`)
        .join(''),
      isActive
        ? 'employeeArea-popup-teletransmission employeeArea-popup-login'
        : 'employeeArea-popup-teletransmission-on',
      [
        {
          text: label('cancel'),
          role: 'cancel',
          cssClass: isActive ? 'button-default' : 'btn-default',
        },
        { text: label('ok'), role: 'confirm', cssClass: 'button-positive' },
      ],
      ({ role }) => {
        if (role !== 'confirm') return;
        const change = isActive ? 0 : 1;
        void this.router.navigate([
          '/mon-espace/mes-demandes',
          EDIT_PROFILE_SLUG,
          change,
          firstname,
        ]);
      },
    );
  }
}
