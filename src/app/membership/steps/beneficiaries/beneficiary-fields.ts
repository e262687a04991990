/*
 * Builds the reactive controls that partner and child forms are put together from, and the rules
 * that tie them to the insured person. commonFields decides through livesWith whether someone
 * shares the insured's address, and fills the address group from one side or the other.
 * changeAddress makes that choice again when the checkbox changes, and numberRule ties a number to
 * the civility control beside it.
 */
import { type AbstractControl, FormBuilder, type ValidatorFn, Validators } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import type { EnrolmentPerson, MembershipUser } from '@app/records/enrolment/membership-user';
import type { PostalAddress } from '@app/records/member/member-user';
import { noAddress } from '@app/ui/address/address-fields';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { makeSocialSecurityNumberValidator } from '@app/ui/validators/custom-social-security-number';
import { makeSocialSecurityNumberContactValidator } from '@app/ui/validators/custom-social-security-number-contact';
import { stringAlphaRule } from '@app/ui/validators/custom-string-alpha';
import { organizationCodeControls } from '../../organization-code/organization-code-form';

const { required, maxLength } = Validators;
const build = new FormBuilder().nonNullable;

export const field = (value: string, ...rules: ValidatorFn[]) => build.control(value, rules);

/**
 * The caller's rules are put first, then come the letters rule and the limit of 26 characters.
 */
export const nameField = (value: string, ...rules: ValidatorFn[]) =>
  field(value, ...rules, stringAlphaRule, maxLength(26));

/** The fields that the partner and the children have in common. */
export function commonFields(person: EnrolmentPerson, insured: MembershipUser) {
  const { contact, cam, alsacemoselle } = person;
  // Worked out once, so that the checkbox and the address under it start out in agreement.
  const sameAddress = livesWith(person, insured);
  return {
    sameAddress: build.control(sameAddress),
    address: build.group({ ...noAddress, ...(sameAddress ? insured : person).address }),
    cam: build.group(organizationCodeControls(cam.number)),
    alsacemoselle: build.control(alsacemoselle, required),
    contact: build.group({
      email: field(contact.email, emailRule, maxLength(70)),
      mobileCountry: field(contact.mobileCountry || AppConstants.PHONE_CODE_FR),
      mobile: field(contact.mobile),
    }),
  };
}

export function civilityFields({ civility }: EnrolmentPerson) {
  return {
    type: field(civility.type, required),
    lastname: nameField(civility.lastname, required),
    firstname: nameField(civility.firstname, required),
    birthdateFormatted: build.control({ value: civility.birthdateFormatted, disabled: true }),
  };
}

/** Nobody has said otherwise, or the address is the insured's. */
function livesWith({ address }: EnrolmentPerson, insured: MembershipUser): boolean {
  // A country alone does not count as an address: with city, street and zipcode all empty the
  // person is taken to live with the insured.
  if (!address?.city && !address?.street && !address?.zipcode) return true;
  const home = { ...noAddress, ...insured.address };
  return Object.entries(home).every(
    ([part, value]) => address[part as keyof PostalAddress] === value,
  );
}

export type AddressControls = Pick<ReturnType<typeof commonFields>, 'sameAddress' | 'address'>;

/** After a change of `sameAddress`: the insured's address, or an empty one in the same country. */
export function changeAddress(
  { sameAddress, address }: AddressControls,
  insured: MembershipUser,
): void {
  // setValue throws when a key is absent, so noAddress supplies the parts that the insured's
  // address leaves out.
  const home = { ...noAddress, ...insured.address };
  address.setValue(sameAddress.value ? home : { ...noAddress, country: home.country });
}

/** A whole number with its key; while `isOwn`, that of the person with this civility and birth date. */
export function numberRule(
  { birthdate }: EnrolmentPerson['civility'],
  civility: AbstractControl<string>,
  isOwn: () => boolean,
): ValidatorFn {
  const isWhole = makeSocialSecurityNumberValidator();
  return (control) => {
    // An empty number passes here; that one is needed is for a separate required rule to say.
    if (!control.value) return null;
    // Made anew at each run because the civility can change, while the birth date stays the one
    // from the record. Angular does not run this rule when the civility changes, so the forms' ask
    // functions revalidate the number themselves.
    const isTheirs = makeSocialSecurityNumberContactValidator(birthdate || '', civility.value);
    return isWhole(control) ?? (isOwn() ? isTheirs(control) : null);
  };
}
