import type { FormGroup } from '@angular/forms';

/**
 * Saves a form, which has nothing to lose then: it is pristine, unless that failed or something was typed meanwhile,
 * which has not been sent.
 */
export async function saveTyped(form: FormGroup, save: () => Promise<boolean>): Promise<boolean> {
  const wasDirty = form.dirty;
  form.markAsPristine();
  const isSaved = await save();
  if (!isSaved && wasDirty) form.markAllAsDirty();
  return isSaved;
}
