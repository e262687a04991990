/*
 * Puts files into the field through its own handler, then reads back the page, the emitted lists
 * and the result of the validator. Both tests start with `open`, which subscribes before a file is
 * chosen, so that no emission is missed. Choosing and removing wait until the fixture is stable,
 * because the page only follows the signals once change detection has run.
 */
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { FileInput } from './file-input';

async function open() {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(FileInput);
  const lists: string[][] = [];
  fixture.componentInstance.updateFilesEmitter.subscribe((files) =>
    lists.push(files.map(({ name }) => name)),
  );
  await fixture.whenStable();
  return { fixture, lists, page: fixture.nativeElement as HTMLElement };
}

async function choose(fixture: ComponentFixture<FileInput>, name: string, size = 2048) {
  // A file made of no parts has size 0. An own property hides that, so sizes around 10 MB need no
  // such content.
  const file = Object.defineProperty(new File([], name), 'size', { value: size });
  fixture.componentInstance.addFile({ target: { files: [file] } } as unknown as Event);
  await fixture.whenStable();
}

const extensionText = 'membership.stepValidation.attachment.extension.errorMessage';
const sizeText = 'membership.stepValidation.attachment.size.errorMessage';

// 10_485_760 is 10 * 1024 * 1024 and still taken; one byte more is refused. Only the end of a name
// counts, so `facture.pdf.exe` fails, and so does `pdf`, which has no point.
it.each([
  ['IMG_2041.JPG', 2048, ''],
  ['décompte.mars.PDF', 10_485_760, ''],
  ['photo.jpg', 10_485_761, sizeText],
  ['programme.exe', 2048, extensionText],
  ['facture.pdf.exe', 2048, extensionText],
  ['facture.', 2048, extensionText],
  ['pdf', 2048, extensionText],
])('%s of %i bytes: "%s"', async (name, size, text) => {
  const { fixture, lists, page } = await open();
  // A refused file leaves the list empty. Were a file required, `validate` would fail for that
  // reason and show nothing about the refusal.
  fixture.componentRef.setInput('filesRequired', false);
  await choose(fixture, name, size);
  // No form is sent without a file that stands in its list.
  expect(!!fixture.componentInstance.validate()).toBe(!!text);
  expect(page.querySelector('[role=alert]')?.textContent ?? '').toBe(text);
  expect(lists).toEqual(text ? [] : [[name]]);
});

it('keeps what was chosen when another file is refused, and what stays after a removal', async () => {
  const { fixture, lists, page } = await open();
  fixture.componentRef.setInput('formSubmitted', true);
  const names = ['a.pdf', 'a.pdf', 'b.exe', 'd.zip', 'c.png'];
  for (const name of names) await choose(fixture, name);
  expect(page.textContent).not.toContain('form.error.required');

  for (let left = 3; left > 0; left--) {
    page.querySelector<HTMLElement>('li button')?.click();
    await fixture.whenStable();
  }
  // The first two emissions held one and two files, and refused files cause none, so index 2 is
  // the list of three. Taking out one `a.pdf` leaves the other, since files go by place and not by
  // name.
  expect(lists.slice(2)).toEqual([['a.pdf', 'a.pdf', 'c.png'], ['a.pdf', 'c.png'], ['c.png'], []]);
  // Two refused files still stand here, but they do not count as files.
  expect(page.textContent).toContain('form.error.required');

  // A refused one only leaves by its own button.
  fixture.componentRef.setInput('filesRequired', false);
  for (const left of ['b.exe', 'd.zip']) {
    expect(page.querySelector('li')?.textContent).toContain(left);
    expect(fixture.componentInstance.validate()).not.toBeNull();
    page.querySelector<HTMLElement>('li button')?.click();
    await fixture.whenStable();
  }
  expect(fixture.componentInstance.validate()).toBeNull();
});
