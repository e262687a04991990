/*
 * Holds one form for all the fields shown in fields-sample.html. The class gives only start values
 * and validators; the behaviour of the fields comes from the imported directives and components.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { NgbTooltip } from '@ng-bootstrap/ng-bootstrap/tooltip';
import { Birthdate } from '@app/ui/birthdate/birthdate';
import { DateField } from '@app/ui/date-field/date-field';
import { EitherOr } from '@app/ui/either-or/either-or';
import { Field } from '@app/ui/field/field';
import { PasswordInput } from '@app/ui/field/password-input';
import { AmountField } from '@app/ui/forms/amount-field';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { CustomSocialSecurityNumber } from '@app/ui/validators/custom-social-security-number';
import { CustomStringAlpha } from '@app/ui/validators/custom-string-alpha';

@Component({
  selector: 'quorvane-fields-sample',
  imports: [
    AmountField,
    Birthdate,
    CustomSocialSecurityNumber,
    CustomStringAlpha,
    DateField,
    EitherOr,
    Field,
    NgbTooltip,
    PasswordInput,
    ReactiveFormsModule,
    SocialSecurityNumberField,
  ],
  templateUrl: './fields-sample.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FieldsSample {
  /**
   * The start values cover several states. name, message and terms begin invalid, as requiredTrue
   * rejects false. The email passes, because Angular's check accepts a domain without a dot. city
   * is disabled, so form.value lacks it while getRawValue() has it. The social security number has
   * a matching key: 2950599123456 modulo 97 is 48, and 97 - 48 gives the final 49, so a changed
   * digit needs a new key.
   */
  protected readonly form = new FormGroup({
    email: new FormControl('claire.martin@exemple', [Validators.required, Validators.email]),
    password: new FormControl(''),
    date: new FormControl(),
    birthdate: new FormControl('1980-09-01'),
    socialSecurityNumber: new FormControl('295059912345649'),
    amount: new FormControl(12.5),
    name: new FormControl('', Validators.required),
    country: new FormControl('FRANCE'),
    city: new FormControl({ value: 'Nantes', disabled: true }),
    message: new FormControl('', Validators.required),
    civility: new FormControl('Madame'),
    holder: new FormControl('me'),
    terms: new FormControl(false, Validators.requiredTrue),
    family: new FormControl(true),
    remember: new FormControl(true),
    alert: new FormControl(false),
  });
}
