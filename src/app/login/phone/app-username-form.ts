import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { Captcha } from '@app/frame/captcha/captcha';
import { RememberMe } from '../forms/remember-me';
import { StepForm } from '../forms/step-form';
import { UsernameForm } from '../forms/username-form';
import { UsernameInput } from '../forms/username-input';
import { PhoneSignIn } from '../page/phone-sign-in';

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
export class AppUsernameForm extends UsernameForm {
  protected readonly phone = inject(PhoneSignIn);
}
