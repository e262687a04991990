/*
 * Keeps two lists, the files taken and the files refused, and lets a form or a listener follow
 * them. A chosen file is judged once and joins one of the two. What the user changes among the
 * taken files goes through `update`, which emits the list and hands it to the form. The refused
 * ones go through `updateRefused`, which makes the control invalid, through the base class, as
 * long as one is left.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  forwardRef,
  input,
  output,
  signal,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { failure } from '@app/core/reference/failure';
import { ErrorsMessages } from '../errors-messages/errors-messages';
import { provideRule } from '../validators/provide-rule';
import { FileList } from './file-list';
import { FilesControl } from './files-control';
import { refusalOf } from './refusal-of';
import type { RequestAttachment } from './request-attachment';

const acceptedExtensions = /\.(jpe?g|png|pdf|gif|docx?|xlsx?|pptx?)$/i;

interface RefusedFile {
  name: string;
  /** A translation key. */
  reason: string;
}

/**
 * Shared by all instances, so that each has a `hintId` of its own on the page.
 */
let count = 0;

/** Takes files one by one and lists them, as the control of a form or for whoever listens. */
@Component({
  selector: 'quorvane-file-input',
  imports: [ErrorsMessages, FileList, TranslatePipe],
  templateUrl: './file-input.html',
  styleUrl: './file-input.scss',
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => FileInput), multi: true },
    provideRule(() => FileInput),
  ],
  host: { class: 'field' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FileInput extends FilesControl {
  readonly formSubmitted = input(false);
  readonly filesRequired = input(true);
  /** The whole list after each change. */
  readonly updateFilesEmitter = output<RequestAttachment[]>();
  /** Whether refused files stand beside the list, to be taken out. */
  readonly hasRefused = output<boolean>();

  protected readonly hintId = `file-input-hint-${++count}`;
  protected readonly files = signal<RequestAttachment[]>([]);
  protected readonly names = computed(() => this.files().map(({ name }) => name));
  protected readonly refused = signal<readonly RefusedFile[]>([]);

  constructor() {
    super();
    effect(() => {
      // Read only to be tracked: when the requirement changes, the form must run `validate` again,
      // and `tellRule` asks it to. Until a form has registered, that call does nothing.
      this.filesRequired();
      this.tellRule();
    });
  }

  /**
   * The value comes from the form, so it is neither emitted nor told back. A null, as after a
   * reset, becomes an empty list.
   */
  writeValue(files: RequestAttachment[] | null): void {
    this.files.set(files ?? []);
  }

  /**
   * A missing file is named before a refused one, and refused files do not make up for it.
   */
  override validate() {
    const isMissing = this.filesRequired() && !this.files().length;
    return isMissing ? failure('required') : super.validate();
  }

  addFile(event: Event): void {
    const chooser = event.target as HTMLInputElement;
    // Must be read before the chooser is cleared below, which empties its `files`. There is none
    // when the choice was cancelled.
    const file = chooser.files?.[0];
    if (!file) return;
    // The browser tells nothing when the file that it still holds is chosen again.
    chooser.value = '';
    const reason = refusalOf(file, acceptedExtensions);
    if (reason) this.updateRefused([...this.refused(), { name: file.name, reason }]);
    else this.update([...this.files(), file]);
  }

  removeFile(index: number): void {
    this.update(this.files().filter((_, place) => place !== index));
  }

  protected removeRefused(index: number): void {
    this.updateRefused(this.refused().filter((_, place) => place !== index));
  }

  private updateRefused(files: readonly RefusedFile[]): void {
    this.refused.set(files);
    this.hasRefused.emit(files.length > 0);
    this.holdBack(files.length > 0);
  }

  private update(files: RequestAttachment[]): void {
    // Comes before the form is told: on taking the value it runs `validate`, which reads this
    // signal. With the first file told too early, the list would still be empty and the answer
    // `required`.
    this.files.set(files);
    this.updateFilesEmitter.emit(files);
    this.tellControl(files);
  }
}
