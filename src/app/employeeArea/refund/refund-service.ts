/*
 * Fetches reimbursements from the back office and shares the current page filter. `getLast` and
 * `getAll` both end in `load`, which posts the request, has the reply turned into items and stores
 * a successful list in the slice of its kind. The filter takes a separate path: `setFilters`
 * publishes it on `filters$`, and whoever listens there decides when to call `getAll`. Nothing
 * here throws away an outdated answer.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { BackOffice } from '@app/core/http/back-office';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { SessionOver } from '@app/core/http/session-over';
import { PlatformService } from '@app/core/platform/platform-service';
import { convertDate } from '@app/core/reference/dates';
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { reimbursementThirdParty, reimbursements } from '@app/records/store/slices';
import { actIcon } from './act-icons';
import type { ReimbursementsReply } from './prestation-record';
import type { RefundCurrency, RefundFilter } from './refund-filter';
import { REFUSED_INSTANCES, toReimbursementItems } from './reimbursement-items';

/**
 * Each entry is both the id handed out and the end of its translation key, so its spelling must
 * match the translations.
 */
const DEEDS = [
  'deed.medecin',
  'deed.pharmacie',
  'deed.labotaroire',
  'deed.dentaire',
  'deed.irm',
  'deed.auxiliaire',
  'deed.hospitalisation',
  'deed.optique',
  'deed.sagefemme',
  'deed.transport',
  'deed.medecinedouce',
  'deed.autre',
];

/** The member's reimbursements: fetches them, keeps the last list of each kind in the store. */
@Injectable({ providedIn: 'root' })
export class RefundService {
  private readonly backOffice = inject(BackOffice);
  private readonly store = inject(Store);
  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);
  /**
   * Starts with an empty filter, so a subscriber gets a value at once and must cope with absent
   * fields.
   */
  private readonly filters = new BehaviorSubject<Partial<RefundFilter>>({});

  /** Calls under way: whoever leaves and comes back asks again. */
  private readonly callsForLast = signal(0);
  /** Whether the store's list is on its way. */
  readonly isLoadingLast = computed(() => this.callsForLast() > 0);

  /** The filter of the reimbursements page, the current one first. */
  readonly filters$ = this.filters.asObservable();
  readonly codeInstanceRefused = REFUSED_INSTANCES;
  readonly getPicto = actIcon;

  setFilters(filter: Partial<RefundFilter>): void {
    // Replaces the whole filter; fields left out are not carried over from the previous one.
    this.filters.next(filter);
  }

  /** For screens that show the store's list beside other things. */
  async getLast(currency?: RefundCurrency): Promise<ServiceResult<ReimbursementItem[]>> {
    // A count and not a flag: with two calls under way, the first to finish takes it from 2 to 1
    // and the list still counts as loading.
    this.callsForLast.update((count) => count + 1);
    try {
      // The `await` matters: without it `finally` would run as soon as the call had started.
      return await this.load({ tiersPayant: 'N' }, currency);
    } finally {
      this.callsForLast.update((count) => count - 1);
    }
  }

  getAll(
    prenoms?: string[] | null,
    dateDebut?: Date | null,
    dateFin?: Date | null,
    tiersPayant?: boolean | null,
    currency?: RefundCurrency | null,
  ): Promise<ServiceResult<ReimbursementItem[]>> {
    // Null or undefined names and dates add no field to the request. An empty array of names is
    // truthy and is sent as it is.
    const filtre = {
      tiersPayant: tiersPayant ? 'O' : 'N',
      ...(prenoms && { prenom: prenoms.map((name) => name.toLowerCase()) }),
      ...(dateDebut && { dateDebut: convertDate(dateDebut, 'YYYY-MM-DD', '-') }),
      ...(dateFin && { dateFin: convertDate(dateFin, 'YYYY-MM-DD', '-') }),
    };
    // Not counted in `isLoadingLast`, although a call for the member's own payments writes the
    // same slice as `getLast`.
    return this.load(filtre, currency);
  }

  /** Acts of the expatriate refund claim, in the current language. */
  getQbDeedList(): { id: string; name: string }[] {
    // Translated at the moment of the call, so a list already handed out keeps its language.
    return DEEDS.map((id) => ({ id, name: this.translate.instant(`refundtypeQb.${id}`) }));
  }

  /** After a failure the store keeps its previous list. */
  private async load(
    filtre: { tiersPayant: string },
    currency?: RefundCurrency | null,
  ): Promise<ServiceResult<ReimbursementItem[]>> {
    const result = await readAnswer(
      this.backOffice.post<ReimbursementsReply | null>('/zeph/reimbursementsV2', {
        session: 'ARDE',
        codeLangue: 'FR',
        filtre,
      }),
      (reply) => this.readReply(reply, currency),
    );
    if (result.success) {
      const slice = filtre.tiersPayant === 'O' ? reimbursementThirdParty : reimbursements;
      // A list narrowed by names or dates replaces the slice just as a full one does.
      this.store.dispatch(slice.set(result));
    } else if (!(result.data instanceof SessionOver)) {
      // An ended session is not logged, but the caller still receives it as a failure.
      console.error('Erreur reimbursementsV2 api: ', result.data);
    }
    return result;
  }

  private readReply(reply: ReimbursementsReply | null, currency?: RefundCurrency | null) {
    // Without a currency the items are in 'euro', whereas the reimbursements page asks for
    // 'locale' by default.
    return toReimbursementItems(reply, {
      currency: currency ?? 'euro',
      isBenefits: this.platform.isBenefits(),
      unnamedAct: this.translate.instant('employeeArea.refund.notOrPartiallyReimbursed'),
    });
  }
}
