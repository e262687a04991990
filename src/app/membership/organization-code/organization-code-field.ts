import { Directive, forwardRef } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { MaskedCodeField, groupsOf } from '@app/ui/forms/masked-code-field';

/** The code of a health-insurance fund: scheme, fund, payment centre with its key. */
@Directive({
  selector: 'input[quorvaneOrganizationCode]',
  providers: [
    {
      provide: NG_VALUE_ACCESSOR,
      useExisting: forwardRef(() => OrganizationCodeField),
      multi: true,
    },
  ],
  host: { accept: '[0-9]', inputmode: 'numeric' },
})
export class OrganizationCodeField extends MaskedCodeField {
  protected pattern(): string {
    return groupsOf([2, 3, 4]);
  }
}
