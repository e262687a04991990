import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { provideTranslateService } from '@ngx-translate/core';
import { stringAlphaRule } from '../validators/custom-string-alpha';
import { Field } from './field';
import { PasswordInput } from './password-input';

@Component({
  selector: 'quorvane-test-form',
  imports: [Field, PasswordInput, ReactiveFormsModule],
  template: `
    <form [formGroup]="form">
      <quorvane-field label="City" hint="Where you live">
        @if (isList()) {
          <select formControlName="city"></select>
        } @else {
          <input formControlName="city" />
        }
      </quorvane-field>
      <quorvane-field label="Password" errorText="Wrong">
        <quorvane-password-input><input formControlName="password" /></quorvane-password-input>
      </quorvane-field>
      <quorvane-field>
        <label><input type="checkbox" formControlName="terms" />Read</label>
      </quorvane-field>
    </form>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class TestForm {
  readonly isList = signal(false);
  readonly form = new FormGroup({
    city: new FormControl('', [Validators.required, stringAlphaRule]),
    password: new FormControl('', { nonNullable: true }),
    terms: new FormControl(false, Validators.requiredTrue),
  });
}

async function open() {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(TestForm);
  await fixture.whenStable();
  const page: HTMLElement = fixture.nativeElement;
  const [city, password, terms] = page.querySelectorAll<HTMLElement>('quorvane-field');
  return { fixture, form: fixture.componentInstance, city, password, terms };
}

/** What a screen reader says after the control's name. */
const description = (field: HTMLElement) =>
  (field.querySelector('input, select')?.getAttribute('aria-describedby') ?? '')
    .split(' ')
    .map((id) => document.getElementById(id)?.textContent?.trim())
    .join();

it('names the control and explains it once it was touched, whoever touched it', async () => {
  const { fixture, form, city } = await open();
  expect(city.querySelector('label')?.control).toBe(city.querySelector('input'));
  expect(city.querySelector('label')?.textContent).toContain('*');
  expect(description(city)).toBe('Where you live');

  form.form.markAllAsTouched();
  await fixture.whenStable();
  expect(description(city)).toBe('Where you live,form.error.required');

  form.form.controls.city.setValue('Nantes');
  await fixture.whenStable();
  expect(description(city)).toBe('Where you live');
});

@Component({
  selector: 'quorvane-test-question',
  imports: [Field, ReactiveFormsModule],
  template: `
    <quorvane-field label="Choice">
      <input type="radio" value="A" [formControl]="choice" />
      <input type="radio" value="B" [formControl]="choice" />
    </quorvane-field>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class TestQuestion {
  readonly choice = new FormControl('');
}

it('keeps the arrow keys inside a question, from its first moment on', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(TestQuestion);
  await fixture.whenStable();
  const radios: NodeListOf<HTMLInputElement> = fixture.nativeElement.querySelectorAll('input');
  const [name, other] = [...radios].map((radio) => radio.name);
  expect(name).toMatch(/^field-/);
  expect(other).toBe(name);
});

it('follows a control that takes the place of another', async () => {
  const { fixture, form, city } = await open();
  form.form.markAllAsTouched();
  form.isList.set(true);
  await fixture.whenStable();
  expect(city.querySelector('label')?.control).toBe(city.querySelector('select'));
  expect(description(city)).toBe('Where you live,form.error.required');
});

it('shows a typed password on demand, and another text for what is wrong with it', async () => {
  const { fixture, form, password } = await open();
  const input = password.querySelector('input');
  expect(input?.type).toBe('password');
  password.querySelector('button')?.click();
  form.form.controls.password.setErrors({ customConfirmPasswordValidator: { value: false } });
  form.form.markAllAsTouched();
  await fixture.whenStable();
  expect(input?.type).toBe('text');
  expect(description(password)).toBe('Wrong');
});

it('says in words that a box has to be ticked', async () => {
  const { fixture, form, terms } = await open();
  form.form.markAllAsTouched();
  await fixture.whenStable();
  expect(description(terms)).toBe('form.error.required');
  expect(terms.querySelector('[aria-required=true]')).not.toBeNull();
});

it.each([
  ['Saint-Étienne', 'Saint-Etienne'],
  ['L’Haÿ-les-Roses', "L'Hay-les-Roses"],
  ['Sacré-Cœur', 'Sacre-Coeur'],
  ['Weißøł', 'Weissol'],
  ['Nantes 2é', 'Nantes 2e'],
  ['St. Albans, Herts.', 'St Albans Herts'],
  ['  ', ''],
  ['Nantes ', 'Nantes'],
])('writes "%s" plainly when it is left', async (typed, plain) => {
  const { form, city } = await open();
  form.form.setValue({ city: typed, password: 'é ', terms: true });
  Object.values(form.form.controls).forEach((control) => control.markAsDirty());
  for (const input of city.parentElement!.querySelectorAll('input')) {
    input.dispatchEvent(new FocusEvent('focusout', { bubbles: true }));
  }
  expect(form.form.value).toEqual({ city: plain, password: 'é ', terms: true });
});

it('refuses no accent that is still being typed, nor one that Enter sends', async () => {
  const { fixture, form, city } = await open();
  const input = city.querySelector('input')!;
  form.form.markAllAsTouched();
  input.focus();
  form.form.patchValue({ city: 'Orléans' });
  await fixture.whenStable();
  expect(input.getAttribute('aria-invalid')).toBe('false');
  input.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
  expect(form.form.value.city).toBe('Orleans');
});

it('asks for an empty field once somebody has passed it over, or sent the form', async () => {
  const { fixture, city, password } = await open();
  const input = city.querySelector('input')!;
  const leave = async (relatedTarget: Element | null) => {
    input.dispatchEvent(new FocusEvent('blur'));
    input.dispatchEvent(new FocusEvent('focusout', { bubbles: true, relatedTarget }));
    await fixture.whenStable();
    return input.getAttribute('aria-invalid');
  };
  // As when a popup opens.
  expect(await leave(null)).toBe('false');
  // As when a calendar opens at the field.
  expect(await leave(city.firstElementChild)).toBe('false');
  // As when another language is chosen.
  expect(await leave(document.body)).toBe('false');
  // As when a forgotten password is asked for.
  expect(await leave(password.querySelector('button'))).toBe('false');
  expect(await leave(password)).toBe('true');

  city.closest('form')!.dispatchEvent(new Event('submit', { cancelable: true }));
  await fixture.whenStable();
  expect(await leave(null)).toBe('true');
});

it('moves nothing away from under a press, and refuses the field after it', async () => {
  const { fixture, form, city, password } = await open();
  const button = password.querySelector('button')!;
  button.dispatchEvent(new Event('pointerdown', { bubbles: true }));
  form.form.markAllAsTouched();
  await fixture.whenStable();
  expect(description(city)).toBe('Where you live');
  button.dispatchEvent(new Event('pointerup', { bubbles: true }));
  await fixture.whenStable();
  expect(description(city)).toBe('Where you live,form.error.required');
});

@Component({
  selector: 'quorvane-test-help',
  imports: [Field, ReactiveFormsModule],
  template: '<quorvane-field help="Your city"><input [formControl]="city" /></quorvane-field>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class TestHelp {
  readonly city = new FormControl('', [Validators.required, Validators.minLength(3)]);
}

it.each([
  ['', 'Your city'],
  ['X', 'form.error.minlength'],
])('says in the help bubble what is wrong with "%s"', async (typed, text) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(TestHelp);
  fixture.componentInstance.city.setValue(typed);
  fixture.componentInstance.city.markAsTouched();
  await fixture.whenStable();
  expect(description(fixture.nativeElement)).toBe(text);
});
