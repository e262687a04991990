/*
 * Checks which questions follow from a motive, and whether the form built from them is valid while
 * still empty.
 */
import type { DispenseMotif } from '@app/records/exemption/dispense-motif';
import { dispenseFields, questionsOf } from './dispense-fields';

const labels = { attachmentLabelList: [{ name: 'Attestation' }] };

// The type decides which flags count: D911 ignores the attachment labels, and R242 ignores
// hasCompany. For R242 either hasAttestation or a label that is not missing leads to the proof.
it.each<[Partial<DispenseMotif>, string[]]>([
  [{ type: 'D911', hasCompany: true, hasContract: true }, ['company', 'contract']],
  [{ type: 'D911', hasOldCompany: true, hasCoverageEnd: true }, ['employee', 'coverageEnd']],
  [{ type: 'D911', ...labels }, []],
  [{ type: 'R242', hasCoverageEnd: true, ...labels }, ['coverageEnd', 'proof']],
  [{ type: 'R242', hasAttestation: true, hasCompany: true }, ['proof']],
  [{ type: 'R242', attachmentLabelList: [] }, []],
])('%o asks for %o', (motif, expected) => {
  const asked = questionsOf(motif);
  // Keeps the names whose flag is set, in the order of the object's keys, so the expected lists
  // follow that order.
  expect(Object.keys(asked).filter((name) => asked[name as keyof typeof asked])).toEqual(expected);
  // A form that asks for nothing that is required can be sent as it is.
  const isOpen = !asked.company && !asked.employee && !asked.coverageEnd;
  // The contract and the proof do not count here: the R242 row that asks for the proof alone is
  // valid from the start.
  expect(dispenseFields(asked).valid).toBe(isOpen);
});
