/*
 * Builds the civility and contact groups of the form from the user's record, validators included.
 * The component types are derived from what the builders return, so a control that is renamed or
 * removed here shows up as a compile error where it is used by name.
 */
import { FormBuilder, Validators } from '@angular/forms';
import { getZephDate } from '@app/core/reference/dates';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { makeConfirmEmailValidator } from '@app/ui/validators/confirmation-rules';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { stringAlphaRule } from '@app/ui/validators/custom-string-alpha';

// What the enrolment and the exemption both ask the employee.

const { required, maxLength } = Validators;
/**
 * Non-nullable controls go back to their first value on a reset, instead of to null.
 */
const build = new FormBuilder().nonNullable;

/** For `quorvane-insured-civility`. */
export function civilityFields({ civility }: MembershipUser, situation: string) {
  // `situation` comes from the caller, who may have replaced what the record says.
  return build.group({
    type: [civility.type, required],
    lastname: [civility.lastname, [required, stringAlphaRule]],
    firstname: [civility.firstname, [required, stringAlphaRule]],
    maindenname: [civility.maindenname, stringAlphaRule],
    birthdate: [getZephDate(civility.birthdate || null), required],
    situation: [situation, required],
  });
}

/** For `quorvane-insured-emails` and `quorvane-phone-form`. */
export function contactFields({ contact }: MembershipUser) {
  // Shared by the three addresses; `required` is added for the first two, which leaves the
  // professional one optional.
  const email = [emailRule, maxLength(70)];
  return build.group({
    email: [contact.email, [required, ...email]],
    emailConfirmation: [contact.email, [required, ...email, makeConfirmEmailValidator('email')]],
    profesionnalEmail: [contact.profesionnalEmail, email],
    mobileCountry: contact.mobileCountry,
    mobile: contact.mobile,
    phoneCountry: contact.phoneCountry,
    phone: contact.phone,
    alertSms: contact.alertSms,
  });
}

export type CivilityFields = ReturnType<typeof civilityFields>;
export type ContactFields = ReturnType<typeof contactFields>;
