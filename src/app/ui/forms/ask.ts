import { type AbstractControl, FormArray, FormGroup } from '@angular/forms';

/** What was said of the questions that are not on the screen. */
const answers = new WeakMap<AbstractControl, unknown>();

/**
 * Puts a question on the screen, or takes it off. What leaves takes its answer along, and brings it back. Meanwhile
 * its rules don't hold, and the control has the value that it was made with, the record's own; `shownAnswers` reads
 * a form without them. Controls are `nonNullable`.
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
    const answer = answers.get(control);
    answers.delete(control);
    control.enable({ emitEvent: false });
    // Told to everybody: other questions may depend on the answer.
    fill(control, answer, true);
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

/**
 * A form as it stands on the screen: a question that `ask` has taken off has no answer, which is the empty one of its
 * kind. What is sent is read with this. A recorded answer that goes out although nobody is asked is named where the
 * request is written.
 */
export function shownAnswers<Form extends AbstractControl>(
  form: Form,
): ReturnType<Form['getRawValue']> {
  return read(form, true) as ReturnType<Form['getRawValue']>;
}

function read(control: AbstractControl, isShown: boolean): unknown {
  const isAsked = isShown && !(control.disabled && answers.has(control));
  if (control instanceof FormGroup) {
    const parts = Object.entries<AbstractControl>(control.controls);
    return Object.fromEntries(parts.map(([name, part]) => [name, read(part, isAsked)]));
  }
  if (control instanceof FormArray) {
    return isAsked ? control.controls.map((part) => read(part, true)) : [];
  }
  return isAsked ? control.value : emptyFor(control);
}

function emptyFor({ value, defaultValue }: AbstractControl & { defaultValue?: unknown }): unknown {
  if (defaultValue === null) return null;
  if (Array.isArray(value)) return [];
  return { string: '', boolean: false, number: 0 }[typeof value as string] ?? null;
}
