import type { AbstractControl } from '@angular/forms';

/** Rules hold for what is on the screen alone. What comes there is new, and not yet wrong. */
export function enable(control: AbstractControl, isAsked: boolean): void {
  if (control.enabled === isAsked) return;
  if (!isAsked) return control.disable({ emitEvent: false });
  control.enable({ emitEvent: false });
  control.markAsUntouched({ emitEvent: false });
}
