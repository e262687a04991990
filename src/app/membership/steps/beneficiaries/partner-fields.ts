import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import type { MembershipPartner, MembershipUser } from '@app/records/enrolment/membership-user';
import { hasGeneralScheme } from '@app/records/enrolment/person-fields';
import { ask } from '@app/ui/forms/ask';
import { civilityFields, commonFields, field, nameField, numberRule } from './beneficiary-fields';

const yesOrNo = (value: boolean) => new FormControl(value, { nonNullable: true });

/** `hasDefaultFund`: the fund code only stands in for one that is not known. */
export function partnerFields(
  partner: MembershipPartner,
  insured: MembershipUser,
  hasDefaultFund: boolean,
) {
  const { civility, socialSecurity } = partner;
  const names = civilityFields(partner);
  const isOwn = () => true;
  const { attachment } = socialSecurity;
  // Those of an attached partner are the insured's.
  const own = attachment
    ? { number: '', cam: { ...partner.cam, number: '' }, alsacemoselle: null }
    : { number: socialSecurity.number };
  return new FormGroup({
    ...commonFields({ ...partner, ...own }, insured),
    civility: new FormGroup({
      ...names,
      maindenname: nameField(civility.maindenname),
      hasMutuelle: yesOrNo(civility.hasMutuelle !== '0' || hasDefaultFund),
    }),
    socialSecurity: new FormGroup({
      attachment: yesOrNo(attachment),
      number: field(own.number, Validators.required, numberRule(civility, names.type, isOwn)),
    }),
  });
}

export type PartnerFields = ReturnType<typeof partnerFields>;

/** What the form asks for, as it is filled in now. A company `isAbroad` knows no health funds. */
export function askPartner(
  form: PartnerFields,
  { civility }: MembershipUser,
  isBenefits: boolean,
  isAbroad = isBenefits,
) {
  const { controls } = form;
  const { number, attachment } = controls.socialSecurity.controls;
  const isAttached = attachment.value;
  const hasAddress = civility.situation !== 'C' && !isBenefits;
  const hasFund = !isAttached && !isAbroad;
  const asked = {
    maidenName: controls.civility.controls.type.value !== AppConstants.CIVILITY_TYPE_MALE,
    sameAddress: hasAddress,
    address: hasAddress && !controls.sameAddress.value,
    number: !isAttached,
    fund: hasFund,
    scheme: hasFund && hasGeneralScheme(controls.cam.controls.number.value),
    email: !isAttached,
  };
  ask(controls.civility.controls.maindenname, asked.maidenName);
  ask(controls.address, asked.address);
  ask(number, asked.number);
  ask(controls.cam, asked.fund);
  ask(controls.alsacemoselle, asked.scheme);
  ask(controls.contact.controls.email, asked.email);
  // The civility may have changed, with which the number has to agree.
  number.updateValueAndValidity({ emitEvent: false });
  return asked;
}
