import type { AbstractControl } from '@angular/forms';

/** What was said of the questions that are not on the screen. */
const answers = new WeakMap<AbstractControl, unknown>();

/**
 * Puts a question on the screen, or takes it off. What leaves takes its answer along, and brings it back. Meanwhile
 * its rules don't hold, and the control has the value that it was made with, the record's own: so `getRawValue()`
 * is what stands on the screen, and an emptied field is not one that was never asked for. Controls are `nonNullable`.
 *
 * A question that will be about something else takes `anew`: the control has this from when it leaves until
 * somebody answers again.
 */
export function ask<Control extends AbstractControl>(
  control: Control,
  isAsked: boolean,
  anew?: Control['value'],
): void {
  if (isAsked) {
    if (control.enabled) return;
    control.enable({ emitEvent: false });
    // Told to everybody: other questions may depend on the answer.
    fill(control, answers.get(control), true);
  } else if (control.enabled || anew !== undefined) {
    answers.set(control, anew === undefined ? control.getRawValue() : anew);
    control.disable({ emitEvent: false });
    fill(control, anew, false);
  }
}

function fill(control: AbstractControl, value: unknown, emitEvent: boolean): void {
  const isChanged = control.dirty;
  control.reset(value, { onlySelf: true, emitEvent });
  // To take an answer away is a change too, which waits to be saved.
  if (isChanged) control.markAsDirty();
  control.parent?.updateValueAndValidity({ emitEvent });
}
