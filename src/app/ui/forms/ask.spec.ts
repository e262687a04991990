import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ask } from './ask';

const field = (value: string) =>
  new FormControl(value, { nonNullable: true, validators: Validators.required });

it('takes the answer off the screen with its question, and brings it back', () => {
  const address = new FormGroup({ street: field('RUE DES LILAS'), city: field('') });
  const form = new FormGroup({ name: field('MARTIN'), address, regime: field('') });
  const told = vi.fn();
  address.setValue({ street: '', city: 'LYON' });
  address.markAsDirty();

  ask(address, false);
  ask(address, false);
  ask(form.controls.regime, false, '');
  // It waits to be saved that there is no address any more.
  expect(form).toMatchObject({ valid: true, dirty: true });
  expect(form.getRawValue()).toEqual({
    name: 'MARTIN',
    address: { street: 'RUE DES LILAS', city: '' },
    regime: '',
  });

  form.valueChanges.subscribe(({ address }) => told(address));
  ask(address, true);
  ask(address, true);
  expect(told.mock.calls).toEqual([[{ street: '', city: 'LYON' }]]);
  expect(form.valid).toBe(false);
});

it('begins anew with a question that is about something else', () => {
  const regime = field('of the father');
  ask(regime, false);
  ask(regime, false, '');
  expect(regime.value).toBe('');
  ask(regime, true, '');
  expect(regime.value).toBe('');
  regime.setValue('own');
  ask(regime, true, '');
  expect(regime.value).toBe('own');
});
