import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { PlatformService } from '@app/core/platform/platform-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhHierarchyService } from '../session/drh-hierarchy-service';

interface ConsoleAnswer {
  /** The company's number in the member space. */
  id: string;
  affichageGraphCampagneAdhesion?: boolean;
  prevoyance?: { popCadre?: unknown; popNonCadre?: unknown; popMaitrise?: unknown };
}

/** How a company has set up its disability and death cover, and `allData` about its space. */
export interface HierarchyConsoleParameters {
  caracteristiqueCadre: unknown;
  caracteristiqueNoCadre: unknown;
  caracteristiqueMastery: unknown;
  allData: ConsoleAnswer;
}

/** Disability and death claims. */
@Injectable({ providedIn: 'root' })
export class DrhSinisterService {
  private readonly http = inject(HttpClient);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly platform = inject(PlatformService);
  private readonly storage = inject(LocalStorageService);

  /** Keeps the company's number in the member space as "idMeq" too: articles are asked for with it. */
  async getConsoleParameter(): Promise<ServiceResult<HierarchyConsoleParameters>> {
    const company = pathSegment(this.hierarchies.getCurrentHierarchy()?.id ?? '');
    const path = `/backoffice/api/hierarchy/zeph-id/${company}/marque/${this.platform.brandCode()}`;
    const result = await toServiceResult(
      firstValueFrom(this.http.get<ConsoleAnswer | null>(path, apiOptions())),
    );
    if (!result.success) return result;
    const allData = result.data;
    if (!allData?.prevoyance) return { success: false, data: allData };
    this.storage.saveData('idMeq', allData.id);
    const { popCadre, popNonCadre, popMaitrise } = allData.prevoyance;
    return {
      success: true,
      data: {
        ...allData.prevoyance,
        caracteristiqueCadre: popCadre,
        caracteristiqueNoCadre: popNonCadre,
        caracteristiqueMastery: popMaitrise,
        allData,
      },
    };
  }
}
