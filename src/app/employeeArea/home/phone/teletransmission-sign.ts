/*
 * Turns a state from the teletransmission service into an icon. For 'suspence' nothing is drawn,
 * 'active' gives the on icon, and any other state the off icon. The icon has no text of its own,
 * so the state's text becomes its label.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TeletransmissionService } from '../../profile/teletransmission-service';

/** Whether a person's teletransmission is on or off; nothing while that is being settled. */
@Component({
  selector: 'quorvane-teletransmission-sign',
  template: `
    @if (status().state !== 'suspence') {
      <span
        role="img"
        [class]="status().state === 'active' ? 'im-teletransmission-on' : 'im-teletransmission-off'"
        [attr.aria-label]="status().text"
      ></span>
    }
  `,
  styles: `
    span {
      font-size: 24px;
    }

    .im-teletransmission-on {
      color: var(--ok);
    }

    .im-teletransmission-off {
      color: var(--danger);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeletransmissionSign {
  /**
   * Optional: without a code, getState is called with undefined.
   */
  readonly code = input<string>();

  private readonly teletransmission = inject(TeletransmissionService);
  protected readonly status = computed(() => this.teletransmission.getState(this.code()));
}
