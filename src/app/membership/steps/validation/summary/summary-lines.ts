/*
 * Builds the lines shared by the summaries of the employee and of the beneficiaries. Functions for
 * parts that may not apply return false or '', which callers sieve out with `known`, while `line`
 * applies the same sieve to its values.
 */
import { AppConstants } from '@app/core/reference/app-constants';
import type { EnrolmentPerson } from '@app/records/enrolment/membership-user';
import type { PostalAddress } from '@app/records/member/member-user';
import type { SummaryLine, SummarySettings } from './summary-section';

const texts = 'membership.stepValidation.beneficiary';
const scheme = 'membership.stepIdentity.form.alsacemoselle';

export function line(label: string, ...value: (string | undefined)[]): SummaryLine {
  return { label, value: known(value) };
}

export const sentence = (text: string): SummaryLine => ({ value: [text] });

/** Leaves out what does not apply to a person. */
export function known<Item>(items: (Item | false | '' | null | undefined)[]): Item[] {
  return items.filter((item): item is Item => !!item);
}

export function gender({ civility }: Pick<EnrolmentPerson, 'civility'>): 'male' | 'female' {
  // Any type other than the male constant gives 'female'.
  return civility.type === AppConstants.CIVILITY_TYPE_MALE ? 'male' : 'female';
}

export function phoneText(country: string, number: string): string {
  // An empty number returns '', so that no country prefix is shown on its own.
  return number && `+${country} ${number}`;
}

export function streetLines({ number, street, label, street2 }: PostalAddress): string[] {
  return [`${number} ${street}`.trim(), label, street2];
}

export function fundLine(
  { number, numberFormatted }: EnrolmentPerson['cam'],
  { fundNames }: SummarySettings,
): SummaryLine | '' {
  // The name is looked up by the raw code, such as '01751', while the formatted '01 751' is what
  // is shown.
  return numberFormatted && line(`${texts}.cam.number`, numberFormatted, fundNames[number]);
}

/** Whether the scheme of Alsace and Moselle applies. */
export function schemeLine(
  { alsacemoselle }: EnrolmentPerson,
  { isBenefitsUser, words }: SummarySettings,
): SummaryLine | false {
  // The text 'false' is truthy and passes this test, so a "no" has its line too; an empty value
  // drops it.
  if (isBenefitsUser || !alsacemoselle) return false;
  return line(`${scheme}.recap`, words(`${scheme}.${alsacemoselle}`));
}
