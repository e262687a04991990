import { DOCUMENT, inject } from '@angular/core';
import { AlertController, Platform } from '@ionic/angular';
import { PhoneBridge } from '../core/platform/phone-bridge';

/** Uncovers the application on a phone and gives the hardware back button its meaning. */
export function startPhone(): void {
  const phone = inject(PhoneBridge);
  const alerts = inject(AlertController);
  const history = inject(DOCUMENT).defaultView!.history;

  phone.onBackButton(async (canGoBack) => {
    const alert = await alerts.getTop();
    if (alert) await alert.dismiss();
    else if (canGoBack) history.back();
    else phone.exitApp();
  });
  void inject(Platform)
    .ready()
    .then(() => phone.hideSplashScreen());
}
