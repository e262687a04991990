import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { Captcha } from '@app/frame/captcha/captcha';
import { LoginPage } from '../page/login-page';
import { typeOfLogin } from '../page/login-type';
import { UsernameStep } from '../page/username-step';
import { filled } from './filled';
import { RememberMe } from './remember-me';
import { StepForm } from './step-form';
import { UsernameInput } from './username-input';

@Component({
  selector: 'quorvane-username-form',
  imports: [
    Captcha,
    ReactiveFormsModule,
    RememberMe,
    RouterLink,
    StepForm,
    TranslatePipe,
    UsernameInput,
  ],
  templateUrl: './username-form.html',
  styleUrl: './username-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UsernameForm {
  protected readonly page = inject(LoginPage);
  protected readonly step = inject(UsernameStep);
  protected readonly username = new FormControl(this.page.username(), {
    nonNullable: true,
    validators: filled,
  });
  protected readonly form = new FormGroup({ username: this.username });
  protected readonly send = this.page.sending(() =>
    this.step.validateUsername(this.username.value),
  );

  protected isSocialSecurityNumber(): boolean {
    return typeOfLogin(this.username.value) === 'socialSecurityNumber';
  }
}
