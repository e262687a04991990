import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  Injector,
  afterNextRender,
  inject,
  viewChild,
} from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Captcha } from '@app/frame/captcha/captcha';
import { LoginPage } from '../page/login-page';
import { OneTimeCode } from '../page/one-time-code';
import { SignIn } from '../page/sign-in';
import { CodeInput } from './code-input';
import { StepForm } from './step-form';
import { TypedUsername } from './typed-username';

@Component({
  selector: 'quorvane-mfa-form',
  imports: [Captcha, CodeInput, ReactiveFormsModule, StepForm, TranslatePipe, TypedUsername],
  templateUrl: './mfa-form.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaForm {
  protected readonly page = inject(LoginPage);
  protected readonly signIn = inject(SignIn);
  protected readonly oneTimeCode = inject(OneTimeCode);
  /** That of the step before. */
  protected readonly heading = this.page.isDrhPlatform
    ? 'login.drh.welcome'
    : this.page.isAppMobile
      ? 'login.welcome'
      : 'login.welcome.2';
  protected readonly passwordMFA = new FormControl('', { nonNullable: true });
  protected readonly form = new FormGroup({ passwordMFA: this.passwordMFA });
  private readonly input = viewChild.required(CodeInput);
  private readonly next = viewChild<ElementRef<HTMLElement>>('next');
  private readonly injector = inject(Injector);

  /** A refused code is there to be typed over. */
  protected readonly send = this.page.sending(async () => {
    await this.signIn.validateMFA(this.passwordMFA.value);
    this.input().select();
  });

  /** While another code is asked for, the field waits: what is next to do stands below it. */
  protected askForNewCode(): void {
    this.sendNewCode();
    afterNextRender(() => this.next()?.nativeElement.focus(), { injector: this.injector });
  }

  protected sendNewCode(): void {
    this.passwordMFA.reset();
    this.signIn.sendNewCode();
  }
}
