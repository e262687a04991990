/*
 * Asks the back office what a contract offers, fetches the articles that go with it, and sends the
 * wish to end contracts. Both contents requests share one path scheme and differ in their first
 * segment and in the reader that turns raw items into blocks. Results come back as a
 * ServiceResult, so callers check success before they use the data.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, type Signal, inject } from '@angular/core';
import { BackOffice, NO_CONTENT_TYPE } from '@app/core/http/back-office';
import { tellLostAnswer } from '@app/core/http/may-have-arrived';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { readRecords } from '@app/core/load/read-records';
import type { ServicePlus } from '../services/service-plus';
import { ServicePlusService } from '../services/service-plus-service';
import {
  type AssistanceProvider,
  type CareNetwork,
  type ContractContents,
  readNetworks,
  readProviders,
} from './contract-contents';

/** The HR manager's wish to end contracts. */
export interface ContractTermination {
  rhLastName: string;
  rhFirstName: string;
  hierarchyName: string;
  contractType: 'HEALTHCARE_CONTRACT' | 'PENSION_CONTRACT';
  /** Their numbers. */
  contracts: string[];
  terminationMotif: 'ANNUAL' | 'INFRA_ANNUAL' | 'OTHER';
  terminationWishedDate: string;
  comment: string | null;
}

/** Articles that the contract page shows. */
const psychologicalSupport = '7';
/**
 * Ids are text here, as getArticle hands them on unchanged.
 */
const exemption = '16';

/** What a company's contract offers, and its end. */
@Injectable({ providedIn: 'root' })
export class DrhContractService {
  private readonly backOffice = inject(BackOffice);
  private readonly articles = inject(ServicePlusService);

  /** For companies of the benefits edition. */
  getAssisteurContent(
    companyId: string,
    levelId: string,
  ): Promise<ServiceResult<ContractContents>> {
    // The type argument and the reader belong together: this path answers with providers, the
    // plain one with networks.
    return this.getContents<AssistanceProvider>('categorie/qb', companyId, levelId, readProviders);
  }

  /** For all other companies. */
  getServiceContent(companyId: string, levelId: string): Promise<ServiceResult<ContractContents>> {
    return this.getContents<CareNetwork>('categorie', companyId, levelId, readNetworks);
  }

  getDispenseContent(): Promise<ServiceResult<Signal<ServicePlus> | undefined>> {
    return this.getArticle(exemption);
  }

  getPsyaContent(): Promise<ServiceResult<Signal<ServicePlus> | undefined>> {
    return this.getArticle(psychologicalSupport);
  }

  terminateContract(
    termination: ContractTermination | null,
    files: File[] = [],
  ): Promise<ServiceResult> {
    // Without a form nothing is sent, and the caller gets a failure whose data is a message to
    // show.
    if (!termination) {
      const data = 'Le formulaire de résiliation est null.';
      return Promise.resolve({ success: false, data });
    }
    const body = new FormData();
    const record = JSON.stringify(termination);
    // The Blob gives this part its own JSON content type, which a plain string in a FormData would
    // not have.
    body.append('terminationForm', new Blob([record], { type: 'application/json' }));
    // All files go under the same field name, so the body holds one "files" part for each; with no
    // files there is none.
    for (const file of files) body.append('files', file, file.name);
    const path = '/backoffice/api/mesEchanges/rh/contract/termination';
    // The browser must write the multipart header itself, since it chooses the boundary between
    // the parts.
    return tellLostAnswer(this.backOffice.post(path, body, { contentType: NO_CONTENT_TYPE }));
  }

  /** An answer without a body is a failure, an empty list is not. */
  private getContents<Item>(
    path: string,
    companyId: string,
    levelId: string,
    read: (items: Item[]) => ContractContents,
  ): Promise<ServiceResult<ContractContents>> {
    // companyId has to begin with digits: "0000000412" becomes 412, but text without any would put
    // NaN into the address.
    const level = `hierarchieId/${parseInt(companyId, 10)}/noeudId/${pathSegment(levelId)}`;
    return readAnswer(
      this.backOffice.get<(Item | null)[]>(`/backoffice/api/${path}/${level}`),
      (items) => read(readRecords(items, (item) => item ?? undefined)),
    );
  }

  /** The page does without an article that cannot be had. */
  private async getArticle(id: string): Promise<ServiceResult<Signal<ServicePlus> | undefined>> {
    const result = await this.articles.getDrhServicesPlusSingle(id);
    // Only a failure that carries an HttpErrorResponse turns into a success without data; any
    // other failure reaches the caller unchanged.
    if (result.success || !(result.data instanceof HttpErrorResponse)) return result;
    return { success: true, data: undefined };
  }
}
