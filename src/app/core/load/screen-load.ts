import { type Signal, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { defer, of, switchMap } from 'rxjs';
import type { ServiceFailure } from '../http/service-result';
import { ErrorService } from '../popup/error-service';
import { LoaderService } from '../popup/loader-service';
import { SessionRecord } from '../session/session-record';

export interface ScreenLoad<Answer> {
  /** The newest answer. It stays while a newer question is under way, and goes when that one fails. */
  readonly answer: Signal<Answer | undefined>;
  readonly state: Signal<'loading' | 'done' | 'failed'>;
  /** Asks the same question again. */
  again(): void;
}

/** Whoever only reads may go elsewhere after that, in milliseconds. */
const longestLock = 5000;

interface ScreenLoadOptions<Question, Answer> {
  spinner?: boolean;
  quiet?: boolean;
  fresh?: boolean;
  atHand?: (question: Question) => Answer | undefined;
}

/**
 * Loads what a screen shows, for a field of its component:
 *
 *     readonly statements = screenLoad(this.year, (year) => this.service.getAll(year));
 *
 * It asks anew whenever the question changes; an answer to an older question is dropped. While the
 * question is undefined, nothing is asked. A failure is told once. The spinner locks the page: blocks
 * that load side by side go without (`spinner: false`) and show `quorvane-list-state` or a sign of
 * their own. With `fresh`, an answer goes as soon as anything else is asked: for what must not stand under
 * another's name. An answer that `atHand` has shows at once, and nothing is asked. What the page can do
 * without is `quiet`: nothing tells of its failure.
 */
export function screenLoad<Question, Answer>(
  question: () => Question | undefined,
  call: (question: Question) => Promise<{ success: true; data: Answer } | ServiceFailure>,
  {
    spinner = true,
    quiet = false,
    fresh = false,
    atHand = () => undefined,
  }: ScreenLoadOptions<Question, Answer> = {},
): ScreenLoad<Answer> {
  const loader = inject(LoaderService);
  const errors = inject(ErrorService);
  const answer = signal<Answer | undefined>(undefined);
  const state = signal<'loading' | 'done' | 'failed'>('loading');
  const attempt = signal(0);
  const current = computed(question);
  const session = inject(SessionRecord);
  const wasSignedIn = !!session.readSession().access_token;
  // A page that is still there while its person signs out has lost what its questions were about.
  const hasSignedOut = () => wasSignedIn && !session.readSession().access_token;

  const load = async (asked: Question | undefined) => {
    if (asked === undefined || hasSignedOut()) return undefined;
    try {
      return await call(asked);
    } catch (error) {
      return { success: false as const, data: error };
    }
  };

  toObservable(computed(() => ({ asked: current(), attempt: attempt() })))
    .pipe(
      switchMap(({ asked }) => {
        const known = asked === undefined ? undefined : atHand(asked);
        if (known !== undefined) return of({ success: true as const, data: known });
        state.set('loading');
        if (fresh) answer.set(undefined);
        return spinner ? loader.during(() => load(asked), longestLock) : defer(() => load(asked));
      }),
      takeUntilDestroyed(),
    )
    .subscribe((result) => {
      if (!result) return;
      answer.set(result.success ? result.data : undefined);
      state.set(result.success ? 'done' : 'failed');
      if (!quiet) errors.isDone(result);
    });

  return {
    answer: answer.asReadonly(),
    state: state.asReadonly(),
    again: () => attempt.update((count) => count + 1),
  };
}
