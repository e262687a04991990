import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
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

const counters = '/backoffice/api/dashboard-rh/counters';

/** The figures of the HR dashboard, for a company or one of its firms. */
@Injectable({ providedIn: 'root' })
export class DrhDashboardService {
  private readonly http = inject(HttpClient);
  private readonly hierarchies = inject(DrhHierarchyService);

  counterDashboard(companyId: string): Promise<ServiceResult<AttentionCounters>> {
    const path = this.hierarchies.getInitialHierarchyTree();
    const level = path.length === 1 ? path[0] : undefined;
    return this.read(this.http.get<AttentionCounters>(...figures('attention', companyId, level)));
  }

  campagneDashboard(
    companyId: string,
    level: HierarchyPathEntry | undefined,
  ): Promise<ServiceResult<CampaignCounters>> {
    return this.read(this.http.get<CampaignCounters>(...figures('campagne', companyId, level)));
  }

  presenceDashboard(
    companyId: string,
    level: HierarchyPathEntry | undefined,
  ): Promise<ServiceResult<PresenceCounters>> {
    return this.read(
      this.http.get<PresenceCounters>(...figures('presence-state', companyId, level)),
    );
  }

  counterReimbursements(
    idHierarchie: string,
    period: string,
    actFamily: string,
  ): Promise<ServiceResult<RefundStatistics>> {
    return this.read(
      this.http.post<RefundStatistics>(
        '/backoffice/api/statistiques-drh/reimbursements',
        { userId: ' ', idHierarchie, period, ...(actFamily && { actFamily }) },
        apiOptions(),
      ),
    );
  }

  /** An answer without a body is a failure. */
  private async read<Answer extends object>(
    call: Observable<Answer | null>,
  ): Promise<ServiceResult<Answer>> {
    const result = await toServiceResult(firstValueFrom(call));
    if (!result.success) return result;
    return (
      result.data ? { success: true, data: result.data } : { success: false, data: result.data }
    ) as ServiceResult<Answer>;
  }
}

function figures(kind: string, companyId: string, level: HierarchyPathEntry | undefined) {
  const firm = firmIdOf(level);
  const suffix = firm && `?idFirme=${pathSegment(firm)}`;
  return [`${counters}/${kind}/${pathSegment(companyId)}${suffix}`, apiOptions()] as const;
}
