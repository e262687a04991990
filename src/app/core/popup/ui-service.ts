import { Injectable, inject } from '@angular/core';
import type { AlertButton } from '@ionic/angular';
import { PhoneBridge } from '../platform/phone-bridge';
import { PlatformService } from '../platform/platform-service';
import { SessionRecord } from '../session/session-record';
import { LocalStorageService } from '../storage/local-storage-service';
import { type PopupCallback, PopupService } from './popup-service';

const memberPopup = 'employeeArea-popup-login';
const phonePopup = `nelvora-mobile-alert ${memberPopup}`;

export interface Answers {
  yes: string;
  no: string;
  danger?: boolean;
}

/** The application's kinds of popup. */
@Injectable({ providedIn: 'root' })
export class UIService {
  private readonly popups = inject(PopupService);
  private readonly session = inject(SessionRecord);
  private readonly storage = inject(LocalStorageService);
  private readonly platform = inject(PlatformService);
  private readonly phone = inject(PhoneBridge);
  private isAsking = false;

  showAlert(title: string, message: string, onDismiss?: PopupCallback): void {
    this.showAlertBis(title, message, 'OK', onDismiss);
  }

  /** The same, with a label of its own on the one button. */
  showAlertBis(
    title: string,
    message: string,
    buttonText: string,
    onDismiss?: PopupCallback,
  ): void {
    const isEnrolling = this.storage.getData('accountType') === 'membership';
    const button = { text: buttonText, role: 'confirm' };
    const ofSession = this.session.isOwn();
    // It closes with the session, and leads nobody on who has come since.
    const leadOn: PopupCallback = (closing) => {
      if (this.session.isOwn() === ofSession) onDismiss?.(closing);
    };
    void this.popups.showPopup(title, message, isEnrolling ? '' : memberPopup, [button], leadOn);
  }

  /**
   * Asks a question and resolves to whether the answer is yes. Texts are ready to show; the message may
   * hold simple HTML. `danger` is for what cannot be undone.
   */
  ask(title: string, message: string, { yes, no, danger }: Answers): Promise<boolean> {
    // The second press of a double click: the yes is for the first.
    if (this.isAsking) return Promise.resolve(false);
    this.isAsking = true;
    const buttons = [
      { text: no, role: 'cancel', cssClass: 'btn-default' },
      { text: yes, role: 'confirm', cssClass: danger ? 'btn-danger' : '' },
    ];
    return new Promise<boolean>((resolve, reject) => {
      const answer: PopupCallback = ({ role }) => resolve(role === 'confirm');
      this.popups.showPopup(title, message, memberPopup, buttons, answer).catch(reject);
    }).finally(() => (this.isAsking = false));
  }

  showMobilePopupInfo(message: string): void {
    void this.popups.showPopup('', message, `${phonePopup} one-button-popup`);
  }

  showMobilePopupChoice(message: string, buttons: AlertButton[], onDismiss?: PopupCallback): void {
    void this.popups.showPopup('', message, phonePopup, buttons, onDismiss);
  }

  /** Fits the status bar to a light or dark page; only iOS lets the application choose. */
  iosStatusBarTextStyle(style: string): void {
    if (!this.platform.isIOS()) return;
    const styles = { light: 'LIGHT', dark: 'DARK' } as const;
    void this.phone.setStatusBarStyle(styles[style as keyof typeof styles] ?? 'DEFAULT');
  }
}
