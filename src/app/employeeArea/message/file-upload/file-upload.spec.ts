/*
 * Tests the upload component with a stubbed platform, so that both of its ways to take files can
 * be run. `open` builds the component, records each list it hands on and gives access to the
 * FilePond component inside. Most tests then play FilePond's part: they trigger its add and remove
 * events by hand and look at the recorded lists or at the labels in its options. The Safari test
 * speaks to the plain file input instead.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { FilePondComponent } from 'ngx-filepond';
import { PlatformService } from '@app/core/platform/platform-service';
import { FileInput } from '@app/ui/file-input/file-input';
import type { DropZoneOptions } from './drop-zone';
import { FileUpload } from './file-upload';

/**
 * Every setting has a default, so a test names only what it is about. The platform has to be
 * provided before the component is created, for the component reads `isSafari` while it is
 * constructed.
 */
async function open({ isSafari = false, isAppMobile = false, options = {} as DropZoneOptions }) {
  const platform = { isSafari: () => isSafari, isAppMobile: () => isAppMobile };
  TestBed.configureTestingModule({
    imports: [FileUpload],
    providers: [
      provideTranslateService({ lang: 'fr' }),
      { provide: PlatformService, useValue: platform },
    ],
  });
  await TestBed.compileComponents();
  const fixture = TestBed.createComponent(FileUpload);
  fixture.componentRef.setInput('pondOptions', options);
  const lists: File[][] = [];
  // Subscribed before the first wait, so that the recorded lists start with the first change.
  fixture.componentInstance.formFilesEmitter.subscribe((files) => lists.push(files));
  await fixture.whenStable();
  // A function, because the drop zone may not be there yet; each call queries the current tree.
  const pond = () => fixture.debugElement.query(By.directive(FilePondComponent));
  // The pond can appear after the fixture is stable, so this polls for it. Safari gets the file
  // input instead, and waiting there would run into the timeout.
  if (!isSafari) await vi.waitFor(() => expect(pond()).not.toBeNull());
  return { fixture, lists, pond };
}

/** A file as FilePond reports it. */
function pondFile(id: string, filename: string, size = 1) {
  const file = new Blob(['x'.repeat(size)], { type: 'application/pdf' });
  return { id, filename, file, fileType: file.type };
}

it('hands on what was accepted, and keeps it when a refused file of that name leaves', async () => {
  const { pond, lists } = await open({});
  // All three share one name, so only their ids and their sizes of 1, 2 and 3 bytes tell them
  // apart.
  const [invoice, refused, again] = [1, 2, 3].map((n) => pondFile(`id-${n}`, 'facture.pdf', n));
  pond().triggerEventHandler('onaddfile', { error: null, file: invoice });
  pond().triggerEventHandler('onaddfile', { error: { main: 'Too large' }, file: refused });
  pond().triggerEventHandler('onaddfile', { error: null, file: again });
  pond().triggerEventHandler('onremovefile', { error: null, file: refused });
  pond().triggerEventHandler('onremovefile', { error: null, file: again });
  pond().triggerEventHandler('onremovefile', { error: null, file: invoice });
  // Six events give four lists. Adding the invoice gives [1], the refused file changes nothing,
  // and the third gives [1, 3]. Removing the refused one again hands on nothing, though its name
  // is in the list; the last two removals give [1] and [].
  expect(lists.map((files) => files.map(({ size }) => size))).toEqual([[1], [1, 3], [1], []]);
});

it('gives files the names that the host wants', async () => {
  const options = { fileRenameFunction: ({ name }: { name: string }) => `17${name}` };
  const { pond, lists } = await open({ options });
  pond().triggerEventHandler('onaddfile', { error: null, file: pondFile('1', 'a.pdf') });
  expect(lists[0][0]).toMatchObject({ name: '17a.pdf', size: 1, type: 'application/pdf' });
});

it('says what to do in the language of the page, and asks no phone to drag', async () => {
  const { fixture, pond } = await open({ isAppMobile: true });
  const label = () => pond().componentInstance.options.labelIdle;
  // No translations are loaded at this point, so ngx-translate gives back the key itself.
  expect(label()).toContain('employeeArea.message.files.select');
  expect(label()).not.toContain('employeeArea.message.files.glisser');

  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('en', { 'employeeArea.message.files.select': 'Select' });
  translate.use('en');
  await fixture.whenStable();
  // The angle brackets show that the text stands alone inside an element of the label.
  expect(label()).toContain('>Select<');
  expect(pond().componentInstance.options.labelButtonRemoveItem).toBe('Remove');
});

it('tells formats and size before a file is refused', async () => {
  // Two MIME types stand for JPEG, yet the label below is expected to name JPG once.
  const acceptedFileTypes = ['image/jpeg', 'image/jpg', 'application/pdf'];
  const { pond } = await open({ options: { acceptedFileTypes, maxFileSize: '10MB' } });
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('en', {
    'form.files.types': 'Formats: {{types}}',
    'form.files.size': 'Up to {{size}}',
  });
  translate.use('en');
  await vi.waitFor(() =>
    expect(pond().componentInstance.options.labelIdle).toContain(
      'Formats: JPG, PDF<br>Up to 10\u00a0MB',
    ),
  );
});

it('takes files one by one on Safari, and asks for one until the host has it', async () => {
  const { fixture, lists } = await open({ isSafari: true });
  const file = new File(['1'], 'a.pdf');
  const picker: FileInput = fixture.debugElement.query(By.directive(FileInput)).componentInstance;
  picker.updateFilesEmitter.emit([file]);
  expect(lists).toEqual([[file]]);
  picker.hasRefused.emit(true);
  // A refusal in the picker makes the whole control invalid, even though a file was accepted
  // before it.
  expect(fixture.componentInstance.validate()).not.toBeNull();

  // Only a direct child counts, so an error line inside the nested file input cannot satisfy the
  // test.
  const line = () => fixture.nativeElement.querySelector(':scope > .field-error');
  fixture.componentRef.setInput('filesIsRequired', true);
  fixture.componentRef.setInput('isFormSent', true);
  await fixture.whenStable();
  expect(line()).not.toBeNull();
  // The error depends on what the host says it holds, not on the file picked above: that one was
  // handed on, and the line still showed.
  fixture.componentRef.setInput('hasAttachement', true);
  await fixture.whenStable();
  expect(line()).toBeNull();
});
