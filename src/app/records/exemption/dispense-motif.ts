import { capitalizeFirstLetter } from '@app/core/reference/texts';

/** A reason for not joining the company's plan, and what it asks of the employee. */
export interface DispenseMotif {
  codeMotif: string;
  libelle: string;
  /** "D911" a declaration, "R242" a proof. */
  type?: string;
  periodiciteTypeDispense?: string;
  /** The employer's certificate has to be filled in and sent. */
  hasAttestation?: boolean;
  /** Until when the present cover lasts. */
  hasCoverageEnd?: boolean;
  /** Who provides the present cover; these three are only there for a declaration. */
  hasCompany?: boolean;
  hasContract?: boolean;
  hasOldCompany?: boolean;
  /** Proofs to send. */
  attachmentLabelList?: { name: string }[];
}

interface ProofLine {
  typeCode?: string;
  periodiciteTypeDispense?: string;
  presenceDateEcheance?: string;
  presenceCompagnie?: string;
  presenceContrat?: string;
  presenceAnienneSociete?: string;
  libelle?: string;
}

interface MotifType {
  code?: string;
  libelleJustificatif?: ProofLine[];
}

/** The gateway's entry of a motive. */
export interface MotifAnswer {
  codeMotif: string;
  libelle?: string;
  type?: MotifType[];
}

/** Motives without a label are not offered. */
export function readMotives(answer: MotifAnswer[] = []): DispenseMotif[] {
  return answer.flatMap(({ codeMotif, libelle, type = [] }) =>
    libelle
      ? [Object.assign({ codeMotif, libelle }, ...type.filter(({ code }) => code).map(readType))]
      : [],
  );
}

/** Of several types the last one holds. */
function readType({ code, libelleJustificatif: lines = [] }: MotifType): Partial<DispenseMotif> {
  const declaration = lines.findLast(({ typeCode }) => typeCode === 'DECL');
  return {
    type: code,
    periodiciteTypeDispense: lines[0]?.periodiciteTypeDispense || 'DI1',
    hasAttestation: lines.some(({ typeCode }) => typeCode === 'ATTE'),
    hasCoverageEnd: lines[0]?.presenceDateEcheance === 'O',
    ...(declaration && {
      hasCompany: declaration.presenceCompagnie !== 'N',
      hasContract: declaration.presenceContrat !== 'N',
      hasOldCompany: declaration.presenceAnienneSociete !== 'N',
    }),
    attachmentLabelList: lines
      .filter(({ typeCode }) => typeCode === 'JUST')
      .map(({ libelle }) => ({ name: capitalizeFirstLetter(libelle) })),
  };
}
