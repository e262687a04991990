/*
 * Checks how the identity form is filled from a member's record, judged, and read back for saving.
 * `member` builds a record from a few deviations, `identityFields` turns it into a form, and
 * `readIdentity` gives back what would be sent. The cases turn on what the record holds and the
 * form would not accept by itself: accents, streets split in the wrong place, numbers written
 * oddly, an address that is not there. Such values must neither hold up a member who leaves them
 * alone nor be altered on the way.
 */
import type { UserStoreEntry } from '@app/records/member/member-user';
import { ask } from '@app/ui/forms/ask';
import {
  identityFields,
  judgeTouched,
  keepUntouched,
  passUntouched,
  readIdentity,
} from './identity-fields';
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
/**
 * Without a town it counts as no address at all. Its country is the `FR` that reading puts into an
 * empty one, so the same object serves as record and as expected result.
 */
const nowhere = { ...home, number: '', street: '', city: '', zipcode: '', country: 'FR' };

/**
 * Without arguments it gives a record that passes the rules, with a partner and a French account
 * in nobody's name. The cast is needed because only the parts that the form reads are filled in.
 */
const member = ({
  address = {},
  secondAddress = {},
  mobile = '+33612345678',
  bankCountry = 'F',
  holder = '',
  hasPartner = true,
} = {}) =>
  ({
    user: {
      civility: { firstname: 'CLAIRE', lastname: 'MARTIN' },
      address: { ...home, ...address },
      secondAddress: { ...nowhere, ...secondAddress },
      contact: { email: 'claire@exemple.fr', mobile, phone: '' },
      bank: {
        refund: {
          accountFullname: holder,
          bankNumber: 'FR76',
          bic: 'TILLFRPP',
          country: bankCountry,
        },
      },
    },
    beneficiaryList: hasPartner
      ? [{ type: 'C', civility: { firstname: 'JULIEN', lastname: 'MARTIN' } }]
      : [],
  }) as unknown as UserStoreEntry;

// A number counts when it has a digit and differs from the street. "12B" does; "AVENUE" has no
// digit and goes back in front of "FOCH"; "BOURG", recorded twice, is written once.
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

// Without a name, the account is taken for a joint one if there is a partner, and for somebody
// else's if there is none. A name that fits neither person also gives `OTHER`.
it.each([
  ['CLAIRE MARTIN', true, 'INSURED'],
  ['JULIEN MARTIN', true, 'PARTNER'],
  ['', true, 'MIXTE'],
  ['', false, 'OTHER'],
  ['SOMEBODY ELSE', true, 'OTHER'],
])('an account of "%s" (partner: %s) is held by %s', (holder, hasPartner, expected) => {
  const person = member({ holder, hasPartner });
  expect(holderOf(person)).toBe(expected);
  // The choices depend on there being a partner, not on whose name the account bears.
  expect(refundHolders(person)).toHaveLength(hasPartner ? 4 : 2);
});

it('holds a second address to its rules only while it is on the screen', () => {
  // It has a town, so the form asks for it from the start when the second argument is `true`, and
  // the accent in its street then breaks a rule.
  const accented = member({ secondAddress: { ...home, street: 'Allée' } });
  const { secondAddress } = identityFields(accented, true).controls;
  expect(secondAddress.valid).toBe(false);

  const hidden = identityFields(accented, false);
  expect(hidden.valid).toBe(true);
  // Off the screen, the address is read raw and goes back with its accent, since the gateway takes
  // it in any case.
  expect(readIdentity(hidden, accented, false).person.secondAddress.street).toBe('Allée');
});

it('gives an unwanted second address back empty, and an absent one unchanged', () => {
  const read = (person: UserStoreEntry, isWanted: boolean) => {
    const form = identityFields(person, true);
    // Stands for the member's answer whether there is a second address, given after the form was
    // filled.
    ask(form.controls.secondAddress, isWanted);
    return readIdentity(form, person, true).person.secondAddress;
  };
  // The recorded address is left out once it is no longer wanted, and only the country is filled
  // in again.
  expect(read(member({ secondAddress: home }), false)).toEqual(nowhere);
  expect(read(member(), false)).toEqual(nowhere);
});

it('judges and sends what somebody has touched alone', () => {
  const recorded = member({ address: { street: 'Allée' } });
  const form = identityFields(recorded, false);
  const { address, refund } = form.controls;
  // Read before anything changes, as the state to which untouched parts must return.
  const saved = readIdentity(form, recorded, false);
  // The order matters: errors of untouched parts are cleared first, then the touched parts are
  // judged by their rules again.
  const isRight = () => {
    passUntouched(form);
    judgeTouched(form);
    return form.valid;
  };
  const send = () => keepUntouched(form, readIdentity(form, recorded, false), saved);

  // As a field may write it by itself, when it is left.
  address.controls.street.setValue('Allee', { emitEvent: false });
  // Setting a value from code leaves the part pristine. The empty postcode is therefore neither
  // judged nor sent.
  address.controls.zipcode.setValue('');
  expect(isRight()).toBe(true);
  expect(send()).toEqual(saved);

  // Now the whole address counts as touched, and the same empty postcode makes the form invalid.
  address.markAsDirty();
  expect(isRight()).toBe(false);

  refund.controls.bankNumber.setValue('BE68539007547034');
  refund.markAsDirty();
  // A new number empties the `bic`, which belonged to the former bank. The country goes from the
  // recorded `F` to `B`, as the number now begins with BE.
  expect(send().refund).toMatchObject({ bankNumber: 'BE68539007547034', bic: '', country: 'B' });
});

it('writes a recorded accent plainly once something beside it changes', () => {
  const form = identityFields(member({ address: { street: "RUE DE L'ÉGLISE" } }), false);
  // Marks the address as touched along with the label. The street is then judged too, although
  // nobody has changed it.
  form.controls.address.controls.label.markAsDirty();
  judgeTouched(form);
  expect(form.valid).toBe(true);
  // The refused É becomes E, while the apostrophe and the capitals stay.
  expect(form.value.address?.street).toBe("RUE DE L'EGLISE");
});

it('leaves a recorded number as it is beside a new e-mail address, and names the bank’s country', () => {
  // The mobile number has a 0 after the country code, and the bank has no country: both are
  // records that the form would write otherwise.
  const recorded = member({ mobile: '+320470123456', bankCountry: '' });
  const form = identityFields(recorded, false);
  const { email, mobile } = form.controls.contact.controls;
  const send = () => readIdentity(form, recorded, false);
  email.setValue('claire.martin@exemple.fr');
  expect(send().person.contact).toEqual({
    email: 'claire.martin@exemple.fr',
    mobile: '+320470123456',
    phone: '',
  });
  // With nothing recorded, the country comes from the number: FR76 gives `F`, which is sent as
  // `FR`.
  expect(send().refund.country).toBe('FR');
  mobile.setValue('0470 12 34 57');
  // Once the number itself changes, it is written anew: the spaces and the leading 0 go, and the
  // recorded country code +32 stays.
  expect(send().person.contact.mobile).toBe('+32470123457');
});
