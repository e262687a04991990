import { DOCUMENT, Injectable, inject } from '@angular/core';
import { type NavigationBehaviorOptions, Router } from '@angular/router';
import { ENVIRONMENT } from '../configuration/environment';
import { BackOffice, FORM_URLENCODED, JSON_UTF8 } from '../http/back-office';
import type { ServiceResult } from '../http/service-result';
import { PlatformService } from '../platform/platform-service';
import { serializeObj } from '../reference/texts';
import { LocalStorageService } from '../storage/local-storage-service';
import { CurrentTexts } from '../translation/current-texts';
import { CompanyRecord } from './company-record';
import { enterArea } from './enter-area';
import type { AccountType, LoginRecord } from './login-record';
import { SessionRecord } from './session-record';
import type { TokenReply, TokenResponse } from './token-response';
import { UserService } from './user-service';

/** Granted, refused, or the challenge itself, known by its `tokenMFA`. */
export type SignInResult =
  { success: true } | { success: false; response?: TokenReply } | SignInChallenge;

export type SignInChallenge = TokenResponse & { tokenMFA: string; success?: undefined };

/** What a sign-in stores last: the pages of its area need all that. */
const lastOfSignIn: Record<AccountType, string> = {
  employee: 'accountType',
  drh: 'DrhUserPermissions',
  membership: 'monthlyDebitInfos',
};

/** The record must expire before the server's token does. */
const expiryMargin = 60_000;

/** Says that the session has run out, and waits for its person. */
export const expiredPage = '/login/session-expire';

