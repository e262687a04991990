import { FormBuilder, type ValidatorFn, Validators } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import { situationsWithPartner } from '@app/core/reference/code-lists';
import { convertInDateObject } from '@app/core/reference/dates';
import { failure } from '@app/core/reference/failure';
import { isBirthDateAndSocialSecurityNumberConsistent } from '@app/core/reference/social-security-number';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { hasGeneralScheme } from '@app/records/enrolment/person-fields';
import type { IdentityForm } from '@app/records/enrolment/save-identity';
import { addressFields } from '@app/ui/address/address-fields';
import { ask, shownAnswers } from '@app/ui/forms/ask';
import { organizationCodeControls } from '../../organization-code/organization-code-form';
import { type CivilityFields, civilityFields, contactFields } from './insured-fields';

const { required, maxLength } = Validators;
const build = new FormBuilder().nonNullable;

/** What decides about the questions of the step. */
export interface IdentityCase {
  /** The expatriate edition asks for other things than the French one. */
  isBenefits: boolean;
  /** The employee's company knows health funds. */
  hasFund: boolean;
  /** The stored fund code only stands in for one that is not known. */
  hasDefaultFund: boolean;
}

export function identityFields(
  user: MembershipUser,
  { isBenefits, hasDefaultFund }: Omit<IdentityCase, 'hasFund'>,
) {
  const { address, vip, cam, alsacemoselle, salarie } = user;
  const form = build.group({
    salarie: build.group({ ...salarie, matricule: [salarie.matricule, maxLength(20)] }),
    civility: civilityFields(user, familySituation(user)),
    address: addressFields(address),
    hasSecondAddress: !!vip.address?.city,
    vip: build.group({ address: addressFields(vip.address) }),
    contact: contactFields(user),
    cam: build.group(
      organizationCodeControls(hasDefaultFund ? `01${cam.number.slice(2)}` : cam.number),
    ),
    teletransmission: cam.teletransmission && !hasDefaultFund,
    alsacemoselle: build.control<string | null>(alsacemoselle, required),
  });
  const { civility, contact } = form.controls;
  civility.controls.birthdate.addValidators(ownNumberRule(user, civility));
  if (!isBenefits) {
    const { mobileCountry, mobile, phoneCountry, phone } = contact.controls;
    for (const [country, number] of [
      [mobileCountry, mobile],
      [phoneCountry, phone],
    ]) {
      if (!country.value && !number.value) country.setValue(AppConstants.PHONE_CODE_FR);
    }
  }
  return form;
}

export type IdentityFields = ReturnType<typeof identityFields>;

/** Somebody with a partner is asked which; everybody else enrols as a single person. */
function familySituation({ hasPartner, civility: { situation } }: MembershipUser): string {
  if (!hasPartner) return 'T';
  return situation in situationsWithPartner ? situation : 'M';
}

/** Whether birth date and civility are those that the person's social-security number tells, if they have one. */
export function agreesWithNumber(
  { socialSecurity }: MembershipUser,
  { type, birthdate }: CivilityFields['controls'],
): boolean {
  return isBirthDateAndSocialSecurityNumberConsistent(
    socialSecurity.number,
    convertInDateObject(birthdate.value) || null,
    type.value,
    false,
    true,
  );
}

const ownNumberRule =
  (user: MembershipUser, { controls }: CivilityFields): ValidatorFn =>
  () =>
    agreesWithNumber(user, controls) ? null : failure('socialSecurityNumberContactValidatorBis');

/** What the form asks for, as it is filled in now. */
export function askIdentity({ controls }: IdentityFields, { isBenefits, hasFund }: IdentityCase) {
  const { salarie, hasSecondAddress, vip, contact, cam, alsacemoselle } = controls;
  const asked = {
    secondAddress: isBenefits && hasSecondAddress.value,
    scheme: hasFund && !isBenefits && hasGeneralScheme(cam.controls.number.value),
  };
  ask(salarie, isBenefits);
  ask(contact.controls.profesionnalEmail, isBenefits);
  ask(vip, asked.secondAddress);
  ask(cam, hasFund);
  ask(alsacemoselle, asked.scheme);
  return asked;
}

/** What the form holds, as it is saved. */
export function readIdentity(form: IdentityFields): IdentityForm {
  const { salarie, cam, alsacemoselle } = form.controls;
  const { teletransmission, ...typed } = shownAnswers(form);
  return {
    ...typed,
    // Not every edition asks for these. The call takes them all the same: as the record has them.
    salarie: salarie.getRawValue(),
    cam: { ...cam.getRawValue(), teletransmission },
    alsacemoselle: alsacemoselle.getRawValue(),
  };
}
