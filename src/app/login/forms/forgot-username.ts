import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import {
  FormControl,
  FormGroup,
  ReactiveFormsModule,
  type ValidatorFn,
  Validators,
} from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Field } from '@app/ui/field/field';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { makeSocialSecurityNumberValidator } from '@app/ui/validators/custom-social-security-number';
import { stringAlphaRule } from '@app/ui/validators/custom-string-alpha';
import { ForgotUsernameRequest } from '../page/forgot-username-request';
import { LoginPage } from '../page/login-page';
import { forgotUsernameOutcome } from './forgot-username-outcome';
import { StepForm } from './step-form';

const required = (...rules: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators: [Validators.required, ...rules] });

/** A member who has lost the login asks for it by name, number and e-mail address. */
@Component({
  selector: 'quorvane-forgot-username',
  imports: [Field, ReactiveFormsModule, SocialSecurityNumberField, StepForm, TranslatePipe],
  templateUrl: './forgot-username.html',
  styles: 'p { margin-bottom: 20px }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ForgotUsername {
  protected readonly page = inject(LoginPage);
  protected readonly request = inject(ForgotUsernameRequest);
  protected readonly outcome = computed(() => forgotUsernameOutcome(this.request.outcome()));
  /** The codes are on their way; after anything else the user may correct and try again. */
  protected readonly isSent = computed(() => [200, 404].includes(this.request.outcome() ?? 0));

  protected readonly form = new FormGroup({
    name: required(Validators.maxLength(32), stringAlphaRule),
    firstname: required(Validators.maxLength(32), stringAlphaRule),
    socialSecurityNumber: required(makeSocialSecurityNumberValidator(false)),
    email: required(emailRule),
  });

  protected readonly send = this.page.sending(() =>
    this.request.validateForgotUsername(this.form.getRawValue()),
  );
}
