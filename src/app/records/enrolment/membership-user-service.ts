import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { type Observable, catchError, defer, map, of } from 'rxjs';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceFailure, ServiceResult } from '@app/core/http/service-result';
import { DocumentService } from '@app/core/reference/document-service';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { openEnrolment } from '../store/slices';
import { EnrolmentCalls } from './enrolment-calls';
import type { MembershipUserPayload } from './membership-user';
import { readEnrolment } from './read-enrolment';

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
  private readonly calls = inject(EnrolmentCalls);
  private readonly storage = inject(LocalStorageService);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);
  private readonly documents = inject(DocumentService);

  /**
   * Emits once: the enrolment now in the store, or why there is none. An answer that nobody waits for any
   * more stays out of the store: another enrolment may be open by then.
   */
  getUser(login: string): Observable<MembershipUserPayload | ServiceFailure> {
    return defer(() => this.calls.read(login)).pipe(
      map((reply) => {
        if (!reply.success) return reply;
        const isBenefits = this.userService.isBenefitsUser();
        const open = { record: reply.data, employeeId: login, isBenefits };
        const enrolment = readEnrolment(open);
        this.store.dispatch(openEnrolment.set(open));
        return enrolment;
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
}
