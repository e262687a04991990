/*
 * Builds what the beneficiaries step sends: a body for each person as they are confirmed, and a
 * last one for the whole family. A confirmation writes the person's data, number and fund, notes
 * the choices in `misc` and reopens the step. Ending the step then copies fund and scheme anew
 * from the insured and the partner, whose entries may have changed since a child was confirmed.
 * Both ways use `holders` to find out under whose number somebody is insured; in the expatriate
 * edition they leave fund and scheme as they were.
 */
import type { OrganizationCode } from '@app/core/reference/organization-code';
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
import { endStep, reopenStep } from './membership-steps';
import { writeAddress, writeAttachment, writeInsurance, writePhones } from './person-fields';
import type { CivilityForm, ContactForm, SavingAccount } from './save-identity';

/** The partner or a child, as the beneficiaries step edits them. */
export interface BeneficiaryForm {
  civility: Omit<CivilityForm, 'birthdate'> & {
    status?: string;
    /**
     * Empty, null and 0 are all written as undefined; "2" is written as the number 2.
     */
    rangLaser?: number | string | null;
    /** The partner has a cover of their own. */
    hasMutuelle?: boolean;
  };
  /**
   * When set, an empty address is sent and `address` is ignored.
   */
  sameAddress: boolean;
  address: PostalAddress;
  contact: ContactForm;
  /** `attachment`: for the partner yes or no, for a child the four choices. */
  socialSecurity: { number: string; attachment: boolean | Partial<Attachment> };
  cam: { number: string };
  alsacemoselle: string | null;
}

/** What is sent about one person of the family, as confirmed. */
export function saveBeneficiary(
  record: MembershipRecord,
  form: BeneficiaryForm,
  type: PersonType,
  { isBenefits }: Pick<SavingAccount, 'isBenefits'>,
) {
  // The person has to be in the record already, as the plan step puts the family there. The lookup
  // relies on it.
  const known = record.beneficiaires.find((entry) => entry.type === type)!;
  // The order matters: writePerson copies the whole known entry, so phones and funds have to come
  // after it to replace the former values.
  const beneficiaire = {
    ...writePerson(known, form),
    ...writePhones(form.contact, known, record.misc),
    ...(isBenefits ? { teletransmission: 'N' as const } : writeFunds(record, form, known.css)),
  };
  const misc = noteChoices(record.misc, form, type);
  return { misc, beneficiaire, isAddBenefGotSameAdress: form.sameAddress };
}

/** What ends the step. Whoever was confirmed before somebody they are attached to is insured as that person is now. */
export function saveBeneficiaries(
  { misc, beneficiaires }: MembershipRecord,
  { isBenefits }: Pick<SavingAccount, 'isBenefits'>,
) {
  const insured = beneficiaires.find(({ type }) => type === 'A');
  const family = beneficiaires.filter(({ type }) => type !== 'A').map(insureLikeInsured);
  // The partner is taken from the list that has already been through insureLikeInsured. A child of
  // a partner who is attached to the insured thus gets the insured's present fund, not the
  // partner's former one.
  const partner = family.find(({ type }) => type === 'C');
  return {
    misc: { ...misc, state: endStep(3, misc) },
    beneficiaires: family.map(insureLikePartner),
  };

  function insureLikeInsured(entry: MembershipBeneficiaryEntry): MembershipBeneficiaryEntry {
    // The words 'O', 'A' and 'M' all lead to the insured. Teletransmission is not copied here, so
    // it stays as it was confirmed.
    if (isBenefits || !insured || holders[entry.rattachement ?? ''] !== 'A') return entry;
    const { css, codeCategorieSociale } = insured;
    return { ...entry, css, codeCategorieSociale };
  }

  function insureLikePartner(entry: MembershipBeneficiaryEntry): MembershipBeneficiaryEntry {
    if (isBenefits || !partner || entry.rattachement !== 'C') return entry;
    const { css, codeCategorieSociale, teletransmission } = partner;
    // With the choice M, writeFunds takes teletransmission from the insured even if C is chosen
    // too, so the partner's must not replace it here.
    const isAlsoOfAnother = misc?.beneficiaryAttachment?.[entry.type]?.attachment?.M;
    return {
      ...entry,
      css,
      codeCategorieSociale,
      ...(!isAlsoOfAnother && { teletransmission }),
    };
  }
}

