import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { type Observable, catchError, defer, firstValueFrom, map, of, switchMap } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { toServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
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
  private readonly http = inject(HttpClient);
  private readonly storage = inject(LocalStorageService);
  private readonly workingCopy = inject(WorkingCopy);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);
  private readonly contracts = inject(ContractService);
  private readonly documents = inject(DocumentService);
  private readonly errors = inject(ErrorService);

  /** Emits once: the enrolment now in the store, or the answer that held none. */
  getUser(
    login: string,
    withCompany: boolean,
  ): Observable<MembershipUserPayload | { success: false; data: unknown }> {
    return defer(() => {
      const area = this.userService.isDrhUser() ? 'drh/membership' : 'membership';
      return this.http.get<Partial<MembershipRecord> | null>(
        `/backoffice/api/${area}/${pathSegment(login)}`,
        apiOptions(),
      );
    }).pipe(
      switchMap((record) => {
        if (!isEnrolment(record)) return of({ success: false as const, data: record });
        this.workingCopy.write(record);
        const payload = this.read(record, login);
        this.store.dispatch(setUser({ user: payload }));
        return withCompany ? this.addCompany(payload) : of(payload);
      }),
    );
  }

  /** Stores what the company says on the enrolment screens, if it has words of its own. */
  async getConsoleCms(): Promise<void> {
    let texts: HierarchyCustomization | null = null;
    try {
      texts = await firstValueFrom(
        this.http.get<HierarchyCustomization>('/backoffice/api/customize/hierarchy', apiOptions()),
      );
    } catch {
      // The texts for all companies do.
    }
    this.storage.saveData('welcomeMessage', texts?.membershipWelcomeMsg ?? '');
    this.storage.saveData('monthlyDebitInfos', {
      show: texts?.displayMonthlyDebitInfos === true,
      title: texts?.monthlyDebitMsg1 ?? '',
      message: texts?.monthlyDebitMsg2 ?? '',
    });
  }

  /** The company's welcome booklet, a PDF as Base64 text. */
  getLivretAccueil(login: string) {
    return toServiceResult(
      firstValueFrom(
        this.http.get(`/backoffice/api/documents/hr/${pathSegment(login.toLowerCase())}/welcome`, {
          ...apiOptions(),
          responseType: 'text',
        }),
      ),
    );
  }

  isLivretAccueilExist(login: string) {
    return toServiceResult(this.documents.verifierExistenceLivretAccueil(login));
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
    return defer(() => this.contracts.getNomEntreprise(idHierarchie, niveau)).pipe(
      map((company) => {
        const named = { ...payload, user: { ...user, contract: { ...user.contract, company } } };
        this.store.dispatch(setUser({ user: named }));
        return named;
      }),
      catchError((failure) => {
        this.errors.httpError(failure);
        return of(payload);
      }),
    );
  }
}

function isEnrolment(record: Partial<MembershipRecord> | null): record is MembershipRecord {
  return !!record?.beneficiaires;
}
