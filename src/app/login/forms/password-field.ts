import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { Field } from '@app/ui/field/field';
import { PasswordInput } from '@app/ui/field/password-input';
import { LoginPage } from '../page/login-page';
import { StepMessage } from './step-message';

/** The password, or the birth date that invited employees give in its place; and why it was refused. */
@Component({
  selector: 'quorvane-password-field',
  imports: [Field, PasswordInput, ReactiveFormsModule, StepMessage],
  template: `
    @if (page.loginType() === 'socialSecurityNumber') {
      <quorvane-field label="login.form.birthdate">
        <div class="field-box">
          <span class="im-calendrier"></span>
          <input
            id="password"
            name="password"
            inputmode="numeric"
            autocomplete="off"
            [formControl]="control()"
          />
        </div>
        <quorvane-step-message />
      </quorvane-field>
    } @else {
      <quorvane-field label="login.form.password">
        <quorvane-password-input>
          <span
            [class]="page.loginType() === 'emailAddress' ? 'im-cadenas' : 'im-calendrier'"
          ></span>
          <input
            id="password"
            name="password"
            type="password"
            autocomplete="current-password"
            [formControl]="control()"
          />
        </quorvane-password-input>
        <quorvane-step-message />
      </quorvane-field>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PasswordField {
  readonly control = input.required<FormControl<string>>();
  protected readonly page = inject(LoginPage);
}
