import { DOCUMENT, Injectable, Injector, type Type, inject } from '@angular/core';
import type { HrSignIn } from './hr-sign-in';
import { LoginPage } from './login-page';
import type { MembershipSignIn } from './membership-sign-in';

/**
 * HR and enrolment code is fetched by those who sign in there. When it cannot be had, the step says so
 * and there is none; the next press fetches it again.
 */
@Injectable()
export class SpaceSignIns {
  private readonly page = inject(LoginPage);
  private readonly injector = inject(Injector);
  private readonly window = inject(DOCUMENT).defaultView!;
  private hasFailed = false;

  hr(): Promise<HrSignIn | null> {
    return this.create(async () => (await import('./hr-sign-in')).HrSignIn);
  }

  membership(): Promise<MembershipSignIn | null> {
    return this.create(async () => (await import('./membership-sign-in')).MembershipSignIn);
  }

  private async create<SignIn>(fetchCode: () => Promise<Type<SignIn>>): Promise<SignIn | null> {
    try {
      const type = await this.page.whileBusy(fetchCode);
      return Injector.create({ providers: [type], parent: this.injector }).get(type);
    } catch {
      // Missing again on a line that works: a new release has other scripts, which the page made anew finds.
      if (this.hasFailed && this.window.navigator.onLine) this.window.location.reload();
      this.hasFailed = true;
      this.page.message.set('serverFailed');
      return null;
    }
  }
}
