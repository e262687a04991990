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
  fileValidateTypeLabelExpectedTypesMap: typeNames,
};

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
  /** Of the text that tells what is missing, wherever it will stand. */
  readonly errorId = input.required<string>();
  /** The whole list after each change, refused files left out. */
  readonly filesChange = output<RequestAttachment[]>();
  /** Whether refused files stand in the list, to be taken out or replaced. */
  readonly hasRefused = output<boolean>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly translate = inject(TranslateService);
  private readonly isAppMobile = inject(PlatformService).isAppMobile();
  private readonly destroyRef = inject(DestroyRef);
  /** The accepted files by FilePond's ids: phones give many photos the same name. */
  private readonly files = new Map<string, RequestAttachment>();
  private readonly refused = new Set<string>();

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
      .subscribe(() => form.dispatchEvent(new Event('submit', { cancelable: true })));
  }

  private isReading(): boolean {
    const chooser = this.host.querySelector<HTMLInputElement>('.filepond--browser');
    const zone = this.host.querySelector('.filepond--root');
    const items = (zone && find(zone)?.getFiles()) ?? [];
    return !!chooser?.value || items.some(({ id }) => !this.refused.has(id) && !this.files.has(id));
  }

  protected addFile({ error, file }: { error: unknown; file: FilePondFile }): void {
    if (error) return this.refuse(file);
    const name = this.pondOptions().fileRenameFunction?.({ name: file.filename }) ?? file.filename;
    this.files.set(file.id, new File([file.file], name, { type: file.fileType }));
    this.filesChange.emit([...this.files.values()]);
  }

  /** FilePond says itself what is wrong with the file, though not which one it is to a screen reader. */
  private refuse({ id, filename }: FilePondFile): void {
    const item = this.host.querySelector(`#filepond--item-${id}`);
    item?.classList.add('ng-invalid');
    item?.querySelector('legend')?.replaceChildren(filename);
    this.refused.add(id);
    this.hasRefused.emit(true);
  }

  protected removeFile({ file }: { file: FilePondFile }): void {
    // Else the focus would be lost with the button that had it.
    this.host.querySelector<HTMLElement>('.filepond--label-action')?.focus({ preventScroll: true });
    if (this.refused.delete(file.id)) this.hasRefused.emit(this.refused.size > 0);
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
      `<span class="filepond--label-action" role="button" aria-label="${select} ${files}" ` +
      `aria-describedby="${this.errorId()} ${this.errorId()}-hint">${select}</span> ${files}` +
      `<span class="field-hint" id="${this.errorId()}-hint">${this.limits(labels).join('<br>')}</span>`;
    this.options.set({
      ...defaults,
      ...labels,
      allowMultiple: options.multiple,
      ...options,
      // People go on seeing the names they know; only the sent files have the new ones.
      allowFileRename: false,
    });
    // FilePond leaves the files that are there as they are.
    for (const text of this.host.querySelectorAll('.filepond--action-remove-item > span')) {
      text.textContent = labels['labelButtonRemoveItem'];
    }
  }
}
