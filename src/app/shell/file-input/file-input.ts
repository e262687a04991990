/*
 * Collects attachments one at a time. A chosen file is checked by its name, then by its size; it
 * either leaves the key of a refusal in `refusal` or joins the list. Adding and removing both go
 * through `update`, which keeps the list held here and the one the parent hears of the same.
 */
import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorsMessages } from '../errors-messages/errors-messages';
import type { RequestAttachment } from './request-attachment';

/**
 * Looks at the end of the name, in capitals or not: "scan.PDF" passes, "scan.pdf.txt" does not.
 */
const acceptedExtensions = /\.(jpe?g|png|pdf|gif|docx?|xlsx?|pptx?)$/i;
/**
 * In bytes, 10,485,760; a file of exactly this size is still taken.
 */
const largestSize = 10 * 1024 * 1024;

let count = 0;

/** Takes files one by one and lists them. */
@Component({
  selector: 'quorvane-file-input',
  imports: [ErrorsMessages, TranslatePipe],
  templateUrl: './file-input.html',
  styleUrl: './file-input.scss',
  host: { class: 'field' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FileInput {
  readonly formSubmitted = input(false);
  readonly filesRequired = input(true);
  /** The whole list after each change. */
  readonly updateFilesEmitter = output<RequestAttachment[]>();

  /**
   * The counter belongs to the module, not to the instance, so two of these on one page get
   * different ids.
   */
  protected readonly hintId = `file-input-hint-${++count}`;
  protected readonly files = signal<RequestAttachment[]>([]);
  protected readonly refusal = signal('');

  addFile(event: Event): void {
    const chooser = event.target as HTMLInputElement;
    const file = chooser.files?.[0];
    if (!file) return;
    // The browser tells nothing when the file that it still holds is chosen again.
    chooser.value = '';
    // A file that passes gives the empty text, which also clears the refusal of the one before.
    this.refusal.set(refusalOf(file));
    if (!this.refusal()) this.update([...this.files(), file]);
  }

  removeFile(index: number): void {
    // `toSpliced` makes a new array; a signal would not notice a change made inside the old one.
    this.update(this.files().toSpliced(index, 1));
  }

  private update(files: RequestAttachment[]): void {
    this.files.set(files);
    this.updateFilesEmitter.emit(files);
  }
}

function refusalOf({ name, size }: File): string {
  if (!acceptedExtensions.test(name)) {
    return 'membership.stepValidation.attachment.extension.errorMessage';
  }
  return size > largestSize ? 'membership.stepValidation.attachment.size.errorMessage' : '';
}
