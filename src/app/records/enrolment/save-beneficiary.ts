import { getZephDate } from '@app/core/reference/dates';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import type { PostalAddress } from '../member/member-user';
import type {
  Attachment,
  MembershipBeneficiaryEntry,
  MembershipMisc,
  MembershipRecord,
  PersonType,
  YesOrNo,
} from './membership-record';
import { writeAddress, writeAttachment, writeFund, writePhone } from './person-fields';
import {
  type CivilityForm,
  type ContactForm,
  type SavingAccount,
  socialCategory,
} from './save-identity';

/** The partner or a child, as the beneficiaries step edits them. */
export interface BeneficiaryForm {
  civility: CivilityForm & {
    status?: string;
    rangLaser?: number | string | null;
    /** The partner has a cover of their own. */
    hasMutuelle?: boolean;
  };
  sameAddress: boolean;
  address: PostalAddress;
  contact?: ContactForm;
  /** `attachment`: for the partner yes or no, for a child the four choices. */
  socialSecurity: { number: string; attachment: boolean | Partial<Attachment> };
  cam: { number: string };
  bank?: { bankNumber: string; accountFullname: string };
  alsacemoselle?: string | null;
}

/** The record with one person as confirmed, and what is sent about them. */
export function saveBeneficiary(
  former: MembershipRecord,
  form: BeneficiaryForm,
  type: PersonType,
  insuredTeletransmission: boolean,
  { isBenefits }: Pick<SavingAccount, 'isBenefits'>,
) {
  const known = former.beneficiaires.find((entry) => entry.type === type);
  const teletransmission = isBenefits
    ? 'N'
    : decideTeletransmission(former, form, insuredTeletransmission);
  const typed = { ...writePerson(known ?? { type }, form, isBenefits), teletransmission };
  const beneficiaire = isBenefits ? typed : followParent(typed, former);
  const misc = noteChoices(former.misc, form, type);
  const beneficiaires = known
    ? former.beneficiaires.map((entry) => (entry === known ? beneficiaire : entry))
    : [...former.beneficiaires, beneficiaire];
  const record = { ...former, beneficiaires, misc };
  return {
    record: type === 'C' && !isBenefits ? leadChildren(record, beneficiaire) : record,
    body: { misc, beneficiaire, isAddBenefGotSameAdress: form.sameAddress },
  };
}

/** The parent's fund may have been corrected since the child was attached. */
function followParent(
  person: MembershipBeneficiaryEntry,
  { beneficiaires }: MembershipRecord,
): MembershipBeneficiaryEntry {
  const parents: Record<string, PersonType> = { A: 'A', M: 'A', C: 'C' };
  const parentType = parents[person.rattachement ?? ''];
  const { css, codeCategorieSociale } = beneficiaires.find(({ type }) => type === parentType) ?? {};
  return person.css && css ? { ...person, css, codeCategorieSociale } : person;
}

/** Children who were confirmed before the partner are insured as the partner is now. */
function leadChildren(
  record: MembershipRecord,
  { css, codeCategorieSociale, teletransmission }: MembershipBeneficiaryEntry,
): MembershipRecord {
  const attachments = record.misc?.beneficiaryAttachment;
  const beneficiaires = record.beneficiaires.map((entry) => {
    if (entry.rattachement !== 'C') return entry;
    const isAlsoOfAnother = attachments?.[entry.type]?.attachment?.M;
    return {
      ...entry,
      css,
      codeCategorieSociale,
      ...(!isAlsoOfAnother && { teletransmission }),
    };
  });
  return { ...record, beneficiaires };
}

function writePerson(
  entry: MembershipBeneficiaryEntry,
  form: BeneficiaryForm,
  isBenefits: boolean,
): MembershipBeneficiaryEntry {
  const { civility, contact, bank } = form;
  const rank = Number(civility.rangLaser);
  return {
    ...entry,
    civilite: civility.type,
    prenom: civility.firstname,
    nom: civility.lastname,
    nomMarital: civility.maindenname,
    dateNaissance: getZephDate(civility.birthdate || null) || entry.dateNaissance,
    ...(civility.status && { statusEnfant: civility.status }),
    ...(rank > 0 && { rangLaser: rank }),
    adresse: form.sameAddress ? {} : writeAddress(form.address, entry.adresse),
    ...(contact && writeContact(entry, contact)),
    ...(!isBenefits && { codeCategorieSociale: socialCategory(form.alsacemoselle) }),
    css: writeFund(form.cam.number, entry.css),
    ...writeSocialSecurity(form.socialSecurity),
    ...(bank?.bankNumber &&
      bank.accountFullname && {
        banque: {
          ...entry.banque,
          iban: bank.bankNumber.toUpperCase(),
          titulaire: bank.accountFullname,
        },
      }),
  };
}

function writeContact(
  { vip }: MembershipBeneficiaryEntry,
  contact: ContactForm,
): Partial<MembershipBeneficiaryEntry> {
  const { email, profesionnalEmail: adresInetCoffre } = contact;
  return {
    email,
    ...(email && { emailPro: email }),
    telephonePortable: writePhone(contact.mobileCountry, contact.mobile),
    telephone: writePhone(contact.phoneCountry, contact.phone),
    notificationEnvoiSMS: contact.alertSms ? 'O' : 'N',
    ...(adresInetCoffre && { vip: { ...vip, adresInetCoffre } }),
  };
}

/** A number is only kept for somebody who is attached to nobody. */
function writeSocialSecurity({
  number,
  attachment,
}: BeneficiaryForm['socialSecurity']): Partial<MembershipBeneficiaryEntry> {
  const rattachement =
    typeof attachment === 'boolean' ? (attachment ? 'O' : 'N') : writeAttachment(attachment);
  const digits = ['N', ''].includes(rattachement) ? stripSpaces(number) : '';
  return {
    rattachement,
    idSS: digits ? digits.slice(0, 13) : undefined,
    clefSS: digits ? digits.slice(13, 15) : undefined,
  };
}

/** Reimbursements reach us by the fund of whoever the person is attached to. */
function decideTeletransmission(
  { beneficiaires }: MembershipRecord,
  { civility, socialSecurity: { attachment } }: BeneficiaryForm,
  insuredTeletransmission: boolean,
): YesOrNo {
  if (typeof attachment === 'boolean') return civility.hasMutuelle ? 'N' : 'O';
  if (attachment.A || attachment.M) return insuredTeletransmission ? 'O' : 'N';
  if (!attachment.C) return 'O';
  return beneficiaires.find(({ type }) => type === 'C')?.teletransmission ?? 'N';
}

function noteChoices(
  misc: MembershipMisc = {},
  { civility, contact, socialSecurity: { attachment } }: BeneficiaryForm,
  type: PersonType,
): MembershipMisc {
  const { mobileCountry: mobile, phoneCountry: phone } = contact ?? {};
  const codes = misc.beneficiaryPhoneCodeList;
  return {
    ...misc,
    beneficiaryPhoneCodeList: {
      ...codes,
      [type]: { mobile: '', phone: '', ...codes?.[type], ...(contact && { mobile, phone }) },
    },
    ...(typeof attachment === 'boolean'
      ? { partner: { ...misc.partner, hasMutuelle: civility.hasMutuelle ? '1' : '0' } }
      : {
          beneficiaryAttachment: { ...misc.beneficiaryAttachment, [type]: { attachment } },
        }),
  };
}
