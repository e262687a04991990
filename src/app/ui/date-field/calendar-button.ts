/*
 * Shows a bare icon in the phone application, and elsewhere a button that puts a calendar on the
 * page or takes it away. Whether it is there hangs on `isOpen` alone, while bounds and day are
 * handed through to the calendar and a picked day is handed back. A pick does not close anything
 * here: whoever listens to `picked` does that.
 */
import {
  ChangeDetectionStrategy,
  Component,
  Injector,
  afterNextRender,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import type { PickedDay } from '@app/core/reference/dates';
import { Calendar } from './calendar';

/** Opens the calendar of the date field before it, inside whose right end it stands. */
@Component({
  selector: 'quorvane-calendar-button',
  imports: [Calendar, TranslatePipe],
  template: `
    @if (isAppMobile) {
      <span class="im-calendrier"></span>
    } @else {
      <button
        type="button"
        class="btn btn-icon"
        aria-haspopup="dialog"
        [attr.aria-label]="'form.date.calendar' | translate"
        [disabled]="isDisabled()"
        (click)="toggle()"
      >
        <span class="im-calendrier"></span>
      </button>
      @if (isOpen()) {
        <quorvane-calendar
          [field]="field()"
          [day]="day()"
          [minDate]="minDate()"
          [maxDate]="maxDate()"
          (picked)="picked.emit($event)"
          (closed)="isOpen.set(false)"
        />
      }
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      height: 0;
    }

    :host > button,
    :host > span {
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
  readonly field = input.required<HTMLElement>();
  readonly day = input.required<PickedDay | null>();
  readonly minDate = input<PickedDay | null>();
  readonly maxDate = input<PickedDay | null>();
  readonly isDisabled = input(false);
  readonly picked = output<PickedDay>();

  private readonly injector = inject(Injector);
  private readonly calendar = viewChild(Calendar);
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  /**
   * Public, because the date field sets it too, besides the button and the calendar's own
   * `closed`.
   */
  readonly isOpen = signal(false);

  protected toggle(): void {
    this.isOpen.update((isOpen) => !isOpen);
    // The calendar exists only once the change is rendered, so the focus has to wait. After
    // closing there is none, and the focus stays where it is. A click runs outside an injection
    // context, hence the injector.
    afterNextRender({ read: () => this.calendar()?.focus() }, { injector: this.injector });
  }
}
