import type { DispenseMotif } from '../exemption/dispense-motif';
import type { PostalAddress } from '../member/member-user';
import type {
  Attachment,
  AttestationReason,
  ChildType,
  FamilyComposition,
  PersonType,
} from './membership-record';

export interface PersonCivility {
  /** "M" or "MME" */
  type: string;
  firstname: string;
  lastname: string;
  maindenname: string;
  birthdate: Date | false;
  /** "DD/MM/YYYY" */
  birthdateFormatted: string;
  fullname: string;
}

export interface PersonContact {
  email: string;
  mobileCountry: string;
  mobile: string;
  mobileFormatted: string;
  phoneCountry: string;
  phone: string;
  phoneFormatted: string;
  alertSms: boolean;
  /** Expatriate edition. */
  profesionnalEmail: string;
}

export interface PersonBank {
  bankNumber: string;
  accountFullname: string;
  bic: string;
  /** The last three in the expatriate edition. */
  country: string;
  institution: string;
  currency: string;
}

export type LevyAccount = Pick<PersonBank, 'bankNumber' | 'accountFullname' | 'bic'>;

/** What is known of everybody in an enrolment. */
export interface EnrolmentPerson {
  type: PersonType;
  civility: PersonCivility;
  contact: PersonContact;
  /** `number` has 15 characters, with its key. */
  socialSecurity: { number: string; numberFormatted: string };
  /** Absent for somebody who lives with the insured. */
  address?: PostalAddress;
  /** The second address of the expatriate edition. */
  vip: { address?: PostalAddress };
  /** Health fund. */
  cam: { number: string; numberFormatted: string; teletransmission: boolean };
  /** Whether the Alsace-Moselle scheme applies; null when nobody has said so. */
  alsacemoselle: 'true' | 'false' | null;
  bank: PersonBank;
}

/** The enrolling employee. */
export interface MembershipUser extends EnrolmentPerson {
  type: 'A';
  /** The login. */
  employeeId: string;
  /** `situation` is "T", "P", "C", "M", "D" or empty. */
  civility: PersonCivility & { situation: string };
  bank: PersonBank & {
    refundAccount: string;
    levyAccount: string;
    /** Absent while the record has none. */
    levy?: LevyAccount;
  };
  /** HR has filled in the bank step, where the employee has more to say than HR is asked for. */
  hasToGiveAccount: boolean;
  contract: {
    idHierarchy: string;
    /** The chosen product. */
    contractId: string | number;
    /** In cents. */
    price?: number;
    frequence?: string;
    priceFormatted?: string;
  };
  salarie: { libellePole: string; matricule: string };
  /** Last step saved; absent before the first. */
  step?: number;
  /** Asked for the exemption instead of enrolling. */
  isDispense: boolean;
  dispense?: { motif: DispenseMotif };
  motifAttestation?: AttestationReason | null;
  typeAttestationFamiliale?: { compositionFamiliale?: FamilyComposition };
  /** HR approves the enrolment once it is signed. */
  isSurvalidation: boolean;
  hasPartner: boolean;
  /** "YYYY-MM-DD" */
  dateEntreeRegime?: string;
}

export interface MembershipPartner extends EnrolmentPerson {
  type: 'C';
  rattachement: string;
  /** "1" or "0" */
  civility: PersonCivility & { isActive: string; hasMutuelle: string };
  /** `attachment`: covered under the insured's number, which is then shown here. */
  socialSecurity: EnrolmentPerson['socialSecurity'] & { attachment: boolean };
}

export interface MembershipChild extends EnrolmentPerson {
  type: ChildType;
  /** `rangLaser` is 0 for one of twins without a rank, which has to be chosen. */
  civility: PersonCivility & { status: string; rangLaser: number | null };
  socialSecurity: EnrolmentPerson['socialSecurity'] & { attachment: Attachment };
  /** Attached to the partner, alone or as well. */
  hasPartner: boolean;
}

export type MembershipBeneficiary = MembershipPartner | MembershipChild;

/** The open enrolment as its screens read it. */
export interface MembershipUserPayload {
  success: true;
  user: MembershipUser;
  /** The partner first, then the children. */
  beneficiaryList: MembershipBeneficiary[];
  idHierarchie: string;
  niveau: string;
}
