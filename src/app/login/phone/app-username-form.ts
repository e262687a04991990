import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { Captcha } from '@app/shell/captcha/captcha';
import { RememberMe } from '../forms/remember-me';
import { StepForm } from '../forms/step-form';
import { UsernameInput } from '../forms/username-input';
import { LoginPage } from '../page/login-page';
import { PhoneSignIn } from '../page/phone-sign-in';
import { UsernameStep } from '../page/username-step';

@Component({
  selector: 'quorvane-app-username-form',
  imports: [
    Captcha,
    ReactiveFormsModule,
    RememberMe,
    RouterLink,
    StepForm,
    TranslatePipe,
    UsernameInput,
  ],
  templateUrl: './app-username-form.html',
  styleUrl: './app-username-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppUsernameForm {
  protected readonly page = inject(LoginPage);
  protected readonly step = inject(UsernameStep);
  protected readonly phone = inject(PhoneSignIn);
  protected readonly username = new FormControl(this.page.username(), {
    nonNullable: true,
    validators: Validators.required,
  });
  protected readonly form = new FormGroup({ username: this.username });
}
