import { ApplicationRef, DOCUMENT, inject } from '@angular/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { loadScript } from '@app/core/platform/load-script';
import { VirtualAssistant } from '@app/frame/help-button/virtual-assistant';

/**
 * Loads the outside services that have an address. Each feature stands the absence of its script, so
 * one that cannot be had is no failure.
 */
export function loadOutsideScripts(): void {
  const document = inject(DOCUMENT);
  const { scripts, botProtection } = inject(SETTINGS);
  const assistant = inject(VirtualAssistant);

  // The protection watches the calls to the back office, so it comes first.
  if (scripts.botProtection) {
    Object.assign(document.defaultView!, {
      botProtectionKey: botProtection.clientKey,
      botProtectionOptions: {
        ajaxListenerPath: botProtection.listenerDomain,
        withCredentials: true,
      },
    });
    loadScript(document, scripts.botProtection).catch(() => undefined);
  }
  // The assistant waits until the first screen is there.
  void inject(ApplicationRef)
    .whenStable()
    .then(() => assistant.load());
}
