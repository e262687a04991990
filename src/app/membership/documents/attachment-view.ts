/*
 * Lists the files of each supporting document and passes what the user does on to the
 * DocumentRequirements given as `context`. Chosen files are checked by extension, renamed, sent
 * side by side and then reported to `refreshDocumentList`, which records them and fetches the
 * stored list again. Removal goes straight to the context. The component itself keeps only passing
 * state: the refusal texts, the error mark of the reason, and the lock on removals.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { getExtensionFromFilename } from '@app/core/reference/texts';
import { UserService } from '@app/core/session/user-service';
import type { AttestationDatatable } from '@app/records/company/attestation-datatable';
import { ErrorsMessages } from '@app/ui/errors-messages/errors-messages';
import { refusalOf } from '@app/ui/file-input/refusal-of';
import { ListState } from '@app/ui/list-state/list-state';
import type { DocumentRequirements, UploadedDocument, UploadedFile } from './document-requirements';
import {
  type MembershipDocumentFile,
  MembershipUserDocumentService,
} from './membership-user-document-service';
import type { SupportingDocumentEntry } from './supporting-documents';

/**
 * Both the `accept` string and the pattern in `addUploaderList` are built from this list, so the
 * two cannot drift apart.
 */
const extensions = ['jpg', 'jpeg', 'png', 'pdf', 'gif'];

/** Where the employee hands in the supporting documents, one block for each. */
@Component({
  selector: 'quorvane-attachment-view',
  imports: [ErrorsMessages, ListState, TranslatePipe],
  templateUrl: './attachment-view.html',
  styleUrl: './attachment-view.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AttachmentView {
  /** Is told of what is sent, removed and chosen. */
  readonly context = input.required<DocumentRequirements>();
  readonly attachmentList = input.required<readonly SupportingDocumentEntry[]>();
  readonly attachmentCount = input.required<number>();
  readonly attestationDatatable = input.required<AttestationDatatable | null>();
  /** By document code, as the next one. */
  readonly uploaderList = input.required<Record<string, UploadedDocument[]>>();
  readonly documentList = input.required<Record<string, MembershipDocumentFile[]>>();
  readonly hasRequiredAttachment = input.required<boolean>();

  private readonly documentService = inject(MembershipUserDocumentService);
  private readonly userService = inject(UserService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);

  private isRemoving = false;
  protected readonly accept = extensions.map((extension) => `.${extension}`).join();
  protected readonly showMotifError = signal(false);
  /** Why the last choice was refused, by document code. */
  protected readonly refusals = signal<Record<string, string>>({});

  /** What was just sent comes first, with its picture. */
  protected filesOf(code: string): (MembershipDocumentFile & Partial<UploadedFile>)[] {
    // Both records need an entry for the code, even an empty one; DocumentRequirements builds them
    // with one for each listed document.
    const stored = this.documentList()[code].filter(({ isHidden }) => !isHidden);
    return [...this.uploaderList()[code], ...stored];
  }

  protected selectMotif(event: Event): void {
    const { value } = event.target as HTMLSelectElement;
    this.showMotifError.set(!value);
    // An empty choice is stored as null, which keeps `isComplete` of the context false while the
    // proof of another cover is listed.
    this.context().motifDispenseId.set(value || null);
  }

  protected async addUploaderList(event: Event, code: string): Promise<void> {
    const chooser = event.target as HTMLInputElement;
    // Copied before the chooser is reset, since the reset empties its list of files.
    const files = [...(chooser.files ?? [])];
    // The browser tells nothing when the file that it still holds is chosen again.
    chooser.value = '';
    // With the list above this becomes \.(jpg|jpeg|png|pdf|gif)$, and the i flag lets "SCAN.PDF"
    // match too.
    const accepted = new RegExp(`\\.(${extensions.join('|')})$`, 'i');
    const refusals = files.map((file) => refusalOf(file, accepted));
    // Only the first refusal is kept for the document. A choice without any writes an empty text,
    // which clears the former one and leaves other documents alone.
    this.refusals.update((all) => ({ ...all, [code]: refusals.find(Boolean) ?? '' }));
    // `refusals` runs parallel to `files`, so one refused file out of three still lets the other
    // two go.
    const sound = files.filter((_, index) => !refusals[index]);
    if (sound.length) await this.loader.withLoader(() => this.upload(sound, code));
  }

  /** One at a time: taps do not tell which of them is the second of a double one. */
  protected async remove(file: MembershipDocumentFile): Promise<void> {
    if (this.isRemoving) return;
    this.isRemoving = true;
    // The lock is released in `finally`, because a rejected removal would otherwise block all
    // later ones.
    await this.loader
      .withLoader(() => this.context().removeFile(file))
      .finally(() => (this.isRemoving = false));
  }

  private async upload(files: File[], code: string): Promise<void> {
    const login = this.userService.documentLogin();
    // One instant serves the whole batch and the index sets the files apart: at 1000, two files
    // called image.jpg become image1000.jpg and image1001.jpg. DocumentRequirements matches
    // uploads to stored files by this name, so it has to be unique.
    const now = Date.now();
    const sent = await Promise.all(
      files.map(async (file, index): Promise<UploadedFile[]> => {
        const extension = getExtensionFromFilename(file.name)!;
        // Phones call all their photos the same.
        const name = file.name.replace(`.${extension}`, `${now + index}.${extension}`);
        const copy = new File([file], name, { type: file.type });
        const result = await this.documentService.addUserAttachmentFile(login, code, copy);
        // A failed upload gives an empty array, which `flat` drops below, so the rest of the batch
        // still counts.
        if (!this.errors.isDone(result)) return [];
        // The local address lasts until it is revoked, which DocumentRequirements does for its
        // recorded uploads when the component is destroyed.
        return [{ name, extension: extension.toLowerCase(), thumb: URL.createObjectURL(file) }];
      }),
    );
    // Waits for all uploads, so that the list fetched here can already contain them.
    await this.context().refreshDocumentList(sent.flat());
  }
}
