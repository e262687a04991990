import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { type Observable, defer, finalize, shareReplay } from 'rxjs';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceFailure } from '@app/core/http/service-result';
import { SessionOver } from '@app/core/http/session-over';
import { isZephOk } from '@app/core/http/zeph-context';
import { ErrorService } from '@app/core/popup/error-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { UserService } from '@app/core/session/user-service';
import { setUser } from '../store/user-slice';
import { buildMember } from './build-member';
import { ChatKey } from './chat-key';
import type { MemberSession } from './member-session';
import type { UserStoreEntry } from './member-user';
import type { BeneficiaryDetail, ZephAdherentRecord } from './zeph-adherent-record';

/** The member, in store and session by then; or the failed call. A member whom the gateway does not give is signed out. */
export type MemberLoad = UserStoreEntry | (ServiceFailure & { user?: undefined });

/** Loads the member before any member screen shows. */
@Injectable({ providedIn: 'root' })
export class MemberLoader {
  private readonly backOffice = inject(BackOffice);
  private readonly store = inject(Store);
  private readonly session = inject(SessionRecord);
  private readonly userService = inject(UserService);
  private readonly authentification = inject(AuthentificationService);
  private readonly errors = inject(ErrorService);
  private readonly chatKey = inject(ChatKey);

  private runningLoad: Observable<MemberLoad> | null = null;

  /** Whoever needs the member while it loads waits for the same load. */
  getUser(): Observable<MemberLoad> {
    this.runningLoad ??= defer(() => this.load()).pipe(
      finalize(() => (this.runningLoad = null)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    return this.runningLoad;
  }

  getBeneficiaryDetails() {
    return this.backOffice.get<BeneficiaryDetail[] | null>('/backoffice/api/beneficiaires');
  }

  /** Builds the member and puts it into session and store. */
  saveStoreUserInfos(adherent: ZephAdherentRecord, details: BeneficiaryDetail[]): UserStoreEntry {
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

  private async load(): Promise<MemberLoad> {
    const beneficiaries = this.getBeneficiaryDetails();
    const adherent = await this.backOffice.post<ZephAdherentRecord>('/zeph/adherent', {});
    if (!adherent.success) return adherent;
    if (!isZephOk(adherent.data)) {
      this.errors.httpError();
      void this.authentification.logoutEmployeeArea();
      return { success: false };
    }
    const details = await beneficiaries;
    if (details.data instanceof SessionOver) return { success: false, data: details.data };
    // The area opens without these details as well.
    return this.saveStoreUserInfos(adherent.data, (details.success && details.data) || []);
  }
}
