import type { ValidatorFn } from '@angular/forms';

/** For the one thing that a step asks for: no star has to tell that it is needed. */
export const filled: ValidatorFn = ({ value }) =>
  (value as string).trim() ? null : { required: true };
