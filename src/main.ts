/*
 * Starts the application, or only reports blocked storage. The phone's providers are awaited
 * first, because bootstrapping takes its provider list once.
 */
import type { Provider } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { App } from './app/app';
import { appConfig } from './app/app.config';
import { isPhoneApp } from './app/core/platform/device';
import { PhoneBridge } from './app/core/platform/phone-bridge';
import { isStorageBlocked, tellStorageBlocked } from './app/core/storage/blocked-storage';

/** The phone app brings its plugins; a browser never downloads them. */
async function phoneProviders(): Promise<Provider[]> {
  if (!isPhoneApp(window)) return [];
  const { CapacitorPhoneBridge } = await import('./app/core/platform/capacitor-phone-bridge');
  return [{ provide: PhoneBridge, useValue: new CapacitorPhoneBridge() }];
}

if (isStorageBlocked(window)) tellStorageBlocked(document);
else {
  // Phone providers come last, so theirs wins over an earlier one for the same token. The single
  // catch covers a failed import and a failed start.
  phoneProviders()
    .then((providers) =>
      bootstrapApplication(App, { providers: [...appConfig.providers, ...providers] }),
    )
    .catch((failure: unknown) => console.error(failure));
}
