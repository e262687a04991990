import { type Signal, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, Subject, map, merge, switchMap } from 'rxjs';
import type { ServiceFailure } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { StatisticsPeriod } from './statistics';

/** What the page hands to each of its charts. */
interface Graph {
  currentPeriod: Signal<StatisticsPeriod>;
  /** Every choice of a period, the same one again included. */
  reloadGraph: Signal<Observable<StatisticsPeriod>>;
}

/**
 * Fetches the statistics of a chart: when it opens, when the member chooses a period, after a change
 * of language and whenever the chart asks. Only the answer to the latest call counts.
 */
export class StatisticsLoad<Answer extends { success: true }> {
  readonly hasAnswer = signal(false);
  readonly hasFailed = signal(false);

  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly refreshes = new Subject<void>();

  constructor(
    graph: Graph,
    fetch: (period: StatisticsPeriod) => Promise<Answer | ServiceFailure>,
    private readonly show: (answer: Answer) => void,
  ) {
    const language = toObservable(inject(TranslateService).currentLang);
    merge(
      merge(language, this.refreshes).pipe(map(() => graph.currentPeriod())),
      toObservable(graph.reloadGraph).pipe(switchMap((periods) => periods)),
    )
      .pipe(
        switchMap((period) => this.loader.during(() => fetch(period))),
        takeUntilDestroyed(),
      )
      .subscribe((answer) => this.take(answer));
  }

  refresh(): void {
    this.refreshes.next();
  }

  private take(answer: Answer | ServiceFailure): void {
    this.hasFailed.set(!answer.success);
    if (!answer.success) return;
    try {
      this.show(answer);
      this.hasAnswer.set(true);
    } catch (error) {
      this.hasFailed.set(true);
      this.errors.httpError(error);
    }
  }
}
