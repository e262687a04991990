import { DOCUMENT, inject } from '@angular/core';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { Overlays } from '@app/core/popup/overlays';

/** Uncovers the application on a phone and gives the hardware back button its meaning. */
export function startPhone(): void {
  const phone = inject(PhoneBridge);
  const overlays = inject(Overlays);
  const document = inject(DOCUMENT);
  const { history } = document.defaultView!;

  phone.onBackButton(async (canGoBack) => {
    const { alerts, modals } = await overlays.load();
    const popup = (await alerts.getTop()) ?? (await modals.getTop());
    // The assistant's window covers the page.
    const assistant = document.querySelector('.LivingActor_IWindow');
    if (popup) await popup.dismiss(undefined, 'back');
    else if (assistant?.getClientRects().length) {
      document.dispatchEvent(new Event('restartassistant'));
    } else if (canGoBack) history.back();
    else phone.exitApp();
  });
  void phone.hideSplashScreen();
}
