import type { FormGroup } from '@angular/forms';

/**
 * Saves a form, which has nothing to lose then: it is pristine, unless that failed or something was typed meanwhile,
 * which has not been sent.
 */
export async function saveTyped(form: FormGroup, save: () => Promise<boolean>): Promise<boolean> {
  const wasDirty = form.dirty;
  form.markAsPristine();
  // Until the answer has come, all of it can still be lost. Its fields tell what is typed from now on.
  if (wasDirty) form.markAsDirty();
  const isSaved = await save();
  const isTyped = Object.values(form.controls).some(({ dirty }) => dirty);
  if (!isSaved && wasDirty) form.markAllAsDirty();
  else if (!isTyped) form.markAsPristine();
  return isSaved;
}
