/*
 * Reads and changes the HR manager's own data through the gateway and tells the screens which
 * domains the manager may work on. Calls to the gateway go through `post`, which turns a refusal
 * inside an answer into a failure, so callers test only `success`. Both kinds of update begin with
 * `getProfil`, because they send back fields and the password from the record as just read. The
 * domain checks make no call: they rely on permissions already in local storage, which nothing
 * here writes.
 */
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceFailure, ServiceResult } from '@app/core/http/service-result';
import { type ZephAnswer, isZephRefusal } from '@app/core/http/zeph-context';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { backToLogin } from '../login/credential-refusals';
import { rememberNewLogin } from '../login/remembered-login';
import { PersonFlags } from '../member/person-flags';
import { type DrhDomainCode, domainCode } from './drh-hierarchy';
import { DrhHierarchyService } from './drh-hierarchy-service';
import { type DrhUserRecord, changeOfLogin, changeOfPassword } from './drh-identifiers-change';
import { type DrhProfile, type DrhProfileForm, profileUpdate, readProfile } from './drh-profile';

const profileUpdatePath = '/zeph/drh-maj-profil';
const dashboard = '/mon-espace-drh/tableau-de-bord';

/**
 * `dataOriginal` is the gateway's record with its password, which the updates need and the profile
 * for the screens leaves out.
 */
type ProfileResult =
  | { success: true; data: DrhProfile; dataOriginal: DrhUserRecord }
  | { success: false; data: unknown; dataOriginal?: undefined };

interface RightsAnswer extends ZephAnswer {
  right?: { rub?: Record<string, unknown> };
}

