import type { FormGroup } from '@angular/forms';

/**
 * Saves what a step's form holds. Whether it is saved as it stands on the screen: what was typed meanwhile has not been
 * sent. A form that is saved has nothing to lose, and is pristine again.
 */
export async function saveAsShown(form: FormGroup, save: () => Promise<boolean>): Promise<boolean> {
  const read = () => JSON.stringify(form.getRawValue());
  const sent = read();
  const isSaved = (await save()) && read() === sent;
  if (isSaved) form.markAsPristine();
  return isSaved;
}
