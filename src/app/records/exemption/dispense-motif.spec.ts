import { readMotives } from './dispense-motif';

const motive = (...type: object[]) => ({ codeMotif: 'CMC', libelle: 'Couvert', type });

it.each([
  [
    'a declaration',
    motive({
      code: 'D911',
      libelleJustificatif: [{ typeCode: 'DECL', presenceCompagnie: 'O', presenceContrat: 'N' }],
    }),
    {
      type: 'D911',
      periodiciteTypeDispense: 'DI1',
      hasCompany: true,
      hasContract: false,
      hasOldCompany: true,
    },
  ],
  [
    'a proof',
    motive({
      code: 'R242',
      libelleJustificatif: [
        { typeCode: 'JUST', libelle: 'ATTESTATION DE DROITS', presenceDateEcheance: 'O' },
        { typeCode: 'ATTE' },
      ],
    }),
    {
      hasAttestation: true,
      hasCoverageEnd: true,
      attachmentLabelList: [{ name: 'Attestation de droits' }],
    },
  ],
  [
    'a type without lines',
    motive({ code: 'R242' }, { code: '' }),
    { type: 'R242', hasCoverageEnd: false },
  ],
])('reads %s', (_name, answer, expected) => {
  expect(readMotives([answer, { codeMotif: 'X' }])).toMatchObject([expected]);
});
