import { Directive, booleanAttribute, forwardRef, input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { MaskedCodeField, groupsOf } from './masked-code-field';

/**
 * A social-security number, grouped while it is typed. The control holds what the field shows,
 * without the places that are still empty.
 *
 *     <input quorvaneSocialSecurityNumber withKey formControlName="number" />
 */
@Directive({
  selector: 'input[quorvaneSocialSecurityNumber]',
  providers: [
    {
      provide: NG_VALUE_ACCESSOR,
      useExisting: forwardRef(() => SocialSecurityNumberField),
      multi: true,
    },
  ],
})
export class SocialSecurityNumberField extends MaskedCodeField {
  /** Asks for the two digits of the key as well. */
  readonly withKey = input(false, { transform: booleanAttribute });

  protected pattern(): string {
    return groupsOf(this.withKey() ? [1, 2, 2, 2, 3, 3, 2] : [1, 2, 2, 2, 3, 3]);
  }
}
