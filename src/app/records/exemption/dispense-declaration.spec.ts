import { type DispenseForm, writeDeclaration } from './dispense-declaration';

const form: DispenseForm = {
  company: 'ALDRIBEL MUTUELLE',
  contractReference: 'X-12',
  coverageEnd: { year: 2027, month: 3, day: 9 },
  employee: {
    name: 'Durand',
    address: {
      number: '12',
      street: 'RUE X',
      street2: 'LIEU-DIT',
      label: 'BAT B',
      city: 'LILLE',
      zipcode: '59000',
      country: 'FRANCE',
    },
  },
};

const declare = (type: string, typed: DispenseForm) =>
  writeDeclaration(
    typed,
    { codeMotif: 'CMC', libelle: '', type, periodiciteTypeDispense: 'DI1' },
    '191044410916380',
  );

const common = {
  numSecuriteSociale: '191044410916380',
  codeMotif: 'CMC',
  dispensePeriode: 'DI1',
  typeAppel: 'DIA',
  echeance: '2027-03-09',
};

it('declares the cover and who provides it', () => {
  expect(declare('D911', form)).toEqual({
    ...common,
    dispenseType: 'DROIT',
    compagnie: 'ALDRIBEL MUTUELLE',
    contrat: 'X-12',
    ancienneSocieteNom: 'Durand',
    ancienneSocieteAdresse: '12 RUE X',
    ancienneSocieteAdresseSupplementaire: 'LIEU-DIT',
    ancienneSocieteAdresseIdentification: 'RUE X',
    ancienneSocieteAdresseVille: 'LILLE',
    ancienneSocieteAdresseCodePostal: '59000',
    ancienneSocieteAdresseBureauDistributeur: 'BAT B',
    ancienneSocieteAdressePays: 'FRANCE',
  });
});

it('declares nothing but the end of the cover when a proof says the rest', () => {
  expect(declare('R242', form)).toEqual({ ...common, dispenseType: 'MAIN' });
  expect(declare('R242', { ...form, coverageEnd: null }).echeance).toBe('');
});

it.each([
  ['12', '', '12'],
  ['', 'RUE X', 'RUE X'],
  ['', '', null],
])('writes the address line of "%s" and "%s" as %s', (number, street, expected) => {
  const { name, address } = form.employee;
  const employee = { name, address: { ...address, number, street } };
  expect(declare('D911', { ...form, employee })).toMatchObject({
    ancienneSocieteAdresse: expected,
  });
});
