import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { BackOffice } from '../http/back-office';
import type { ServiceResult } from '../http/service-result';
import { LocalStorageService } from '../storage/local-storage-service';
import { sessionEnded } from '../store/session-ended';
import { CurrentTexts } from '../translation/current-texts';
import { CompanyRecord } from './company-record';
import { SessionRecord, signedOut } from './session-record';

const areas = ['mon-espace', 'espace-adhesion', 'dispense', 'mon-espace-drh'];
const mfaPopupShown = 'showPopupMfaSms';
const chosenLanguage = 'lang';

export interface UserInfo {
  idBeneficiaire?: string;
  idHierarchie?: string;
}

/** Answers who is signed in, and ends the session on this side. */
@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly storage = inject(LocalStorageService);
  private readonly session = inject(SessionRecord);
  private readonly company = inject(CompanyRecord);
  private readonly store = inject(Store);
  private readonly backOffice = inject(BackOffice);
  private readonly document = inject(DOCUMENT);
  private readonly texts = inject(CurrentTexts);
  userInfo: UserInfo | null = null;

  /** The form in which the back office knows a login: lower case, or nine digits. */
  getNineNumbersZephLoginOrLowerLogin(login: string): string {
    const lower = login.toLowerCase();
    return /^\d+$/.test(lower) ? lower.padStart(9, '0') : lower;
  }

  /** A stored token counts only inside one of the four areas. */
  isLogged(): boolean {
    return !!this.getAccessToken() && this.isInArea();
  }

  /** Whether the page belongs to somebody who has signed in. */
  isInArea(): boolean {
    const hash = this.document.location.hash;
    return areas.some((area) => hash.includes(area));
  }

  getAccessToken(): string | undefined {
    return this.session.readSession().access_token;
  }

  /** Whether the employee who is signed in has the edition for people abroad. Pages ask `PlatformService`. */
  isBenefitsUser(): boolean {
    return this.isLogged() && this.session.readSession().isBenefitsUser === true;
  }

  /** Whether the company that the HR manager has open insures people abroad. */
  isBenefitsHierarchy(): boolean {
    return this.isLogged() && this.company.readCompany()?.isBenefits === true;
  }

  isDrhUser(): boolean {
    return this.isLogged() && this.storage.getData('accountType') === 'drh';
  }

  getIdUweb(): string | undefined {
    return this.session.readSession().idUweb;
  }

  getLoginN9(): string | undefined {
    return this.session.readSession().loginN9;
  }

  /** The login under which the signed-in account keeps its enrolment documents. */
  documentLogin(): string {
    const { login = '', loginN9 = '' } = this.session.readSession();
    return this.isDrhUser() ? loginN9 : login;
  }

  /** Two hierarchies of one client firm whose enrolment follows rules of its own. */
  isMarbelleContract(hierarchyId: string): boolean {
    return /4471|4493/.test(hierarchyId);
  }

  /** Asks the back office at every call. */
  async getUserInfo(): Promise<ServiceResult<UserInfo>> {
    const reply = await this.backOffice.get<UserInfo | null>('/backoffice/api/userInfo');
    if (!reply.success) return reply;
    this.setUserInfo(reply.data);
    return { success: true, data: reply.data ?? {} };
  }

  setUserInfo(value: UserInfo | null): void {
    this.userInfo = value;
  }

  /** The page has nothing left of its person. What is stored may be another session by now, and stays. */
  forget(): void {
    this.store.dispatch(sessionEnded());
    this.userInfo = null;
    this.session.leave();
  }

  /** Empties store and storage; telling the server and leaving the page are the caller's. */
  logout(...kept: string[]): void {
    this.forget();
    this.clearStorage(...kept);
  }

  /** Ends the stored session, for all tabs, with all that it stored but for these keys. */
  clearStorage(...keys: string[]): void {
    // A member's language goes with the member; a visitor is still there.
    const isVisitor = !this.session.readSession().login;
    const kept = [mfaPopupShown, signedOut, ...(isVisitor ? [chosenLanguage] : []), ...keys]
      .map((key) => [key, this.storage.getData(key)])
      .filter(([, value]) => value);
    this.storage.clearData();
    kept.forEach(([key, value]) => this.storage.saveData(key, value));
    void this.texts.follow();
  }
}
