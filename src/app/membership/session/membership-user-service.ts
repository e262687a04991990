/*
 * Fetches an enrolment record, keeps it raw in local storage, and puts a payload derived from it
 * into the store. If asked to, it adds the company's name before the store is written, so that
 * screens reading the store do not see a payload still waiting for its name. Apart from that, it
 * stores the welcome and debit texts, falling back to general ones when the company's cannot be
 * had.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, catchError, defer, firstValueFrom, map, of, switchMap, tap } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { ErrorService } from '@app/core/popup/error-service';
import { ContractService } from '@app/core/reference/contract-service';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { setUser } from '@app/core/store/user-slice';
import type { MembershipRecord, MembershipUserPayload } from './membership-user';

/** What the company wants its employees to read while they enrol. */
interface HierarchyCustomization {
  /**
   * An empty text counts as none, and the general welcome is used.
   */
  membershipWelcomeMsg?: string;
  /**
   * Anything but true hides the debit information.
   */
  displayMonthlyDebitInfos?: boolean;
  monthlyDebitMsg1?: string;
  monthlyDebitMsg2?: string;
}

/** Loads the enrolment of an invited employee. */
@Injectable({ providedIn: 'root' })
export class MembershipUserService {
  private readonly http = inject(HttpClient);
  private readonly storage = inject(LocalStorageService);
  private readonly store = inject(Store);
  private readonly translate = inject(TranslateService);
  private readonly userService = inject(UserService);
  private readonly contracts = inject(ContractService);
  private readonly errors = inject(ErrorService);

  /** Emits once: the enrolment now in the store, the answer that held none, or nothing. */
  getUser(
    login: string,
    withCompany: boolean,
  ): Observable<MembershipUserPayload | { success: false; data: unknown } | undefined> {
    // Deferred, so that the user's area is read and the request made at subscription, not when
    // `getUser` is called. A failure of this request reaches the subscriber as an error.
    return defer(() => {
      const area = this.userService.isDrhUser() ? 'drh/membership' : 'membership';
      return this.http.get<MembershipRecord | null>(
        `/backoffice/api/${area}/${pathSegment(login)}`,
        apiOptions(),
      );
    }).pipe(
      switchMap((record) => {
        // The list of beneficiaries tells a record from an empty answer: `{}` and null fail here,
        // while an empty list passes. Nothing has been stored at this point.
        if (!record?.beneficiaires) return of({ success: false as const, data: record });
        // Saved under the key that `WorkingCopy` reads, so it must keep the shape of the record.
        // This comes before the company is asked for, and so holds even if the name then fails.
        this.storage.saveData('middlewareMembershipUser', record);
        const payload = readEnrolment(record, login);
        return withCompany ? this.addCompany(payload) : of(payload);
      }),
      tap((payload) => {
        // Runs before the subscriber gets the value, so the store is already up to date by then.
        // Undefined, from a failed company look-up, is not dispatched.
        if (payload?.success) this.store.dispatch(setUser({ user: payload }));
      }),
    );
  }

  /** Stores what the company says on the enrolment screens, or the texts for all companies. */
  async getConsoleCms(): Promise<void> {
    // Stays null when the request fails, and each text below then takes its default.
    let texts: HierarchyCustomization | null = null;
    try {
      texts = await firstValueFrom(
        this.http.get<HierarchyCustomization>('/backoffice/api/customize/hierarchy', apiOptions()),
      );
    } catch {
      // The texts for all companies do.
    }
    const welcome = `<p>${this.translate.instant('membership.welcomeMessage')}</p>`;
    this.storage.saveData('welcomeMessage', texts?.membershipWelcomeMsg || welcome);
    // Written in full on each call, so that no values of an earlier call remain.
    this.storage.saveData('monthlyDebitInfos', {
      show: texts?.displayMonthlyDebitInfos === true,
      title: texts?.monthlyDebitMsg1 ?? '',
      message: texts?.monthlyDebitMsg2 ?? '',
    });
  }

  /**
   * Builds new `user` and `contract` objects around the name instead of changing the payload. A
   * failure is told here and becomes undefined, so the stream of `getUser` completes without an
   * error.
   */
  private addCompany(
    payload: MembershipUserPayload,
  ): Observable<MembershipUserPayload | undefined> {
    const { idHierarchie, niveau, user } = payload;
    // Inside `defer`, an exception thrown by the call itself also ends up in `catchError`.
    return defer(() => this.contracts.getNomEntreprise(idHierarchie, niveau)).pipe(
      map((company) => ({
        ...payload,
        user: { ...user, contract: { ...user.contract, company } },
      })),
      catchError((failure) => {
        this.errors.httpError(failure);
        return of(undefined);
      }),
    );
  }
}

/**
 * Takes the employee's id from the login, not from the record. A `state` of 2 becomes `step: 2`;
 * when it is absent or 0, the spread adds no `step` at all, and `nextStep` then starts at the
 * first entry. The company stays empty until `addCompany` fills it.
 */
function readEnrolment(
  { demande = {}, misc = {} }: MembershipRecord,
  employeeId: string,
): MembershipUserPayload {
  // Absent values become empty texts, as the payload's type requires them all.
  const { idHierarchie = '', niveau = '', produit = '' } = demande;
  return {
    success: true,
    user: {
      employeeId,
      ...(misc.state && { step: misc.state }),
      isDispense: misc.isDispense === true,
      contract: { idHierarchy: idHierarchie, contractId: produit, company: '' },
    },
    idHierarchie,
    niveau,
  };
}
