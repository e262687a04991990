/*
 * Lists the documents of the current company, fetches a PDF and opens it. Lists are asked for by
 * domain and then merged, and each document is stamped with the domain it was listed for, which
 * open later needs to build the address of its file. The company is read afresh at each call, so a
 * change of company takes effect at the next one.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { withoutGaps } from '@app/core/load/read-records';
import { PDFService } from '@app/core/pdf/pdf-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { DrhDomainCode } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { type DocumentCategory, type HrDocument, documentCatalogue } from './document-catalogue';

/** The documents of a company's contracts. */
@Injectable({ providedIn: 'root' })
export class DrhDocumentService {
  private readonly backOffice = inject(BackOffice);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly user = inject(DrhUserService);
  private readonly translate = inject(TranslateService);
  private readonly pdf = inject(PDFService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);

  /**
   * Set while a PDF is being fetched; one flag for the whole service, so it holds back other
   * documents too.
   */
  private isOpening = false;

  getCategoryList(domain: DrhDomainCode | ''): DocumentCategory[] {
    return documentCatalogue(this.isBenefits(), domain);
  }

  /** In the current language. */
  getDocumentList(
    companyId: string,
    levelId: string,
    domainId: DrhDomainCode,
  ): Promise<ServiceResult<HrDocument[]>> {
    const language = this.translate.getCurrentLang() ?? 'fr';
    const company = String(parseInt(companyId, 10));
    // The level comes before the company, for example 41200/412/11/fr for company "0412".
    const path = [levelId, company, domainId, language].map(pathSegment).join('/');
    // In the benefits edition the name gets a translated ending, so "Livret" may read "Livret -
    // International".
    const suffix = this.isBenefits() ? ` - ${this.translate.instant('International')}` : '';
    return readAnswer(
      this.backOffice.get<HrDocument[] | null>(`/backoffice/api/documents/hr/${path}`),
      (documents) =>
        withoutGaps(documents).map((document) => ({
          ...document,
          nomDocument: document.nomDocument + suffix,
          isInsuranceNotice: document.topDoc === 'N',
          domainId,
        })),
    );
  }

  /** Of all domains that the manager looks after. The documents of one are there without the other's. */
  async getAllDocuments(levelId: string): Promise<ServiceResult<HrDocument[]>> {
    // The requests run side by side, but the lists keep the order of the permissions.
    const lists = await Promise.all(
      this.user
        .getUserHierarchyPermissions()
        .map((domain) => this.getDocumentList(this.companyId(), levelId, domain)),
    );
    const failure = lists.find(({ success }) => !success);
    // If every list failed, the first failure goes to the caller, who has to tell it. If just some
    // failed, it is told here and the rest is returned. Without any permission there is no
    // failure, and the result is an empty success.
    if (failure && lists.every(({ success }) => !success)) return failure;
    if (failure) this.errors.isDone(failure);
    return { success: true, data: lists.flatMap((list) => (list.success ? list.data : [])) };
  }

  /** The file as Base64 text; there is a French one alone. */
  getPdf(
    companyId: string,
    domain: DrhDomainCode,
    folder: string,
    fileName: string,
  ): Promise<ServiceResult<string>> {
    // Unlike the lists, this path starts with the company and has no level; folder and file name
    // are encoded because they may hold spaces or slashes.
    const company = `/backoffice/api/hierarchy/${parseInt(companyId, 10)}`;
    const file = `${encodeURIComponent(folder)}/${domain}/${encodeURIComponent(fileName)}_fr`;
    return this.backOffice.get<string>(`${company}/documents/${file}`, { as: 'text' });
  }

  /** A second press while one is on its way opens nothing. */
  async open({ domainId, nomRepertoire, nomPdf, nomDocument }: HrDocument): Promise<void> {
    if (this.isOpening) return;
    // Set before the first await, so that a second call made meanwhile already sees it.
    this.isOpening = true;
    const file = await this.loader.withLoader(() =>
      this.getPdf(this.companyId(), domainId, nomRepertoire, nomPdf),
    );
    this.isOpening = false;
    // isDone also serves as the check for success, so file.data is read as the Base64 text only
    // when the fetch worked.
    if (this.errors.isDone(file)) this.pdf.openPDFForWeb(file.data, nomDocument);
  }

  /**
   * Empty when no company is chosen.
   */
  private companyId(): string {
    return this.hierarchies.getCurrentHierarchy()?.id ?? '';
  }

  private isBenefits(): boolean {
    return !!this.hierarchies.getCurrentHierarchy()?.isBenefits;
  }
}
