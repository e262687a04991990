import type { AbstractControl } from '@angular/forms';

/**
 * Puts a question on the screen, or takes it off. What leaves takes its answer along: the control gets back the
 * value that it was made with, the record's own, and its rules hold no more. So `getRawValue()` is what stands on
 * the screen, and an emptied field is not one that was never asked for. The controls are `nonNullable`.
 */
export function ask(control: AbstractControl, isAsked: boolean): void {
  if (control.enabled === isAsked) return;
  if (isAsked) control.enable({ emitEvent: false });
  else control.disable({ emitEvent: false });
  control.reset(undefined, { emitEvent: false });
}
