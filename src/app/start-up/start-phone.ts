import { DOCUMENT, inject } from '@angular/core';
import { PhoneBridge } from '../core/platform/phone-bridge';
import { Overlays } from '../core/popup/overlays';

/** Uncovers the application on a phone and gives the hardware back button its meaning. */
export function startPhone(): void {
  const phone = inject(PhoneBridge);
  const overlays = inject(Overlays);
  const history = inject(DOCUMENT).defaultView!.history;

  phone.onBackButton(async (canGoBack) => {
    const { alerts } = await overlays.load();
    const alert = await alerts.getTop();
    if (alert) await alert.dismiss();
    else if (canGoBack) history.back();
    else phone.exitApp();
  });
  void phone.hideSplashScreen();
}
