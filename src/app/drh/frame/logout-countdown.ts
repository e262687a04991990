/*
 * Opens a sign-out question and calls the caller's logout function once it is confirmed, by a
 * click or by a count that clicks the confirm button itself. Both ways end in the popup's one
 * callback, which stops the timer before it signs out. The isOpen flag links these steps: a popup
 * that was closed before the wait ended starts no count.
 */
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PopupService } from '@app/core/popup/popup-service';

const seconds = 5;

/** Asks before it ends the session, and ends it by itself when nobody answers. */
@Injectable({ providedIn: 'root' })
export class LogoutCountdown {
  private readonly popups = inject(PopupService);
  private readonly translate = inject(TranslateService);
  private readonly document = inject(DOCUMENT);
  private isOpen = false;

  async start(logout: () => void): Promise<void> {
    // A second call while the question is open returns at once, and its logout function is
    // dropped.
    if (this.isOpen) return;
    this.isOpen = true;
    let timer: ReturnType<typeof setInterval> | undefined;
    await this.popups.showPopup(
      this.translate.instant("Vous allez quitter l'espace RH") as string,
      '',
      'drh-place modal-drh-logout employeeArea-popup-login',
      [
        {
          text: this.label(seconds),
          role: 'confirm',
          cssClass: 'btn btn-default btn-logout-modal',
        },
        {
          text: this.translate.instant('Rester connecté') as string,
          role: 'cancel',
          cssClass: 'btn btn-primary btn-logout-modal',
        },
      ],
      ({ role }) => {
        this.isOpen = false;
        clearInterval(timer);
        if (role === 'confirm') logout();
      },
    );
    // Counted from the moment when people can read it: the popup's code loads at its first use.
    if (this.isOpen) timer = this.countDown();
  }

  private countDown() {
    let left = seconds;
    // The label reads 5 at first, then 4 to 0 at ticks one to five. The sixth tick finds left at 0
    // and clicks, about six seconds after the count starts.
    return setInterval(() => {
      const button = this.document.querySelector<HTMLElement>('.btn-default.btn-logout-modal');
      if (!left) return button?.click();
      left -= 1;
      const text = button?.querySelector('.alert-button-inner') ?? button;
      if (text) text.textContent = this.label(left);
    }, 1000);
  }

  private label(left: number): string {
    const [logout, after, unit] = ['Déconnexion', 'dans', 'secondes'].map(
      (key) => this.translate.instant(key) as string,
    );
    return `${logout} ${after} ${left} ${unit}`;
  }
}
