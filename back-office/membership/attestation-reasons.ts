/*
 * Holds the reasons a family can give for its plan, grouped by composition, and the table of
 * accepted proofs. The routes send both out as they stand, while findReason turns the id that
 * comes back into the reason to store.
 */
import type {
  AttestationReason,
  FamilyComposition,
} from '../../src/app/records/enrolment/membership-record.ts';

/** Why a family may choose its plan; a single person needs no reason. */
export const attestationReasons: Record<FamilyComposition, AttestationReason[]> = {
  ALONE: [],
  WITH_PARTNER: [
    { id: 21, motif: 'Mon conjoint n’a pas de mutuelle obligatoire' },
    { id: 22, motif: 'Mon conjoint est couvert par ailleurs', withCoverageSupportingDoc: true },
  ],
  WITH_CHILDREN: [{ id: 31, motif: 'Mes enfants sont à ma charge' }],
  WITH_PARTNER_AND_CHILDREN: [
    { id: 41, motif: 'Toute ma famille est à ma charge' },
    { id: 42, motif: 'Mon conjoint est couvert par ailleurs', withCoverageSupportingDoc: true },
  ],
};

/**
 * Ids are numbers here and text in a query, hence the String; a missing id matches nothing and
 * gives null. The default is spread first, so a reason's own `true` wins, and the caller gets a
 * copy rather than the shared entry.
 */
export function findReason(id?: string): AttestationReason | null {
  const reason = Object.values(attestationReasons)
    .flat()
    .find((candidate) => String(candidate.id) === id);
  return reason ? { withCoverageSupportingDoc: false, ...reason } : null;
}

/** The cases in which another cover counts, and what proves it. */
export const attestationTable = {
  headers: [{ value: 'Situation' }, { value: 'Justificatif à fournir' }],
  rows: [
    [
      { rowId: 101, value: 'Couverture obligatoire de l’employeur du conjoint', rowSpan: 1 },
      { rowId: 101, value: 'Attestation de l’employeur', rowSpan: 1 },
    ],
    [
      { rowId: 102, value: 'Complémentaire santé solidaire', rowSpan: 1 },
      { rowId: 102, value: 'Attestation de droits', rowSpan: 1 },
    ],
  ],
};
