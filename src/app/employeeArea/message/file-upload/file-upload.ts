import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  forwardRef,
  inject,
  input,
  output,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { FileInput } from '@app/ui/file-input/file-input';
import { FilesControl } from '@app/ui/file-input/files-control';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { provideRule } from '@app/ui/validators/provide-rule';
import { DropZone, type DropZoneOptions } from './drop-zone';

let count = 0;

/**
 * Takes several files at once: in a drop zone, or one by one where that does not work. Hands them on
 * through its output, or into the control of a form.
 */
@Component({
  selector: 'quorvane-files',
  imports: [DropZone, FileInput, NgTemplateOutlet, TranslatePipe],
  templateUrl: './file-upload.html',
  styles: `
    .placeholder {
      min-height: 72px;
    }
  `,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => FileUpload), multi: true },
    provideRule(() => FileUpload),
  ],
  host: { class: 'field' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FileUpload extends FilesControl {
  readonly filesIsRequired = input(false);
  /** Whether the host holds files by now. */
  readonly hasAttachement = input<boolean | null>(null);
  /** The widget writes its idle label into it. */
  readonly pondOptions = input.required<DropZoneOptions>();
  readonly isFormSent = input(false);
  /** The whole list after each change. */
  readonly formFilesEmitter = output<RequestAttachment[]>();

  protected readonly errorId = `files-error-${++count}`;
  protected readonly isSafari = inject(PlatformService).isSafari();

  /** Only people put files in. */
  writeValue = () => undefined;

  updateFiles(files: RequestAttachment[]): void {
    this.formFilesEmitter.emit(files);
    this.tellControl(files);
  }
}
