import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, firstValueFrom, map } from 'rxjs';
import { NO_CONTENT_TYPE, apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { UtilsService } from '@app/core/reference/utils-service';
import { UserService } from '@app/core/session/user-service';
import { type SupportingDocumentRequirement, readRequirement } from './supporting-documents';

/** A file that was sent already. */
export interface MembershipDocumentFile {
  fileId: string;
  fileName: string;
  /** The code of the document that it is, or "DISP" for the proof of an exemption. */
  category: string;
  isHidden: boolean;
}

/** What decides which documents a family has to provide. */
export interface FamilyAtLaw {
  /** The insured's family situation. */
  situation: string;
  /** The partner bears the insured's last name; true without a partner. */
  memeNom: boolean;
  /** Birth dates "YYYY-MM-DD", and status codes. */
  enfantList: { dateDeNaissance: string; statut: string }[];
}

/** The supporting documents of an enrolment: which are needed, and those that were sent. */
@Injectable({ providedIn: 'root' })
export class MembershipUserDocumentService {
  private readonly http = inject(HttpClient);
  private readonly userService = inject(UserService);
  private readonly utils = inject(UtilsService);
  private readonly errors = inject(ErrorService);

  /** `certificates` is the number of school certificates, when it is to be named. */
  getList(
    login: string,
    family: FamilyAtLaw,
    idHierarchy: string,
    certificates: number | '' = '',
  ): Promise<ServiceResult<SupportingDocumentRequirement>> {
    const names = this.utils.getAttachmentList(certificates, idHierarchy);
    return send(
      this.http
        .post<(string | number)[] | null>(
          `/backoffice/api/membership/piecesjustificatif/${pathSegment(login)}`,
          family,
          apiOptions(),
        )
        .pipe(map((answer) => readRequirement(answer ?? [], names))),
    );
  }

  getChildrenCertificatesCount(login: string): Promise<ServiceResult<number>> {
    return send(
      this.http.get<number>(
        `/backoffice/api/membership/studentCertificatesCount/${pathSegment(login)}`,
        apiOptions(),
      ),
    );
  }

  /** The files of one document, or of all. */
  getAll(category?: string): Promise<ServiceResult<MembershipDocumentFile[]>> {
    const ofCategory = (file: MembershipDocumentFile) => !category || file.category === category;
    return send(
      this.http
        .get<MembershipDocumentFile[] | null>(this.ownDocuments(), apiOptions())
        .pipe(map((files) => (files ?? []).filter(ofCategory))),
    );
  }

  remove({ fileId }: Pick<MembershipDocumentFile, 'fileId'>): Promise<ServiceResult> {
    const path = `${this.ownDocuments()}/files/${pathSegment(fileId)}`;
    return send(this.http.delete(path, apiOptions()));
  }

  /** Tells a failure itself. */
  async addUserAttachmentFile(login: string, category: string, file: File): Promise<ServiceResult> {
    const body = new FormData();
    body.append('file', file, file.name);
    const result = await send(
      this.http.post(
        `${documentsOf(login)}/${pathSegment(category)}`,
        body,
        apiOptions({ contentType: NO_CONTENT_TYPE }),
      ),
    );
    this.errors.isDone(result);
    return result;
  }

  private ownDocuments(): string {
    return documentsOf(this.userService.documentLogin());
  }
}

const send = <Answer>(call: Observable<Answer>) => toServiceResult(firstValueFrom(call));

const documentsOf = (login: string) => `/backoffice/api/documents/${pathSegment(login)}`;
