/*
 * Drives the date field through a small form, with the events a browser would send, and compares
 * the text in the field with the value in the control. Each test calls `open` first, which builds
 * the form on a stubbed platform and hands out the helpers. `press` waits for rendering, `type`
 * does not, since the control learns of typed text at once.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideTranslateService } from '@ngx-translate/core';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { PlatformService } from '@app/core/platform/platform-service';
import { DateField } from './date-field';

@Component({
  selector: 'quorvane-test-form',
  imports: [DateField, ReactiveFormsModule],
  template: `
    <input
      quorvaneDateField
      [formControl]="date"
      [minDate]="min()"
      [maxDate]="max()"
      [takesAnyDay]="takesAnyDay()"
    />
    <a id="next" href="#">Next</a>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class TestForm {
  readonly date = new FormControl<DateFieldValue>(null);
  /**
   * With these bounds, 31 August and 25 December are the nearest days outside.
   */
  readonly min = signal({ year: 2026, month: 9, day: 1 });
  readonly max = signal({ year: 2026, month: 12, day: 24 });
  readonly takesAnyDay = signal(false);
}

async function open(isAppMobile = false) {
  // The field asks for the platform while it is created, so the stub has to be in place before the
  // form.
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: PlatformService, useValue: { isAppMobile: () => isAppMobile } },
    ],
  });
  const fixture = TestBed.createComponent(TestForm);
  await fixture.whenStable();
  const page: HTMLElement = fixture.nativeElement;
  const field = page.querySelector('input')!;
  return {
    page,
    form: fixture.componentInstance,
    date: fixture.componentInstance.date,
    field,
    // Replaces the whole text. The event names no `inputType`, so the mask does not take it for
    // erasing.
    type(text: string) {
      field.value = text;
      field.dispatchEvent(new InputEvent('input'));
    },
    async press(element: Element | null) {
      // The calendar closes on `mousedown` anywhere outside, the field opens it on `click`: both
      // are needed, in this order. Neither moves the focus when sent by a script.
      element!.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
      (element as HTMLElement).click();
      await fixture.whenStable();
    },
    day: (label: string) => page.querySelector(`[aria-label="${label}"]`),
  };
}

const none = { year: 2026, month: 0, day: 0 };

// What is typed, what the field shows after leaving, what the control holds, and the one error
// expected. "31/11/2026" is a whole date the calendar lacks, so it stays text with `unknownDay`;
// "31/08/2026" is a real day, so the control holds it and the bound refuses it.
it.each([
  ['2026-11-15', '15/11/2026', { ...none, month: 11, day: 15 }, null],
  ['1/9/2026', '01/09/2026', { ...none, month: 9, day: 1 }, null],
  ['2026-9-1', '01/09/2026', { ...none, month: 9, day: 1 }, null],
  ['15/11/26', '15/11/26', '15/11/26', 'date'],
  ['15/11/20267', '15/11/20267', '15/11/20267', 'date'],
  ['31/11/2026', '31/11/2026', '31/11/2026', 'unknownDay'],
  ['31/08/2026', '31/08/2026', { ...none, month: 8, day: 31 }, 'minDate'],
  ['25/12/2026', '25/12/2026', { ...none, month: 12, day: 25 }, 'maxDate'],
  ['', '', null, null],
])('keeps "%s", however its calendar closes', async (typed, shown, value, failure) => {
  const { page, date, field, type, press } = await open();
  const expectTyped = () => {
    expect([field.value, date.value]).toEqual([shown, value]);
    expect(Object.keys(date.errors ?? {})).toEqual(failure ? [failure] : []);
  };
  await press(field);
  type(typed);
  field.dispatchEvent(new Event('change'));
  // Leaving is what turns "1/9/2026" into "01/09/2026".
  field.dispatchEvent(new Event('blur'));
  await press(page.querySelector('#next'));
  expect(page.querySelector('ngb-datepicker')).toBeNull();
  expectTyped();

  // Into it again, and with its own button.
  await press(field);
  // The click on the field opened the calendar, so the first press closes it and the second opens
  // it again.
  await press(page.querySelector('button'));
  await press(page.querySelector('button'));
  expect(page.querySelector('ngb-datepicker')).not.toBeNull();
  expectTyped();
});

