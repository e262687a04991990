import type { ValidationErrors } from '@angular/forms';

const letterRules = new Set([
  'customStringAlphaValidator',
  'customStringAlphanumericValidator',
  'customWithoutAccentValidator',
]);

/** Whether one of the rules for names and streets has refused a text. */
export function refusesLetters(errors: ValidationErrors | null): boolean {
  return [...Object.keys(errors ?? {}), errors?.['validator']?.value].some((name) =>
    letterRules.has(name),
  );
}
