import { Injectable, inject } from '@angular/core';
import type { AlertButton } from '@ionic/angular';
import { PhoneBridge } from '../platform/phone-bridge';
import { removeHtml } from '../reference/texts';
import { Overlays } from './overlays';
import { SharedPopups } from './shared-popups';

/** What a popup reports once it has closed. */
export interface PopupClosing {
  /** Role of the button that closed it. */
  role?: string;
  data?: unknown;
}

export type PopupCallback = (closing: PopupClosing) => unknown;

@Injectable({ providedIn: 'root' })
export class PopupService {
  private readonly overlays = inject(Overlays);
  private readonly shared = inject(SharedPopups);
  private readonly phone = inject(PhoneBridge);

  /**
   * Opens a popup that only its buttons close. Texts are ready to show; the message may hold simple
   * HTML. Resolves when the popup is on screen; `onDismiss` runs when it has closed.
   */
  showPopup(
    header: string,
    message: string,
    cssClasses: string | string[],
    buttons: AlertButton[] = [{ text: 'OK', role: 'confirm' }],
    onDismiss?: PopupCallback,
  ): Promise<void> {
    const opened = this.shared.show(
      [header, message, buttons.map(({ text }) => text)],
      {
        buttons: buttons.map(({ handler }) => handler),
        closed: (closing) => onDismiss?.(closing as PopupClosing),
      },
      async (handlers) => {
        const { alerts } = await this.overlays.load();
        const popup = await alerts.create({
          header,
          message,
          cssClass: ['alert-container'].concat(cssClasses).join(' '),
          buttons: buttons.map((button, place) => ({
            ...button,
            handler: handlers[place] as AlertButton['handler'],
          })),
          backdropDismiss: false,
          htmlAttributes: header ? undefined : { 'aria-label': removeHtml(message) },
        });
        // The toolkit's sanitiser drops the attribute. These pictures only decorate the text.
        popup.querySelectorAll('img').forEach((picture) => (picture.alt = ''));
        // It drops `target` as well, and a link would take the application's place.
        popup.querySelectorAll('a').forEach((link) => (link.target = '_blank'));
        return popup;
      },
    );
    return opened.catch(() => this.showPlainly(header, message, onDismiss));
  }

  /** Without a connection from the first touch on, the kit is missing as well. */
  private async showPlainly(
    header: string,
    message: string,
    onDismiss?: PopupCallback,
  ): Promise<void> {
    await this.phone.alert(removeHtml(message), removeHtml(header));
    onDismiss?.({});
  }
}
