/*
 * Asks the back office for the figures of the HR dashboard. The three counter methods share
 * getFigures and differ in the kind they put into the path and in where the level comes from;
 * refunds have a POST of their own. All four answers go through withBody, which turns a reply
 * without data into a plain failure.
 */
import { Injectable, inject } from '@angular/core';
import { BackOffice, type Reply } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceResult } from '@app/core/http/service-result';
import { type HierarchyPathEntry, firmIdOf } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';

/** What waits for the HR manager. */
export interface AttentionCounters {
  /** Ready to show. */
  counterRefreshDate: string;
  counterProcessingAdh?: number;
  counterPrevoyance?: number;
  counterProcessingDisp?: number;
}

/**
 * Any counter may be missing, so readers need a default; campaignBars takes 0.
 */
export interface CampaignCounters {
  counterTotalSalarie?: number;
  counterAdhNoStarted?: number;
  counterProcessingAdh?: number;
  counterRefusedAdhOrSignatureRefused?: number;
  counterFinalizedAdh?: number;
  counterAdhPourOrdre?: number;
  counterAdhToValidate?: number;
}

export interface PresenceCounters {
  counterCoveredCollaborators?: number;
  counterPortCollaborators?: number;
  counterDispCollaborators?: number;
}

/** In euros. */
export interface RefundStatistics {
  montantTotal: number;
  securiteSociale: number;
  quorvane: number;
  autreComplementaire: number;
  resteACharge: number;
}

/** The figures of the HR dashboard, for a company or one of its firms. */
@Injectable({ providedIn: 'root' })
export class DrhDashboardService {
  private readonly backOffice = inject(BackOffice);
  private readonly hierarchies = inject(DrhHierarchyService);

  counterDashboard(companyId: string): Promise<ServiceResult<AttentionCounters>> {
    // A level is passed on only when the initial path has exactly one entry. With no entry, or
    // with two or more, the counters are asked for without one.
    const path = this.hierarchies.getInitialHierarchyTree();
    const level = path.length === 1 ? path[0] : undefined;
    return this.getFigures('attention', companyId, level);
  }

  campagneDashboard(
    companyId: string,
    level: HierarchyPathEntry | undefined,
  ): Promise<ServiceResult<CampaignCounters>> {
    return this.getFigures('campagne', companyId, level);
  }

  presenceDashboard(
    companyId: string,
    level: HierarchyPathEntry | undefined,
  ): Promise<ServiceResult<PresenceCounters>> {
    return this.getFigures('presence-state', companyId, level);
  }

  counterReimbursements(
    idHierarchie: string,
    period: string,
    actFamily: string,
  ): Promise<ServiceResult<RefundStatistics>> {
    // An empty actFamily is left out of the body altogether, since spreading an empty string adds
    // no property.
    return withBody(
      this.backOffice.post<RefundStatistics | null>(
        '/backoffice/api/statistiques-drh/reimbursements',
        { userId: ' ', idHierarchie, period, ...(actFamily && { actFamily }) },
      ),
    );
  }

  private getFigures<Figures extends object>(
    kind: string,
    companyId: string,
    level: HierarchyPathEntry | undefined,
  ): Promise<ServiceResult<Figures>> {
    // An empty firm id becomes undefined, so that no blank idFirme is given as a value.
    return withBody(
      this.backOffice.get<Figures | null>(
        `/backoffice/api/dashboard-rh/counters/${kind}/${pathSegment(companyId)}`,
        { query: { idFirme: firmIdOf(level) || undefined } },
      ),
    );
  }
}

/** An answer without a body is a failure. */
async function withBody<Answer extends object>(
  call: Promise<Reply<Answer | null>>,
): Promise<ServiceResult<Answer>> {
  // A reply with data is passed on unchanged, its own success flag included. One without data
  // loses its other details, and a rejected call is not caught here but reaches the caller.
  const reply = await call;
  return (reply.data ? reply : { success: false }) as ServiceResult<Answer>;
}