/** The HR manager's own profile, rights and identifiers. */
@Injectable({ providedIn: 'root' })
export class DrhUserService {
  private readonly backOffice = inject(BackOffice);
  private readonly storage = inject(LocalStorageService);
  private readonly session = inject(SessionRecord);
  private readonly authentification = inject(AuthentificationService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly router = inject(Router);
  private readonly flags = inject(PersonFlags);

  /** The manager's own domains, whatever the company's; they change at the next sign-in. */
  getUserPermissions(): DrhDomainCode | undefined {
    // The entry is a whole result, such as `{ success: true, data: '12' }`, of which only `data`
    // counts. Without an entry there is no domain.
    const stored = this.storage.getData('DrhUserPermissions');
    return stored ? (JSON.parse(stored) as { data?: DrhDomainCode }).data : undefined;
  }

  isFraisSante(redirect = false): boolean {
    return this.mayWorkOn('11', redirect);
  }

  /** Never for a company of the benefits edition. */
  isPrevoyance(redirect = false): boolean {
    // A benefits company ends the check before `mayWorkOn`, so no navigation starts even with
    // `redirect`. When no company is chosen, the manager's domains decide alone.
    return !this.hierarchies.getCurrentHierarchy()?.isBenefits && this.mayWorkOn('12', redirect);
  }

  /** The domains that contract and documents are asked for. */
  getUserHierarchyPermissions(): ('11' | '12')[] {
    const company = this.hierarchies.getHierarchyPermissions();
    const user = this.getUserPermissions();
    if (company === 'ALL' && user === 'ALL') return ['11', '12'];
    // At most one code is left here. Company "12" with manager "ALL" gives "12"; "11" with "12"
    // matches both, and the first is kept; "ALL" with no domain gives an empty list.
    return (['11', '12'] as const).filter((code) => code === company || code === user).slice(0, 1);
  }

  async getProfil(): Promise<ProfileResult> {
    const result = await this.post<DrhUserRecord | null>('/zeph/drh-restitution-profil', {});
    // An empty answer is a failure too, as there is no record to read.
    if (!result.success || !result.data) return { success: false, data: result.data };
    const record = result.data;
    const profile = readProfile(record);
    // JSON leaves out undefined fields, so the stored copy has no `password`. Code that needs it
    // must take it from `dataOriginal`.
    this.storage.saveData('DrhUser', { ...record, password: undefined });
    this.session.patchSession({ loginN9: profile.loginN9 });
    return { success: true, data: profile, dataOriginal: record };
  }

  /** A changed profile needs a new sign-in, which runs here; it may ask for a code, and so fail. */
  async saveProfil(form: DrhProfileForm, captcha: string): Promise<ServiceResult> {
    // The fields that the form doesn't show are taken from this fresh record; an older one could
    // undo a change made meanwhile.
    const profile = await this.getProfil();
    if (!profile.success) return profile;
    const { data: current, dataOriginal: record } = profile;
    const update = await this.post<ZephAnswer | null>(
      profileUpdatePath,
      profileUpdate(form, record),
    );
    if (!update.success) return update;
    const { success } = await this.authentification.login(
      current.newLogin,
      record.password ?? '',
      captcha,
    );
    // A failure at this point concerns only the sign-in: the gateway has already taken the new
    // profile, and `data` is its answer.
    return { success: !!success, data: update.data };
  }

  /** The domains that the manager may work on; no `data` for neither. */
  async getSettings(
    idUweb: string,
  ): Promise<{ success: true; data?: DrhDomainCode } | { success: false; data: unknown }> {
    const result = await this.post<RightsAnswer | null>('/zeph/drh-rights', { idUweb });
    // An empty `rub` still passes as a success without `data`; only a missing one, or a failed
    // call, is a failure.
    const domains = result.success && result.data?.right?.rub;
    return domains
      ? { success: true, data: domainCode(domains['Frais de santé'], domains['Prévoyance']) }
      : { success: false, data: result.data };
  }

  /**
   * Takes two calls: the gateway changes the login first, and its answer opens the way for the
   * password. A new login counts even if the password is refused then: the manager signs in again.
   */
  async updateLoginAndPassword(
    newLogin: string,
    newPassword: string,
    _captcha: string,
  ): Promise<ServiceResult> {
    if (!newLogin && !newPassword) return { success: false };
    const profile = await this.getProfil();
    if (!profile.success) return profile;

    const record = profile.dataOriginal;
    // Sent even without a new login, because the context of its answer supplies the credentials
    // for the second call.
    const first = await this.post<DrhUserRecord | null>(
      profileUpdatePath,
      changeOfLogin(record, newLogin),
    );
    if (!first.success) return first;
    // Done before the second call, since the new login holds whatever becomes of the password.
    if (newLogin) rememberNewLogin(this.storage, newLogin);
    // The second call has to name the login as it stands after the first.
    const login = newLogin || profile.data.newLogin;
    const second = await this.post<object | null>(
      profileUpdatePath,
      changeOfPassword(record, newPassword, login, first.data),
    );
    // An empty answer to the second call doesn't count as done.
    const isDone = second.success && !!second.data;
    // After a new login the session ends even if the password was refused; `backToLogin` then
    // tells the screen, with the refusal in `error`. When only a password was asked for and
    // refused, the session goes on.
    if (isDone || newLogin) this.authentification.clearSession();
    if (isDone) return second;
    return newLogin
      ? { success: false, data: backToLogin, error: second.data }
      : { success: false, data: second.data };
  }

  /** The code of the sign-in: whether one is asked for, and whether it comes by SMS. */
  getMfa(): Promise<ServiceResult<boolean | null>> {
    return this.flags.read(this.session.readSession().idUweb, 'MFA', true);
  }

  getMfaSms(): Promise<ServiceResult<boolean | null>> {
    return this.flags.read(this.session.readSession().idUweb, 'MFASMS', true);
  }

  /**
   * Writes the flag that `getMfa` reads, for the person whose session is open at the time of the
   * call.
   */
  setMfa(value: boolean): Promise<ServiceResult> {
    return this.flags.write(this.session.readSession().idUweb, 'MFA', value);
  }

  setMfaSms(value: boolean): Promise<ServiceResult> {
    return this.flags.write(this.session.readSession().idUweb, 'MFASMS', value);
  }

  /**
   * A manager without stored permissions is refused. The redirect isn't awaited, so the caller
   * gets its `false` before the navigation ends.
   */
  private mayWorkOn(domain: DrhDomainCode, redirect: boolean): boolean {
    const own = this.getUserPermissions();
    if (own === 'ALL' || own === domain) return true;
    if (redirect) void this.router.navigateByUrl(dashboard);
    return false;
  }

  /** The gateway refuses in an answer, too. */
  private async post<Answer extends ZephAnswer | null>(
    address: string,
    body: object,
  ): Promise<{ success: true; data: Answer } | ServiceFailure> {
    const result = await this.backOffice.post<Answer>(address, body);
    // The whole answer becomes the failure's `data`, so the caller can still read the status in
    // its context.
    return result.success && isZephRefusal(result.data)
      ? { success: false, data: result.data }
      : result;
  }
}
