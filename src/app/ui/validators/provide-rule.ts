import { type Provider, type Type, forwardRef } from '@angular/core';
import { NG_VALIDATORS, type Validator } from '@angular/forms';

/** Puts a directive among the rules of the control that it is written on. */
export function provideRule(directive: () => Type<Validator>): Provider {
  return { provide: NG_VALIDATORS, useExisting: forwardRef(directive), multi: true };
}
