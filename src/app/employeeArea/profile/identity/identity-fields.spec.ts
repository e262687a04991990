import type { UserStoreEntry } from '@app/records/member/member-user';
import { identityFields, readIdentity } from './identity-fields';
import { holderOf, refundHolders } from './refund-holders';

const home = {
  number: '12',
  street: 'RUE DES LILAS',
  street2: '',
  label: '',
  city: 'PARIS',
  zipcode: '75012',
  country: 'FRANCE',
};
const nowhere = { ...home, number: '', street: '', city: '', zipcode: '', country: 'FR' };

const member = ({ address = {}, secondAddress = {}, holder = '', hasPartner = true } = {}) =>
  ({
    user: {
      civility: { firstname: 'CLAIRE', lastname: 'MARTIN' },
      address: { ...home, ...address },
      secondAddress: { ...nowhere, ...secondAddress },
      contact: { email: 'claire@exemple.fr', mobile: '+33612345678', phone: '' },
      bank: { refund: { accountFullname: holder, bankNumber: 'FR76' } },
    },
    beneficiaryList: hasPartner
      ? [{ type: 'C', civility: { firstname: 'JULIEN', lastname: 'MARTIN' } }]
      : [],
  }) as unknown as UserStoreEntry;

it.each([
  ['12', 'RUE DES LILAS', '12', 'RUE DES LILAS'],
  ['12B', 'RUE DES LILAS', '12B', 'RUE DES LILAS'],
  ['AVENUE', 'FOCH', '', 'AVENUE FOCH'],
  ['BOURG', 'BOURG', '', 'BOURG'],
])('the street "%s", "%s" is edited as "%s", "%s"', (number, street, ownNumber, ownStreet) => {
  const { controls } = identityFields(member({ address: { number, street } }), false);
  expect(controls.address.value).toMatchObject({ number: ownNumber, street: ownStreet });
  expect(controls.address.valid).toBe(true);
});

it.each([
  ['CLAIRE MARTIN', true, 'INSURED'],
  ['JULIEN MARTIN', true, 'PARTNER'],
  ['', true, 'MIXTE'],
  ['', false, 'OTHER'],
  ['SOMEBODY ELSE', true, 'OTHER'],
])('an account of "%s" (partner: %s) is held by %s', (holder, hasPartner, expected) => {
  const person = member({ holder, hasPartner });
  expect(holderOf(person)).toBe(expected);
  expect(refundHolders(person)).toHaveLength(hasPartner ? 4 : 2);
});

it('holds a second address to its rules only while it is on the screen', () => {
  const accented = member({ secondAddress: { ...home, street: 'Allée' } });
  const { secondAddress } = identityFields(accented, true).controls;
  expect(secondAddress.valid).toBe(false);

  const hidden = identityFields(accented, false);
  expect(hidden.valid).toBe(true);
  expect(readIdentity(hidden, false).person.secondAddress.street).toBe('Allée');
});

it('gives an unwanted second address back empty, and an absent one unchanged', () => {
  const form = identityFields(member({ secondAddress: home }), true);
  form.controls.hasSecondAddress.setValue(false);
  const given = readIdentity(form, true).person;
  const absent = readIdentity(identityFields(member(), true), true).person;
  expect(given.secondAddress).toEqual(nowhere);
  expect(JSON.stringify(given)).toBe(JSON.stringify(absent));
});
