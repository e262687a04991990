import { Injectable, inject, signal } from '@angular/core';
import { LoginService } from '@app/records/login/login-service';
import { LoginPage } from './login-page';

export interface Identity {
  name: string;
  firstname: string;
  socialSecurityNumber: string;
  email: string;
}

/** Asks the back office to send a forgotten login. */
@Injectable()
export class ForgotUsernameRequest {
  private readonly page = inject(LoginPage);
  private readonly loginService = inject(LoginService);

  /** HTTP status of the last request; null while there is none to tell about. */
  readonly outcome = signal<number | null>(null);

  async validateForgotUsername(identity: Identity): Promise<void> {
    this.outcome.set(null);
    const number = identity.socialSecurityNumber.replace(/\s/g, '');
    const result = await this.page.whileBusy(() =>
      this.loginService.sendForgotUsername(
        identity.name,
        identity.firstname,
        number,
        identity.email,
      ),
    );
    this.outcome.set(result.success ? 200 : (result.statusCode ?? 500));
  }
}
