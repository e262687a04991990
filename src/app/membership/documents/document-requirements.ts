import { DestroyRef, type Signal, computed, inject, signal } from '@angular/core';
import { mayHaveArrived } from '@app/core/http/may-have-arrived';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import type { MembershipUserPayload } from '@app/records/enrolment/membership-user';
import { familyAtLaw } from './family-at-law';
import {
  type MembershipDocumentFile,
  MembershipUserDocumentService,
} from './membership-user-document-service';

/** A file that was sent since the step was opened. */
export interface UploadedFile {
  /** As it was sent, which tells it from the others. */
  name: string;
  /** In lower case. */
  extension: string;
  /** Local address of the chosen file. */
  thumb: string;
}
export type UploadedDocument = MembershipDocumentFile & UploadedFile;

/** Proof of another cover. It comes with a reason to choose. */
const coverageProof = 'JADH';

/**
 * The documents that the enrolment waits for: which are needed, which are there, and whether it can be
 * finished. For a field of the step's component, in whose life it lives:
 *
 *     protected readonly documents = new DocumentRequirements(this.step.login, this.enrolment);
 */
export class DocumentRequirements {
  private readonly service = inject(MembershipUserDocumentService);
  private readonly hierarchyService = inject(DrhHierarchyService);
  private readonly errors = inject(ErrorService);
  private readonly brandCode = inject(PlatformService).brandCode();

  /** The documents that the family has to provide. */
  readonly required = screenLoad(
    () => this.enrolment(),
    (enrolment) => this.getDocumentList(enrolment),
    { spinner: false },
  );
  private readonly datatable = screenLoad(
    () => this.reasonsQuestion(),
    ({ idHierarchy, motif, composition }) =>
      this.hierarchyService.getAttestationDatatable(
        idHierarchy,
        this.brandCode,
        motif,
        composition,
      ),
    { spinner: false },
  );
  /** All that the back office holds; undefined until it has said so. */
  private readonly files = signal<MembershipDocumentFile[] | undefined>(undefined);
  private readonly uploads = signal<UploadedFile[]>([]);
  private lastRefresh = 0;

  readonly attachmentList = computed(() => this.required.answer()?.documentList ?? []);
  readonly attachmentCount = computed(
    () => this.attachmentList().length + Number(this.needsCoverageProof() && !this.isProofListed()),
  );
  readonly attestationDatatable = computed(() => this.datatable.answer() ?? null);
  /** The chosen row of that table. */
  readonly motifDispenseId = signal<string | null>(null);

  /** By document code: what was sent since the step was opened, in that order. */
  readonly uploaderList = computed(() =>
    this.byCode((files) =>
      this.uploads().flatMap((upload) =>
        files.filter(({ fileName }) => fileName === upload.name).map((f) => ({ ...f, ...upload })),
      ),
    ),
  );
  /** By document code: what was there before. */
  readonly documentList = computed(() => {
    const sent = new Set(this.uploads().map(({ name }) => name));
    return this.byCode((files) => files.filter(({ fileName }) => !sent.has(fileName)));
  });

  /** One file is enough for each document, however many are needed. */
  readonly hasRequiredAttachment = computed(() =>
    this.attachmentList().some(({ code }) => !this.filesOf(code).length),
  );
  readonly shouldProvideAdhCertificates = computed(
    () =>
      this.needsCoverageProof() && !(this.isProofListed() && this.filesOf(coverageProof).length),
  );
  readonly mustSelectDispenseMotif = computed(() => this.isProofListed());

  /** Translation key of what keeps the enrolment from being finished; empty when nothing does. */
  readonly missing = computed(() => {
    if (this.shouldProvideAdhCertificates() || this.hasRequiredAttachment()) {
      return 'membership.stepValidation.notEnoughCertificate';
    }
    return this.mustSelectDispenseMotif() && !this.motifDispenseId()
      ? 'membership.stepValidation.noDispenseMotif'
      : '';
  });
  readonly isComplete = computed(() => !!this.required.answer() && !this.missing());

  constructor(
    private readonly login: Signal<string>,
    private readonly enrolment: Signal<MembershipUserPayload>,
  ) {
    inject(DestroyRef).onDestroy(() =>
      this.uploads().forEach(({ thumb }) => URL.revokeObjectURL(thumb)),
    );
  }

  /** Asks again for what could not be had. */
  refreshAttachmentList(): void {
    const isKnown =
      this.required.answer() &&
      (this.files() || !this.attachmentList().length) &&
      this.datatable.state() !== 'failed';
    if (!isKnown) this.required.again();
  }

  /** After files were sent. */
  async refreshDocumentList(sent: UploadedFile[] = []): Promise<void> {
    this.uploads.update((uploads) => [...uploads, ...sent]);
    const refresh = ++this.lastRefresh;
    const result = await this.service.getAll();
    if (this.errors.isDone(result) && refresh === this.lastRefresh) this.files.set(result.data);
  }

  async removeFile({ fileId }: MembershipDocumentFile): Promise<void> {
    const former = this.files();
    this.files.set(former?.filter((file) => file.fileId !== fileId));
    const result = await this.service.remove({ fileId });
    // If it may have gone without an answer, it counts again only once the list has it.
    if (!result.success && !mayHaveArrived(result)) this.files.set(former);
    const refreshed = this.refreshDocumentList();
    // The spinner would lie over the popup.
    if (this.errors.isDone(result)) await refreshed;
  }

  private async getDocumentList(enrolment: MembershipUserPayload) {
    const login = this.login();
    const certificates = await this.service.getChildrenCertificatesCount(login);
    const result = await this.service.getList(
      login,
      familyAtLaw(enrolment),
      enrolment.user.contract.idHierarchy,
      certificates.success ? certificates.data : '',
    );
    if (result.success && result.data.documentList.length) void this.refreshDocumentList();
    return result;
  }

  private reasonsQuestion() {
    const { contract, motifAttestation, typeAttestationFamiliale } = this.enrolment().user;
    const motif = motifAttestation?.id;
    const composition = typeAttestationFamiliale?.compositionFamiliale;
    return this.isProofListed() && motif && composition
      ? { idHierarchy: contract.idHierarchy, motif, composition }
      : undefined;
  }

  private needsCoverageProof(): boolean {
    return !!this.enrolment().user.motifAttestation?.withCoverageSupportingDoc;
  }

  private isProofListed(): boolean {
    return this.attachmentList().some(({ code }) => code === coverageProof);
  }

  private filesOf(code: string): MembershipDocumentFile[] {
    return this.files()?.filter(({ category }) => category === code) ?? [];
  }

  private byCode<File>(choose: (files: MembershipDocumentFile[]) => File[]) {
    return Object.fromEntries(
      this.attachmentList().map(({ code }) => [code, choose(this.filesOf(code))]),
    );
  }
}
