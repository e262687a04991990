/**
 * The back office's codes, as they travel in requests and answers. One letter means different
 * things in different fields: a code is only read with the field it fills.
 */
export const AppConstants = {
  COUNTRY_CODE_FR: 'FR',
  COUNTRY_SLUG_FR: 'FRANCE',
  PHONE_CODE_FR: '33',

  DISABLED_STATUS: 'H',
  CIVILITY_TYPE_MALE: 'M',
  CIVILITY_TYPE_FEMALE: 'MME',
  /** Living together without marriage or civil union. */
  FAMILY_SITUATION: 'C',

  BENEFICIARY_TYPE_INSURED: 'A',
  BENEFICIARY_TYPE_PARTNER: 'C',
  BENEFICIARY_TYPE_CHILDREN: 'E',

  BENEFICIARY_SOCIAL_SECURITY_ATTACHMENT_INSURED: 'A',
  BENEFICIARY_SOCIAL_SECURITY_ATTACHMENT_PARTNER: 'C',
  BENEFICIARY_SOCIAL_SECURITY_ATTACHMENT_MIXTE: 'M',
  /** A text like the others: it counts as a value wherever one is tested for presence. */
  BENEFICIARY_SOCIAL_SECURITY_ATTACHMENT_NONE: 'NULL',

  BENEFICIARY_BANK_INSURED: 'INSURED',
  BENEFICIARY_BANK_PARTNER: 'PARTNER',
  BENEFICIARY_BANK_MIXTE: 'MIXTE',
  BENEFICIARY_BANK_OTHER: 'OTHER',

  CONTRACT_FREQUENCE_MONTHLY: 'M',
  CONTRACT_FREQUENCE_BIMONTHLY: 'B',
  CONTRACT_FREQUENCE_QUATERLY: 'T',
  CONTRACT_FREQUENCE_SEMESTRE: 'S',
  CONTRACT_FREQUENCE_ANNUAL: 'A',
} as const;

/** Request forms under `/mon-espace/mes-demandes/` that other screens link to. */
export const SEND_PROOF_SLUG = 'transmettre-un-justificatif';
export const EDIT_PROFILE_SLUG = 'modifier-mon-contrat-ou-mes-beneficiaires';

/** Months by their French names, counted from 0 as the platform's calendar does. */
export const MonthIndex = {
  JANVIER: 0,
  FEVRIER: 1,
  MARS: 2,
  AVRIL: 3,
  MAI: 4,
  JUIN: 5,
  JUILLET: 6,
  AOUT: 7,
  SEPTEMBRE: 8,
  OCTOBRE: 9,
  NOVEMBRE: 10,
  DECEMBRE: 11,
} as const;

/**
 * A social-security number without its key: sex, year, month, department, six digits. Months above
 * 12 are given to people whose birth date or place was not known in full.
 */
export const SocialSecurityNumberPattern =
  /^[123]\d{2}(0[1-9]|1[0-2]|[23]\d|4[12]|[5-9]\d)(2[AB]|\d{2})\d{6}$/i;

/** The same with any month but 00. */
export const SocialSecurityNumberLaxPattern = /^[123]\d{2}(?!00)\d{2}(2[AB]|\d{2})\d{6}$/i;
