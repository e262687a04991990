import type { Company } from '../app/core/configuration/company';
import type { Brand } from '../app/core/configuration/environment';

export const brand: Brand = 'nelvora';
/** The phone app's ids in the two stores. */
export const appIds = { android: 'org.example.memberspace', ios: 1000000000 };
export const company: Company = {
  name: 'Quorvane',
  legalForm: {
    fr: 'société anonyme à conseil d’administration',
    en: 'public limited company with a board of directors',
  },
  capital: 5_000_000,
  registration: {
    town: 'Paris',
    siren: '000 000 001',
    siret: '000 000 001 00001',
    activityCode: '6622Z',
  },
  intermediaryNumber: '00 000 001',
  headOffice: {
    street: '5 rue des Peupliers',
    street2: 'CS 00001',
    codezip: '75590',
    city: 'Paris CEDEX 12',
  },
  site: 'https://www.quorvane.example',
  phone: '01 40 00 00 10',
  dataProtectionEmail: 'donnees.personnelles@quorvane.example',
  customerService: {
    department: 'Quorvane - Service frais médicaux',
    phone: '01 40 00 00 00',
    email: 'frais.medicaux@quorvane.example',
  },
  individualContract: { phone: '01 40 00 00 30', email: 'medelune@quorvane.example' },
};
