/*
 * Builds the body of the identity step for the insured employee. The form is laid over the entry
 * that the record already has, so that fields the form doesn't know survive, while phone codes and
 * the motive of an exemption go into `misc`. The edition decides whether a scheme or the `vip`
 * details are written, and the sender decides which e-mail fields change. The account and form
 * types declared here are also used by the other steps.
 */
import { getZephDate } from '@app/core/reference/dates';
import type { DispenseMotif } from '../exemption/dispense-motif';
import type { PostalAddress } from '../member/member-user';
import type { MembershipBeneficiaryEntry, MembershipRecord } from './membership-record';
import { endStep } from './membership-steps';
import { type PhoneNumbers, writeAddress, writeInsurance, writePhones } from './person-fields';

/** Whose account sends an enrolment, and in which edition. */
export interface SavingAccount {
  /**
   * HR's input also sets `emailPro`, and HR sends no levy in the bank step.
   */
  isHr: boolean;
  isBenefits: boolean;
}

export interface CivilityForm {
  type: string;
  firstname: string;
  lastname: string;
  maindenname: string;
  /** "YYYY-MM-DD", or the payload's date. */
  birthdate: Date | string | false;
}

export interface ContactForm extends PhoneNumbers {
  email: string;
  alertSms: boolean;
  profesionnalEmail?: string;
}

export interface IdentityForm {
  civility: CivilityForm & { situation: string };
  salarie: { libellePole: string; matricule: string };
  address: PostalAddress;
  vip?: { address: PostalAddress };
  contact: ContactForm;
  /** The exemption asks for neither fund nor scheme. */
  cam?: { number: string; teletransmission: boolean };
  alsacemoselle?: string | null;
  /** The chosen motive, on the exemption's information step. */
  dispense?: { motif: DispenseMotif | null };
}

/** What the identity step sends. */
export function saveIdentity(record: MembershipRecord, form: IdentityForm, account: SavingAccount) {
  // The codes are kept in `misc` under the type 'A', where readContact gets them back when the
  // record is shown.
  const { mobileCountry: mobile, phoneCountry: phone } = form.contact;
  const { situation } = form.civility;
  const { libellePole, matricule } = form.salarie;
  // Without a motive nothing is spread, so an exemption noted earlier stays in `misc`.
  const motif = form.dispense?.motif;
  return {
    misc: {
      ...record.misc,
      state: endStep(2, record.misc),
      beneficiaryPhoneCodeList: {
        ...record.misc?.beneficiaryPhoneCodeList,
        A: { mobile, phone },
      },
      ...(motif && { dispense: { ...record.misc?.dispense, motif } }),
    },
    beneficiaire: writeInsured(record, form, account),
    situation,
    salarie: { libellePole, matricule, validationInstantanee: 'N' },
  };
}

function writeInsured(
  { beneficiaires, misc }: MembershipRecord,
  { civility, contact, address, vip, cam, alsacemoselle }: IdentityForm,
  { isHr, isBenefits }: SavingAccount,
): MembershipBeneficiaryEntry {
  // A record without an insured starts from a bare entry of type 'A'.
  const entry = beneficiaires.find(({ type }) => type === 'A') ?? { type: 'A' };
  // When the form has no `cam`, this is worked out from an empty number. The fund is then not
  // used, and the scheme only if the entry has none: a known 'AM' stays 'AM'.
  const { css, codeCategorieSociale } = writeInsurance(cam?.number ?? '', alsacemoselle, entry.css);
  // `...entry` has to come first, as everything after it overrides the known values. A fund that
  // was emptied is written as undefined and so replaces the former one. In the expatriate edition
  // teletransmission is 'N' whatever was ticked.
  return {
    ...entry,
    civilite: civility.type,
    prenom: civility.firstname,
    nom: civility.lastname,
    nomMarital: civility.maindenname,
    dateNaissance: getZephDate(civility.birthdate || null),
    adresse: writeAddress(address, entry.adresse),
    notificationEnvoiSMS: contact.alertSms ? 'O' : 'N',
    ...writePhones(contact, entry, misc),
    email: contact.email,
    ...(isHr && { emailPro: contact.email }),
    ...(cam && { css, teletransmission: !isBenefits && cam.teletransmission ? 'O' : 'N' }),
    ...(isBenefits
      ? { vip: writeVip(entry.vip, contact.profesionnalEmail, vip?.address) }
      : { codeCategorieSociale: (!cam && entry.codeCategorieSociale) || codeCategorieSociale }),
  };
}

/** A second address that was emptied is emptied in the record too; one that never was adds nothing. */
function writeVip(
  vip: MembershipBeneficiaryEntry['vip'],
  adresInetCoffre?: string,
  address?: PostalAddress,
): MembershipBeneficiaryEntry['vip'] {
  // The city stands for the whole address. Without one, the address is sent only to blank a known
  // one; a form that has no second address at all leaves the known one alone.
  const hasAddress = !!address && (!!vip?.adresse || !!address.city);
  return {
    ...vip,
    adresInetCoffre,
    ...(hasAddress && { adresse: writeAddress(address, vip?.adresse) }),
  };
}
