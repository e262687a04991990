import {
  Injectable,
  type InputSignalWithTransform,
  type OutputRef,
  type Type,
  type ViewContainerRef,
  inject,
} from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';
import { closeOnBack } from '@app/core/platform/close-on-back';
import { ErrorService } from '@app/core/popup/error-service';
import { Overlays } from '@app/core/popup/overlays';

export interface DialogOptions {
  /** Title, ready to show. */
  heading: string;
  /**
   * A button in the head closes the dialog, and so does Escape; "back" where it leads to what it came from.
   * What was typed has to be there at the next opening.
   */
  button?: 'close' | 'back';
  /** So does a click beside it. */
  closesOutside?: boolean;
}

export interface OpenDialog<Result> {
  close(result?: Result): void;
  closed: Promise<Result | undefined>;
}

type Input = InputSignalWithTransform<unknown, unknown>;
type InputsOf<Content> = {
  [
    Name in keyof Content as Content[Name] extends Input ? Name : never
  ]?: Content[Name] extends InputSignalWithTransform<unknown, infer Value> ? Value : never;
};
type ResultOf<Content> = Content extends { closed: OutputRef<infer Result> } ? Result : undefined;

/** Dialogs over the page, under popups and the spinner. They close when the page is left. */
@Injectable({ providedIn: 'root' })
export class DialogService {
  private readonly overlays = inject(Overlays);
  private readonly router = inject(Router);
  private readonly errors = inject(ErrorService);

  /**
   * Shows a component. Its output `closed` ends the dialog with the answer; there is none when the
   * person closed it in another way.
   *
   *     const account = await this.dialogs.open(AccountForm, { heading, inputs: { holder } });
   */
  open<Content extends object>(
    content: Type<Content>,
    { inputs = {}, ...options }: DialogOptions & { inputs?: InputsOf<Content> },
  ): Promise<ResultOf<Content> | undefined> {
    const dialog = this.fill<ResultOf<Content>>(options, (place) => {
      const component = place.createComponent(content);
      Object.entries(inputs).forEach(([name, value]) => component.setInput(name, value));
      const { closed } = component.instance as { closed?: OutputRef<ResultOf<Content>> };
      closed?.subscribe((result) => dialog.close(result));
    });
    return dialog.closed;
  }

  /** The same with whatever is put into its place. */
  fill<Result>(
    options: DialogOptions,
    fill: (place: ViewContainerRef) => void,
  ): OpenDialog<Result> {
    // Its code comes with the first dialog, if the line lets it.
    const overlay = this.present(options, fill, () => dialog.close()).catch((failure: unknown) =>
      this.errors.httpError(failure),
    );
    const dialog: OpenDialog<Result> = {
      close: (result) => void overlay.then((shown) => shown?.dismiss(result)),
      closed: overlay.then(async (shown) => (await shown?.onDidDismiss<Result>())?.data),
    };
    const leaving = this.router.events
      .pipe(filter((event) => event instanceof NavigationEnd))
      .subscribe(() => dialog.close());
    void dialog.closed.finally(() => leaving.unsubscribe());
    return dialog;
  }

  private async present(
    { heading, button, closesOutside = false }: DialogOptions,
    fill: (place: ViewContainerRef) => void,
    close: () => void,
  ): Promise<HTMLIonModalElement> {
    const [{ DialogFrame }, { modals }] = await Promise.all([
      import('./dialog-frame'),
      this.overlays.load(),
    ]);
    let isListOpen = false;
    const overlay = await modals.create({
      component: DialogFrame,
      componentProps: { heading, button, fill, close },
      cssClass: 'dialog',
      backdropDismiss: closesOutside,
      canDismiss: async (_, role) => {
        // The phone's back button has no more power than the person has on the screen.
        if (role === 'back') return !!button;
        return role !== 'backdrop' || !isListOpen;
      },
      // The frame moves in by itself, and not for those who want no movement.
      animated: false,
      // The kit's -1 would take all that is inside out of the keyboard's way round.
      htmlAttributes: { 'aria-label': heading, tabIndex: 0 },
    });
    // Escape and a click beside it first close a calendar or a list that is open inside.
    const lookForList = () => (isListOpen = !!overlay.querySelector('.dropdown-menu.show'));
    for (const use of ['keydown', 'pointerdown']) {
      overlay.addEventListener(use, lookForList, { capture: true });
    }
    // The kit lets it do no more than a click beside the dialog.
    overlay.addEventListener('keydown', ({ key }) => {
      if (key === 'Escape' && button && !isListOpen) close();
    });
    await overlay.present();
    if (button) {
      // The browser hands Back and Escape on to it, even from a popup or the spinner above.
      const isCovered = () => overlay.matches(':has(~ ion-alert, ~ ion-loading, ~ ion-modal)');
      const stop = closeOnBack(() => isCovered() || close());
      void overlay.onDidDismiss().then(stop);
    }
    return overlay;
  }
}
