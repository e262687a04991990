import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { switchMap } from 'rxjs';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import type { DropZoneOptions } from './file-upload/drop-zone';
import { FileUpload } from './file-upload/file-upload';

/**
 * The documents of a request, in a control of its form. Where they are not asked for, disable the control: the block
 * is hidden then, for a new one could not show again what somebody has put into it.
 */
@Component({
  selector: 'quorvane-request-files',
  imports: [FileUpload, ReactiveFormsModule],
  template: `
    <quorvane-files
      [formControl]="control()"
      [required]="required()"
      [pondOptions]="pondOptions"
      [filesIsRequired]="required()"
      [hasAttachement]="hasAttachement()"
      [isFormSent]="isTouched()"
    />
  `,
  host: { '[hidden]': '!isAsked()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestFiles {
  readonly control = input.required<FormControl<RequestAttachment[]>>();
  readonly required = input(false);

  private readonly changes = toSignal(
    toObservable(this.control).pipe(switchMap(({ events }) => events)),
  );
  protected readonly hasAttachement = computed(
    () => !!this.changes() && this.control().value.length > 0,
  );
  protected readonly isAsked = computed(() => {
    this.changes();
    return this.control().enabled;
  });
  protected readonly isTouched = computed(() => !!this.changes() && this.control().touched);

  protected readonly pondOptions: DropZoneOptions = {
    multiple: true,
    acceptedFileTypes: ['image/png', 'image/jpeg', 'image/jpg', 'application/pdf'],
    minFileSize: '1KB',
    maxFileSize: '10MB',
    imagePreviewHeight: 300,
    fileRenameFunction: ({ name }) => `${Date.now()}${name}`,
  };
}
