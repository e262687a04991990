import {
  APP_INITIALIZER,
  DOCUMENT,
  type EnvironmentInjector,
  createEnvironmentInjector,
} from '@angular/core';
import { Router } from '@angular/router';
import {
  AlertController,
  LoadingController,
  ModalController,
  provideIonicAngular,
} from '@ionic/angular';
import { closeWithPage } from './close-with-page';
import { holdFocus } from './hold-focus';

/** Starts the UI kit, which expects to be there when the application starts. */
export function startUiKit(parent: EnvironmentInjector) {
  const injector = createEnvironmentInjector(
    [
      provideIonicAngular({
        // Popup texts hold simple HTML; the kit's sanitiser stays on.
        innerHTMLTemplatesEnabled: true,
        useSetInputAPI: true,
        // Popups wear one dress, which `_popups.scss` lays over this one; iPhones would get another.
        mode: 'md',
      }),
    ],
    parent,
  );
  injector.get(APP_INITIALIZER).forEach((initialise) => initialise());
  holdFocus(injector.get(DOCUMENT));
  closeWithPage(injector.get(Router), injector.get(DOCUMENT));
  return {
    alerts: injector.get(AlertController),
    spinners: injector.get(LoadingController),
    modals: injector.get(ModalController),
  };
}
