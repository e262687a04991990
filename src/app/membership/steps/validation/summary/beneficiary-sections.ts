/*
 * Turns an enrolled partner or child into the sections of the membership summary.
 * `partnerSections` and `childSections` list candidate sections and lines, where a part that does
 * not apply is false, null or '', and pass them through `known`, which drops those. Titles and
 * labels stay translation keys, while sentences are translated here through `settings.words`.
 * Nothing is stored between calls, so the results can be recomputed whenever the inputs change.
 */
import { countryName } from '@app/core/address/country-table';
import { childrenAttachments, childrenStatuses } from '@app/core/reference/code-lists';
import { isMajor } from '@app/core/reference/dates';
import type {
  MembershipBeneficiary,
  MembershipChild,
  MembershipPartner,
  MembershipUser,
} from '@app/records/enrolment/membership-user';
import {
  fundLine,
  gender,
  known,
  line,
  phoneText,
  schemeLine,
  sentence,
  streetLines,
} from './summary-lines';
import type { SummaryLine, SummarySection, SummarySettings } from './summary-section';

const texts = 'membership.stepValidation.beneficiary';

/** Those to whom a child may be attached. */
export interface Parents {
  user: MembershipUser;
  partner?: MembershipPartner;
}

/** "Ma conjointe", "Mon fils": a translation key. */
export function relation(person: MembershipBeneficiary): string {
  // Type 'C' is the partner and anything else counts as a child, so a female partner gives a key
  // ending in `label.partner.female`.
  const role = person.type === 'C' ? 'partner' : 'children';
  return `${texts}.label.${role}.${gender(person)}`;
}

export function partnerSections(
  partner: MembershipPartner,
  user: MembershipUser,
  settings: SummarySettings,
): SummarySection[] {
  const { hasMutuelle } = partner.civility;
  const { attachment, numberFormatted } = partner.socialSecurity;
  // The answer becomes the last part of the key, so false has a sentence of its own. For
  // `hasMutuelle` the pattern below first makes sure of '0' or '1'; otherwise nothing is said of
  // it.
  const about = (key: string, answer: boolean) =>
    sentence(settings.words(`${texts}.${key}.${gender(partner)}.${answer}`));
  return known([
    { lines: civilityLines(partner) },
    addressSection(partner, user, settings),
    contactSection(partner, partner.contact.email),
    settings.hasFunds && {
      title: `${texts}.cam.title`,
      lines: known([
        /^[01]$/.test(hasMutuelle) && about('cam.hasMutuelle', hasMutuelle === '1'),
        about('socialSecurity.rattachment.partner', attachment),
        line(`${texts}.socialSecurity.number`, numberFormatted),
        fundLine(partner.cam, settings),
        schemeLine(partner, settings),
      ]),
    },
  ]);
}

export function childSections(
  child: MembershipChild,
  parents: Parents,
  settings: SummarySettings,
  today = new Date(),
): SummarySection[] {
  const { birthdate, status } = child.civility;
  // Somebody of age who is not covered under the insured's number speaks for themselves.
  const isIndependent = isMajor(birthdate, today) && !child.socialSecurity.attachment.A;
  // A status code absent from the table gives undefined, and the line is then left out rather than
  // shown without a value.
  const statusText = childrenStatuses[status as keyof typeof childrenStatuses];
  const shownStatus = isIndependent && statusText && settings.words(statusText);
  return known([
    {
      lines: known([
        ...civilityLines(child),
        shownStatus && line(`${texts}.civility.status`, shownStatus),
      ]),
    },
    addressSection(child, parents.user, settings),
    contactSection(child, isIndependent ? child.contact.email : ''),
    settings.hasFunds && {
      title: `${texts}.socialSecurity.title`,
      lines: childFundLines(child, parents, settings),
    },
  ]);
}

function civilityLines({ civility }: MembershipBeneficiary): SummaryLine[] {
  return [
    line(`${texts}.civility.lastname`, civility.lastname),
    line(`${texts}.civility.firstname`, civility.firstname),
    line(`${texts}.civility.birthdate`, civility.birthdateFormatted),
  ];
}

/** Only of those who live elsewhere. */
function addressSection(
  { address }: MembershipBeneficiary,
  user: MembershipUser,
  { language }: SummarySettings,
) {
  // The addresses are compared as JSON text, so they count as the same when they have the same
  // fields in the same order. One differing field is enough to show the whole address.
  if (!address || JSON.stringify(address) === JSON.stringify(user.address)) return null;
  const { zipcode, city, country } = address;
  const lines = [...streetLines(address), zipcode, city, countryName(country, language)];
  return { title: `${texts}.address.title`, lines: [line(`${texts}.address.address`, ...lines)] };
}

function contactSection({ contact }: MembershipBeneficiary, email: string) {
  const mobile = phoneText(contact.mobileCountry, contact.mobileFormatted);
  const lines = known([
    email && line(`${texts}.contact.email`, email),
    mobile && line(`${texts}.contact.mobile`, mobile),
  ]);
  return lines.length > 0 && { title: `${texts}.contact.title`, lines };
}

/** A child has the number and the fund of the parent under whom it is covered. */
function childFundLines(child: MembershipChild, parents: Parents, settings: SummarySettings) {
  const { A, C, M } = child.socialSecurity.attachment;
  const { user, partner } = parents;
  const { words } = settings;
  // With A and C both set, the insured is the holder. With C alone it is the partner, or undefined
  // when none is enrolled, and then the child's own number and fund are used.
  const byPartner = C ? partner : undefined;
  const holder = A ? user : byPartner;
  const { socialSecurity, cam } = holder ?? child;
  // The first match wins: A, C and M together give `word.andYourPartner`, A and M give
  // `word.andOtherPerson`.
  const second = (A && C && 'word.andYourPartner') || (M && 'word.andOtherPerson');
  const first = holder
    ? `${words(holder.type === 'A' ? 'word.myself' : relation(holder))}, ${holder.civility.fullname}`
    : // A partner who is not enrolled has no name here.
      C && words(childrenAttachments.C);
  // M alone leaves `first` without a value, so no attachment line is written even though `second`
  // has a word.
  const attachment = first && [first, ...(second ? [words(second)] : [])];
  return known([
    attachment && line(`${texts}.socialSecurity.attachment.${gender(child)}`, attachment.join(' ')),
    socialSecurity.numberFormatted &&
      line(`${texts}.socialSecurity.number`, socialSecurity.numberFormatted),
    fundLine(cam, settings),
    schemeLine(child, settings),
  ]);
}
