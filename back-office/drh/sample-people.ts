/*
 * Provides the sample HR managers, each standing for one case: one or several companies, a first
 * sign-in, a member's account as well, or a single kind of cover. A builder fills in the common
 * account and the default company, and the entries then override what makes their case different.
 */
import { type Account, type Sample, samplePassword } from '../accounts.ts';
import { family, person } from '../people.ts';
import { type Company, companies, employer, pensionOnlyCompany } from './companies.ts';

/** Field names as in the gateway's profile of an HR manager. */
const profile = (sigle: string, prenom: string, nom: string) => ({
  prenom,
  nom,
  sigle,
  voie: '40 RUE DES ARTISANS',
  cplid: '',
  mentionSupplementaire: '',
  bureauDistributeur: 'LILLE',
  postalCode: '59000',
  libellePays: 'FRANCE',
  mail: `${prenom}.${nom}@exemple.fr`.toLowerCase(),
  telNumPrive: '',
  telNumPro: '0320000000',
});

/**
 * Adds to a sample the profile shown to the manager and the companies within reach.
 */
interface HrManager extends Sample {
  profile: ReturnType<typeof profile>;
  companies: Company[];
  /** The cover that they may look after; without a list, all of it. */
  domains?: ('Frais de santé' | 'Prévoyance')[];
}

/**
 * The login is the profile's mail address unless differences says otherwise. differences is spread
 * last, so it can replace any default of the account, spaces included.
 */
const manager = (
  loginN9: string,
  profile: HrManager['profile'],
  shows: string,
  differences: Partial<Account> = {},
): HrManager => ({
  account: {
    login: profile.mail,
    loginN9,
    shows,
    password: samplePassword,
    spaces: ['hr'],
    ...differences,
  },
  profile,
  companies: [employer],
});

/**
 * Where an entry spreads manager(...), its own keys must come after the spread, or the defaults
 * would win. The first sign-in case uses its identifier as login while the profile keeps the mail
 * address. The manager who is also a member needs both the 'employee' space and a family, built
 * with the same identifier as the account.
 */
export const hrManagers: HrManager[] = [
  manager('004400001', profile('MME', 'SOPHIE', 'LEROY'), 'an HR manager with one company'),
  {
    ...manager('004400002', profile('M', 'MARC', 'FONTAINE'), 'an HR manager with three companies'),
    companies,
  },
  manager(
    '000054321',
    profile('MME', 'HELENE', 'BRUN'),
    'an HR manager’s first sign-in with an identifier',
    { login: '000054321' },
  ),
  {
    ...manager(
      '004300107',
      profile('MME', 'ANNE', 'ROUSSEL'),
      'an HR manager who is a member as well',
      { spaces: ['hr', 'employee'] },
    ),
    family: family('004300107', [person('ANNE ROUSSEL', 'F', '1971-02-07', '35238', '190')]),
  },
  {
    ...manager(
      '004400005',
      profile('M', 'HENRI', 'COSTE'),
      'an HR manager of disability and death cover alone',
    ),
    companies: [pensionOnlyCompany],
    domains: ['Prévoyance'],
  },
  {
    ...manager(
      '004400006',
      profile('MME', 'JEANNE', 'MOREL'),
      'an HR manager of health costs alone',
    ),
    domains: ['Frais de santé'],
  },
];
