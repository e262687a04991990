import { HttpClient, type HttpResponse } from '@angular/common/http';
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import {
  type Observable,
  catchError,
  defer,
  finalize,
  map,
  of,
  shareReplay,
  switchMap,
} from 'rxjs';
import { apiOptions, apiResponseOptions } from '@app/core/http/api-options';
import { isZephOk } from '@app/core/http/zeph-context';
import { ErrorService } from '@app/core/popup/error-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import type { LoginRecord } from '@app/core/session/login-record';
import { SessionRecord } from '@app/core/session/session-record';
import { UserService } from '@app/core/session/user-service';
import { selectMember, setUser } from '../store/user-slice';
import { buildMember } from './build-member';
import { ChatKey } from './chat-key';
import type { MemberSession } from './member-session';
import type { UserStoreEntry } from './member-user';
import type { BeneficiaryDetail, ZephAdherentRecord } from './zeph-adherent-record';

/** A load ends with the member in store and session, or with the end of the session. */
export type MemberLoad = UserStoreEntry | { success: boolean; user?: undefined };

/** Loads the member before any member screen shows. */
@Injectable({ providedIn: 'root' })
export class MemberLoader {
  private readonly http = inject(HttpClient);
  private readonly store = inject(Store);
  private readonly session = inject(SessionRecord);
  private readonly userService = inject(UserService);
  private readonly authentification = inject(AuthentificationService);
  private readonly errors = inject(ErrorService);
  private readonly chatKey = inject(ChatKey);

  private readonly document = inject(DOCUMENT);
  private readonly shown = this.store.selectSignal(selectMember);

  private runningLoad: Observable<MemberLoad> | null = null;

  constructor() {
    // Browsers tell of what other tabs have stored.
    this.document.defaultView?.addEventListener('storage', ({ key }) => {
      if (key === 'login') this.followOtherTab();
    });
  }

  /** Whoever needs the member while it loads waits for the same load. */
  getUser(): Observable<MemberLoad> {
    this.runningLoad ??= defer(() => this.load()).pipe(
      finalize(() => (this.runningLoad = null)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    return this.runningLoad;
  }

  getBeneficiaryDetails(): Observable<BeneficiaryDetail[]> {
    return this.http.get<BeneficiaryDetail[]>('/backoffice/api/beneficiaires', apiOptions());
  }

  /** Builds the member and puts it into session and store. */
  saveStoreUserInfos(
    { body }: HttpResponse<ZephAdherentRecord>,
    details: BeneficiaryDetail[],
    { access_token }: LoginRecord,
  ): MemberLoad {
    // Somebody signed out, or in again, while the answers were on their way.
    if (this.session.readSession().access_token !== access_token) return { success: false };

    const adherent = body as ZephAdherentRecord;
    const entry = buildMember(adherent, details, this.userService.isBenefitsUser());
    const { user, beneficiaryList } = entry;
    this.session.patchSession<MemberSession>({
      loginN9: user.loginN9,
      civility: user.civility,
      contact: user.contact,
      address: user.address,
      login: user.login,
      partnerId: user.partnerId,
      beneficiaryList,
      alertSms: user.contact.alertSms,
      alertDecompteMail: user.contact.alertDecompteMail,
      inseeNumber: user.inseeNumber,
      idAdherent: adherent.idAdherent,
    });
    void this.chatKey.getCleDeReconciliation();
    this.store.dispatch(setUser({ user: entry }));
    return entry;
  }

  /** The session of another member, opened in another tab, would go on under this one's name. */
  private followOtherTab(): void {
    const shown = this.shown()?.user.loginN9;
    const { loginN9 } = this.session.readSession();
    if (shown && loginN9 && loginN9 !== shown) this.document.location.reload();
  }

  private load(): Observable<MemberLoad> {
    const session = this.session.readSession();
    return this.http.post<ZephAdherentRecord>('/zeph/adherent', {}, apiResponseOptions()).pipe(
      switchMap((response): Observable<MemberLoad> | Promise<MemberLoad> => {
        if (!isZephOk(response.body)) {
          this.errors.httpError();
          return this.authentification.logoutEmployeeArea();
        }
        return this.getBeneficiaryDetails().pipe(
          map((details) => this.saveStoreUserInfos(response, details, session)),
          // The area opens without these details as well.
          catchError(() => of(this.saveStoreUserInfos(response, [], session))),
        );
      }),
    );
  }
}
