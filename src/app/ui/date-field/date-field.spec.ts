import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { By } from '@angular/platform-browser';
import { NgbInputDatepicker } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { provideTranslateService } from '@ngx-translate/core';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { PlatformService } from '@app/core/platform/platform-service';
import { DateField } from './date-field';

@Component({
  selector: 'quorvane-test-form',
  imports: [DateField, ReactiveFormsModule],
  template: '<input quorvaneDateField [formControl]="date" /><a id="next" href="#">Next</a>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class TestForm {
  readonly date = new FormControl<DateFieldValue>(null);
}

async function open() {
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: PlatformService, useValue: { isAppMobile: () => false } },
    ],
  });
  const fixture = TestBed.createComponent(TestForm);
  await fixture.whenStable();
  const page: HTMLElement = fixture.nativeElement;
  const picker = fixture.debugElement
    .query(By.directive(DateField))
    .injector.get(NgbInputDatepicker);
  return {
    page,
    date: fixture.componentInstance.date,
    field: page.querySelector('input')!,
    picker,
  };
}

it.each([
  ['2026-11-15', '15/11/2026', { year: 2026, month: 11, day: 15 }],
  ['1/9/2026', '01/09/2026', { year: 2026, month: 9, day: 1 }],
  ['2026-9-1', '01/09/2026', { year: 2026, month: 9, day: 1 }],
  ['15/11/26', null, null],
  ['31/02/2026', null, null],
])('understands "%s" once the field is left', async (typed, shown, day) => {
  const { date, field } = await open();
  field.value = typed;
  field.dispatchEvent(new InputEvent('input'));
  field.dispatchEvent(new Event('blur'));
  expect(date.valid).toBe(!!day);
  if (day) expect([field.value, date.value]).toEqual([shown, day]);
});

it('opens its calendar from a button, and leaves the focus where people put it', async () => {
  const { page, field } = await open();
  const isOpen = () => !!page.querySelector('ngb-datepicker');
  const button = page.querySelector<HTMLElement>('[aria-label="form.date.calendar"]');
  button?.click();
  expect(isOpen()).toBe(true);
  const next = page.querySelector<HTMLElement>('#next')!;
  next.focus();
  button?.click();
  expect([isOpen(), document.activeElement]).toEqual([false, next]);

  field.dispatchEvent(new Event('click'));
  expect(isOpen()).toBe(true);
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab' }));
  expect(isOpen()).toBe(false);
});

it('shows a calendar though the last day lies before the first', async () => {
  const { page, date, field, picker } = await open();
  picker.minDate = { year: 2026, month: 12, day: 1 };
  picker.maxDate = { year: 2026, month: 10, day: 3 };
  field.dispatchEvent(new Event('click'));
  expect(page.querySelector('[aria-label="1-12-2026"]')).not.toBeNull();
  date.setValue({ year: 2026, month: 12, day: 5 });
  expect(date.errors).toMatchObject({ maxDate: true });
});
