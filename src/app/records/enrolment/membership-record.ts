import type { OrganizationCode } from '@app/core/reference/organization-code';
import type { DispenseMotif } from '../exemption/dispense-motif';

export type YesOrNo = 'O' | 'N';

/** "A" the insured, "C" the partner, "E01" to "E10" the children in the order of the first step. */
export type ChildType = `E${string}`;
export type PersonType = 'A' | 'C' | ChildType;

/** The back office's names of an address's lines. */
export interface RecordAddress {
  /** House number and street. */
  voie?: string;
  mentionSupplementaire?: string;
  complementId?: string;
  bureauDistributeur?: string;
  codePostale?: string;
  pays?: string;
  /** The town again, as the back office corrected it. */
  localite?: string;
}

export interface MembershipBeneficiaryEntry {
  type: PersonType;
  civilite?: string;
  prenom?: string;
  nom?: string;
  nomMarital?: string;
  /** "YYYY-MM-DD" */
  dateNaissance?: string;
  email?: string;
  emailPro?: string;
  /** "+", dialling code and number; empty without a number. */
  telephonePortable?: string;
  telephone?: string;
  notificationEnvoiSMS?: YesOrNo;
  /** Empty for somebody who lives with the insured. */
  adresse?: RecordAddress;
  /** What the expatriate edition adds. */
  vip?: {
    adresInetCoffre?: string;
    adresse?: RecordAddress;
    iban?: string;
    codeBic?: string;
    domiciliationBancaire?: string;
    monnaie?: string;
  };
  idSS?: string;
  clefSS?: string | number;
  css?: OrganizationCode;
  /** Partner: "O" or "N". Child: "A" the insured, "C" the partner, "M" both, or empty. */
  rattachement?: string;
  teletransmission?: YesOrNo;
  /** "AM" for the Alsace-Moselle scheme, "AS" for any other. */
  codeCategorieSociale?: string;
  statusEnfant?: string;
  rangLaser?: number;
  banque?: { iban?: string; titulaire?: string; codeBic?: string };
  cotisation?: { ibanPrelevement?: string; titulairePrelevement?: string; codBicCot?: string };
}

/** To whom a child is attached: the insured, the partner, another person ("M"), or nobody. */
export type Attachment = Record<'A' | 'C' | 'M' | 'NULL', boolean>;

/** The client's own notes, which the back office keeps with the record. */
export interface MembershipMisc {
  /** Last step saved, from 1. */
  state?: number;
  /** Asked for the exemption instead of enrolling. */
  isDispense?: boolean;
  dispense?: { motif?: DispenseMotif };
  /** The price is in cents. */
  product?: { price: number; frequence: string };
  /** Why the family may enrol, empty without a reason. It is told apart, and a broken line may have kept it. */
  reasonId?: AttestationReason['id'];
  /** "1", "0" or empty. */
  partner?: { isActive?: string; hasMutuelle?: string };
  /** Dialling codes, by which the stored numbers are split again. */
  beneficiaryPhoneCodeList?: Record<string, { mobile: string; phone: string }>;
  beneficiaryAttachment?: Record<string, { attachment?: Partial<Attachment> }>;
  bank?: { refundAccount?: string; levyAccount?: string };
  /** Countries of the refund accounts. */
  vip?: { beneficiaryBankInfos?: Record<string, string> };
}

export interface AttestationReason {
  id: number | string;
  motif: string;
  withCoverageSupportingDoc?: boolean;
}

export type FamilyComposition =
  'ALONE' | 'WITH_PARTNER' | 'WITH_CHILDREN' | 'WITH_PARTNER_AND_CHILDREN';

/** The enrolment as the back office keeps it; what is not named here travels along. */
export interface MembershipRecord {
  beneficiaires: MembershipBeneficiaryEntry[];
  salarie?: {
    situation?: string;
    libellePole?: string;
    matricule?: string;
    /** "N" when HR approves the enrolment after the employee. */
    validationInstantanee?: YesOrNo;
    dateEntreeRegime?: string;
  };
  demande?: { idHierarchie?: string; niveau?: string; produit?: string | number; etat?: string };
  conjoint?: { present?: boolean };
  misc?: MembershipMisc;
  motifAttestation?: AttestationReason | null;
  typeAttestationFamiliale?: { compositionFamiliale?: FamilyComposition };
}