/** Turns a login and a password into a session, and ends sessions. */
@Injectable({ providedIn: 'root' })
export class AuthentificationService {
  private readonly backOffice = inject(BackOffice);
  private readonly environment = inject(ENVIRONMENT);
  private readonly platform = inject(PlatformService);
  private readonly session = inject(SessionRecord);
  private readonly company = inject(CompanyRecord);
  private readonly storage = inject(LocalStorageService);
  private readonly userService = inject(UserService);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);
  private readonly texts = inject(CurrentTexts);

  /** The sign-in that waits for its one-time code. */
  private pendingCredentials: Pick<LoginRecord, 'login' | 'password'> | null = null;
  /** Number of the last token request. An answer to a former one comes too late to open a session. */
  private lastRequest = 0;

  async login(
    login: string,
    password: string,
    captcha: string,
    ignoreMfaSms = false,
  ): Promise<SignInResult> {
    const { success, response } = await this.generateAccessToken(
      login,
      password,
      captcha,
      ignoreMfaSms,
    );
    if (!success) return { success, response };
    if (isChallenge(response)) return response;
    await this.completeSignIn(login);
    return { success: true };
  }

  /** A code challenge counts as granted: the gateway sends one only for a right password. */
  async generateAccessToken(
    login: string,
    password: string,
    captcha: string,
    ignoreMfaSms = false,
  ): Promise<{ success: boolean; response: TokenReply }> {
    const response = await this.connectWithPassword(login, password, captcha, ignoreMfaSms);
    return { success: isGranted(response) || isChallenge(response), response };
  }

  async connectWithPassword(
    login: string,
    password: string,
    captcha: string,
    ignoreMfaSms = false,
  ): Promise<TokenReply> {
    const reply = await this.connect(
      this.passwordGrantForm(login, password, captcha, ignoreMfaSms),
    );
    if (isGranted(reply)) this.openSession(reply, { login, password });
    else if (isChallenge(reply)) this.pendingCredentials = { login, password };
    return reply;
  }

  /** Body of a token request, its fields in the order in which they are sent. */
  passwordGrantForm(
    login: string,
    password: string,
    captcha: string,
    ignoreMfaSms = false,
  ): Record<string, string> {
    const knownLogin = this.userService.getNineNumbersZephLoginOrLowerLogin(login);
    return {
      grant_type: 'password',
      username: `${this.platform.getDomain()}/${knownLogin}`,
      password,
      captcha,
      ...(ignoreMfaSms && { ignoreMfaSmsMode: 'true' }),
    };
  }

  /** Resolves with the failure as well: the caller tells a refusal by what the reply lacks. */
  async connect(form: Record<string, string>): Promise<TokenReply> {
    const request = ++this.lastRequest;
    const { data: reply } = await this.backOffice.post<TokenResponse | null>(
      '/zeph/token-recaptcha',
      serializeObj(form),
      { open: true, contentType: FORM_URLENCODED, token: this.environment.applicationKey },
    );
    return (request === this.lastRequest && reply) || {};
  }

  /** The status of a failure tells a wrong code from a refused access. */
  async validateMFA(tokenMFA: string, otp: string): Promise<ServiceResult> {
    const credentials = this.pendingCredentials;
    const reply = await this.backOffice.post<TokenResponse>(
      '/backoffice/api/token-mfa',
      { tokenMFA, otp },
      { open: true },
    );
    if (!reply.success) return reply;
    const isAwaited = credentials && credentials === this.pendingCredentials;
    if (!isAwaited || !isGranted(reply.data)) return { success: false };
    this.openSession(reply.data, credentials);
    await this.completeSignIn(credentials.login ?? '');
    return { success: true };
  }

  /** For a sign-in that was left, or a challenge that nobody will answer. */
  dropPendingSignIn(): void {
    this.lastRequest++;
    this.pendingCredentials = null;
  }

  async getLanguage(login: string): Promise<{ language: string; toSave: false }> {
    const preferences = await this.backOffice.get<{ userLanguage?: string } | null>(
      preferencesOf(login),
      { contentType: JSON_UTF8 },
    );
    const language = preferences.success && preferences.data?.userLanguage;
    return { language: language || 'fr', toSave: false };
  }

  async saveLang(userLanguage: string): Promise<ServiceResult> {
    const { login } = this.session.readSession();
    if (!login) return { success: false, data: {} };
    const preferences = { id: login, userLanguage };
    return this.backOffice.put(preferencesOf(login), preferences, { contentType: JSON_UTF8 });
  }

  /** For the sign-in alone: whether the space chosen at its first step is that of the people abroad. */
  isBenefits(): boolean {
    return this.storage.getData('rediretUser').includes('benefit');
  }

  getAccessToken(): string {
    return this.userService.getAccessToken() ?? '';
  }

  logoutEmployeeArea(): Promise<{ success: boolean }> {
    const { login, password } = this.session.readSession();
    return this.logoutFrom('/zeph/deconnexion-salarie', { login, password });
  }

  logoutMembership(): Promise<{ success: boolean }> {
    const login = encodeURIComponent(this.session.readSession().login ?? '');
    const knownLogin = this.userService.getNineNumbersZephLoginOrLowerLogin(login);
    return this.logoutFrom(`/backoffice/api/disconnect/${knownLogin}`, null);
  }

  /** The session ends for good, most often by its own person: nothing waits for them. */
  clearSession(): void {
    void this.signOut();
  }

  /** The back office has refused the session: what people were doing waits for them. */
  expireSession(): void {
    // Whoever was here still is, and goes on reading.
    this.userService.clearStorage('lang');
    void this.waitForPerson();
  }

  /** A page goes with its person: it leaves when their session is over, and comes back once they have signed in. */
  async followPerson(): Promise<void> {
    this.session.dropTyped();
    if (this.session.isLost()) await this.stepAside();
    else if (this.router.url.startsWith('/login') && !(await this.comeBack())) this.giveUp();
  }

  /** A page whose session is over leaves, for one that touches nothing of what has come since. */
  async stepAside(): Promise<void> {
    if (!this.session.isLost()) return;
    // Somebody has signed in on the very page that said so.
    if (this.router.url === expiredPage) this.document.location.reload();
    else if (this.userService.isInArea() || this.router.url.startsWith('/login')) {
      await this.waitForPerson();
    }
    // Public pages are for everybody.
    else this.userService.forget();
  }

  /** Leads the tab's person back to where the session had run out. False when there is nobody to lead, or no place. */
  async comeBack(): Promise<boolean> {
    const accountType = this.storage.getData('accountType') as AccountType | '';
    const isComplete = accountType && this.storage.getData(lastOfSignIn[accountType]);
    // Unless the tab has kept its company, an HR manager has yet to choose one.
    const lacksCompany = () => accountType === 'drh' && !this.company.readCompany();
    if (!isComplete || !this.session.isBack() || lacksCompany() || !this.session.enter()) {
      return false;
    }
    const address = this.session.takePlace();
    await this.texts.follow();
    return enterArea(this.router, address);
  }

  /** The session ends on this side at once, whatever the server answers, and when. */
  private async logoutFrom(path: string, body: object | null): Promise<{ success: boolean }> {
    if (this.session.isLost()) {
      await this.stepAside();
      return { success: false };
    }
    const farewell = this.backOffice.post(path, body, { token: this.getAccessToken() });
    await this.signOut();
    const { success } = await farewell;
    return { success };
  }

  private async signOut(): Promise<void> {
    this.session.signOut();
    this.userService.logout();
    await this.open('/login');
  }

  /** What the page holds stays with it, for its person alone. */
  private async waitForPerson(): Promise<void> {
    this.dropPendingSignIn();
    const { hash } = this.document.location;
    this.session.leave(this.userService.isInArea() ? hash.slice(1) : undefined);
    await this.open(expiredPage, { replaceUrl: true });
    this.giveUp();
  }

  private giveUp(): void {
    if (this.session.isGivenUp()) this.userService.forget();
  }

  private async open(address: string, ...extras: [NavigationBehaviorOptions?]): Promise<void> {
    const hasLeft = await this.router.navigateByUrl(address, ...extras);
    // Back, pressed before the login page has come, would leave people on a page without a session.
    if (!hasLeft && this.userService.isInArea())
      await this.router.navigateByUrl(address, ...extras);
  }

  /** The same person goes on, in all tabs. Somebody else finds nothing of the one before. */
  private openSession(tokens: TokenResponse, credentials: LoginRecord): void {
    const login = this.userService.getNineNumbersZephLoginOrLowerLogin(credentials.login ?? '');
    // Whoever is in an area has signed in anew there, maybe under a new login.
    const id = (this.userService.isInArea() && this.session.id()) || login;
    if (!this.session.isTabOf(id)) this.userService.forget();
    if (this.session.id() !== id) this.userService.clearStorage('lang', 'rediretUser');
    this.session.openSession({ ...tokensOf(tokens), ...credentials, id });
    this.dropPendingSignIn();
  }

  private async completeSignIn(login: string): Promise<void> {
    if (this.isBenefits()) this.session.patchSession({ isBenefitsUser: true });
    // The space speaks the language of the login page, whatever the answer.
    void this.getLanguage(login);
    await this.texts.follow();
  }
}

function isGranted(reply: TokenReply | null): reply is TokenResponse & { access_token: string } {
  return !!(reply as TokenResponse | null)?.access_token;
}

function isChallenge(reply: TokenReply | null): reply is SignInChallenge {
  return !!(reply as TokenResponse | null)?.tokenMFA;
}

function tokensOf({ access_token, refresh_token, expires_in = 0 }: TokenResponse): LoginRecord {
  return {
    access_token,
    refresh_token,
    expiration_date: Date.now() + expires_in * 1000 - expiryMargin,
  };
}

function preferencesOf(login: string): string {
  return `/backoffice/api/userpreferences?userId=${encodeURIComponent(login)}`;
}
