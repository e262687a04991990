import { Directive, inject } from '@angular/core';
import type { AbstractControl, Validator } from '@angular/forms';
import { PlatformService } from '@app/core/platform/platform-service';
import { failure } from '@app/core/reference/failure';
import { UserService } from '@app/core/session/user-service';
import { changeMessageType } from '../errors-messages/errors-messages';
import { provideRule } from '../validators/provide-rule';
import { checkIban } from './iban';
import { IbanText } from './iban-text';

/** An IBAN, typed in any way; outside the benefits edition, a French or Belgian one. */
@Directive({
  selector: '[customIban]',
  hostDirectives: [IbanText],
  providers: [provideRule(() => CustomIban)],
})
export class CustomIban implements Validator {
  private readonly platform = inject(PlatformService);
  private readonly user = inject(UserService);

  validate({ value }: AbstractControl) {
    const errors = value ? checkIban(value, this.isBenefits()) : null;
    const isForeign = changeMessageType(errors) === 'ibanInvalidCountry';
    // Employees are sent to their HR department, which has to read something else.
    return isForeign && this.platform.isDrhPlatform()
      ? failure('ibanInvalidCountryForDrh')
      : errors;
  }

  private isBenefits(): boolean {
    return this.platform.isDrhPlatform()
      ? this.user.isBenefitsHierarchy()
      : this.platform.isBenefits();
  }
}