function writePerson(
  entry: MembershipBeneficiaryEntry,
  {
    civility,
    contact,
    sameAddress,
    address,
    socialSecurity: { attachment, number },
  }: BeneficiaryForm,
): MembershipBeneficiaryEntry {
  const rattachement = rattachementOf(attachment);
  // The choice M is not the word 'M' of the record: A and C together are written as 'M', while the
  // choice M alone is written as an empty string.
  const isOnTheirOwn = typeof attachment === 'boolean' || !!attachment.M || !!attachment.NULL;
  // A partner who is attached gives 'O', which has a holder, so the typed number is dropped. One
  // who is not gives 'N', which has none, and the number is kept.
  const digits = isOnTheirOwn && !holders[rattachement] ? stripSpaces(number) : '';
  // The undefined values are needed: they override what `...entry` copies, so somebody who becomes
  // attached loses their former number. "2 07 06 59 350 118 42" is split into 2070659350118 and
  // 42.
  return {
    ...entry,
    civilite: civility.type,
    prenom: civility.firstname,
    nom: civility.lastname,
    nomMarital: civility.maindenname,
    statusEnfant: civility.status || undefined,
    rangLaser: Number(civility.rangLaser) || undefined,
    adresse: sameAddress ? {} : writeAddress(address, entry.adresse),
    email: contact.email,
    emailPro: contact.email,
    ...(entry.banque && { banque: followName(entry, civility) }),
    notificationEnvoiSMS: contact.alertSms ? 'O' : 'N',
    rattachement,
    idSS: digits.slice(0, 13) || undefined,
    clefSS: digits.slice(13, 15) || undefined,
  };
}

/** The bank step makes an account out in its person's name, which is corrected here. */
function followName(
  { banque, prenom, nom }: MembershipBeneficiaryEntry,
  { firstname, lastname }: BeneficiaryForm['civility'],
) {
  // The comparison uses the names still in the record, before the correction. An account made out
  // to somebody else is left alone.
  const isTheirs = banque?.titulaire === `${prenom} ${nom}`;
  return isTheirs ? { ...banque, titulaire: `${firstname} ${lastname}` } : banque;
}

/** By the word of the record: under whose number somebody is insured. */
const holders: Record<string, PersonType | undefined> = { O: 'A', A: 'A', M: 'A', C: 'C' };

/**
 * The partner's yes or no becomes 'O' or 'N'; the choices for a child are turned into a word by
 * writeAttachment.
 */
const rattachementOf = (attachment: boolean | Partial<Attachment>) =>
  typeof attachment === 'boolean' ? (attachment ? 'O' : 'N') : writeAttachment(attachment);

/** Fund, scheme and the way of the reimbursements are those of whoever the person is attached to. */
function writeFunds(
  { beneficiaires }: MembershipRecord,
  { civility, socialSecurity: { attachment }, cam, alsacemoselle }: BeneficiaryForm,
  former?: OrganizationCode,
): Partial<MembershipBeneficiaryEntry> {
  // Without a holder nothing is found, as no entry has an undefined type, and the fund and scheme
  // of the form are written instead.
  const find = (wanted?: PersonType) => beneficiaires.find(({ type }) => type === wanted);
  const holder = find(holders[rattachementOf(attachment)]);
  return {
    ...(holder
      ? { css: holder.css, codeCategorieSociale: holder.codeCategorieSociale }
      : writeInsurance(cam.number, alsacemoselle, former)),
    teletransmission: teletransmissionOf(),
  };

  function teletransmissionOf(): YesOrNo {
    // For the partner it is their own cover that decides, not whom they are attached to.
    if (typeof attachment === 'boolean') return civility.hasMutuelle ? 'N' : 'O';
    // The insured goes before the partner when a child has both. A missing value counts as 'O' for
    // the insured but as 'N' for the partner.
    if (attachment.A || attachment.M) return find('A')?.teletransmission === 'N' ? 'N' : 'O';
    return attachment.C ? (find('C')?.teletransmission ?? 'N') : 'O';
  }
}

function noteChoices(
  misc: MembershipMisc = {},
  { civility, contact, socialSecurity: { attachment } }: BeneficiaryForm,
  type: PersonType,
): MembershipMisc {
  const { mobileCountry: mobile, phoneCountry: phone } = contact;
  // Only this person's notes are replaced; those of the others are copied. A boolean attachment
  // means the partner, whose cover is noted as '1' or '0'.
  return {
    ...misc,
    state: reopenStep(3, misc),
    beneficiaryPhoneCodeList: {
      ...misc.beneficiaryPhoneCodeList,
      [type]: { mobile, phone },
    },
    ...(typeof attachment === 'boolean'
      ? { partner: { ...misc.partner, hasMutuelle: civility.hasMutuelle ? '1' : '0' } }
      : {
          beneficiaryAttachment: { ...misc.beneficiaryAttachment, [type]: { attachment } },
        }),
  };
}
