import { DOCUMENT, EnvironmentInjector, Injectable, inject } from '@angular/core';
import type { startUiKit } from './ui-kit';

type UiKit = ReturnType<typeof startUiKit>;

/** The UI kit behind popups and spinners. It weighs as much as the login page, so it comes later. */
@Injectable({ providedIn: 'root' })
export class Overlays {
  private readonly injector = inject(EnvironmentInjector);
  private readonly document = inject(DOCUMENT);
  private kit?: Promise<UiKit>;

  load(): Promise<UiKit> {
    this.kit ??= this.start();
    return this.kit;
  }

  /** Loads at the first touch or key, to be there for what follows, a lost connection included. */
  loadOnFirstUse(): void {
    for (const use of ['pointerdown', 'keydown']) {
      this.document.addEventListener(use, () => void this.load().catch(() => undefined), {
        once: true,
      });
    }
  }

  private async start(): Promise<UiKit> {
    try {
      const { startUiKit } = await import('./ui-kit');
      return startUiKit(this.injector);
    } catch (failure) {
      // The connection may be back for the next popup.
      this.kit = undefined;
      throw failure;
    }
  }
}
