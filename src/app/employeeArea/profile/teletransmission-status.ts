/*
 * Turns one person's raw code into a text or a button. The code passes through
 * `TeletransmissionService` into `status`, whose state decides: "suspence" shows plain text, the
 * other two states a button. A click hands the current state and the first name to
 * `EmployeeAreaService`.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { EmployeeAreaService } from '../documents/employee-area-service';
import { TeletransmissionService } from './teletransmission-service';

/** Tells how a person's teletransmission stands; one that is on or off offers to change that. */
@Component({
  selector: 'quorvane-teletransmission-status',
  template: `
    @if (status().state === 'suspence') {
      <p class="state">{{ status().text }}</p>
    } @else {
      <button type="button" class="btn btn-link" (click)="askChange()">
        <span
          [class]="isActive() ? 'im-teletransmission-on' : 'im-teletransmission-off'"
          aria-hidden="true"
        ></span>
        {{ status().text }} <span class="visually-hidden">{{ firstname() }}</span>
      </button>
    }
    @if (status().detail) {
      <p class="soft">{{ status().detail }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .state {
      margin-bottom: 4px;
      font: 700 14px/1.4 var(--title-font);
    }

    .btn-link {
      text-align: left;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeletransmissionStatus {
  /**
   * A missing code is allowed: it parses to NaN and gets the `default` row, which is "suspence"
   * and so has no button.
   */
  readonly code = input<string>();
  readonly firstname = input.required<string>();

  private readonly teletransmission = inject(TeletransmissionService);
  private readonly employeeArea = inject(EmployeeAreaService);
  protected readonly status = computed(() => this.teletransmission.getState(this.code()));
  protected readonly isActive = computed(
    () => this.status().state === this.teletransmission.activeState,
  );

  protected askChange(): void {
    // Passes the state as it is now, not the wished one. The button is absent for "suspence", so
    // false means inactive here.
    this.employeeArea.changeTeletransmission(this.isActive(), this.firstname());
  }
}
