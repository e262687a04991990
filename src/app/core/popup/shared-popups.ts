import { Injectable } from '@angular/core';

type Effect = (value?: unknown) => unknown;

/** What follows a popup: an effect for each of its buttons, and one for its closing. */
export interface PopupEffects {
  buttons: (Effect | undefined)[];
  closed?: Effect;
}

interface SharedPopup {
  effects: PopupEffects[];
  shown: Promise<void>;
}

type Popup = HTMLIonAlertElement | HTMLIonModalElement;

/** Lets everybody who has the same to say share one popup. */
@Injectable({ providedIn: 'root' })
export class SharedPopups {
  private readonly onScreen = new Map<string, SharedPopup>();
  private readonly closings = new Set<Promise<unknown>>();

  /** Resolves once no popup is left: the page under one cannot take the focus. */
  async allClosed(): Promise<void> {
    while (this.closings.size) await Promise.all(this.closings);
  }

  /**
   * Opens the popup that `create` builds, unless one with the same texts is there: what was to follow
   * then follows that one. Resolves when the popup is on screen.
   */
  show(
    texts: unknown,
    own: PopupEffects,
    create: (buttons: Effect[]) => Promise<Popup>,
  ): Promise<void> {
    const key = JSON.stringify(texts);
    const same = this.onScreen.get(key);
    if (same) {
      same.effects.push(own);
      return same.shown;
    }
    const effects = [own];
    const forget = () => {
      if (this.onScreen.get(key)?.effects === effects) this.onScreen.delete(key);
    };
    const buttons = own.buttons.map((_, place) => (value?: unknown) => {
      // What the button sets off may have the same to say again.
      forget();
      return effects.map((each) => each.buttons[place]?.(value))[0];
    });
    const created = create(buttons);
    this.followClosing(created);
    const shown = this.present(created, effects, forget);
    this.onScreen.set(key, { effects, shown });
    return shown;
  }

  private followClosing(created: Promise<Popup>): void {
    const closing = created
      .then((popup) => popup.onDidDismiss())
      .catch(() => undefined)
      .finally(() => this.closings.delete(closing));
    this.closings.add(closing);
  }

  private async present(
    created: Promise<Popup>,
    effects: PopupEffects[],
    forget: () => void,
  ): Promise<void> {
    try {
      const popup = await created;
      void popup.onWillDismiss().then(forget);
      void popup
        .onDidDismiss()
        .then((closing) => effects.forEach((each) => each.closed?.(closing)));
      await popup.present();
    } catch (failure) {
      forget();
      throw failure;
    }
  }
}
