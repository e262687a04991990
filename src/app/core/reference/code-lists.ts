/*
 * Supplies the tables from which forms build their choices and labels. The texts are translation
 * keys, to be translated before display. Most tables are fixed; `attachmentsOf` varies one entry
 * by hierarchy, and `childOrdinals` is worked out once, on loading, from two lists of labels.
 */
import { AppConstants } from './app-constants';

// The back office's codes with the keys of their texts, in the order in which forms offer them.

export interface CodeName {
  code: string;
  /**
   * A translation key, not the text itself.
   */
  name: string;
}

export interface ChildOrdinal {
  /**
   * Counted from 1, unlike the index it is made from.
   */
  value: number;
  /** The back office's type of the child: "E01" for the first. */
  childrenIdx: string;
  label: string;
  /** Written in superscript after the number. */
  subtag: string;
}

/**
 * Keys that are not whole numbers keep the order in which they are written, so moving an entry
 * moves the choice. A numeric code would jump to the front.
 */
export const situations = {
  T: 'membership.stepIdentity.form.situation.celibataire',
  P: 'membership.stepIdentity.form.situation.pacse',
  C: 'membership.stepIdentity.form.situation.concubinage',
  M: 'membership.stepIdentity.form.situation.marie',
  D: 'membership.stepIdentity.form.situation.veuf',
};

/**
 * Takes its texts from `situations`, so a key changed there changes here too; the order is its
 * own, with M first.
 */
export const situationsWithPartner = {
  M: situations.M,
  P: situations.P,
  C: situations.C,
};

/**
 * A letter has its meaning only within its table: C is unemployed here and concubinage in
 * `situations`. The computed last key comes out as "H".
 */
export const childrenStatuses = {
  L: 'membership.childrenStatus.hightScoolStudent',
  E: 'membership.childrenStatus.student',
  A: 'membership.childrenStatus.learning',
  P: 'membership.childrenStatus.qualification',
  C: 'membership.childrenStatus.unemployed',
  [AppConstants.DISABLED_STATUS]: 'membership.childrenStatus.disabled',
};

/**
 * The keys come out as A, C, M and the text "NULL". The last is found by that text in capitals;
 * looking up a real null would search for "null" and find nothing.
 */
export const childrenAttachments = {
  [AppConstants.BENEFICIARY_SOCIAL_SECURITY_ATTACHMENT_INSURED]:
    'membership.stepIdentity.form.childrenAttachment.vous',
  [AppConstants.BENEFICIARY_SOCIAL_SECURITY_ATTACHMENT_PARTNER]:
    'membership.stepIdentity.form.childrenAttachment.conjoint',
  [AppConstants.BENEFICIARY_SOCIAL_SECURITY_ATTACHMENT_MIXTE]:
    'membership.stepIdentity.form.childrenAttachment.autre',
  [AppConstants.BENEFICIARY_SOCIAL_SECURITY_ATTACHMENT_NONE]:
    'membership.stepIdentity.form.childrenAttachment.non',
};

export const civilities: CodeName[] = [
  { code: AppConstants.CIVILITY_TYPE_FEMALE, name: 'membership.civility.female' },
  { code: AppConstants.CIVILITY_TYPE_MALE, name: 'membership.civility.male' },
];

/**
 * The same codes as in `civilities`, with labels for children and the male one first.
 */
export const childrenCivilities: CodeName[] = [
  { code: AppConstants.CIVILITY_TYPE_MALE, name: 'membership.civility.children.male' },
  { code: AppConstants.CIVILITY_TYPE_FEMALE, name: 'membership.civility.children.female' },
];

/**
 * AMLF and AMD share one text, so a label cannot be turned back into its code.
 */
const attachments = {
  AMLF: 'membership.attachement.livretfamille',
  CP: 'membership.attachement.pacs',
  FPDC: 'membership.attachement.facturedomicile',
  CS: 'membership.attachement.certificatscolarite',
  CA: 'membership.attachement.contratapprentissage',
  CPRO: 'membership.attachement.contratprofessionalisation',
  AIPE: 'membership.attachement.attestationpoleemploi',
  AAHCI: 'membership.attachement.invalidite',
  AI: 'membership.attachement.avisimpositiion',
  AMD: 'membership.attachement.livretfamille',
  JADH: 'membership.attachement.attestation',
};

/** Hierarchies whose members prove an exemption instead of another cover. */
const exemptionHierarchies = /20311|20388|20352/;

/** Supporting documents of an enrolment. */
export function attachmentsOf(hierarchyId: number | string): Record<string, string> {
  // The special case is a copy in which JADH keeps its place and gets another text. Other
  // hierarchies receive the shared table itself, so a caller that changed the result would change
  // it for everybody.
  return exemptionHierarchies.test(String(hierarchyId))
    ? { ...attachments, JADH: 'membership.attachement.attestation.hasDispense' }
    : attachments;
}

/**
 * The length of this list decides how many children `childOrdinals` covers: ten.
 */
const ordinals = [
  'numberLetter.first',
  'numberLetter.second',
  'numberLetter.third',
  'numberLetter.fourth',
  'numberLetter.fifth',
  'numberLetter.sixth',
  'numberLetter.seventh',
  'numberLetter.eighth',
  'numberLetter.ninth',
  'numberLetter.tenth',
];

const ordinalSubtags = [
  'numberLetter.subtag.first',
  'numberLetter.subtag.second',
  'numberLetter.subtag.third',
  'numberLetter.subtag.fourth',
];

/**
 * The first child gets value 1, "E01" and the first subtag. The tenth has index 9 and gets value
 * 10, "E10" and, as the index is capped at 3, the fourth subtag, which serves every child from the
 * fourth on.
 */
export const childOrdinals: ChildOrdinal[] = ordinals.map((label, index) => ({
  value: index + 1,
  childrenIdx: `E${String(index + 1).padStart(2, '0')}`,
  label,
  subtag: ordinalSubtags[Math.min(index, 3)],
}));

/** From January on. */
export const months = [
  'word.january',
  'word.february',
  'word.march',
  'word.april',
  'word.may',
  'word.june',
  'word.july',
  'word.august',
  'word.september',
  'word.october',
  'word.november',
  'word.december',
];
