import { DOCUMENT, inject } from '@angular/core';
import { PhoneBridge } from '../core/platform/phone-bridge';
import { Overlays } from '../core/popup/overlays';

/** Uncovers the application on a phone and gives the hardware back button its meaning. */
export function startPhone(): void {
  const phone = inject(PhoneBridge);
  const overlays = inject(Overlays);
  const document = inject(DOCUMENT);
  const history = document.defaultView!.history;

  phone.onBackButton(async (canGoBack) => {
    // A panel that fills the screen looks like a page of its own, and lies above all alerts.
    const panel = document.querySelector<HTMLDialogElement>('dialog[open]');
    if (panel) return panel.close();
    const { alerts } = await overlays.load();
    const alert = await alerts.getTop();
    if (alert) await alert.dismiss();
    else if (canGoBack) history.back();
    else phone.exitApp();
  });
  void phone.hideSplashScreen();
}
