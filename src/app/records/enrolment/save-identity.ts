import { getZephDate } from '@app/core/reference/dates';
import type { DispenseMotif } from '../exemption/dispense-motif';
import type { PostalAddress } from '../member/member-user';
import type { MembershipBeneficiaryEntry, MembershipRecord } from './membership-record';
import { writeAddress, writeFund, writePhone } from './person-fields';

/** Whose account sends an enrolment, and in which edition. */
export interface SavingAccount {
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

export interface ContactForm {
  email: string;
  mobileCountry: string;
  mobile: string;
  phoneCountry: string;
  phone: string;
  alertSms: boolean;
  profesionnalEmail?: string;
}

export interface IdentityForm {
  civility: CivilityForm & { situation: string };
  salarie: { libellePole: string; matricule: string };
  address: PostalAddress;
  vip?: { address: PostalAddress };
  contact: ContactForm;
  cam?: { number: string; teletransmission: boolean };
  /** Absent where nobody is asked; null while nobody has answered. */
  alsacemoselle?: string | null;
  /** The chosen motive, on the exemption's information step. */
  dispense?: { motif: DispenseMotif | null };
}

/** What the identity step sends. */
export function saveIdentity(record: MembershipRecord, form: IdentityForm, account: SavingAccount) {
  const { mobileCountry: mobile, phoneCountry: phone } = form.contact;
  const { situation } = form.civility;
  const { libellePole, matricule } = form.salarie;
  const motif = form.dispense?.motif;
  return {
    misc: {
      ...record.misc,
      state: 2,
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
  { beneficiaires }: MembershipRecord,
  form: IdentityForm,
  { isHr, isBenefits }: SavingAccount,
): MembershipBeneficiaryEntry {
  const entry = beneficiaires.find(({ type }) => type === 'A') ?? { type: 'A' };
  const { civility, contact, cam } = form;
  const email = contact.email || entry.email;
  const recorded = form.alsacemoselle === undefined && entry.codeCategorieSociale;
  const scheme = recorded || socialCategory(form.alsacemoselle);
  return {
    ...entry,
    civilite: civility.type || entry.civilite,
    prenom: civility.firstname || entry.prenom,
    nom: civility.lastname || entry.nom,
    nomMarital: civility.maindenname || entry.nomMarital,
    dateNaissance: getZephDate(civility.birthdate || null) || entry.dateNaissance,
    adresse: writeAddress(form.address, entry.adresse),
    ...writeVip(entry, contact.profesionnalEmail, form.vip?.address),
    ...(!isBenefits && { codeCategorieSociale: scheme }),
    notificationEnvoiSMS: contact.alertSms ? 'O' : 'N',
    telephonePortable: writePhone(contact.mobileCountry, contact.mobile),
    telephone: writePhone(contact.phoneCountry, contact.phone),
    email,
    ...(isHr && { emailPro: email }),
    ...(cam && {
      css: writeFund(cam.number, entry.css) ?? entry.css,
      teletransmission: !isBenefits && cam.teletransmission ? 'O' : 'N',
    }),
  };
}

/** A second address that was emptied is emptied in the record too; one that never was adds nothing. */
function writeVip(
  { vip }: MembershipBeneficiaryEntry,
  email?: string,
  address?: PostalAddress,
): Pick<MembershipBeneficiaryEntry, 'vip'> {
  const hasAddress = !!address && (!!vip?.adresse || !!address.city);
  if (!email && !hasAddress) return {};
  return {
    vip: {
      ...vip,
      ...(email && { adresInetCoffre: email }),
      ...(hasAddress && { adresse: writeAddress(address, vip?.adresse) }),
    },
  };
}

export function socialCategory(alsacemoselle: string | null | undefined): 'AM' | 'AS' {
  return alsacemoselle === 'true' ? 'AM' : 'AS';
}
