/*
 * Builds the enrolment records the membership routes read and change, one for each invitation,
 * keyed by the social-security number of the first person. newEnrolment orders the people, prices
 * the first product for their number and fills in as much as the saved step implies. productsFor
 * also serves the price route, so a record and the price list agree.
 */
import type {
  MembershipBeneficiaryEntry,
  MembershipRecord,
  PersonType,
} from '../../src/app/records/enrolment/membership-record.ts';
import type { Invitation } from '../accounts.ts';
import { companies, employer } from '../drh/companies.ts';
import type { Person } from '../people.ts';
import { invitedPeople } from '../samples.ts';
import { isoDate } from '../tools/calendar.ts';
import { frenchIban, inseeKey } from '../tools/identifiers.ts';
import { kept } from '../tools/kept.ts';

/** Prices in cents for one person; a family pays more. */
const products = [
  {
    idProduit: '310',
    libelle: 'Formule Confort',
    montant: 4250,
    frequence: 'M',
    description: '<p>Soins courants, hôpital, optique et dentaire.</p>',
  },
  {
    idProduit: '320',
    libelle: 'Formule Sérénité',
    montant: 6180,
    frequence: 'M',
    description: '<p>La formule Confort, avec les médecines douces et la chambre particulière.</p>',
  },
];

export function productsFor(hasPartner: boolean, childrenCount: number) {
  // A partner adds 90% and each child 40%: with a partner and two children the share is 2.7, so
  // 4250 cents become 11475. Rounding keeps whole cents.
  const share = 1 + (hasPartner ? 0.9 : 0) + 0.4 * childrenCount;
  return products.map((product) => ({ ...product, montant: Math.round(product.montant * share) }));
}

const fund = { regime: '01', caisse: '751' };

function entry(someone: Person, type: PersonType): MembershipBeneficiaryEntry {
  const common = {
    type,
    prenom: someone.firstname,
    nom: someone.lastname,
    nomMarital: '',
    dateNaissance: someone.birthdate,
    notificationEnvoiSMS: 'N' as const,
    adresse: {},
    teletransmission: 'O' as const,
    codeCategorieSociale: 'AS',
  };
  // A child leaves here without a title or a social-security number of its own, attached to the
  // insured "A"; the title is added from the third step on.
  if (someone.situation === 'E') return { ...common, rattachement: 'A', statusEnfant: 'L' };
  return {
    ...common,
    civilite: someone.inseeNumber.startsWith('1') ? 'M' : 'MME',
    idSS: someone.inseeNumber,
    clefSS: inseeKey(someone.inseeNumber),
    css: fund,
    rattachement: 'N',
  };
}

/** Insured "A", partner "C", children "E01", "E02" and so on, in this order. */
function entriesOf([insured, ...family]: Person[]): MembershipBeneficiaryEntry[] {
  // Whoever isn't a child counts as a partner, whatever the situation says.
  const partner = family.filter(({ situation }) => situation !== 'E');
  const children = family.filter(({ situation }) => situation === 'E');
  return [
    entry(insured, 'A'),
    ...partner.map((person) => entry(person, 'C')),
    ...children.map((child, index) => entry(child, `E${String(index + 1).padStart(2, '0')}`)),
  ];
}

function compositionOf(people: Person[]) {
  // The insured is skipped, or their own situation would pass for a partner's.
  const hasPartner = people.slice(1).some(({ situation }) => situation !== 'E');
  const hasChildren = people.some(({ situation }) => situation === 'E');
  if (hasPartner) return hasChildren ? 'WITH_PARTNER_AND_CHILDREN' : 'WITH_PARTNER';
  return hasChildren ? 'WITH_CHILDREN' : 'ALONE';
}

/** The record as HR's invitation fills it in; `state` is the last step that was saved. */
export function newEnrolment(invitation: Invitation): MembershipRecord {
  const { people, savedStep: state, companyId, approvedByHr } = invitation;
  const [insured] = people;
  const composition = compositionOf(people);
  // Matches both WITH_PARTNER and WITH_PARTNER_AND_CHILDREN.
  const hasPartner = composition.includes('PARTNER');
  const childrenCount = people.filter(({ situation }) => situation === 'E').length;
  // The first product stands for the choice made; its price goes into `misc` and its id into
  // `demande` once a step is saved.
  const [{ idProduit, montant: price, frequence }] = productsFor(hasPartner, childrenCount);
  // An id that is not in the list finds nothing: `demande` then keeps that id but takes its level
  // from the default employer.
  const company = companies.find(({ id }) => id === companyId);
  const holder = `${insured.firstname} ${insured.lastname}`;
  // Corsican numbers have a letter.
  const account = insured.inseeNumber.slice(-11).replace(/\D/, '0');
  // Refunds and levy share this account, made from the last eleven characters of the insured's
  // number.
  const iban = frenchIban('30076', '02018', account);

  const beneficiaires = entriesOf(people);
  // The third step has asked whether they are boys.
  if (state >= 3) beneficiaires.forEach((someone) => (someone.civilite ??= 'M'));
  // Relies on entriesOf putting the insured first. Contact details are there from the start, the
  // bank accounts only from step 4, since spreading `false` adds nothing.
  Object.assign(beneficiaires[0], {
    email: `${insured.firstname}.${insured.lastname}@exemple.fr`.toLowerCase(),
    telephonePortable: '+33612345678',
    telephone: '',
    adresse: {
      voie: '12 RUE DES LILAS',
      mentionSupplementaire: '',
      complementId: '',
      codePostale: '75012',
      bureauDistributeur: 'PARIS',
      localite: 'PARIS',
      pays: 'FRANCE',
    },
    ...(state >= 4 && {
      banque: { iban, titulaire: holder, codeBic: 'TILLFRPPXXX' },
      cotisation: {
        ibanPrelevement: iban,
        titulairePrelevement: holder,
        codBicCot: 'TILLFRPPXXX',
      },
    }),
  });
  // At step 0 the record has no product, no price and no family composition, because 0 is falsy:
  // `misc` holds just the state. Step 2 adds these, and step 4 the choice of bank accounts as
  // well.
  return {
    beneficiaires,
    salarie: {
      situation: hasPartner ? 'M' : 'T',
      libellePole: 'Atelier',
      matricule: '2041',
      validationInstantanee: approvedByHr ? 'N' : 'O',
      dateEntreeRegime: isoDate(new Date()),
    },
    demande: {
      idHierarchie: companyId ?? employer.id,
      niveau: (company ?? employer).idSweb,
      produit: state ? idProduit : '',
    },
    conjoint: { present: hasPartner },
    misc: {
      state,
      ...(state && {
        product: { price, frequence },
        partner: hasPartner ? { isActive: '1', hasMutuelle: '1' } : {},
      }),
      ...(state >= 4 && { bank: { refundAccount: 'INSURED', levyAccount: 'INSURED' } }),
    },
    motifAttestation: null,
    typeAttestationFamiliale: state ? { compositionFamiliale: composition } : {},
  };
}

/** Enrolment records by the login of the invited employee. */
export const enrolments = kept(
  () =>
    new Map(
      invitedPeople.map((invitation) => [
        invitation.people[0].inseeNumber,
        newEnrolment(invitation),
      ]),
    ),
);
