/*
 * Checks the situation a new form begins with, and that reading an untouched form gives back what
 * the user record held. The users come from readEnrolment(), so the tests cover the way from the
 * stored record to the form and back.
 */
import { readEnrolment } from '@app/records/enrolment/read-enrolment';
import { informationFields, readInformation } from './information-fields';

/**
 * `as const` keeps the type as the literal 'C' instead of widening it to string.
 */
const partner = { type: 'C' as const };

const userOf = (situation: string, hasPartner: boolean) =>
  readEnrolment({
    record: {
      beneficiaires: [
        { type: 'A', civilite: 'MME', nomMarital: 'X', telephonePortable: '+32470123456' },
        ...(hasPartner ? [partner] : []),
      ],
      salarie: { situation, libellePole: 'Atelier', matricule: '7' },
    },
    employeeId: '1',
    isBenefits: false,
  }).user;

// A saved situation wins, as 'P' does; an empty one becomes 'M' with a partner and 'T' without.
it.each([
  ['', true, 'M'],
  ['', false, 'T'],
  ['P', false, 'P'],
])('the situation "%s", with a partner: %s, begins as %s', (saved, hasPartner, expected) => {
  const { civility } = informationFields(userOf(saved, hasPartner)).controls;
  expect(civility.controls.situation.value).toBe(expected);
});

it('sends what is not on the screen as it was', () => {
  const user = userOf('T', false);
  const sent = readInformation(informationFields(user), user);
  // The mobile number +32470123456 comes back as country 32 and number 470123456. The record has
  // no other phone, so its country is the default 33 beside an empty number.
  expect(sent).toMatchObject({
    salarie: { libellePole: 'Atelier', matricule: '7' },
    civility: { maindenname: 'X' },
    contact: { mobileCountry: '32', mobile: '470123456', phoneCountry: '33', phone: '' },
  });
  // The enrolment keeps what is missing here.
  expect([sent.alsacemoselle, sent.vip, sent.cam]).toEqual([undefined, undefined, undefined]);
});
