import {
  joinInternationalNumber,
  splitInternationalNumber,
} from '@app/core/reference/international-number';
import {
  type OrganizationCode,
  convertOrganizationCodeObjectInString,
  convertOrganizationCodeStringInObject,
} from '@app/core/reference/organization-code';
import { formatPhoneNumber } from '@app/core/reference/phone-number';
import { joinStreetLine, splitStreetLine } from '@app/core/reference/street-line';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import type { PostalAddress } from '../member/member-user';
import type {
  Attachment,
  MembershipBeneficiaryEntry,
  MembershipMisc,
  RecordAddress,
} from './membership-record';

// What the back office writes in one field and people edit in several, in both directions.

/** Nothing for somebody without an address of their own. */
export function readAddress(address: RecordAddress | undefined): PostalAddress | undefined {
  if (!address || Object.keys(address).length === 0) return undefined;
  return {
    ...splitStreetLine(address.voie),
    street2: address.mentionSupplementaire ?? '',
    label: address.complementId ?? '',
    city: address.bureauDistributeur ?? '',
    zipcode: address.codePostale ?? '',
    country: address.pays ?? '',
  };
}

export function writeAddress(form: PostalAddress, former: RecordAddress = {}): RecordAddress {
  const { localite, bureauDistributeur } = former;
  // The back office's own name of the town holds until the person moves.
  const hasMoved = form.city !== (bureauDistributeur ?? '');
  const town = hasMoved || !localite ? form.city : localite;
  return {
    ...former,
    voie: joinStreetLine(form),
    mentionSupplementaire: form.street2,
    complementId: form.label,
    codePostale: form.zipcode,
    pays: form.country,
    bureauDistributeur: town,
    ...(localite && { localite: town }),
  };
}

export interface PhoneParts {
  countryCode: string;
  phoneNumber: string;
  phoneNumberFormatted: string;
}

/** Parts a stored number, by the dialling code noted with it if it has none itself. */
export function formatPhoneFromMiddleware(phone = '', countryCode = ''): PhoneParts {
  const { code, number } = splitInternationalNumber(phone, countryCode);
  return {
    countryCode: code,
    phoneNumber: number,
    phoneNumberFormatted: formatPhoneNumber(number, code),
  };
}

/** As forms have them. */
export interface PhoneNumbers {
  mobileCountry: string;
  mobile: string;
  phoneCountry: string;
  phone: string;
}

/** Both numbers of somebody, as the record `misc` notes their codes. */
export function writePhones(
  { mobileCountry, mobile, phoneCountry, phone }: PhoneNumbers,
  { type, telephonePortable, telephone }: MembershipBeneficiaryEntry,
  misc?: MembershipMisc,
): Pick<MembershipBeneficiaryEntry, 'telephonePortable' | 'telephone'> {
  const codes = misc?.beneficiaryPhoneCodeList?.[type];
  return {
    telephonePortable: joinInternationalNumber(
      mobileCountry,
      mobile,
      telephonePortable,
      codes?.mobile,
    ),
    telephone: joinInternationalNumber(phoneCountry, phone, telephone, codes?.phone),
  };
}

/** The fund's code as a text, or empty. */
export function readFund(code: OrganizationCode | undefined): string {
  return (code && convertOrganizationCodeObjectInString(code)) || '';
}

/** A code that forms show but cannot split, such as "98", stays as it was stored. */
export function writeFund(typed: string, former?: OrganizationCode): OrganizationCode | undefined {
  const code = stripSpaces(typed);
  const isFormer = !!code && code === readFund(former);
  return convertOrganizationCodeStringInObject(code) || (isFormer ? former : undefined);
}

/** Only the general scheme, whose codes begin with "01", has the local one of Alsace and Moselle. */
export const hasGeneralScheme = (fundCode: string) => fundCode.startsWith('01');

/** How somebody is insured who is attached to nobody. */
export function writeInsurance(
  fundCode: string,
  alsacemoselle: string | null | undefined,
  former?: OrganizationCode,
): Pick<MembershipBeneficiaryEntry, 'css' | 'codeCategorieSociale'> {
  const hasLocalScheme = alsacemoselle === 'true' && hasGeneralScheme(stripSpaces(fundCode));
  return {
    css: writeFund(fundCode, former),
    codeCategorieSociale: hasLocalScheme ? 'AM' : 'AS',
  };
}

export function readAttachment(rattachement: string | undefined): Attachment {
  const isBoth = rattachement === 'M';
  const A = isBoth || rattachement === 'A';
  const C = isBoth || rattachement === 'C';
  return { A, C, M: false, NULL: !A && !C };
}

/** The record has no word for another person. */
export function writeAttachment({ A, C }: Partial<Attachment>): 'M' | 'A' | 'C' | '' {
  if (A && C) return 'M';
  if (A) return 'A';
  return C ? 'C' : '';
}
