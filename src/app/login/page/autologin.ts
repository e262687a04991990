import { DOCUMENT, Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { UIService } from '@app/core/popup/ui-service';
import { LoginPage } from './login-page';
import { SpaceSignIns } from './space-sign-ins';

interface Credentials {
  login: string;
  password: string;
}

/** The login and password that an enrolment link carries, or nothing when it is malformed. */
export function decodeCredentials(encoded: string): Credentials | null {
  try {
    // Reading the address has turned each "+" into a blank.
    const bytes = Uint8Array.from(atob(encoded.replace(/ /g, '+')), (char) => char.charCodeAt(0));
    const [login, password] = new TextDecoder().decode(bytes).split(',');
    return login && password ? { login, password } : null;
  } catch {
    return null;
  }
}

/** Signs invited employees in from the link that they received. */
@Injectable()
export class Autologin {
  private readonly page = inject(LoginPage);
  private readonly spaces = inject(SpaceSignIns);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  private readonly document = inject(DOCUMENT);
  private credentials: Credentials | null = null;

  /** Whether the page was opened by such a link. */
  start(): boolean {
    const [, query = ''] = this.document.location.hash.split('?');
    const encoded = new URLSearchParams(query).get('encoded_credentials');
    if (!encoded) return false;
    this.credentials = decodeCredentials(encoded);
    if (this.credentials) this.page.show('autologin');
    else this.refuse();
    return true;
  }

  async validateAutologin(): Promise<void> {
    const { page, credentials } = this;
    if (!credentials || !page.isCaptchaSolved()) return;
    const membership = await this.spaces.membership();
    if (!membership) return;
    const result = await page.whileBusy(() =>
      membership.signIn(credentials.login, credentials.password),
    );
    if (result.success) await membership.membershipChooseStep(credentials.login);
    else {
      this.refuse();
      page.renewCaptcha();
    }
  }

  private refuse(): void {
    const text = (part: string) =>
      this.translate.instant(`login.popup.encoded_credentials.error.${part}`) as string;
    this.ui.showAlert(text('title'), `<p>${text('content')}</p>`);
  }
}
