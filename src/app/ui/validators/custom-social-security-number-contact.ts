import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator, ValidatorFn } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import { isBirthDateAndSocialSecurityNumberConsistent } from '@app/core/reference/social-security-number';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { type DateValue, parseDateValue } from './parse-date-value';
import { provideRule } from './provide-rule';

/**
 * Holds a number against the birth date and civility of its person; format and key are judged by
 * the number's own rule. With `withLunarMonths` the month is not compared.
 */
export function makeSocialSecurityNumberContactValidator(
  birthdate: DateValue = '',
  civility = '',
  isbenefits = false,
  beneficiaryId = '',
  withLunarMonths = false,
): ValidatorFn {
  return ({ value }) => {
    if (value == null) return null;
    const number = stripSpaces(value);
    const knownCivility = civility || chosenCivility(beneficiaryId);
    const isConsistent =
      !!birthdate &&
      !!knownCivility &&
      ((isbenefits && !number) ||
        belongsTo(number, readBirthdate(birthdate), knownCivility, withLunarMonths));
    return isConsistent ? null : failure('socialSecurityNumberContactValidatorBis');
  };
}

function belongsTo(number: string, birthdate: Date | null, civility: string, anyMonth: boolean) {
  return (
    !!birthdate &&
    Number(number.slice(1, 3)) === birthdate.getFullYear() % 100 &&
    isBirthDateAndSocialSecurityNumberConsistent(number, birthdate, civility, anyMonth)
  );
}

/** The civility ticked on the same screen, in the group of radio buttons of this person. */
function chosenCivility(beneficiaryId: string): string {
  const group = document.getElementById(`civility_${beneficiaryId}`);
  return group?.querySelector<HTMLInputElement>('input:checked')?.value ?? '';
}

/** Stored dates also come compact ("YYYYMMDD"), or followed by a time. */
function readBirthdate(value: DateValue): Date | null {
  return parseDateValue(
    typeof value === 'string' ? value.replace(/^(\d{4})-?(\d\d)-?(\d\d).*$/, '$1-$2-$3') : value,
  );
}

@Directive({
  selector: '[customSocialSecurityNumberContact]',
  providers: [provideRule(() => CustomSocialSecurityNumberContact)],
})
export class CustomSocialSecurityNumberContact implements Validator {
  readonly birthdate = input<DateValue>('');
  readonly civility = input('');
  readonly isbenefits = input(false);
  readonly withLunarMonths = input(false);

  validate(control: AbstractControl) {
    return makeSocialSecurityNumberContactValidator(
      this.birthdate(),
      this.civility(),
      this.isbenefits(),
      '',
      this.withLunarMonths(),
    )(control);
  }
}
