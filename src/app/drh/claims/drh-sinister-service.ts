/*
 * Asks the back office for a company's claims, for the details of one, and for the set-up of its
 * cover, and sends documents that are awaited. The current hierarchy entry says which company is
 * meant in the list and in the set-up. Answers are reshaped before they reach the caller as a
 * `ServiceResult`. Two of them leave something behind: the list goes into the store, and the
 * set-up writes `idMeq` to the company record.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, NO_CONTENT_TYPE } from '@app/core/http/back-office';
import { tellLostAnswer } from '@app/core/http/may-have-arrived';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { readRecords } from '@app/core/load/read-records';
import { PlatformService } from '@app/core/platform/platform-service';
import { CompanyRecord } from '@app/core/session/company-record';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { sinistres } from '@app/records/store/slices';
import {
  type SinisterDetailRecord,
  type SinisterDetails,
  sinisterDetails,
} from './sinister-details';
import { type SinisterListRow, type SinisterRecord, sinisterRow } from './sinister-record';

interface ConsoleAnswer {
  /** The company's number in the member space. */
  id: string;
  affichageGraphCampagneAdhesion?: boolean;
  /**
   * An answer without this part is treated as a failure by `getConsoleParameter`.
   */
  prevoyance?: { popCadre?: unknown; popNonCadre?: unknown; popMaitrise?: unknown };
}

/** How a company has set up its disability and death cover, and `allData` about its space. */
export interface HierarchyConsoleParameters {
  /**
   * This and the next two hold `popCadre`, `popNonCadre` and `popMaitrise` just as they were
   * received, hence `unknown`.
   */
  caracteristiqueCadre: unknown;
  caracteristiqueNoCadre: unknown;
  caracteristiqueMastery: unknown;
  allData: ConsoleAnswer;
}

/** Disability and death claims. */
@Injectable({ providedIn: 'root' })
export class DrhSinisterService {
  private readonly backOffice = inject(BackOffice);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly company = inject(CompanyRecord);
  private readonly platform = inject(PlatformService);
  private readonly store = inject(Store);
  private readonly translate = inject(TranslateService);

  /** The claims of the company, or of one level of its structure and all below it. */
  getList(idSweb = ''): Promise<ServiceResult<SinisterListRow[]>> {
    // Read once, before the request: the rows carry the id that was searched with, even if another
    // level is chosen while the answer is under way.
    const idHierarchie = this.hierarchies.getCurrentHierarchy()?.id;
    // `idSweb` is left out altogether when no level was asked for.
    const body = {
      typeDomaine: '12',
      idHierarchie,
      identSRVACT: '8',
      pageVoulue: '001',
      ...(idSweb && { idSweb }),
    };
    return readAnswer(
      this.backOffice.post<{ sinistres?: SinisterRecord[] } | null>(
        '/backoffice/api/a8-drh-recherche-sinistres',
        body,
      ),
      (answer) => {
        const rows = readRecords(answer?.sinistres ?? [], (record) =>
          sinisterRow({ ...record, idHierarchie }),
        );
        // An empty list is stored as well and replaces the claims before it. An answer with no
        // list at all leaves the store as it was, though the caller gets an empty array.
        if (answer?.sinistres) this.store.dispatch(sinistres.set(rows));
        return rows;
      },
    );
  }

  getSingle(record: SinisterRecord): Promise<ServiceResult<SinisterDetails>> {
    const { numSinistre, dateSinistre } = record;
    // The claim is asked for by number and date together. The record from the list is passed on
    // with the answer, as the details are made from both. An empty key comes back as it is,
    // without being looked up.
    return readAnswer(
      this.backOffice.post<SinisterDetailRecord>('/zeph/detail-dossier-sinistre', {
        numSinistre,
        dateSinistre,
      }),
      (answer) => sinisterDetails(record, answer, (key) => key && this.translate.instant(key)),
    );
  }

  /** Sends awaited documents. */
  sendAttachment(form: FormData): Promise<ServiceResult> {
    const path = '/backoffice/api/mesEchanges/demandeSinistre';
    // The body is a `FormData`: its content type needs the boundary that the browser makes up, so
    // none may be set here.
    return tellLostAnswer(
      this.backOffice.post(path, form, { contentType: NO_CONTENT_TYPE, as: 'anything' }),
    );
  }

  /** Keeps the company's number in the member space as "idMeq" too: articles are asked for with it. */
  async getConsoleParameter(): Promise<ServiceResult<HierarchyConsoleParameters>> {
    // The id becomes part of the address, so it goes through `pathSegment` first.
    const company = pathSegment(this.hierarchies.getCurrentHierarchy()?.id ?? '');
    const result = await this.backOffice.get<ConsoleAnswer | null>(
      `/backoffice/api/hierarchy/zeph-id/${company}/marque/${this.platform.brandCode()}`,
    );
    // A failed request is handed on unchanged, and `idMeq` keeps its earlier value.
    if (!result.success) return result;
    const allData = result.data;
    // The request itself went well here, but without the cover there is nothing to show. The
    // caller gets a failure that still carries the answer, and nothing is written.
    if (!allData?.prevoyance) return { success: false, data: allData };
    this.company.write({ idMeq: allData.id });
    const { popCadre, popNonCadre, popMaitrise } = allData.prevoyance;
    // The three parts are there twice, under the names they came with and under those of the
    // interface.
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
