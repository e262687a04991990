import { DOCUMENT, Injectable, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import {
  type Observable,
  type ObservableInput,
  defer,
  delay,
  filter,
  finalize,
  firstValueFrom,
  merge,
} from 'rxjs';
import { afterPaint } from '../platform/after-paint';
import { SessionRecord } from '../session/session-record';
import { Overlays } from './overlays';
import { SharedPopups } from './shared-popups';

/** How long work runs before its spinner comes, in milliseconds: under quick work it would only flash. */
export const spinnerDelay = 250;

/** The spinner over the page while a call runs. */
@Injectable({ providedIn: 'root' })
export class LoaderService {
  private readonly overlays = inject(Overlays);
  private readonly translate = inject(TranslateService);
  private readonly document = inject(DOCUMENT);
  private readonly router = inject(Router);
  private readonly popups = inject(SharedPopups);
  private readonly session = inject(SessionRecord);
  private readonly wentBack = this.router.events.pipe(
    filter((event) => event instanceof NavigationEnd),
    filter(() => this.router.lastSuccessfulNavigation()?.trigger !== 'imperative'),
  );
  private lastSpinner?: Promise<HTMLIonLoadingElement>;

  /** The result of the work, under a spinner as in `during`. */
  withLoader<Result>(work: () => Promise<Result>): Promise<Result> {
    return firstValueFrom(this.during(work));
  }

  /**
   * Runs the work under a spinner that leaves with it, whichever way it ends, or when nobody waits for
   * it any more: `switchMap(() => loader.during(work))`. Quick work shows none. Nobody waits once the session
   * is over, and whoever has gone back waits no longer than a minute.
   * The spinner keeps the mouse from the page; where a `duration` is given, in milliseconds, no longer than that.
   */
  during<Result>(work: () => ObservableInput<Result>, duration = 0): Observable<Result> {
    return defer(() => {
      let spinner: Promise<HTMLIonLoadingElement | undefined> | undefined;
      let isOver = false;
      const show = async () => {
        // It would lie over them.
        await this.popups.allClosed();
        // The work does without a spinner whose code cannot be had.
        if (!isOver) spinner = this.show(duration).catch(() => undefined);
      };
      const patience = setTimeout(() => void show(), spinnerDelay);
      const end = () => {
        isOver = true;
        clearTimeout(patience);
        // What the work has brought shows first.
        void spinner?.then((shown) => afterPaint(() => void shown?.dismiss()));
      };
      const inOneMinute = new Date(Date.now() + 60_000);
      const nobodyWaits = merge(this.session.left, this.wentBack.pipe(delay(inOneMinute)));
      const leaving = nobodyWaits.subscribe(end);
      return defer(work).pipe(
        finalize(() => {
          leaving.unsubscribe();
          end();
        }),
      );
    });
  }

  /** The spinner closes by itself after `duration` milliseconds; with 0, it does not. */
  async show(duration = 5000): Promise<HTMLIonLoadingElement> {
    const focused = this.document.activeElement as HTMLElement | null;
    this.lastSpinner = this.createSpinner(duration);
    const spinner = await this.lastSpinner;
    this.keepFocus(spinner, focused);
    await spinner.present();
    return spinner;
  }

  /** Removes every spinner. Looks a little later, so that one still on its way goes as well. */
  hide(): void {
    void this.lastSpinner?.then(() => {
      const check = setInterval(() => {
        const wrapper = [...this.document.querySelectorAll('.loading-wrapper')].at(-1);
        if (wrapper) void wrapper.closest('ion-loading')?.dismiss();
        else clearInterval(check);
      }, 300);
    });
  }

  /** The kit would scroll the page back to the element that had the focus. */
  private keepFocus(spinner: HTMLIonLoadingElement, focused: HTMLElement | null): void {
    focused?.blur();
    const left = new AbortController();
    const giveBack = () => {
      // A popup may close under a spinner that stays, with the page still out of reach.
      const isFree = left.signal.aborted && this.document.activeElement === this.document.body;
      if (isFree) focused?.focus({ preventScroll: true });
    };
    // A popup that opens before the spinner has left finds no element to give the focus back to.
    const followPopup = ({ target }: Event) =>
      void (target as HTMLIonAlertElement | HTMLIonModalElement).onDidDismiss().then(giveBack);
    for (const kind of ['Alert', 'Modal']) {
      this.document.addEventListener(`ion${kind}WillPresent`, followPopup, { signal: left.signal });
    }
    void spinner.onDidDismiss().then(() => {
      left.abort();
      giveBack();
    });
  }

  private async createSpinner(duration: number): Promise<HTMLIonLoadingElement> {
    const { spinners } = await this.overlays.load();
    return spinners.create({
      duration,
      spinner: 'lines-sharp',
      // Whoever is typing, or reading a field, stays there.
      cssClass: ['custom-loader', 'ion-disable-focus-trap'],
      keyboardClose: false,
      htmlAttributes: { 'aria-label': this.translate.instant('Chargement...') },
    });
  }
}
