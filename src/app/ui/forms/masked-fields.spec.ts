/*
 * Runs the number, birth date and amount fields in a real reactive form and compares what each
 * field shows with what its control holds. Every test opens a fresh form, types through DOM events
 * and then reads both sides.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { PlatformService } from '@app/core/platform/platform-service';
import { Birthdate } from '../birthdate/birthdate';
import { serviceProviders } from '../../../testing/service-providers';
import { AmountField, type AmountFieldValue } from './amount-field';
import { SocialSecurityNumberField } from './social-security-number-field';

@Component({
  selector: 'quorvane-test-form',
  imports: [AmountField, Birthdate, ReactiveFormsModule, SocialSecurityNumberField],
  template: `
    <input quorvaneSocialSecurityNumber withKey [formControl]="number" />
    <input quorvaneBirthdate [formControl]="birthdate" />
    <input quorvaneAmount [formControl]="amount" />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class TestForm {
  /**
   * The starting values are ungrouped or in ISO form, so that the first display already tests the
   * way from control to field.
   */
  readonly number = new FormControl('295059912345649');
  readonly birthdate = new FormControl('1980-09-01');
  readonly amount = new FormControl<AmountFieldValue>(85);
}

/**
 * The platform is replaced before the component is created, because fields may read it while they
 * are built. The three inputs are taken in the order of the template.
 */
async function open(isMobile = false) {
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      { provide: PlatformService, useValue: { isMobile: () => isMobile } },
    ],
  });
  const fixture = TestBed.createComponent(TestForm);
  await fixture.whenStable();
  const [number, birthdate, amount] = fixture.nativeElement.querySelectorAll('input');
  return { form: fixture.componentInstance, number, birthdate, amount };
}

/**
 * Returns the text as it stood between the input event and the blur, since leaving a field may
 * change it again.
 */
function type(field: HTMLInputElement, text: string) {
  field.value = text;
  field.dispatchEvent(new InputEvent('input'));
  const shown = field.value;
  field.dispatchEvent(new Event('blur'));
  return shown;
}

it('groups a social-security number, and keeps refused characters out of the control', async () => {
  const { form, number } = await open();
  expect(number.value).toBe('2 95 05 99 123 456 49');
  type(number, '18505x78-006');
  expect(form.number.value).toBe('1 85 05 78 006');
  // The refused "x" leaves only blanks, which `trim` removes, no-break spaces included. The blur
  // then empties the field itself.
  expect(type(number, 'x').trim()).toBe('');
  expect([form.number.value, number.value]).toEqual(['', '']);
});

it('lets the erasing key of Android, which has no name there, pass over a blank', async () => {
  const { number } = await open();
  number.dispatchEvent(new KeyboardEvent('keydown', { key: 'Unidentified' }));
  // The blank behind "295" was erased.
  number.value = '2 95';
  // The key name alone leaves `back` false; the input type sets it. The caret then stays at 4,
  // behind the 5, where it would otherwise jump to 5, past the blank.
  number.dispatchEvent(new InputEvent('input', { inputType: 'deleteContentBackward' }));
  expect(number.selectionStart).toBe('2 95'.length);
});

// A day that doesn't exist is still held in ISO order, but is invalid; an unfinished "15/11" is
// held as typed. Empty is valid.
it.each([
  ['1/9/1980', '1980-09-01', '01/09/1980', true],
  ['1980-9-1', '1980-09-01', '01/09/1980', true],
  ['31/02/1980', '1980-02-31', '31/02/1980', false],
  ['15/11', '15/11', '15/11', false],
  ['', '', '', true],
])('holds the birth date %s as "%s"', async (typed, day, shown, isValid) => {
  const { form, birthdate } = await open();
  expect(birthdate.value).toBe('01/09/1980');
  type(birthdate, typed);
  expect([form.birthdate.value, birthdate.value, form.birthdate.valid]).toEqual([
    day,
    shown,
    isValid,
  ]);
});

it.each([
  ['1 250,5', 1250.5, '1250,50'],
  ['2450;55', '2450;55', '2450;55'],
])('holds the amount %s as %s, and nothing of the one before', async (typed, held, shown) => {
  const { form, amount } = await open();
  type(amount, typed);
  // `type` sends only input and blur, so the change event is sent separately.
  amount.dispatchEvent(new Event('change'));
  const isValid = typeof held === 'number';
  expect([form.amount.value, amount.value, form.amount.valid]).toEqual([held, shown, isValid]);
  // Resetting must also clear a text that was refused, along with its error.
  form.amount.reset();
  expect([amount.value, form.amount.valid]).toEqual(['', true]);
});

it('leaves the birth date to the device on phones', async () => {
  const { form, birthdate } = await open(true);
  // A date input takes and gives its value as year-month-day, whatever it displays.
  expect([birthdate.type, birthdate.value]).toEqual(['date', '1980-09-01']);
  type(birthdate, '1979-12-31');
  expect(form.birthdate.value).toBe('1979-12-31');
});
