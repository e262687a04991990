/*
 * Builds the enrolment form and the date ranges that go with it. The ranges are plain values,
 * worked out from the calendar's today, and no validator here enforces them. The social-security
 * number is the one field whose check depends on others, the birth date and the civility, so the
 * form links the three.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import type { NgbCalendar } from '@ng-bootstrap/ng-bootstrap/datepicker';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { addressFields } from '@app/ui/address/address-fields';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { makeSocialSecurityNumberValidator } from '@app/ui/validators/custom-social-security-number';
import { makeSocialSecurityNumberContactValidator } from '@app/ui/validators/custom-social-security-number-contact';
import { stringAlphaRule } from '@app/ui/validators/custom-string-alpha';
import { stringAlphanumericRule } from '@app/ui/validators/custom-string-alphanumeric';

const { required } = Validators;
const text = (...validators: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators });
const day = (...validators: ValidatorFn[]) => new FormControl<DateFieldValue>(null, validators);

/** The days on which an employee can have come or been born, and their cover can begin. */
export function preAdhesionPeriods(calendar: NgbCalendar) {
  const today = calendar.getToday();
  // On 15 March 2024 the latest day is 15 June 2024, and cover can begin from 15 December 2023.
  const latest = calendar.getNext(today, 'm', 3);
  const earliest = calendar.getPrev(today, 'y', 100);
  return {
    entry: { min: earliest, max: latest },
    birth: { min: earliest, max: today },
    effect: { min: calendar.getPrev(today, 'm', 3), max: latest },
  };
}

/** In a company of the benefits edition the social-security number may stay empty. */
export function preAdhesionFields(isBenefits: boolean) {
  const form = new FormGroup({
    entryDate: day(),
    effectDate: day(required),
    civility: text(required),
    lastname: text(required, stringAlphaRule),
    firstname: text(required, stringAlphaRule),
    birthdate: day(required),
    socialsecurityNumber: text(),
    email: text(required, emailRule),
    employeeId: text(stringAlphanumericRule),
    entity: text(stringAlphanumericRule),
    address: addressFields(),
  });
  const { birthdate, civility, socialsecurityNumber } = form.controls;
  const isNumber = makeSocialSecurityNumberValidator(false);
  // An empty number passes here, which leaves it to required to refuse one. The number is checked
  // by itself first, and compared with the person only if that finds no error. Birth date and
  // civility are read at each check, not when the form is built.
  const isTheirs: ValidatorFn = (control) => {
    if (!control.value) return null;
    const belongs = makeSocialSecurityNumberContactValidator(birthdate.value, civility.value);
    return isNumber(control) ?? belongs(control);
  };
  socialsecurityNumber.setValidators(isBenefits ? isTheirs : [required, isTheirs]);
  // Angular checks a control again when its own value changes, not when a sibling's does. Without
  // this, a number would keep its old verdict after the birth date or civility was corrected.
  for (const control of [birthdate, civility]) {
    control.valueChanges.subscribe(() => socialsecurityNumber.updateValueAndValidity());
  }
  return form;
}

export type PreAdhesionFields = ReturnType<typeof preAdhesionFields>;
