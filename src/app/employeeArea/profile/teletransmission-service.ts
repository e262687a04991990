import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';

export interface TeletransmissionState {
  state: 'active' | 'inactive' | 'suspence';
  text: string;
  detail?: string;
}

type Code = string | number | null | undefined;
type Row = [state: TeletransmissionState['state'], text: string, detail?: string];

const inactive: Row = ['inactive', 'inactive'];
const accepted: Row = ['active', 'active', 'accepted'];
const twoMutuals: Row = ['suspence', 'not_active', 'two_mutuals'];
const anomaly: Row = ['suspence', 'anomaly', 'contact_us'];
const waitingActivation: Row = ['suspence', 'waiting_activation', 'waiting.activation'];

/** The back office's codes, with the ends of their translation keys. */
const rows: Record<string, Row> = {
  1: inactive,
  2: inactive,
  3: ['suspence', 'not_inactive', 'contact_us'],
  4: twoMutuals,
  5: accepted,
  6: ['suspence', 'not_active', 'send_us_copy'],
  7: twoMutuals,
  8: accepted,
  9: anomaly,
  10: anomaly,
  11: inactive,
  12: ['suspence', 'not_successful_cancellation', 'contact_us'],
  13: ['suspence', 'waiting_deactivation', 'waiting.desactivation'],
  14: waitingActivation,
  15: waitingActivation,
  16: ['suspence', 'no_agrements', 'no_agreements'],
  17: inactive,
  18: accepted,
  19: accepted,
  20: ['active', 'active'],
  21: ['suspence', 'none'],
  22: ['suspence', 'wainting_update'],
  default: ['suspence', 'unknown', 'contact_us'],
};

/**
 * Tells what a person's teletransmission code means: the link over which the compulsory health
 * insurance passes care records on. Texts are in the language of the call; in a `computed` they follow it.
 */
@Injectable({ providedIn: 'root' })
export class TeletransmissionService {
  private readonly translate = inject(TranslateService);

  readonly activeState = 'active';
  readonly inactiveState = 'inactive';
  readonly suspenceState = 'suspence';

  getState(code: Code): TeletransmissionState {
    // Codes come as "5", "05" or with letters behind them.
    const number = Number.parseInt(String(code), 10);
    return this.translateRow(rows[number] ?? rows['default']);
  }

  getText(code: Code): string {
    return this.getState(code).text;
  }

  getDetail(code: Code): string {
    return this.getState(code).detail ?? '';
  }

  isActive(code: Code): boolean {
    return this.getState(code).state === this.activeState;
  }

  isInactive(code: Code): boolean {
    return this.getState(code).state === this.inactiveState;
  }

  isSuspence(code: Code): boolean {
    return this.getState(code).state === this.suspenceState;
  }

  /** Every state by its code, and `default` for all other codes. */
  getAllStates(): Record<string, TeletransmissionState> {
    return Object.fromEntries(
      Object.entries(rows).map(([code, row]) => [code, this.translateRow(row)]),
    );
  }

  private translateRow([state, text, detail]: Row): TeletransmissionState {
    return {
      state,
      text: this.translate.instant(`teletransmission.state.${text}`),
      ...(detail && { detail: this.translate.instant(`teletransmission.detail.${detail}`) }),
    };
  }
}
