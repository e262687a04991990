import type { MembershipUserPayload } from '@app/records/enrolment/membership-user';

/** Added to the record by the application, at some loads or in the language of the moment. */
const surroundings = new Set(['company', 'frequenceFormatted', 'welcomeMessage']);

/** Whether two loads of an enrolment say the same. */
export function isSameEnrolment(one: MembershipUserPayload, other: MembershipUserPayload): boolean {
  const text = (enrolment: MembershipUserPayload) =>
    JSON.stringify(enrolment, (key, value: unknown) => (surroundings.has(key) ? undefined : value));
  return text(one) === text(other);
}
