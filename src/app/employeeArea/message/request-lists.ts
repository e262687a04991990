/*
 * Builds the choices that the request forms offer, each a code paired with a translation key.
 * Categories are fixed objects that also carry the address segment and icon, while the lists of
 * types are put together on each call from codes and key prefixes. Two flags, and for quotes the
 * partner network, decide which entries a member gets. Nothing is translated here: the keys go out
 * as they are. Except for changes of profile, which are sorted by code, entries keep the order in
 * which they are written.
 */
import { EDIT_PROFILE_SLUG, SEND_PROOF_SLUG } from '@app/core/reference/app-constants';

/** What members choose from in request forms. Names are translation keys. */
export interface RequestTypeOption {
  /** Code sent to the back office. */
  id: string;
  /**
   * A translation key, not text to show.
   */
  name: string;
}

/**
 * Gives an empty string when nothing is chosen or the code is not among the options, so callers
 * need no check of their own.
 */
export const nameOf = (chosen: string | undefined, options: RequestTypeOption[]): string =>
  options.find(({ id }) => id === chosen)?.name ?? '';

/**
 * The address table in `request-address` maps segments to these ids, so a new form needs an entry
 * there as well as one here.
 */
export type RequestCategoryId =
  | 'sendproof'
  | 'sendquote'
  | 'askcharge'
  | 'askquestion'
  | 'askrefund'
  | 'coveragecertificate'
  | 'otherrequest'
  | 'editprofile'
  | 'resiliation';

export interface RequestCategory extends RequestTypeOption {
  id: RequestCategoryId;
  /** The segment that names the form in its address. */
  slug: string;
  /** Class of the pictogram. */
  icon: string;
}

/**
 * `named` puts this in front of its prefix by itself; `labelled` takes the prefix as it is, so
 * callers add it where their keys need it. Swapping the two helpers without changing the prefix
 * would double or lose it.
 */
const message = 'employeeArea.message.';

/**
 * Takes only the end of the name's key: "sendQuote" becomes
 * "employeeArea.message.category.name.sendQuote".
 */
const category = (
  id: RequestCategoryId,
  name: string,
  slug: string,
  icon: string,
): RequestCategory => ({ id, name: `${message}category.name.${name}`, slug, icon });

const sendProof = category('sendproof', 'sendProof', SEND_PROOF_SLUG, 'im-document');
const sendQuote = category('sendquote', 'sendQuote', 'envoyer-un-devis', 'im-acrobat_doc_euro');
const editProfile = category('editprofile', 'editProfile', EDIT_PROFILE_SLUG, 'im-compte');
const cancelContract = category(
  'resiliation',
  'cancelContract',
  'resilier-mon-contrat',
  'im-contrat',
);
const askCharge = category(
  'askcharge',
  'askCharge',
  'demander-une-prise-en-charge',
  'im-hospitalisation',
);
const askQuestion = category('askquestion', 'askQuestion', 'poser-une-question', 'im-aide');

/**
 * Offered only where `isBenefits` is true. `detourOf` closes this segment to everybody else, so
 * the two conditions have to agree.
 */
const askRefund = category(
  'askrefund',
  'askRefund',
  'demander-un-remboursement',
  'im-remboursement',
);
const coverageCertificate = category(
  'coveragecertificate',
  'coverageCertificate',
  'demander-une-attestation-de-couverture',
  'im-livret',
);
/**
 * Its segment has no form of its own: `detourOf` leads "autre-demande" on to the form for
 * questions.
 */
const otherRequest = category('otherrequest', 'otherRequest', 'autre-demande', 'im-aide');

/** The kinds of request, in the order in which they are offered. */
export function getCategoryList(isPortability: boolean, isBenefits: boolean): RequestCategory[] {
  // Comes first, so `isPortability` makes no difference in this edition.
  if (isBenefits) {
    return [askRefund, sendQuote, coverageCertificate, editProfile, otherRequest, cancelContract];
  }
  const name = isPortability
    ? 'employeeArea.portability.notification.portability.reviewBlock'
    : sendProof.name;
  // A copy with the chosen name, because `sendProof` is shared by all calls and must keep its own
  // name.
  return [{ ...sendProof, name }, sendQuote, askCharge, editProfile, askQuestion, cancelContract];
}

/** Options whose names are their codes under a common key. */
const named = (prefix: string, ...ids: string[]): RequestTypeOption[] =>
  ids.map((id) => ({ id, name: `${message}${prefix}.${id}` }));

