import { getZephDate } from '@app/core/reference/dates';
import type { MembershipUserPayload } from '@app/records/enrolment/membership-user';
import type { FamilyAtLaw } from './membership-user-document-service';

/** The family as the documents that it has to provide depend on it. */
export function familyAtLaw({ user, beneficiaryList }: MembershipUserPayload): FamilyAtLaw {
  const nameOf = ({ civility }: { civility: { lastname: string } }) =>
    civility.lastname.toLowerCase();
  const partner = beneficiaryList.find(({ type }) => type === 'C');
  const children = beneficiaryList.filter((person) => person.type !== 'C');
  return {
    situation: user.civility.situation,
    // Until the partner has a name, nothing says that it differs.
    memeNom: !partner || !nameOf(partner) || nameOf(partner) === nameOf(user),
    enfantList: children.map(({ civility }) => ({
      dateDeNaissance: getZephDate(civility.birthdate || null),
      statut: civility.status,
    })),
  };
}
