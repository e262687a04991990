/*
 * Holds one brand's key, store ids and legal details as constants, with no logic. The annotations
 * let the compiler check the key and the company record.
 */
import type { Company } from '../app/core/configuration/company';
import type { Brand } from '../app/core/configuration/environment';

export const brand: Brand = 'sandrel';
/** The phone app's ids in the two stores. */
export const appIds = { android: 'org.example.sandrel', ios: 1000000001 };
/**
 * The `sandrel` record of deployment.ts holds the same company details, so a change has to be made
 * in both to keep them equal.
 */
export const company: Company = {
  name: 'Sandrel',
  legalForm: { fr: 'société par actions simplifiée', en: 'simplified joint-stock company' },
  capital: 1_000_000,
  registration: {
    town: 'Nantes',
    siren: '000 000 002',
    siret: '000 000 002 00001',
    activityCode: '6622Z',
  },
  intermediaryNumber: '00 000 002',
  headOffice: {
    street: '12 rue des Tilleuls',
    street2: 'CS 00002',
    codezip: '44009',
    city: 'Nantes CEDEX 1',
  },
  site: 'https://www.sandrel.example',
  phone: '02 40 00 00 10',
  dataProtectionEmail: 'donnees.personnelles@sandrel.example',
  customerService: { phone: '02 40 00 00 00', email: 'adherents@sandrel.example' },
  individualContract: { phone: '02 40 00 00 30', email: 'medelune@sandrel.example' },
};
