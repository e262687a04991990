import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import {
  joinInternationalNumber,
  splitInternationalNumber,
} from '@app/core/reference/international-number';
import { joinStreetLine } from '@app/records/member/member-address';
import type { PostalAddress, UserStoreEntry } from '@app/records/member/member-user';
import { addressFields } from '@app/ui/address/address-fields';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { holderOf } from './refund-holders';

const { required } = Validators;
const field = (value: string | undefined, ...rules: ValidatorFn[]) =>
  new FormControl(value ?? '', { nonNullable: true, validators: rules });

/** The fields of the form, filled from the member, with the rules that their sub-forms leave to it. */
export function identityFields(member: UserStoreEntry, isBenefits: boolean) {
  const { address, secondAddress, contact } = member.user;
  const hasSecondAddress = isBenefits && !!secondAddress.city;
  const form = new FormGroup({
    address: addressFields({
      ...address,
      ...splitStreet(address),
      country: address.country || AppConstants.COUNTRY_SLUG_FR,
    }),
    hasSecondAddress: new FormControl(hasSecondAddress, { nonNullable: true }),
    secondAddress: addressFields({ ...secondAddress, ...splitStreet(secondAddress) }),
    contact: contactFields(contact),
    refund: refundFields(member, isBenefits),
  });
  // Rules hold for what is on the screen alone.
  if (!hasSecondAddress) form.controls.secondAddress.disable();
  return form;
}

export type IdentityFields = ReturnType<typeof identityFields>;

/** The member record takes the first word of a street for its number, even when it is none. */
export function splitStreet(address: PostalAddress): { number: string; street: string } {
  const { number, street } = address;
  const isNumber = /\d/.test(number) && number !== street;
  return isNumber ? { number, street } : { number: '', street: joinStreetLine(address).trim() };
}

function contactFields(contact: UserStoreEntry['user']['contact']) {
  const mobile = splitInternationalNumber(contact.mobile);
  const phone = splitInternationalNumber(contact.phone);
  return new FormGroup({
    email: field(contact.email, required, emailRule),
    mobileCountry: field(mobile.code),
    mobile: field(mobile.number),
    phoneCountry: field(phone.code),
    phone: field(phone.number),
  });
}

/** `quorvane-bank` brings the rules of the fields that it shows. */
function refundFields(member: UserStoreEntry, isBenefits: boolean) {
  const { refund } = member.user.bank;
  return new FormGroup({
    accountFullname: field(refund.accountFullname),
    accountType: new FormControl(holderOf(member), { nonNullable: true, validators: required }),
    bankNumber: field(refund.bankNumber),
    bic: field(refund.bic),
    country: field(refund.country || (isBenefits ? '' : AppConstants.COUNTRY_CODE_FR)),
    currency: field(refund.currency),
    institution: field(refund.institution),
  });
}

/** Fields as the form orders them: what was and what is are compared as text. */
const noAddress: PostalAddress = {
  country: AppConstants.COUNTRY_CODE_FR,
  city: '',
  zipcode: '',
  number: '',
  street: '',
  label: '',
  street2: '',
};

/** What the form holds, as the member's services take it. */
export function readIdentity(form: IdentityFields, isBenefits: boolean) {
  const { address, hasSecondAddress, secondAddress, contact, refund } = form.getRawValue();
  return {
    refund,
    person: {
      address,
      secondAddress: isBenefits && !hasSecondAddress ? noAddress : secondAddress,
      contact: {
        email: contact.email,
        mobile: joinInternationalNumber(contact.mobileCountry, contact.mobile),
        phone: joinInternationalNumber(contact.phoneCountry, contact.phone),
      },
    },
  };
}
