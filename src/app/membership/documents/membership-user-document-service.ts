import { Injectable, inject } from '@angular/core';
import { BackOffice, NO_CONTENT_TYPE } from '@app/core/http/back-office';
import type { FailedCall } from '@app/core/http/may-have-arrived';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceResult } from '@app/core/http/service-result';
import { attachmentsOf } from '@app/core/reference/code-lists';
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
  private readonly backOffice = inject(BackOffice);
  private readonly userService = inject(UserService);

  /** `certificates` is the number of school certificates, when it is to be named. */
  async getList(
    login: string,
    family: FamilyAtLaw,
    idHierarchy: string,
    certificates: number | '' = '',
  ): Promise<ServiceResult<SupportingDocumentRequirement>> {
    const reply = await this.backOffice.post<(string | number)[] | null>(
      `/backoffice/api/membership/piecesjustificatif/${pathSegment(login)}`,
      family,
    );
    if (!reply.success) return reply;
    const names = attachmentsOf(idHierarchy);
    return { success: true, data: readRequirement(reply.data ?? [], names, certificates) };
  }

  getChildrenCertificatesCount(login: string): Promise<ServiceResult<number>> {
    return this.backOffice.get<number>(
      `/backoffice/api/membership/studentCertificatesCount/${pathSegment(login)}`,
    );
  }

  /** The files of one document, or of all. */
  async getAll(category?: string): Promise<ServiceResult<MembershipDocumentFile[]>> {
    const reply = await this.backOffice.get<MembershipDocumentFile[] | null>(this.ownDocuments());
    if (!reply.success) return reply;
    const files = reply.data ?? [];
    const data = category ? files.filter((file) => file.category === category) : files;
    return { success: true, data };
  }

  remove({ fileId }: Pick<MembershipDocumentFile, 'fileId'>): Promise<ServiceResult & FailedCall> {
    return this.backOffice.delete(`${this.ownDocuments()}/files/${pathSegment(fileId)}`);
  }

  addUserAttachmentFile(login: string, category: string, file: File): Promise<ServiceResult> {
    const body = new FormData();
    body.append('file', file, file.name);
    const path = `${documentsOf(login)}/${pathSegment(category)}`;
    return this.backOffice.post(path, body, { contentType: NO_CONTENT_TYPE });
  }

  private ownDocuments(): string {
    return documentsOf(this.userService.documentLogin());
  }
}

const documentsOf = (login: string) => `/backoffice/api/documents/${pathSegment(login)}`;
