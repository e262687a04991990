import { DOCUMENT, Injectable, inject } from '@angular/core';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { LoginPage } from './login-page';
import { SpaceSignIns } from './space-sign-ins';
import { UsernameStep } from './username-step';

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
  private readonly usernameStep = inject(UsernameStep);
  private readonly spaces = inject(SpaceSignIns);
  private readonly session = inject(SessionRecord);
  private readonly storage = inject(LocalStorageService);
  private readonly encoded = encodedCredentials(inject(DOCUMENT).location.hash);
  private readonly credentials = this.encoded ? decodeCredentials(this.encoded) : null;

  /** The link of the person whose enrolment is open, maybe in another tab: what is typed there has to stay. */
  readonly isEnrolling = this.isOfSession();

  /** Whether the page was opened by such a link. */
  start(): boolean {
    if (!this.encoded) return false;
    if (!this.credentials) this.refuse();
    else {
      this.page.show('autologin');
      if (this.isEnrolling) this.page.request(() => this.openEnrolment());
    }
    return true;
  }

  async validateAutologin(): Promise<void> {
    const { page, credentials } = this;
    if (!credentials || !page.isCaptchaSolved()) return;
    // Pressed twice, the link has opened two pages: the other one may be in the enrolment by now.
    if (this.isOfSession()) return this.openEnrolment();
    const membership = await this.spaces.membership();
    if (!membership) return;
    const space = await this.usernameStep.findSpace(credentials.login);
    const isSignedIn =
      space.success &&
      (await page.whileBusy(() => membership.signIn(credentials.login, credentials.password)))
        .success;
    if (isSignedIn) await this.openEnrolment();
    else {
      this.refuse();
      page.renewCaptcha();
    }
  }

  private async openEnrolment(): Promise<void> {
    this.session.openSession({});
    const membership = await this.spaces.membership();
    await membership?.membershipChooseStep(this.credentials?.login ?? '');
  }

  private isOfSession(): boolean {
    const { login, expiration_date = 0 } = this.session.readSession();
    const isEnrolment = this.storage.getData('accountType') === 'membership';
    return isEnrolment && login === this.credentials?.login && expiration_date > Date.now();
  }

  private refuse(): void {
    const text = 'login.popup.encoded_credentials.error';
    this.page.showPopup(`${text}.title`, `${text}.content`);
  }
}

function encodedCredentials(address: string): string | null {
  const [, query = ''] = address.split('?');
  return new URLSearchParams(query).get('encoded_credentials');
}
