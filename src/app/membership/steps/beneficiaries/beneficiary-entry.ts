import { type WritableSignal, signal } from '@angular/core';
import { type ValidatorFn, Validators } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import type {
  MembershipBeneficiary,
  MembershipChild,
  MembershipPartner,
  MembershipUserPayload,
} from '@app/records/enrolment/membership-user';
import type { BeneficiaryForm } from '@app/records/enrolment/save-beneficiary';
import { shownAnswers } from '@app/ui/forms/ask';
import { type ChildFields, childFields } from './child-fields';
import { type PartnerFields, partnerFields } from './partner-fields';

interface Entry<Person, Fields> {
  person: Person;
  form: Fields;
  /** The fund code only stands in for one that is not known. */
  hasDefaultFund: boolean;
  isOpen: WritableSignal<boolean>;
  /** Saved as the form shows it. */
  isConfirmed: WritableSignal<boolean>;
}
export type PartnerEntry = Entry<MembershipPartner, PartnerFields>;
export type ChildEntry = Entry<MembershipChild, ChildFields>;

const studentStatus = 'E';

/**
 * A form for everybody whom the insured takes along. `isMarbelle`: the company has rules of its own. `isAbroad`: it
 * insures people abroad.
 */
export function beneficiaryEntries(
  { user, beneficiaryList }: MembershipUserPayload,
  isMarbelle: boolean,
  isAbroad: boolean,
) {
  const entry = <Person extends MembershipPartner | MembershipChild, Fields>(
    person: Person,
    makeFields: (hasDefaultFund: boolean) => Fields,
  ): Entry<Person, Fields> => {
    const hasDefaultFund = isMarbelle && person.cam.number.startsWith('98');
    return {
      person,
      form: makeFields(hasDefaultFund),
      hasDefaultFund,
      isOpen: signal(true),
      isConfirmed: signal(false),
    };
  };
  const partner = beneficiaryList
    .filter((person) => person.type === 'C')
    .map((person) => entry(person, (isDefault) => partnerFields(person, user, isDefault)))
    .at(0);
  const children = beneficiaryList
    .filter((person) => person.type !== 'C')
    .sort((one, other) => one.type.localeCompare(other.type))
    .map((person) =>
      entry(person, () => childFields(person, user, isMarbelle ? studentStatus : '')),
    );
  children.forEach((child) => rankOf(child).addValidators(uniqueRankRule(child, children)));
  if (isAbroad) {
    // Not everybody there has a French number.
    for (const { form } of [...(partner ? [partner] : []), ...children]) {
      form.controls.socialSecurity.controls.number.removeValidators(Validators.required);
    }
  }
  return { partner, children };
}

const rankOf = ({ form }: ChildEntry) => form.controls.civility.controls.rangLaser;

/** Children born on the same day are told apart by their rank. */
function uniqueRankRule(child: ChildEntry, children: ChildEntry[]): ValidatorFn {
  const birthdateOf = ({ person }: ChildEntry) => person.civility.birthdateFormatted;
  const twins = children.filter(
    (other) => other !== child && birthdateOf(other) === birthdateOf(child),
  );
  return ({ value }) =>
    value && twins.some((twin) => rankOf(twin).value === value) ? failure('rangLaserUnique') : null;
}

/** After a change of one rank, those of the others may be right, or no longer. */
export const checkUniqueRangLaser = (children: ChildEntry[]) =>
  children.forEach((child) => rankOf(child).updateValueAndValidity());

/** The family with the names and statuses that the forms hold, saved or not. */
export const enrolmentAsEntered = (
  enrolment: MembershipUserPayload,
  entries: (PartnerEntry | ChildEntry)[],
): MembershipUserPayload => ({
  ...enrolment,
  beneficiaryList: entries.map(
    ({ person, form }) =>
      ({
        ...person,
        civility: { ...person.civility, ...shownAnswers(form.controls.civility) },
      }) as MembershipBeneficiary,
  ),
});

/** What is sent about a person: what the form holds, and the rest as it was. */
export function readEntry({ person, form }: PartnerEntry | ChildEntry): BeneficiaryForm {
  const { civility, contact, ...typed } = shownAnswers(form);
  return {
    ...typed,
    civility: { ...person.civility, ...civility } as BeneficiaryForm['civility'],
    contact: { ...person.contact, ...contact },
    // Not every family is asked where somebody lives: then the record's address holds.
    address: form.controls.address.getRawValue(),
  };
}
