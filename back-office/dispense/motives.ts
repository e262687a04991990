/**
 * Lists the motives for an exemption together with the questions or documents that each one calls
 * for. The helpers `declaration` and `proof` build the type and lines of a motive, which are
 * spread into its entry. Both exports come from that one list, so every label has a definition
 * under the same code.
 */
type YesOrNo = 'O' | 'N';

/** What a motive asks for. */
interface Line {
  /** A declaration, a proof, or the employer's certificate. */
  typeCode: 'DECL' | 'JUST' | 'ATTE';
  periodiciteTypeDispense: string;
  presenceDateEcheance: YesOrNo;
  /**
   * The three optional questions are set by `declaration`; lines made by `line` alone leave them
   * out.
   */
  presenceCompagnie?: YesOrNo;
  presenceContrat?: YesOrNo;
  presenceAnienneSociete?: YesOrNo;
  /**
   * Empty where the line names no particular document.
   */
  libelle: string;
}

interface Motive {
  codeMotif: string;
  libelle: string;
  definition: string;
  type: 'D911' | 'R242';
  lines: Line[];
}

const line = (typeCode: Line['typeCode'], presenceDateEcheance: YesOrNo, libelle = ''): Line => ({
  typeCode,
  periodiciteTypeDispense: 'DI1',
  presenceDateEcheance,
  libelle,
});

/** The present insurer, its contract, who provides the cover, and until when. */
const declaration = (
  presenceCompagnie: YesOrNo,
  presenceContrat: YesOrNo,
  presenceAnienneSociete: YesOrNo,
  presenceDateEcheance: YesOrNo,
): Pick<Motive, 'type' | 'lines'> => ({
  type: 'D911',
  lines: [
    {
      ...line('DECL', presenceDateEcheance),
      presenceCompagnie,
      presenceContrat,
      presenceAnienneSociete,
    },
  ],
});

/**
 * The type comes from this helper and not from the lines. That is how "EMB" can ask for a
 * declaration and still be "R242": it takes only the `lines` of `declaration`, and so loses its
 * "D911".
 */
const proof = (...lines: Line[]): Pick<Motive, 'type' | 'lines'> => ({ type: 'R242', lines });

/** Among them there is one for each set of questions that the application can ask. */
const motives: Motive[] = [
  {
    codeMotif: 'CMC',
    libelle: 'Couverture par la mutuelle de mon conjoint',
    definition:
      'La mutuelle d’entreprise de votre conjoint vous couvre aussi, et votre adhésion y est obligatoire.',
    ...declaration('O', 'O', 'O', 'N'),
  },
  {
    codeMotif: 'CIE',
    libelle: 'Contrat individuel jusqu’à son échéance',
    definition:
      'À votre embauche, vous aviez déjà une mutuelle individuelle. Vous pouvez la garder jusqu’à son échéance annuelle.',
    ...declaration('O', 'O', 'O', 'O'),
  },
  {
    codeMotif: 'CSS',
    libelle: 'Complémentaire santé solidaire',
    definition: 'Vous bénéficiez de la Complémentaire santé solidaire, avec ou sans participation.',
    ...declaration('N', 'O', 'N', 'N'),
  },
  {
    codeMotif: 'VSA',
    libelle: 'Contrat très court avec versement santé',
    definition:
      'Votre contrat dure moins de trois mois, et votre employeur participe à votre mutuelle par le versement santé.',
    ...declaration('N', 'N', 'N', 'N'),
  },
  {
    codeMotif: 'CDD',
    libelle: 'Contrat de travail de moins de douze mois',
    definition: 'Votre contrat dure moins de douze mois, et vous avez déjà une mutuelle.',
    ...proof(line('JUST', 'O', 'ATTESTATION DE VOTRE ASSUREUR')),
  },
  {
    codeMotif: 'TPS',
    libelle: 'Temps partiel',
    definition: 'Votre cotisation dépasserait 10 % de votre salaire brut.',
    ...proof(line('ATTE', 'N')),
  },
  {
    codeMotif: 'EMB',
    libelle: 'Embauche avant la mise en place de la mutuelle',
    definition: 'Vous étiez dans l’entreprise avant qu’elle ne mette en place sa mutuelle.',
    ...proof(...declaration('N', 'N', 'N', 'O').lines),
  },
];

/**
 * Here `code` inside `type` is the legal type, such as "D911", and the motive's own code is
 * `codeMotif`. The lines go out as they are, so their field names are part of the answer.
 */
export const dispenseLabels = motives.map(({ codeMotif, libelle, type: code, lines }) => ({
  codeMotif,
  libelle,
  type: [{ code, libelleJustificatif: lines }],
}));

/**
 * Here `code` is the motive's code, such as "CMC", and `type` is a plain string instead of a list.
 */
export const dispenseDefinitions = motives.map(({ codeMotif: code, type, definition }) => ({
  code,
  type,
  definition,
}));
