import type { FamilyComposition, MembershipRecord } from './membership-record';

export type Composition = 'nobody' | 'partner' | 'children' | 'partnerAndChildren';

interface CompositionFacts {
  /** In the back office, and among the reasons that a company accepts. */
  name: FamilyComposition;
  hrLabel: string;
  partner: boolean;
  children: boolean;
}

/** Whom an enrolment may cover, in the order of the choice. */
export const compositions: Record<Composition, CompositionFacts> = {
  nobody: { name: 'ALONE', hrLabel: 'Assuré(e) seul(e)', partner: false, children: false },
  partner: {
    name: 'WITH_PARTNER',
    hrLabel: 'Assuré(e) + conjoint(e)',
    partner: true,
    children: false,
  },
  children: {
    name: 'WITH_CHILDREN',
    hrLabel: 'Assuré(e) + enfants(s)',
    partner: false,
    children: true,
  },
  partnerAndChildren: {
    name: 'WITH_PARTNER_AND_CHILDREN',
    hrLabel: 'Assuré(e) + conjoint(e) + enfant(s)',
    partner: true,
    children: true,
  },
};

/** That of the people who were saved: the back office is told of others too, when their prices are looked at. */
export function compositionOf(record: MembershipRecord): FamilyComposition {
  const hasChildren = record.beneficiaires.some(({ type }) => type.startsWith('E'));
  return compositions[compositionWith(hasPartner(record), hasChildren)].name;
}

export const hasPartner = ({ beneficiaires }: MembershipRecord): boolean =>
  beneficiaires.some(({ type }) => type === 'C');

export function compositionWith(partner: boolean, children: boolean): Composition {
  if (partner) return children ? 'partnerAndChildren' : 'partner';
  return children ? 'children' : 'nobody';
}
