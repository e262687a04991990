import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { ageOf } from '@app/core/reference/dates';
import { failure } from '@app/core/reference/failure';
import type { Attachment } from '@app/records/enrolment/membership-record';
import type { MembershipChild, MembershipUser } from '@app/records/enrolment/membership-user';
import { hasGeneralScheme } from '@app/records/enrolment/person-fields';
import { ask } from '@app/ui/forms/ask';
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
  // Nobody is asked what young children do: what the record says of it stays.
  if (!hasStatus(child)) form.controls.civility.controls.status.disable();
  dropForbiddenAttachment(form, child);
  return form;
}

export type ChildFields = ReturnType<typeof childFields>;

/** What decides about the questions, beside the child. */
export interface ChildFamily {
  insured: MembershipUser;
  hasPartner: boolean;
  isBenefits: boolean;
  /** The company insures people abroad, and knows no health funds. */
  isAbroad: boolean;
}

const ageOfChild = ({ civility: { birthdate } }: MembershipChild) =>
  birthdate ? ageOf(birthdate) : 0;

const hasStatus = (child: MembershipChild) => ageOfChild(child) >= 16;

function canBeUnattached(form: ChildFields, child: MembershipChild): boolean {
  const age = ageOfChild(child);
  const { status } = form.controls.civility.controls;
  return age >= 18 || (age >= 16 && earningStatuses.includes(status.value));
}

/** What the form asks for, as it is filled in now. */
export function askChild(
  form: ChildFields,
  child: MembershipChild,
  { hasPartner, isBenefits, isAbroad }: ChildFamily,
) {
  const { socialSecurity, ...controls } = form.controls;
  const { attachment, number } = socialSecurity.controls;
  const { A, C, M, NULL } = attachment.value;
  const age = ageOfChild(child);
  const isCovered = A || (C && hasPartner);
  const isAsked = !isCovered && (C || M || NULL);
  const hasFund = isAsked && !isAbroad;
  const asked = {
    rank: child.civility.rangLaser !== null,
    status: hasStatus(child),
    sameAddress: !isBenefits,
    address: !isBenefits && !controls.sameAddress.value,
    unattached: canBeUnattached(form, child),
    // The record has no place for the number of a partner who is not enrolled.
    number: isAsked && !C,
    fund: hasFund,
    scheme: hasFund && hasGeneralScheme(controls.cam.controls.number.value),
    contact: !A && age >= 18,
  };
  ask(controls.address, asked.address);
  ask(number, asked.number);
  ask(controls.cam, asked.fund);
  ask(controls.alsacemoselle, asked.scheme);
  ask(controls.contact, asked.contact);
  // The civility may have changed, with which the number has to agree.
  number.updateValueAndValidity({ emitEvent: false });
  return asked;
}

/** A child who may no longer be without an attachment is left without a choice. */
export function dropForbiddenAttachment(form: ChildFields, child: MembershipChild): void {
  if (!form.controls.socialSecurity.controls.attachment.value.NULL) return;
  if (!canBeUnattached(form, child)) attach(form, notChosen);
}

/** Switches one of the four choices; at most two of the first three are on at once. */
export function changeAttachmentSecuChildren(
  form: ChildFields,
  code: keyof Attachment,
  { hasPartner }: ChildFamily,
): void {
  const former = form.controls.socialSecurity.controls.attachment.value;
  if (code === 'NULL' && former.NULL) return;
  const chosen = code === 'NULL' ? nobody : { ...former, NULL: false, [code]: !former[code] };
  const attachment = chosen.A && chosen.C && hasPartner ? { ...chosen, M: false } : chosen;
  form.controls.anyAttachmentTouched.setValue(true, { emitEvent: false });
  attach(form, attachment);
}

type Insurance = Pick<ChildFields['value'], 'cam' | 'alsacemoselle'> & { number: string };
const unknown: Insurance = { number: '', cam: { number: '' }, alsacemoselle: null };
/** What was said of each choice, whose number and fund are somebody else's. */
const answers = new WeakMap<ChildFields, Map<string, Insurance>>();

/** Asks for number and fund anew, or brings back those of a choice that was there before. */
function attach(form: ChildFields, attachment: Attachment): void {
  const { controls } = form;
  const { socialSecurity: former, cam, alsacemoselle } = form.getRawValue();
  const said = answers.get(form) ?? new Map<string, Insurance>();
  answers.set(form, said);
  said.set(JSON.stringify(former.attachment), { number: former.number, cam, alsacemoselle });
  const own = said.get(JSON.stringify(attachment)) ?? unknown;
  ask(controls.socialSecurity.controls.number, false, own.number);
  ask(controls.cam, false, own.cam);
  ask(controls.alsacemoselle, false, own.alsacemoselle);
  controls.socialSecurity.controls.attachment.setValue(attachment);
}
