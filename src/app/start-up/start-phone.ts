import { DOCUMENT, inject } from '@angular/core';
import { PhoneBridge } from '../core/platform/phone-bridge';
import { Overlays } from '../core/popup/overlays';

/** Uncovers the application on a phone and gives the hardware back button its meaning. */
export function startPhone(): void {
  const phone = inject(PhoneBridge);
  const overlays = inject(Overlays);
  const document = inject(DOCUMENT);
  const { history } = document.defaultView!;

  phone.onBackButton(async (canGoBack) => {
    const { alerts, modals } = await overlays.load();
    const popup = (await alerts.getTop()) ?? (await modals.getTop());
    if (popup) await popup.dismiss(undefined, 'back');
    else if (canGoBack) history.back();
    else phone.exitApp();
  });
  void phone.hideSplashScreen();
}
