import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { ageOf } from '@app/core/reference/dates';
import { failure } from '@app/core/reference/failure';
import type { Attachment } from '@app/records/enrolment/membership-record';
import type { MembershipChild, MembershipUser } from '@app/records/enrolment/membership-user';
import { ask } from '@app/ui/forms/ask';
import { hasGeneralScheme } from '../../organization-code/organization-code-form';
import { civilityFields, commonFields, field, numberRule } from './beneficiary-fields';

const { required } = Validators;
const nobody: Attachment = { A: false, C: false, M: false, NULL: true };
const notChosen: Attachment = { ...nobody, NULL: false };
/** Apprentices and trainees are insured by themselves before they are of age. */
const earningStatuses = ['A', 'P'];

/** Tells children apart who were born on the same day. */
export const rangLaserRule: ValidatorFn = ({ value }) =>
  !value || /^[1-9]$/.test(value) ? null : failure('rangLaserValidator');

/** `defaultStatus` is that of a child of whom none is known. */
export function childFields(child: MembershipChild, insured: MembershipUser, defaultStatus = '') {
  const { civility, socialSecurity } = child;
  const { rangLaser } = civility;
  const names = civilityFields(child);
  const attachment = new FormControl<Attachment>(socialSecurity.attachment, { nonNullable: true });
  const isOwn = () => attachment.value.NULL;
  const form = new FormGroup({
    ...commonFields(child, insured),
    civility: new FormGroup({
      ...names,
      status: field(civility.status || defaultStatus, required),
      rangLaser: field(rangLaser ? String(rangLaser) : '', required, rangLaserRule),
    }),
    socialSecurity: new FormGroup({
      attachment,
      number: field(socialSecurity.number, required, numberRule(civility, names.type, isOwn)),
    }),
    /** The attachment was chosen on this page. */
    anyAttachmentTouched: new FormControl(false, { nonNullable: true }),
  });
  if (rangLaser === null) form.controls.civility.controls.rangLaser.disable();
  dropForbiddenAttachment(form, child);
  return form;
}

export type ChildFields = ReturnType<typeof childFields>;

/** Whom a child may be attached to, and what follows from it. */
export interface ChildFamily {
  insured: MembershipUser;
  /** The partner's fund and scheme as they are filled in now. */
  partner?: () => { cam: { number: string }; alsacemoselle: string | null };
  isBenefits: boolean;
}

const ageOfChild = ({ civility: { birthdate } }: MembershipChild) =>
  birthdate ? ageOf(birthdate) : 0;

function canBeUnattached(form: ChildFields, child: MembershipChild): boolean {
  const age = ageOfChild(child);
  const { status } = form.controls.civility.controls;
  return age >= 18 || (age >= 16 && earningStatuses.includes(status.value));
}

/** What the form asks for, as it is filled in now. */
export function askChild(
  form: ChildFields,
  child: MembershipChild,
  { partner, isBenefits }: ChildFamily,
) {
  const { civility, socialSecurity, ...controls } = form.controls;
  const { attachment, number } = socialSecurity.controls;
  const { A, C, M, NULL } = attachment.value;
  const age = ageOfChild(child);
  const isChosenNow = controls.anyAttachmentTouched.value;
  const isCovered = A || (C && !!partner);
  const hasNumber = !isCovered && (C || M || NULL) && (isChosenNow || age >= 16);
  const hasFund = hasNumber && !isBenefits;
  const asked = {
    rank: child.civility.rangLaser !== null,
    status: age >= 16,
    sameAddress: !isBenefits,
    address: !isBenefits && !controls.sameAddress.value,
    unattached: canBeUnattached(form, child),
    number: hasNumber,
    fund: hasFund,
    scheme:
      hasFund && controls.sameAddress.value && hasGeneralScheme(controls.cam.controls.number.value),
    contact: !A && age >= 18,
  };
  ask(civility.controls.status, asked.status);
  ask(controls.address, asked.address);
  ask(number, asked.number);
  ask(controls.cam, asked.fund);
  ask(controls.alsacemoselle, asked.scheme);
  ask(controls.contact, asked.contact);
  // The record does not keep the number of a partner who is not enrolled: nobody has to give it twice.
  if (M || NULL || isChosenNow) number.addValidators(required);
  else number.removeValidators(required);
  // The civility may have changed, with which the number has to agree.
  number.updateValueAndValidity({ emitEvent: false });
  return asked;
}

/** A child who may no longer be without an attachment is left without a choice. */
export function dropForbiddenAttachment(form: ChildFields, child: MembershipChild): void {
  if (!form.controls.socialSecurity.controls.attachment.value.NULL) return;
  if (canBeUnattached(form, child)) return;
  form.patchValue({
    socialSecurity: { attachment: notChosen, number: '' },
    cam: { number: '', label: '' },
  });
}

/** Switches one of the four choices; at most two of the first three are on at once. */
export function changeAttachmentSecuChildren(
  form: ChildFields,
  code: keyof Attachment,
  { insured, partner }: ChildFamily,
): void {
  const { socialSecurity, cam } = form.getRawValue();
  const former = socialSecurity.attachment;
  if (code === 'NULL' && former.NULL) return;
  const chosen = code === 'NULL' ? nobody : { ...former, NULL: false, [code]: !former[code] };
  const attachment = chosen.A && chosen.C && partner ? { ...chosen, M: false } : chosen;
  const { A, C } = attachment;
  const partnerNow = C ? partner?.() : undefined;
  const fund = (A ? insured : partnerNow)?.cam.number ?? (C ? cam.number : '');
  form.patchValue({
    anyAttachmentTouched: true,
    socialSecurity: { attachment, number: A || C ? socialSecurity.number : '' },
    cam: { number: fund, label: '' },
    alsacemoselle: (A && insured.alsacemoselle) || partnerNow?.alsacemoselle || null,
  });
}
