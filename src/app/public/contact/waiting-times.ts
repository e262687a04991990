/*
 * Loads and shows the waiting times of one weekday. The chosen day is a signal that starts at
 * today, or at Monday on a weekend, and serves as the key of the load. The service's answer passes
 * through waitingHours, and the longest wait is derived from the result.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { readAnswer } from '@app/core/http/read-answer';
import { screenLoad } from '@app/core/load/screen-load';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { ListState } from '@app/ui/list-state/list-state';
import { nextWorkday, waitingHours, weekdays } from './waiting-hours';

/** How long callers wait, hour by hour, on a chosen weekday. */
@Component({
  selector: 'quorvane-waiting-times',
  imports: [ListState, TranslatePipe],
  templateUrl: './waiting-times.html',
  styleUrl: './waiting-times.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WaitingTimes {
  private readonly service = inject(EmployeeAreaUserService);
  protected readonly days = weekdays;
  /**
   * Today is read once, when the component is created; a page left open past midnight keeps its
   * day.
   */
  protected readonly day = signal(nextWorkday(new Date()));
  protected readonly load = screenLoad(
    this.day,
    (day) => readAnswer(this.service.getInfluence(day), waitingHours),
    { spinner: false },
  );
  /**
   * Waits of 2, 8 and 30 minutes give 30. Without an answer, or with waits below one minute, it
   * stays at 1, so a scale built on it never divides by zero.
   */
  protected readonly longest = computed(() =>
    Math.max(1, ...(this.load.answer() ?? []).map(({ minutes }) => minutes)),
  );
}
