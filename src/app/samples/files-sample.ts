/*
 * Shows the two file pickers with the state a form around them would hold. The upload emits its
 * list into files, whose length goes back to it as hasAttachement and whose entries are listed
 * below. The button sets isSent, which both pickers read.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import type { DropZoneOptions } from '@app/employeeArea/message/file-upload/drop-zone';
import { FileUpload } from '@app/employeeArea/message/file-upload/file-upload';
import { FileInput } from '@app/ui/file-input/file-input';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';

@Component({
  selector: 'quorvane-files-sample',
  imports: [FileInput, FileUpload],
  template: `
    <section class="card">
      <header class="card-head"><h2>Files</h2></header>
      <div class="card-body">
        <quorvane-files
          [pondOptions]="pondOptions"
          [filesIsRequired]="true"
          [hasAttachement]="files().length > 0"
          [isFormSent]="isSent()"
          (formFilesEmitter)="files.set($event)"
        />
        <p class="soft">
          @for (file of files(); track $index) {
            {{ file.name }} ({{ file.type }}, {{ file.size }})<br />
          }
        </p>
        <quorvane-file-input [formSubmitted]="isSent()" />
        <button type="button" class="btn btn-secondary" (click)="isSent.set(true)">Valider</button>
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FilesSample {
  protected readonly files = signal<RequestAttachment[]>([]);
  /**
   * Nothing sets this back, so the pickers stay in the sent state until the sample is made anew.
   */
  protected readonly isSent = signal(false);
  protected readonly pondOptions: DropZoneOptions = {
    multiple: true,
    acceptedFileTypes: ['image/png', 'image/jpeg', 'image/jpg', 'application/pdf'],
    minFileSize: '1KB',
    maxFileSize: '10MB',
    imagePreviewHeight: 300,
    // Puts the time in front and so keeps the extension: at 1700000000000, 'scan.pdf' becomes
    // '1700000000000scan.pdf'. The same file chosen again later gets another name.
    fileRenameFunction: ({ name }) => `${Date.now()}${name}`,
  };
}
