import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import {
  joinInternationalNumber,
  splitInternationalNumber,
} from '@app/core/reference/international-number';
import { toPlainLetters } from '@app/core/reference/texts';
import { joinStreetLine } from '@app/records/member/member-address';
import type {
  MemberBankRefund,
  PostalAddress,
  UserStoreEntry,
} from '@app/records/member/member-user';
import { addressFields } from '@app/ui/address/address-fields';
import { countryOfIban } from '@app/ui/bank/iban';
import { refusesLetters } from '@app/ui/field/refuses-letters';
import { ask, shownAnswers } from '@app/ui/forms/ask';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { holderName, holderOf } from './refund-holders';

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
    secondAddress: addressFields({
      ...secondAddress,
      ...splitStreet(secondAddress),
      // An address that is not there has a country that nobody can choose.
      ...(isBenefits && !hasSecondAddress && { country: AppConstants.COUNTRY_SLUG_FR }),
    }),
    contact: contactFields(contact),
    refund: refundFields(member),
  });
  ask(form.controls.secondAddress, hasSecondAddress);
  ask(form.controls.refund, !isBenefits);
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
    mobileCountry: field(mobile.code || AppConstants.PHONE_CODE_FR),
    mobile: field(mobile.number),
    phoneCountry: field(phone.code || AppConstants.PHONE_CODE_FR),
    phone: field(phone.number),
  });
}

/** `quorvane-bank` brings the rules of the fields that it shows. */
function refundFields(member: UserStoreEntry) {
  const { accountFullname, bankNumber, institution } = member.user.bank.refund;
  const accountType = holderOf(member);
  return new FormGroup({
    accountType: field(accountType, required),
    accountFullname: field(holderName(accountType, member) ? '' : accountFullname),
    bankNumber: field(bankNumber),
    institution: field(institution),
  });
}

/** As the record writes it, as long as the bank stays in the country; the gateway knows France by "FR" as well. */
function bankCountry(iban: string, former: MemberBankRefund): string {
  const country = countryOfIban(iban);
  const known = country === countryOfIban(former.bankNumber) && former.country;
  return known || (country === 'F' ? AppConstants.COUNTRY_CODE_FR : country);
}

/** What the form holds, as the member's services take it. */
export function readIdentity(form: IdentityFields, member: UserStoreEntry, isBenefits: boolean) {
  const { address, secondAddress, contact, refund } = shownAnswers(form);
  const { mobileCountry, mobile, phoneCountry, phone } = contact;
  const { accountType, accountFullname, bankNumber, institution } = refund;
  const former = member.user.bank.refund;
  return {
    refund: {
      ...former,
      accountFullname: holderName(accountType, member) || accountFullname,
      bankNumber,
      institution,
      // Nobody is asked for them: another number has another bank.
      bic: bankNumber === former.bankNumber ? former.bic : '',
      country: bankCountry(bankNumber, former),
    },
    person: {
      address,
      // The gateway takes the second address whoever is asked for one, and wants a country in an empty one too.
      secondAddress: isBenefits
        ? { ...secondAddress, country: secondAddress.country || AppConstants.COUNTRY_CODE_FR }
        : form.controls.secondAddress.getRawValue(),
      contact: {
        email: contact.email,
        mobile: joinInternationalNumber(mobileCountry, mobile, member.user.contact.mobile),
        phone: joinInternationalNumber(phoneCountry, phone, member.user.contact.phone),
      },
    },
  };
}

export type Identity = ReturnType<typeof readIdentity>;

/** A part that nobody has touched stays as it is saved. */
export function keepUntouched({ controls }: IdentityFields, typed: Identity, saved: Identity) {
  const { address, secondAddress, contact, refund } = controls;
  return {
    refund: refund.dirty ? typed.refund : saved.refund,
    person: {
      address: (address.dirty ? typed : saved).person.address,
      secondAddress: (secondAddress.dirty ? typed : saved).person.secondAddress,
      contact: (contact.dirty ? typed : saved).person.contact,
    },
  };
}

const partsOf = ({ controls }: IdentityFields): FormGroup[] => {
  const { address, secondAddress, contact, refund } = controls;
  return [address, secondAddress, contact, refund];
};

const fieldsOf = (parts: FormGroup[]) => parts.flatMap((part) => Object.values(part.controls));

/** The record's own values hold nothing up: the rules of a part hold once somebody has touched it. */
export function passUntouched(form: IdentityFields): void {
  const untouched = partsOf(form).filter(({ pristine }) => pristine);
  fieldsOf(untouched).forEach((control) => control.setErrors(null));
}

/** What has passed so far is judged with the rest of its part, and written as the rules want it. */
export function judgeTouched(form: IdentityFields): void {
  const touched = partsOf(form).filter(({ dirty }) => dirty);
  // One that still asks for its town goes on waiting.
  const known = fieldsOf(touched).filter(({ pending }) => !pending);
  for (const control of known) {
    control.updateValueAndValidity();
    if (refusesLetters(control.errors)) control.setValue(toPlainLetters(control.value));
  }
}
