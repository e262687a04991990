import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ask } from './ask';

it('gives a question that leaves the value of the record back', () => {
  const field = (value: string) =>
    new FormControl(value, { nonNullable: true, validators: Validators.required });
  const address = new FormGroup({ street: field('RUE DES LILAS'), city: field('') });
  const form = new FormGroup({ name: field('MARTIN'), address });
  address.setValue({ street: '', city: 'LYON' });

  ask(address, false);
  expect(form.valid).toBe(true);
  expect(form.getRawValue()).toEqual({
    name: 'MARTIN',
    address: { street: 'RUE DES LILAS', city: '' },
  });

  ask(address, true);
  address.controls.street.setValue('');
  ask(address, true);
  expect(address.getRawValue()).toEqual({ street: '', city: '' });
  expect(form.valid).toBe(false);
});
