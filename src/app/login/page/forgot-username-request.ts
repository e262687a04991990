import { Injectable, inject, signal } from '@angular/core';
import { ErrorService } from '@app/core/popup/error-service';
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
  private readonly errors = inject(ErrorService);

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
    if (result.success) this.outcome.set(200);
    else if (result.statusCode !== 500 || !this.errors.isExplained(result.data)) {
      this.outcome.set(result.statusCode ?? 500);
    }
  }
}