/** Options by code, with the ends of their keys. */
const labelled = (prefix: string, names: Record<string, string>): RequestTypeOption[] =>
  Object.entries(names).map(([id, name]) => ({ id, name: `${prefix}.${name}` }));

/**
 * The codes differ from the ends of their keys, so the pairs are spelled out: CHIRURGIE is shown
 * under "askChargeType.name.HospitalisationChirurgicale".
 */
export const getAskChargeTypeList = () =>
  labelled(`${message}askChargeType.name`, {
    HOSPITALISATION: 'HospitalisationMedicale',
    CHIRURGIE: 'HospitalisationChirurgicale',
    MATERNITE: 'AccouchementHorsCesarienne',
  });

export function getAskQuestionTypeList(isBenefits: boolean): RequestTypeOption[] {
  // Spread into the list below, an empty array leaves no gap: six options remain of seven.
  const fees = isBenefits ? [] : ['COTISATIONS'];
  return named(
    'askQuestionType.name',
    'REMBOURSEMENTS',
    'DEVIS',
    ...fees,
    'CONTRAT',
    'CTP',
    'RECLAMATION',
    'AUTRE',
  );
}

/**
 * Both editions offer these under the same keys; only the changes that join them differ.
 */
const additions = ['AJOUT_CONJOINT', 'AJOUT_PARTENAIRE', 'AJOUT_ENFANT'];

/** Kinds of change to the contract or the beneficiaries, by code. */
export function getEditProfileTypeList(isBenefits: boolean): RequestTypeOption[] {
  // The prefix goes without `message` here because `named` adds it, while the calls of `labelled`
  // below bring it along.
  const added = named('editProfile.benefits.name', ...additions);
  const changes = isBenefits
    ? labelled(`${message}editProfile.benefits.name`, {
        RADIATION_POUR_DIVORCE: 'RADIATION_DIVORCE',
        RADIATION_POUR_DECES: 'RADIATION_DECES',
        RADIATION_ENFANT_CHARGE: 'RADIATION_ENFANT',
        MODIFICATION_BENEFICIAIRE: 'MODIFICATION_BENEFICIAIRE',
        MODIFICATION_CONTRAT: 'MODIFICATION_CONTRAT',
        MODIFICATION_IBAN: 'MODIFICATION_IBAN',
      })
    : labelled(`${message}editProfile.name`, {
        MODIFICATION_CONTRAT: 'ModificationDeContrat',
        MODIFICATION_BENEFICIAIRE: 'ModificationDnBeneficiaire',
        RADIATION_BENEFICIAIRE: 'RadiationDunBeneficiaire',
        TELETRANSMISSION_ACTIVER: 'TeletransmissionActiver',
        TELETRANSMISSION_DESACTIVER: 'TeletransmissionDesactiver',
      });
  // Sorted by code, not by translated name, so the order is the same in every language:
  // AJOUT_CONJOINT, AJOUT_ENFANT, AJOUT_PARTENAIRE, then the changes. The comparison never returns
  // 0, which is fine as long as no code occurs twice. The sort works on the new array and leaves
  // `additions` untouched.
  return [...added, ...changes].sort((one, other) => (one.id < other.id ? -1 : 1));
}

const surgery = ['CHIRURGIE_REFRACTIVE', 'OPERATION_CHIRURGICALE'];
/**
 * Keyed by partner number. Networks differ in codes as well as in order: dental work is
 * PROTHESE_DENTAIRE for 1 and DENTAIRE for 2.
 */
const quotesByNetwork: Record<string, string[]> = {
  1: ['PROTHESE_DENTAIRE', 'AUDIOPROTHESE', ...surgery, 'OPTIQUE', 'ORTHODONTIE'],
  2: ['OPTIQUE', 'DENTAIRE', ...surgery, 'HOSPITALISATION_MEDICALE'],
};
/**
 * For members whose network has no list above.
 */
const usualQuotes = [
  'OPTIQUE',
  ...surgery,
  'HOSPITALISATION_MEDICALE',
  'PROTHESE_DENTAIRE',
  'AUDIOPROTHESE',
];
const expatriateQuotes = ['HOSPITALISATION', 'CHIRURGIE', 'DENTAIRE', 'OPTIQUE', 'AUDIO', 'AUTRE'];

