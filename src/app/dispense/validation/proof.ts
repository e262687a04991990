import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  model,
  signal,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { UserService } from '@app/core/session/user-service';
import {
  type MembershipDocumentFile,
  MembershipUserDocumentService,
} from '@app/membership/documents/membership-user-document-service';
import { FileList } from '@app/ui/file-input/file-list';
import { ListState } from '@app/ui/list-state/list-state';
import { proofCategory, proofName, proofRefusal } from './proof-file';

/** Sends the one proof of an exemption as soon as it is chosen, and deletes it again. */
@Component({
  selector: 'quorvane-dispense-proof',
  imports: [FileList, ListState, TranslatePipe],
  templateUrl: './proof.html',
  styleUrl: './proof.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Proof {
  /** Translation key. */
  readonly label = input.required<string>();
  /** Whether the back office has exactly one. */
  readonly hasProof = model.required<boolean>();

  private readonly service = inject(MembershipUserDocumentService);
  private readonly login = inject(UserService).documentLogin();
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);

  protected readonly documents = screenLoad(
    () => proofCategory,
    (category) => this.service.getAll(category),
    { spinner: false },
  );
  protected readonly visible = computed(
    () => this.documents.answer()?.filter(({ isHidden }) => !isHidden) ?? [],
  );
  protected readonly names = computed(() => this.visible().map(({ fileName }) => fileName));
  /** Translation key of what was wrong with the last file. */
  protected readonly refusal = signal('');

  constructor() {
    effect(() => {
      const documents = this.documents.answer();
      if (documents) this.hasProof.set(documents.length === 1);
    });
  }

  protected async addUserAttachment(chooser: HTMLInputElement): Promise<void> {
    const file = chooser.files?.[0];
    if (!file) return;
    // The browser tells nothing when the file that it still holds is chosen again.
    chooser.value = '';
    this.refusal.set(proofRefusal(file));
    if (this.refusal()) return;
    const proof = new File([file], proofName(file.name), { type: file.type });
    const result = await this.loader.withLoader(() =>
      this.service.addUserAttachmentFile(this.login, proofCategory, proof),
    );
    // If the answer was lost, the list tells. What was just done holds, even if the list cannot be had again.
    this.hasProof.set(this.errors.isDone(result));
    this.documents.again();
  }

  protected async removeUserAttachment(document: MembershipDocumentFile): Promise<void> {
    this.hasProof.set(false);
    this.errors.isDone(await this.loader.withLoader(() => this.service.remove(document)));
    this.documents.again();
  }
}
