import type { ValidatorFn } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import { toPlainLetters } from '@app/core/reference/texts';

/** A manager's name as the back office takes it: plain letters and blanks. */
export const toManagerName = (name: string): string =>
  toPlainLetters(name)
    .replace(/[-'\s]+/g, ' ')
    .trim();

/** Judges the name as it is sent. */
export const managerRule: ValidatorFn = ({ value }) =>
  !value || /^[a-z ]+$/i.test(toManagerName(value)) ? null : failure('customStringAlphaValidator');