it('takes a typed day that its calendar does not offer, where it is told so', async () => {
  const { form, date, field, type, press, day } = await open();
  form.takesAnyDay.set(true);
  // Waiting here also lets `takesAnyDay` reach the field before anything is typed.
  await press(field);
  expect(day('25-12-2026')?.closest('.ngb-dp-day')?.classList).toContain('disabled');
  // Only the bounds are lifted: 25 December passes, while 31 November is still no day.
  const failures = ['25/12/2026', '31/11/2026'].map((typed) => {
    type(typed);
    return Object.keys(date.errors ?? {});
  });
  expect(failures).toEqual([[], ['unknownDay']]);
});

it('takes one picked day after the other, and goes on in the field', async () => {
  const { date, field, day, press } = await open();
  for (const picked of [5, 6]) {
    await press(field);
    // The value changes while the calendar is open, and the day pressed next is one of its new
    // month.
    date.setValue({ year: 2026, month: 11, day: 2 });
    await press(field);
    await press(day(`${picked}-11-2026`));
    expect([field.value, date.value]).toEqual([
      `0${picked}/11/2026`,
      { year: 2026, month: 11, day: picked },
    ]);
    // Picking has closed the calendar, so its days are gone from the page.
    expect([document.activeElement, day('5-11-2026')]).toEqual([field, null]);
  }
});

it('opens its calendar from a button, and leaves the focus where people put it', async () => {
  const { page, field, press } = await open();
  const isOpen = () => !!page.querySelector('ngb-datepicker');
  const button = page.querySelector('button');
  await press(button);
  expect(isOpen()).toBe(true);
  // The focus goes from the calendar to its own button, which counts as inside, so the calendar
  // stays until the press.
  button!.focus();
  await press(button);
  expect([isOpen(), document.activeElement]).toEqual([false, button]);

  await press(button);
  // Here no press closes the calendar, only the focus going to an element outside.
  page.querySelector<HTMLElement>('#next')!.focus();
  await new Promise((done) => setTimeout(done));
  expect(isOpen()).toBe(false);

  for (const key of ['Tab', 'Escape']) {
    await press(field);
    expect(isOpen()).toBe(true);
    // Tab is heard by the field itself, Escape by the calendar on the document, which the event
    // reaches only by bubbling.
    field.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    await new Promise((done) => setTimeout(done));
    expect(isOpen()).toBe(false);
  }
});

it('shows a calendar though the last day lies before the first', async () => {
  const { form, date, field, day, press } = await open();
  // The last day lies before the first, so the calendar drops its end and can show December. The
  // validator keeps both bounds, and refuses 5 December as too late.
  form.min.set({ year: 2126, month: 12, day: 1 });
  form.max.set({ year: 2126, month: 10, day: 3 });
  await press(field);
  expect(day('1-12-2126')).not.toBeNull();
  date.setValue({ year: 2126, month: 12, day: 5 });
  expect(date.errors).toEqual({ maxDate: true });
});

it("takes the device's own field in the phone application", async () => {
  const { page, date, field, type } = await open(true);
  date.setValue({ year: 2026, month: 11, day: 5 });
  expect([field.type, field.value, page.querySelector('button')]).toEqual([
    'date',
    '2026-11-05',
    null,
  ]);
  // The device's field speaks "YYYY-MM-DD", which goes in unmasked and is still written that way
  // after leaving.
  type('2026-11-06');
  field.dispatchEvent(new Event('blur'));
  expect([field.value, date.value]).toEqual(['2026-11-06', { year: 2026, month: 11, day: 6 }]);
});
