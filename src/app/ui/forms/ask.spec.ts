/*
 * Pins down what happens to an answer when its question leaves the screen and returns. `ask` is
 * called with a control and whether it is asked, at times with a value to begin anew with;
 * `shownAnswers` then reads the form as a person sees it. Repeated calls matter throughout, since
 * the same state may be asked for twice.
 */
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { ask, shownAnswers } from './ask';

const field = (value: string) =>
  new FormControl(value, { nonNullable: true, validators: Validators.required });

it('takes the answer off the screen with its question, and brings it back', () => {
  const address = new FormGroup({ street: field('RUE DES LILAS'), city: field('') });
  const form = new FormGroup({ name: field('MARTIN'), address, regime: field('') });
  const told = vi.fn();
  address.setValue({ street: '', city: 'LYON' });
  address.markAsDirty();

  ask(address, false);
  // The second call must change nothing: if it kept the value that now stands in the control, LYON
  // would be lost.
  ask(address, false);
  ask(form.controls.regime, false, '');
  // It waits to be saved that there is no address any more.
  expect(form).toMatchObject({ valid: true, dirty: true });
  // Once off, the address has the values it was built with, not those typed since.
  expect(form.getRawValue()).toEqual({
    name: 'MARTIN',
    address: { street: 'RUE DES LILAS', city: '' },
    regime: '',
  });

  // Subscribed only now, so the one call expected below comes from the two that bring the address
  // back.
  form.valueChanges.subscribe(({ address }) => told(address));
  ask(address, true);
  ask(address, true);
  expect(told.mock.calls).toEqual([[{ street: '', city: 'LYON' }]]);
  // The street came back empty and is required, so it counts against the form again.
  expect(form.valid).toBe(false);
});

it('begins anew with a question that is about something else', () => {
  const regime = field('of the father');
  ask(regime, false);
  // The control is off already, yet it takes the given value, and the next call does not bring the
  // former answer back.
  ask(regime, false, '');
  expect(regime.value).toBe('');
  ask(regime, true, '');
  expect(regime.value).toBe('');
  regime.setValue('own');
  // While the question stays on the screen, the given value does not replace what was answered.
  ask(regime, true, '');
  expect(regime.value).toBe('own');
});

it('reads what stands on the screen, and no answer where nobody is asked', () => {
  const form = new FormGroup({
    civility: field('F'),
    maidenName: field('DURAND'),
    hasAddress: new FormControl(true, { nonNullable: true }),
    address: new FormGroup({ street: field('RUE DES LILAS'), city: field('LYON') }),
    children: new FormArray([field('HUGO')]),
    scheme: new FormControl<string | null>(null, { nonNullable: true }),
    known: new FormControl({ value: 'shown, but closed', disabled: true }, { nonNullable: true }),
  });
  // Taken before `scheme` is set to AM, so it holds null there, which is also what is expected
  // once that question is off.
  const whole = form.getRawValue();
  // `known` is disabled from the start and still read, as its question was never taken off.
  expect(shownAnswers(form)).toEqual(whole);

  const { maidenName, address, children, scheme } = form.controls;
  scheme.setValue('AM');
  for (const control of [maidenName, address, children, scheme]) ask(control, false);
  // A text that is off reads as empty, although `maidenName` was built with DURAND. The group
  // keeps its keys, and the array has no items.
  expect(shownAnswers(form)).toEqual({
    ...whole,
    maidenName: '',
    address: { street: '', city: '' },
    children: [],
  });
  ask(maidenName, true);
  // Closed, but not taken off.
  maidenName.disable();
  expect(shownAnswers(form).maidenName).toBe('DURAND');
});
