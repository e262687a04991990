/*
 * Reads the signed-in HR manager's profile and rights from the gateway and changes the login and
 * password. Answers come back as results with a success flag, so callers branch on it; the
 * exception is the login change, whose failure is thrown. A change of identifiers starts from a
 * freshly read profile, which also renews the stored copy, and ends by clearing the session.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { type DrhDomainCode, domainCode } from './drh-hierarchy';
import { type DrhUserRecord, changeOfLogin, changeOfPassword } from './drh-identifiers-change';

/** The HR manager as the screens know them. */
export interface DrhProfile {
  loginN9: string;
  /** The login in use. */
  newLogin: string;
}

/**
 * Both variants declare dataOriginal, so it can be read before success is checked. It is the full
 * record, from which updateLoginAndPassword builds its two requests.
 */
type ProfileResult =
  | { success: true; data: DrhProfile; dataOriginal: DrhUserRecord }
  | { success: false; data: unknown; dataOriginal?: undefined };

interface RightsAnswer {
  right?: { rub?: Record<string, unknown> };
}

/** The HR manager's own profile, rights and identifiers. */
@Injectable({ providedIn: 'root' })
export class DrhUserService {
  private readonly http = inject(HttpClient);
  private readonly storage = inject(LocalStorageService);
  private readonly session = inject(SessionRecord);
  private readonly authentification = inject(AuthentificationService);

  async getProfil(): Promise<ProfileResult> {
    // Taken before the request, to be compared with the session's token once the answer is there.
    const { access_token } = this.session.readSession();
    const result = await this.post<DrhUserRecord | null>('/zeph/drh-restitution-profil', {});
    // An empty answer counts as a failure, even when the request itself went through.
    if (!result.success || !result.data) return { success: false, data: result.data };
    // Somebody else has signed in while the answer was on its way.
    if (this.session.readSession().access_token !== access_token) {
      return { success: false, data: null };
    }
    const record = result.data;
    // The stored copy goes without the password, while dataOriginal below keeps the record as
    // received.
    this.storage.saveData('DrhUser', { ...record, password: undefined });
    return {
      success: true,
      data: { loginN9: record.loginN9, newLogin: record.dnewLogin },
      dataOriginal: record,
    };
  }

  /** The domains that the manager may work on; no `data` for neither. */
  async getSettings(
    idUweb: string,
  ): Promise<{ success: true; data?: DrhDomainCode } | { success: false; data: unknown }> {
    const result = await this.post<RightsAnswer | null>('/zeph/drh-rights', { idUweb });
    // False after a failed request and undefined when right or rub is absent; both lead to the
    // failure result.
    const domains = result.success && result.data?.right?.rub;
    return domains
      ? { success: true, data: domainCode(domains['Frais de santé'], domains['Prévoyance']) }
      : { success: false, data: result.data };
  }

  /**
   * Takes two calls: the gateway changes the login first, and its answer opens the way for the
   * password. Rejects when the first one fails.
   */
  async updateLoginAndPassword(
    newLogin: string,
    newPassword: string,
    _captcha: string,
  ): Promise<ServiceResult> {
    if (!newLogin && !newPassword) return { success: false };
    const profile = await this.getProfil();
    if (!profile.success) return { success: false, data: profile };

    const record = profile.dataOriginal;
    const path = '/zeph/drh-maj-profil';
    // Sent without the post helper, so an error reaches the caller and the second call never
    // starts.
    const first = await firstValueFrom(
      this.http.post<DrhUserRecord | null>(path, changeOfLogin(record, newLogin), apiOptions()),
    );
    // An empty new login keeps the one in use, so a change of the password alone still names a
    // login.
    const login = newLogin || profile.data.newLogin;
    const second = await this.post<object | null>(
      path,
      changeOfPassword(record, newPassword, login, first),
    );
    if (!second.success || !second.data) return { success: false, data: second.data };
    // Reached only once both calls have gone through; after a refusal the session stays.
    this.authentification.clearSession();
    return second;
  }

  private post<Answer>(path: string, body: object) {
    return toServiceResult(firstValueFrom(this.http.post<Answer>(path, body, apiOptions())));
  }
}
