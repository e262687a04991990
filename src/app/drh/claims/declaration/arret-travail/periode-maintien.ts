/*
 * Shows one period of continued salary and judges its days at the full and at the partial rate.
 * The period's form values are followed as a signal, and payments joins each rate's labels and
 * field names with its first day and error keys.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith, switchMap } from 'rxjs';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { dayOf } from '@app/ui/filters/period';
import { AmountField } from '@app/ui/forms/amount-field';
import type { PeriodFields } from './arret-travail-fields';
import { DayBound } from './day-bound';

const text = (key: string) => `drh.sinisterDeclaration.arretTravail.RELAI_CONVENTION.${key}`;

/** Both ways in which a salary was paid, each with its days. */
const payments = [
  {
    label: text('dateEnd.fullPayement'),
    start: 'dateDebutPaiementTauxPlein',
    end: 'dateFinPaiementTauxPlein',
  },
  {
    label: text('dateEnd.partialPayement'),
    start: 'dateDebutPaiementTauxPartiel',
    end: 'dateFinPaiementTauxPartiel',
  },
] as const;

/** A period in which the firm went on paying the salary. */
@Component({
  selector: 'quorvane-periode-maintien',
  imports: [AmountField, DateField, DayBound, Field, ReactiveFormsModule, TranslatePipe],
  templateUrl: './periode-maintien.html',
  styleUrl: './periode-maintien.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PeriodeMaintien {
  readonly period = input.required<PeriodFields>();
  /** "YYYY-MM-DD" or empty. */
  readonly stopDay = input.required<string>();
  readonly today = input.required<string>();

  protected readonly lastDay = '2100-01-01';
  /**
   * Another period may be bound later: switchMap then leaves the former one's changes, and
   * startWith gives the new one's values without waiting for an edit. Until the first emission the
   * signal is undefined, hence the "?." below.
   */
  private readonly value = toSignal(
    toObservable(this.period).pipe(
      switchMap((period) => period.valueChanges.pipe(startWith(period.value))),
    ),
  );
  protected readonly payments = computed(() =>
    payments.map((payment) => {
      const firstDay = dayOf(this.value()?.[payment.start]) ?? '';
      const lastDay = dayOf(this.value()?.[payment.end]) ?? '';
      // The bounds themselves are allowed. With a stop on 2026-03-02, an end on 2026-03-01 gives
      // "superior" and one on 2100-01-02 gives "inferior"; an empty end gives no error.
      const reason =
        lastDay > this.lastDay ? 'inferior' : lastDay && lastDay < this.stopDay() && 'superior';
      // An empty stop day makes no start too early, as no text sorts before ''.
      const isTooEarly = firstDay && firstDay < this.stopDay();
      return {
        ...payment,
        firstDay,
        startError: isTooEarly ? text('beforeStop') : '',
        endError: reason ? `${payment.label}.error.${reason}` : '',
      };
    }),
  );
}
