/*
 * Turns one person's entry of the membership record into the shape the screens work with, and the
 * levy details into an account of their own. The person is put together from small readers for
 * civility, contact and bank. What the entry itself lacks comes from `misc`: the phone country
 * codes and, in the expatriate edition, the country of the bank. The readers only build new
 * objects and leave the record as it is.
 */
import { convertDate, convertInDateObject } from '@app/core/reference/dates';
import { formatCamNumber } from '@app/core/reference/organization-code';
import { formatSecuNumber } from '@app/core/reference/social-security-number';
import type { MembershipBeneficiaryEntry, MembershipMisc } from './membership-record';
import type { EnrolmentPerson, LevyAccount, PersonBank } from './membership-user';
import { formatPhoneFromMiddleware, readAddress, readFund } from './person-fields';

/**
 * The values are strings, so 'false' for AS is truthy and survives the `|| null` further down. A
 * code other than these two, or none, ends as null.
 */
const schemes: Record<string, EnrolmentPerson['alsacemoselle']> = { AM: 'true', AS: 'false' };

/** A person of the record as the screens show it. */
export function formatMiddlewareUserToApp(
  entry: MembershipBeneficiaryEntry,
  misc: MembershipMisc,
  isBenefits: boolean,
): EnrolmentPerson {
  // A key of 7 becomes "07", so that 13 digits and key make 15 again. Without a key the 13 digits
  // go on alone.
  const { type, vip, css, idSS = '', clefSS = '', codeCategorieSociale = '' } = entry;
  // HR registers the key as a number.
  const number = idSS && idSS + (clefSS && String(clefSS).padStart(2, '0'));
  const fund = readFund(css);
  // Teletransmission is on unless the record says 'N', so a missing value reads as true. The
  // scheme is null in the expatriate edition, whatever the code.
  return {
    type,
    civility: readCivility(entry),
    contact: readContact(entry, misc.beneficiaryPhoneCodeList?.[type]),
    socialSecurity: { number, numberFormatted: formatSecuNumber(number) },
    address: readAddress(entry.adresse),
    vip: { address: readAddress(vip?.adresse) },
    cam: {
      number: fund,
      numberFormatted: formatCamNumber(fund),
      teletransmission: entry.teletransmission !== 'N',
    },
    alsacemoselle: (!isBenefits && schemes[codeCategorieSociale]) || null,
    bank: isBenefits ? readForeignBank(entry, misc) : readBank(entry),
  };
}

function readCivility(entry: MembershipBeneficiaryEntry): EnrolmentPerson['civility'] {
  // With just one of the two names, the trim below takes away the space that would be left over.
  const { prenom: firstname = '', nom: lastname = '' } = entry;
  const birthdate = convertInDateObject(entry.dateNaissance);
  return {
    type: entry.civilite ?? '',
    firstname,
    lastname,
    maindenname: entry.nomMarital ?? '',
    birthdate,
    birthdateFormatted: convertDate(birthdate, 'DD-MM-YYYY', '/'),
    fullname: `${firstname} ${lastname}`.trim(),
  };
}

function readContact(
  entry: MembershipBeneficiaryEntry,
  codes?: { mobile: string; phone: string },
): EnrolmentPerson['contact'] {
  // Without codes noted for this type of person, the formatter gets the number alone.
  const mobile = formatPhoneFromMiddleware(entry.telephonePortable, codes?.mobile);
  const phone = formatPhoneFromMiddleware(entry.telephone, codes?.phone);
  // Text alerts need an explicit 'O'; a missing value reads as off, unlike teletransmission.
  return {
    email: entry.email ?? '',
    mobileCountry: mobile.countryCode,
    mobile: mobile.phoneNumber,
    mobileFormatted: mobile.phoneNumberFormatted,
    phoneCountry: phone.countryCode,
    phone: phone.phoneNumber,
    phoneFormatted: phone.phoneNumberFormatted,
    alertSms: entry.notificationEnvoiSMS === 'O',
    profesionnalEmail: entry.vip?.adresInetCoffre ?? '',
  };
}

function readBank({ banque = {}, vip }: MembershipBeneficiaryEntry): PersonBank {
  // With an empty `banque` there is no account, even if `vip` holds an IBAN. Otherwise the IBAN of
  // `vip` goes before the one of `banque`.
  const hasAccount = Object.keys(banque).length > 0;
  return {
    bankNumber: (hasAccount && (vip?.iban || banque.iban)) || '',
    accountFullname: banque.titulaire ?? '',
    bic: banque.codeBic ?? '',
    country: '',
    institution: '',
    currency: '',
  };
}

/** The expatriate edition keeps the account's details apart, as it may be abroad. */
function readForeignBank(entry: MembershipBeneficiaryEntry, misc: MembershipMisc): PersonBank {
  const bank = readBank(entry);
  // Without a number the blank account is returned as it is, so that no country or currency stands
  // beside an empty IBAN.
  if (!bank.bankNumber) return bank;
  // These come from `vip`, and this BIC replaces the one that readBank took from `banque`.
  const { codeBic: bic = '', domiciliationBancaire = '', monnaie = '' } = entry.vip ?? {};
  return {
    ...bank,
    bic,
    country: misc.vip?.beneficiaryBankInfos?.[entry.type] ?? '',
    institution: domiciliationBancaire,
    currency: monnaie,
  };
}

/** The account that the contribution is taken from, if the record has one. */
export function readLevy({
  cotisation: { ibanPrelevement, titulairePrelevement = '', codBicCot = '' } = {},
}: MembershipBeneficiaryEntry): LevyAccount | undefined {
  // The empty string that saveBank sends where there is no levy counts as none, just like an entry
  // without `cotisation`.
  if (!ibanPrelevement) return undefined;
  return { bankNumber: ibanPrelevement, accountFullname: titulairePrelevement, bic: codBicCot };
}
