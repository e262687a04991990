/*
 * Builds the summary sections of the enrolling employee, choosing them by the edition and by
 * whether French funds apply. Optional sections and lines come as false or '' and are removed by
 * `known`. The lines for name, birth date, address, email and mobile are kept even without a
 * value, so their bare labels show what was not entered.
 */
import { countryName } from '@app/core/address/country-table';
import { situations } from '@app/core/reference/code-lists';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import type { PostalAddress } from '@app/records/member/member-user';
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

const texts = 'membership.stepValidation.identity';

/** What is known of the enrolling employee. */
export function insuredSections(user: MembershipUser, settings: SummarySettings): SummarySection[] {
  const { isBenefitsUser, hasFunds, words } = settings;
  const second = user.vip.address;
  // A second address counts once it has a city; `!!` turns an absent one into false, which `known`
  // removes.
  return known([
    { lines: civilityLines(user, settings) },
    { title: `${texts}.address.title`, lines: [addressLine(user.address, settings)] },
    isBenefitsUser &&
      !!second?.city && { title: 'my.secondAddress', lines: [addressLine(second, settings)] },
    { title: `${texts}.contact.title`, lines: contactLines(user, settings) },
    hasFunds && {
      title: `${texts}.socialSecurity.title`,
      lines: known([
        fundLine(user.cam, settings),
        sentence(words(`${texts}.socialSecurity.teletransmission.${user.cam.teletransmission}`)),
        schemeLine(user, settings),
      ]),
    },
  ]);
}

function civilityLines(
  { civility, hasPartner }: MembershipUser,
  { words }: SummarySettings,
): SummaryLine[] {
  // A code that is not in `situations` leaves the line with its label and no value, as `line`
  // drops the undefined.
  const situation = situations[civility.situation as keyof typeof situations];
  return known([
    line(`${texts}.civility.lastname`, civility.lastname),
    line(`${texts}.civility.firstname`, civility.firstname),
    line(`${texts}.civility.birthdate`, civility.birthdateFormatted),
    hasPartner && line(`${texts}.civility.familySituation`, situation && words(situation)),
  ]);
}

function addressLine(
  address: PostalAddress | undefined,
  { language }: SummarySettings,
): SummaryLine {
  // Postcode and city share one line, and the trim matters when the postcode is empty: ' LONDON'
  // becomes 'LONDON'. Without any address the line still appears, with its label alone.
  const lines = address && [
    ...streetLines(address),
    `${address.zipcode} ${address.city}`.trim(),
    countryName(address.country, language),
  ];
  return line(`${texts}.address.address`, ...(lines ?? []));
}

function contactLines(user: MembershipUser, settings: SummarySettings): SummaryLine[] {
  const { email, alertSms, ...contact } = user.contact;
  const otherPhone = phoneText(contact.phoneCountry, contact.phoneFormatted);
  return known([
    line(`${texts}.contact.emailAddress`, email),
    line(`${texts}.contact.mobile`, phoneText(contact.mobileCountry, contact.mobileFormatted)),
    otherPhone && line(`${texts}.contact.phone`, otherPhone),
    !settings.isBenefitsUser &&
      sentence(settings.words(`${texts}.contact.sms.${gender(user)}.${alertSms}`)),
  ]);
}
