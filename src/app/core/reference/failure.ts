import type { ValidationErrors } from '@angular/forms';

/** How the rules of this application report: one entry, whose detail names the failure. */
export function failure(name: string): ValidationErrors {
  return { validator: { value: name } };
}
