import { FormBuilder, FormControl, Validators } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import { civilityFields, contactFields } from '@app/membership/steps/identity/insured-fields';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import type { IdentityForm } from '@app/records/enrolment/save-identity';
import type { DispenseMotif } from '@app/records/exemption/dispense-motif';
import { addressFields } from '@app/ui/address/address-fields';
import { shownAnswers } from '@app/ui/forms/ask';

const build = new FormBuilder().nonNullable;
const longestName = Validators.maxLength(26);

/** The motive is chosen among those that are offered now. */
export function informationFields(user: MembershipUser) {
  const { civility, contact, hasPartner, address } = user;
  const form = build.group({
    motif: new FormControl<DispenseMotif | null>(null, Validators.required),
    civility: civilityFields(user, civility.situation || (hasPartner ? 'M' : 'T')),
    address: addressFields(address),
    contact: contactFields(user),
  });
  const { lastname, firstname, maindenname } = form.controls.civility.controls;
  [lastname, firstname, maindenname].forEach((name) => name.addValidators(longestName));
  form.controls.contact.patchValue({
    mobileCountry: contact.mobileCountry || AppConstants.PHONE_CODE_FR,
    phoneCountry: contact.phoneCountry || AppConstants.PHONE_CODE_FR,
  });
  // Rules hold for what is on the screen alone.
  form.controls.contact.controls.profesionnalEmail.disable();
  return form;
}

export type InformationFields = ReturnType<typeof informationFields>;

/** What the form holds, as the enrolment saves it; what it does not ask for stays as it is. */
export function readInformation(
  form: InformationFields,
  { salarie }: Pick<MembershipUser, 'salarie'>,
): IdentityForm {
  const { motif, ...typed } = shownAnswers(form);
  return { ...typed, salarie, dispense: { motif } };
}
