import { TestBed } from '@angular/core/testing';
import { NavigationEnd, Router } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { Subject } from 'rxjs';
import { SessionRecord } from '../session/session-record';
import { LoaderService } from './loader-service';
import { Overlays } from './overlays';

/** The work's outcome is painted before the spinner leaves. */
const NEXT_FRAME = 20;

/** Spinners as the kit keeps them: in the page from their presentation to their dismissal. */
function createSpinner({ duration }: { duration: number }) {
  const spinner = document.createElement('ion-loading');
  // `hide` searches for this wrapper and goes up from it to the spinner, so without it no spinner
  // would be found.
  spinner.innerHTML = '<div class="loading-wrapper"></div>';
  let tellDismissed: () => void;
  let timeLimit: ReturnType<typeof setTimeout>;
  const dismissed = new Promise<void>((resolve) => (tellDismissed = resolve));
  const dismiss = async () => {
    // A spinner closed early must not leave its time limit running, as one test expects no timers
    // at the end.
    clearTimeout(timeLimit);
    spinner.remove();
    tellDismissed();
  };
  const present = async () => {
    document.body.append(spinner);
    // A duration of 0 sets no limit, which is what `during` passes by default.
    if (duration) timeLimit = setTimeout(dismiss, duration);
  };
  return Promise.resolve(
    Object.assign(spinner, { present, dismiss, onDidDismiss: () => dismissed }),
  );
}

const spinners = () => document.querySelectorAll('ion-loading').length;

describe('LoaderService', () => {
  const navigations = new Subject<NavigationEnd>();
  const lastSuccessfulNavigation = vi.fn();
  let loader: LoaderService;

  beforeEach(() => {
    // The fake clock also replaces `Date`, from which `during` reckons its one minute.
    vi.useFakeTimers();
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        { provide: Router, useValue: { events: navigations, lastSuccessfulNavigation } },
        {
          provide: Overlays,
          useValue: { load: () => Promise.resolve({ spinners: { create: createSpinner } }) },
        },
      ],
    });
    loader = TestBed.inject(LoaderService);
  });

  afterEach(() => vi.useRealTimers());

  // `hide` takes one spinner per tick, the last first: at 300 ms the second, at 600 the first, and
  // at 900 it finds none and clears its interval.
  it('removes every spinner, also one asked for in the same turn, then stops looking', async () => {
    void loader.show();
    void loader.show();
    loader.hide();
    await vi.advanceTimersByTimeAsync(299);
    expect(spinners()).toBe(2);
    await vi.advanceTimersByTimeAsync(601);
    expect(spinners()).toBe(0);
    expect(vi.getTimerCount()).toBe(0);
  });

  it('takes the spinner away from failed work too, and hands the failure on', async () => {
    const fail = () => new Promise((_, reject) => setTimeout(() => reject('refused'), 1000));
    // The handler is attached before the clock moves, so the rejection at 1000 ms does not go
    // unhandled.
    const failure = loader.withLoader(fail).catch((reason: unknown) => reason);
    await vi.advanceTimersByTimeAsync(999);
    expect(spinners()).toBe(1);
    await vi.advanceTimersByTimeAsync(1 + NEXT_FRAME);
    expect(spinners()).toBe(0);
    expect(await failure).toBe('refused');
  });

  it('does without a spinner whose code cannot be had', async () => {
    vi.spyOn(TestBed.inject(Overlays), 'load').mockRejectedValue(new TypeError('no connection'));
    const work = () => new Promise((resolve) => setTimeout(() => resolve('done'), 1000));
    const result = loader.withLoader(work);
    await vi.advanceTimersByTimeAsync(1000 + NEXT_FRAME);
    expect(await result).toBe('done');
  });

  // The default limit of `show`, 5000 ms, would end this spinner long before the work is done.
  it('keeps the spinner over slow work, however long it takes', async () => {
    void loader.withLoader(() => new Promise((resolve) => setTimeout(resolve, 150_000)));
    await vi.advanceTimersByTimeAsync(149_999);
    expect(spinners()).toBe(1);
    await vi.advanceTimersByTimeAsync(1 + NEXT_FRAME);
    expect(spinners()).toBe(0);
  });

  // This work never settles, so only the unsubscribing can set off the clean-up.
  it('takes the spinner away when nobody waits for the work any more', async () => {
    const waiting = loader.during(() => new Promise(() => undefined)).subscribe();
    await vi.advanceTimersByTimeAsync(300);
    expect(spinners()).toBe(1);
    waiting.unsubscribe();
    await vi.advanceTimersByTimeAsync(NEXT_FRAME);
    expect(spinners()).toBe(0);
  });

  // The pairs count spinners at 1300 ms and at 61,300 ms. After going back, the two waits end at
  // 60,000 and 60,300 ms, each a minute from its own start; signing out ends both at once, and an
  // imperative navigation ends neither.
  it.each([
    ['goes back', 'popstate', [2, 0]],
    ['signs out', undefined, [0, 0]],
    ['is led on by the work', 'imperative', [2, 2]],
  ])('whoever %s (%s) waits there at first and after a minute for %j', async (...way) => {
    const [, trigger, expected] = way;
    lastSuccessfulNavigation.mockReturnValue({ trigger });
    const work = () => new Promise((resolve) => setTimeout(resolve, 90_000));
    // One spinner stands already, and one is still to come.
    void loader.withLoader(work);
    await vi.advanceTimersByTimeAsync(300);
    void loader.withLoader(work);
    // The subject replays nothing, but `withLoader` subscribes at once, so the second work hears
    // this too, 250 ms before its spinner is due.
    if (trigger) navigations.next(new NavigationEnd(1, '/home', '/home'));
    else TestBed.inject(SessionRecord).left.next();
    await vi.advanceTimersByTimeAsync(1000);
    const atFirst = spinners();
    await vi.advanceTimersByTimeAsync(60_000);
    expect([atFirst, spinners()]).toEqual(expected);
    // By now 91,300 ms have passed, and the works themselves ended at 90,000 and 90,300.
    await vi.advanceTimersByTimeAsync(30_000);
    expect(spinners()).toBe(0);
  });

  it('gives the focus back without scrolling the page', async () => {
    const field = document.body.appendChild(document.createElement('input'));
    field.focus();
    const spinner = await loader.show();
    // Spied on only after `show` has blurred the field, so the one call counted is the giving
    // back.
    const focus = vi.spyOn(field, 'focus');
    await spinner.dismiss();
    // Moves no time, but lets the promises that follow the dismissal run.
    await vi.advanceTimersByTimeAsync(0);
    expect(document.activeElement).toBe(field);
    expect(focus).toHaveBeenCalledExactlyOnceWith({ preventScroll: true });
    field.remove();
  });
});