/** Quotes that the member's partner network looks at. */
export function getQuoteTypeList(
  partnerId: string | undefined,
  isBenefits: boolean,
): RequestTypeOption[] {
  // Converted to a number first, so "1" and "01" find the same list. A missing id becomes NaN,
  // which matches no key, and falls back to the usual quotes.
  const quotes = quotesByNetwork[Number(partnerId)] ?? usualQuotes;
  // The edition outranks the network: with `isBenefits` the list found above is not used.
  return named('sendquote.quotetype', ...(isBenefits ? expatriateQuotes : quotes));
}

/**
 * The order of the keys is the order on screen, which JavaScript keeps for names like these. When
 * `isPortability` is false, the spread adds nothing, so 12 entries remain of 14.
 */
export function getProofTypeList(isPortability: boolean): RequestTypeOption[] {
  return labelled(`${message}sendproof.prooftype`, {
    FACTURE: 'facture',
    DECOMPTE_SECURITE_SOCIALE: 'decomptesecuritésociale',
    ACTE_MARIAGE: 'actedemariage',
    LIVRET_FAMILLE: 'livretdefamille',
    CONVENTION_PACS: 'conventiondepacs',
    FACTURE_DOMICILE_COMMUN: 'facturedomicilecommun',
    CERTIFICAT_SCOLARITE: 'certificatdescolarite',
    CONTRAT_APPRENTISSAGE: 'contratdapprentissage',
    ALLOCATION_ADULTE_HANDICAPE: 'allocationadultehandicape',
    CARTE_INVALIDITE: 'cartedinvalidite',
    ...(isPortability && {
      ATTESTATION_INSCRIPTION_POLE_EMPLOI: 'justifsARE',
      INDEMNISATION_POLE_EMPLOI: 'attestationmensuellepoleemploi',
    }),
    RIB: 'RIB',
    ATTESTATION_DE_DROIT_ASSURANCE_MALADIE: 'ATTESTATION_DE_DROIT_ASSURANCE_MALADIE',
  });
}

/** Kinds of care behind an invoice or a statement. */
export const getProofTypeListN2 = (): RequestTypeOption[] => [
  { id: 'OPTIQUE', name: 'employeeArea.expense.actList.Optique' },
  { id: 'AUDIOPROTHESE', name: `${message}sendquote.quotetype.AUDIOPROTHESE` },
  { id: 'DENTAIRE', name: 'employeeArea.expense.actList.Dentaire' },
  { id: 'LABORATOIRE', name: 'employeeArea.expense.actList.Laboratory' },
  { id: 'PHARMACIE', name: 'employeeArea.expense.actList.Pharmacie' },
  { id: 'MEDECINE_DOUCE', name: 'employeeArea.geolocation.category.medecineDouce' },
  { id: 'HOSPITALISATION', name: 'employeeArea.expense.actList.Hospitalisation' },
  { id: 'APPAREILLAGE', name: 'refundtype.deed.appareillage' },
  { id: 'AUTRE', name: 'employeeArea.expense.actList.Autres' },
];

/** Kinds of optical care. */
export const getProofTypeListN3 = () =>
  labelled('employeeArea.expense.act.legend', {
    LUNETTES: 'glasses',
    LENTILLES: 'lens',
    KERATOTOMIE: 'keratomy',
  });

/** What a certificate of cover can be about. Both misspellings are those of codes and keys. */
export const getCertificateTypeList = () =>
  labelled(`${message}coveragecertificate.type.item`, {
    FRAIS_DE_SANTE: 'fraissante',
    RESPONSABILITE_CIVILE: 'responsabilite',
    ASSITANCE_RAPATRIEMENT: 'asssistance',
  });

/**
 * Already starts with `message`, so it can go straight to `labelled`: the first contract gets
 * "employeeArea.message.cancelcontract.steptwo.form.contract.firstoption".
 */
const termination = `${message}cancelcontract.steptwo.form`;

/** Contracts that can be terminated. */
export const getCancelContractTypeList = () =>
  labelled(`${termination}.contract`, {
    HEALTHCARE_CONTRACT: 'firstoption',
    PENSION_CONTRACT: 'secondoption',
  });

/**
 * Reasons for ending a contract, under the same form's keys as the contracts above.
 */
export const getCancelContractMotifList = () =>
  labelled(`${termination}.motif`, {
    ANNUAL: 'annual',
    INFRA_ANNUAL: 'infraannual',
    OTHER: 'other',
  });
