import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { type Observable, catchError, defer, from, map, of, switchMap } from 'rxjs';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceFailure, ServiceResult } from '@app/core/http/service-result';
import { ContractService } from '@app/core/reference/contract-service';
import { DocumentService } from '@app/core/reference/document-service';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { setUser } from '../store/user-slice';
import type { MembershipRecord } from './membership-record';
import type { MembershipUserPayload } from './membership-user';
import { readEnrolment } from './read-enrolment';
import { WorkingCopy } from './working-copy';

/** What the company wants its employees to read while they enrol. */
interface HierarchyCustomization {
  membershipWelcomeMsg?: string;
  displayMonthlyDebitInfos?: boolean;
  monthlyDebitMsg1?: string;
  monthlyDebitMsg2?: string;
}

/** Loads the enrolment of an invited employee, and what the company says to its employees. */
@Injectable({ providedIn: 'root' })
export class MembershipUserService {
  private readonly backOffice = inject(BackOffice);
  private readonly storage = inject(LocalStorageService);
  private readonly workingCopy = inject(WorkingCopy);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);
  private readonly contracts = inject(ContractService);
  private readonly documents = inject(DocumentService);

  /**
   * Emits once: the enrolment now in the store, or why there is none. An answer that nobody waits for any
   * more stays out of the store: another enrolment may be open by then.
   */
  getUser(login: string, withCompany: boolean): Observable<MembershipUserPayload | ServiceFailure> {
    return defer(() => {
      const area = this.userService.isDrhUser() ? 'drh/membership' : 'membership';
      return this.backOffice.get<Partial<MembershipRecord> | null>(
        `/backoffice/api/${area}/${pathSegment(login)}`,
      );
    }).pipe(
      switchMap((reply) => {
        if (!reply.success) return of(reply);
        const record = reply.data;
        if (!isEnrolment(record)) throw new Error('The answer holds no enrolment');
        this.workingCopy.write(record);
        const payload = this.read(record, login);
        this.store.dispatch(setUser({ user: payload }));
        return withCompany ? this.addCompany(payload) : of(payload);
      }),
      catchError((data: unknown) => of({ success: false as const, data })),
    );
  }

  /** Stores what the company says on the enrolment screens, if it has words of its own. */
  async getConsoleCms(): Promise<void> {
    const reply = await this.backOffice.get<HierarchyCustomization | null>(
      '/backoffice/api/customize/hierarchy',
    );
    // Without them, the texts for all companies do.
    const texts = reply.success ? reply.data : null;
    this.storage.saveData('welcomeMessage', texts?.membershipWelcomeMsg ?? '');
    this.storage.saveData('monthlyDebitInfos', {
      show: texts?.displayMonthlyDebitInfos === true,
      title: texts?.monthlyDebitMsg1 ?? '',
      message: texts?.monthlyDebitMsg2 ?? '',
    });
  }

  /** The company's welcome booklet, a PDF as Base64 text. */
  getLivretAccueil(login: string): Promise<ServiceResult<string>> {
    const path = `/backoffice/api/documents/hr/${pathSegment(login.toLowerCase())}/welcome`;
    return this.backOffice.get<string>(path, { as: 'text' });
  }

  isLivretAccueilExist(login: string): Promise<ServiceResult<boolean>> {
    return this.documents.verifierExistenceLivretAccueil(login);
  }

  private read(record: MembershipRecord, employeeId: string): MembershipUserPayload {
    return readEnrolment(record, {
      employeeId,
      isBenefits: this.userService.isBenefitsUser(),
      welcomeMessage: this.storage.getData('welcomeMessage'),
      getFrequence: (code) => this.contracts.getFrequence(code),
    });
  }

  /** A company without a readable name costs the enrolment nothing else. */
  private addCompany(payload: MembershipUserPayload): Observable<MembershipUserPayload> {
    const { idHierarchie, niveau, user } = payload;
    return from(this.contracts.getNomEntreprise(idHierarchie, niveau)).pipe(
      map((name) => {
        if (!name.success) return payload;
        const contract = { ...user.contract, company: name.data };
        const named = { ...payload, user: { ...user, contract } };
        this.store.dispatch(setUser({ user: named }));
        return named;
      }),
    );
  }
}

function isEnrolment(record: Partial<MembershipRecord> | null): record is MembershipRecord {
  return !!record?.beneficiaires;
}
