import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NgbInputDatepicker } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { openCalendar } from './open-calendar';

/** Opens the calendar of the date field before it, inside whose right end it stands. */
@Component({
  selector: 'quorvane-calendar-button',
  imports: [TranslatePipe],
  template: `
    @if (isAppMobile) {
      <span class="im-calendrier"></span>
    } @else {
      <button
        type="button"
        class="btn btn-icon"
        aria-haspopup="dialog"
        [attr.aria-label]="'form.date.calendar' | translate"
        [disabled]="picker.disabled"
        (click)="picker.isOpen() ? picker.close() : openCalendar(picker)"
      >
        <span class="im-calendrier"></span>
      </button>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      height: 0;
    }

    :host > * {
      position: absolute;
      right: 1px;
      bottom: 1px;
    }

    // The device's own field opens wherever it is touched.
    :host > span {
      padding: 13px;
      color: var(--ink-soft);
      font-size: 18px;
      pointer-events: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CalendarButton {
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly openCalendar = openCalendar;
  protected readonly picker = inject(NgbInputDatepicker);
}
