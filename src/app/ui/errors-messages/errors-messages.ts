import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorMessageTable } from './error-message-table';

/** A failure name, or all that the rules of a control report. */
export type FailureMessage = string | ValidationErrors | null | undefined;

/** The one failure to explain: the last that was reported before the date picker's own. */
export function changeMessageType(message: FailureMessage): string {
  if (typeof message === 'string') return message;
  let failureName = '';
  for (const [name, details] of Object.entries(message ?? {})) {
    if (name === 'ngbDate') break;
    failureName = name === 'validator' ? details.value : name;
  }
  return failureName;
}

/** The line under a field that says why it is refused. */
@Component({
  selector: 'quorvane-errors-messages',
  imports: [TranslatePipe],
  template: '@if (text(); as key) {{{ key | translate }}}',
  host: { class: 'field-error' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ErrorsMessages {
  readonly message = input<FailureMessage>();
  protected readonly text = computed(() => ErrorMessageTable[changeMessageType(this.message())]);
}
