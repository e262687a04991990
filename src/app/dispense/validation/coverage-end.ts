/*
 * Shows when the contract starts, if that is still ahead, and asks for the last day of the present
 * cover. The parent owns both the control and the window: the window sets the limits of the date
 * field, and the control's errors decide which sentence stands below it.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { InfoBulle } from '@app/ui/info-bulle/info-bulle';
import type { CoverageWindow } from './coverage-window';

/** The end of the present cover, and what bounds it. */
@Component({
  selector: 'quorvane-coverage-end',
  imports: [DateField, Field, InfoBulle, ReactiveFormsModule, TranslatePipe],
  template: `
    @if (window().startsAt) {
      <p>
        {{ 'membership.calendar.dispense.dateDebutRegime' | translate }} {{ window().startsAt }}
      </p>
    }
    @if (control().enabled) {
      <quorvane-field
        label="dispense.stepValidation.d911.coverageEnd"
        [errorText]="outsideWindow()"
      >
        <quorvane-info-bulle
          subject="dispense.stepValidation.d911.coverageEnd"
          message="dispense.stepValidation.d911.coverageEnd.tooltip"
          [openInfoBulleObj]="false"
        >
          <input
            quorvaneDateField
            [formControl]="control()"
            [minDate]="window().minDate"
            [maxDate]="window().maxDate"
          />
        </quorvane-info-bulle>
      </quorvane-field>
    }
  `,
  styleUrl: './coverage-end.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CoverageEnd {
  /**
   * Enabled or disabled by its owner; while it is disabled the whole field is left out.
   */
  readonly control = input.required<FormControl<DateFieldValue>>();
  readonly window = input.required<CoverageWindow>();

  private readonly translate = inject(TranslateService);

  /** What is wrong with a day before or after the window; other failures speak for themselves. */
  protected outsideWindow(): string {
    const { startsAt } = this.window();
    // `errors` is null on a control without failures, hence the empty object.
    const { minDate, maxDate } = this.control().errors ?? {};
    if (!minDate && !maxDate) return '';
    // The texts are numbered: 1 and 2 are for a contract yet to start, 3 and 4 for one that runs,
    // the even one for a day too late. With startsAt '02/01/2027', a day too early gives 1 + 0 =
    // 1, and a day too late without startsAt gives 3 + 1 = 4.
    const text = `membership.calendar.dispense.${(startsAt ? 1 : 3) + (maxDate ? 1 : 0)}`;
    // The start follows in brackets, as in '(02/01/2027)'; an empty startsAt adds nothing.
    return this.translate.instant(text) + (startsAt && `(${startsAt})`);
  }
}
