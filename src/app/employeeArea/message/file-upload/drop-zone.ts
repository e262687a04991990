import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  ElementRef,
  type OnInit,
  ViewEncapsulation,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import { type FilePondFile, type FilePondOptions, find } from 'filepond';
import { FilePondModule } from 'ngx-filepond';
import { exhaustMap, filter, first, fromEvent, interval, tap } from 'rxjs';
import { PlatformService } from '@app/core/platform/platform-service';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { DropZoneLabels } from './drop-zone-labels';
import './upload-plugins';

/** Settings of FilePond and its plugins. */
export type DropZoneOptions = Omit<FilePondOptions, 'fileRenameFunction'> & {
  /** Lets people add several files. */
  multiple?: boolean;
  pdfComponentExtraParams?: string;
  /** Gives the name under which a file is sent. */
  fileRenameFunction?: (file: { name: string }) => string;
};

const typeNames: Record<string, string> = {
  'image/png': 'PNG',
  'image/jpeg': 'JPG',
  'image/jpg': 'JPG',
  'application/pdf': 'PDF',
};

const defaults: DropZoneOptions = {
  credits: false,
  // That a file is being read is said beside it.
  labelFileWaitingForSize: '',
  // The list shows the order in which the files are sent.
  itemInsertLocation: 'after',
  // Forms send the files as they are. Preparing other versions would only keep a phone busy, and the
  // file out of the list meanwhile.
  allowFileEncode: false,
  allowImageTransform: false,
  // The plugin puts a question mark in front, which would spoil the first of them.
  pdfComponentExtraParams: '&toolbar=0&navpanes=0&view=FitH',
  fileValidateTypeLabelExpectedTypesMap: typeNames,
};

/** FilePond's status of a file that it does not take. */
const refused = 8;

const idleTexts = [
  'employeeArea.message.files.glisser',
  'employeeArea.message.files.select',
  'employeeArea.message.files.files',
];

/** FilePond's drop zone with the application's texts and looks. */
@Component({
  selector: 'quorvane-drop-zone',
  imports: [FilePondModule],
  template: `
    @if (options(); as options) {
      <file-pond
        [options]="options"
        (onaddfile)="addFile($event)"
        (onremovefile)="removeFile($event)"
      />
    }
  `,
  styleUrl: './drop-zone.scss',
  // FilePond draws its parts itself, so scoped styles would miss them.
  host: { '[class.without-pdf-viewer]': '!hasPdfViewer' },
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DropZone implements OnInit {
  readonly pondOptions = input.required<DropZoneOptions>();
  /** The whole list after each change, refused files left out. */
  readonly filesChange = output<RequestAttachment[]>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly translate = inject(TranslateService);
  private readonly isAppMobile = inject(PlatformService).isAppMobile();
  private readonly destroyRef = inject(DestroyRef);
  /** The accepted files by FilePond's ids: phones give many photos the same name. */
  private readonly files = new Map<string, RequestAttachment>();

  protected readonly hasPdfViewer = inject(DOCUMENT).defaultView?.navigator.pdfViewerEnabled;
  protected readonly options = signal<DropZoneOptions | null>(null);

  ngOnInit(): void {
    this.translate
      .stream(idleTexts)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((texts) => this.changeLabels(idleTexts.map((key) => texts[key])));
    this.holdFormBack();
  }

  /** FilePond takes a moment over each file. A form sent meanwhile would go without it. */
  private holdFormBack(): void {
    const form = this.host.closest('form');
    if (!form) return;
    fromEvent(form, 'submit', { capture: true })
      .pipe(
        filter(() => this.isReading()),
        tap((event) => {
          event.preventDefault();
          event.stopImmediatePropagation();
        }),
        exhaustMap(() => interval(50).pipe(first(() => !this.isReading()))),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => form.requestSubmit());
  }

  private isReading(): boolean {
    const chooser = this.host.querySelector<HTMLInputElement>('.filepond--browser');
    const zone = this.host.querySelector('.filepond--root');
    const items = (zone && find(zone)?.getFiles()) ?? [];
    return (
      !!chooser?.value || items.some(({ id, status }) => status !== refused && !this.files.has(id))
    );
  }

  protected addFile({ error, file }: { error: unknown; file: FilePondFile }): void {
    // FilePond reports refused files as well; it says itself what is wrong with them.
    if (error) return;
    const name = this.pondOptions().fileRenameFunction?.({ name: file.filename }) ?? file.filename;
    this.files.set(file.id, new File([file.file], name, { type: file.fileType }));
    this.filesChange.emit([...this.files.values()]);
  }

  protected removeFile({ file }: { file: FilePondFile }): void {
    // Else the focus would be lost with the button that had it.
    this.host.querySelector<HTMLElement>('.filepond--label-action')?.focus({ preventScroll: true });
    if (this.files.delete(file.id)) this.filesChange.emit([...this.files.values()]);
  }

  /** What the zone accepts, told before somebody is refused. */
  private limits(labels: Record<string, string>): string[] {
    const { acceptedFileTypes, maxFileSize } = this.pondOptions();
    const types = acceptedFileTypes?.map((type) => typeNames[type] ?? type);
    const size = maxFileSize
      ?.replace('KB', `\u00a0${labels['labelFileSizeKilobytes']}`)
      .replace('MB', `\u00a0${labels['labelFileSizeMegabytes']}`);
    return [
      types &&
        this.translate.instant('form.files.types', { types: [...new Set(types)].join(', ') }),
      size && this.translate.instant('form.files.size', { size }),
    ].filter(Boolean);
  }

  private changeLabels([slide, select, files]: string[]): void {
    const options = this.pondOptions();
    const labels = DropZoneLabels[this.translate.getCurrentLang() ?? 'fr'];
    options.labelIdle =
      `<span class="im-pj"></span> ${this.isAppMobile ? '' : `${slide} `}` +
      `<span class="filepond--label-action" role="button">${select}</span> ${files}` +
      `<span class="field-hint">${this.limits(labels).join('<br>')}</span>`;
    this.options.set({
      ...defaults,
      ...labels,
      allowMultiple: options.multiple,
      ...options,
      // People go on seeing the names they know; only the sent files have the new ones.
      allowFileRename: false,
    });
  }
}
