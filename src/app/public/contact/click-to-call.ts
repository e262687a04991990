import { DOCUMENT, inject } from '@angular/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';
import { loadScript } from '@app/core/platform/load-script';

const scriptId = 'dialonce-sdk';

/** Where the widget's script reads what to do. */
interface WidgetWindow extends Window {
  _dialonce?: { token: string; devices: string[]; querySelector: string };
}

/**
 * Gives a function that starts the click-to-call widget, an outside service. Its script looks for the
 * phone tile when it loads: it has to be started anew once each contact page shows its tiles.
 */
export function clickToCall(): () => void {
  const document = inject(DOCUMENT);
  const token = inject(ENVIRONMENT).dialonceJsTagToken;
  const address = inject(SETTINGS).scripts.clickToCall;

  return () => {
    if (!address) return;
    document.getElementById(scriptId)?.remove();
    const window = document.defaultView as WidgetWindow;
    window._dialonce = {
      ...window._dialonce,
      token,
      devices: ['Mobile'],
      querySelector: '.contact_phone',
    };
    // Without the widget, the tile is a plain call link.
    loadScript(document, address, scriptId).catch(() => undefined);
  };
}
