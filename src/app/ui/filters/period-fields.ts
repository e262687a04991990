/*
 * Two date controls feed one output: a change is emitted under the name of its field alone, as `{
 * startAt: '2024-03-05' }`, and the other day is left out. A text that is no whole day yet emits
 * nothing, which is why the host has `isReadable` to call.
 */
import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { DateField } from '../date-field/date-field';
import { Field } from '../field/field';
import { InfoButton } from '../info-button/info-button';
import { type Period, areReadable, dayOf, periodBounds } from './period';

/** The two days of a filter's period. */
@Component({
  selector: 'quorvane-period-fields',
  imports: [DateField, Field, InfoButton, ReactiveFormsModule, TranslatePipe],
  templateUrl: './period-fields.html',
  styleUrl: './period-fields.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PeriodFields {
  /** The day that changed. */
  readonly period = output<Partial<Period>>();

  protected readonly bounds = periodBounds(new Date());
  /**
   * `takeUntilDestroyed()` without an argument needs an injection context, so `dayControl` can be
   * called from a field initializer such as this one, but not from a later event.
   */
  protected readonly startAt = this.dayControl('startAt');
  protected readonly endAt = this.dayControl('endAt');

  /** Asked before the filter is applied: it would still have the day before the mistyped one. */
  isReadable(): boolean {
    // It also marks the fields at fault. `endAt` is validated again without a value event, so
    // asking emits no period.
    return areReadable(this.startAt, this.endAt);
  }

  private dayControl(name: keyof Period): FormControl<DateFieldValue> {
    const control = new FormControl<DateFieldValue>(null);
    control.valueChanges.pipe(takeUntilDestroyed()).subscribe((value) => {
      const day = dayOf(value);
      // Compared with undefined because an emptied field gives the empty text, which has to be
      // emitted to clear that day.
      if (day !== undefined) this.period.emit({ [name]: day });
    });
    return control;
  }
}
