/** Families of acts of the spending analysis. */
export type ActFamily =
  'Dentaire' | 'Hospitalisation' | 'MedecineDeVille' | 'Optique' | 'Pharmacie' | 'Autres';

/**
 * One kind of care with its price. The member is left with cost minus social minus plan, 3000 -
 * 1900 - 900 = 200 cents for the generalist, so social and plan together must not exceed cost or
 * the remainder turns negative.
 */
export interface ActType {
  category: string;
  label: string;
  family: ActFamily;
  /** Cents: what the care costs, and what social security and the plan pay of it. */
  cost: number;
  social: number;
  plan: number;
  /** How often it occurs beside the others. */
  weight: number;
  /** The plan pays the professional, the member advances nothing. */
  thirdParty?: boolean;
  /** When only children or only adults have it. */
  only?: 'children' | 'adults';
}

/**
 * These bases are spread into the acts below. The "as const" keeps the family a literal type;
 * widened to string, it would no longer fit ActFamily.
 */
const town = { family: 'MedecineDeVille' } as const;
const specialist = { ...town, category: 'Consultation spécialiste' };
const chemist = { family: 'Pharmacie', category: 'Pharmacie' } as const;
const dentist = { family: 'Dentaire', category: 'Dentaire' } as const;
const optician = { family: 'Optique', category: 'Optique' } as const;
const other = { family: 'Autres' } as const;

/**
 * Spreading place after category lets it replace the default, which is the label. The label, the
 * amounts and the weight come last and win over any that place holds.
 */
const act = (
  place: Pick<ActType, 'family'> & Partial<ActType>,
  label: string,
  [cost, social, plan]: [number, number, number],
  weight: number,
): ActType => ({ category: label, ...place, label, cost, social, plan, weight });

export const generalist = act(
  { ...town, category: 'Consultation' },
  'Consultation généraliste',
  [3000, 1900, 900],
  12,
);
/**
 * Paid to the member here, as thirdParty is unset; the catalogue below holds a copy that is paid
 * to the professional.
 */
export const glasses = act(optician, 'Monture et verres', [31900, 9, 21391], 1);
export const osteopath = act(
  { ...other, category: 'Ostéopathie', only: 'adults' },
  "Séance d'ostéopathie",
  [6000, 0, 4000],
  2,
);

/**
 * inventReimbursements draws from this list by weight. The weights add up to 56, so the
 * generalist's 12 come up in about 21 draws of 100; a family without children loses the 6 of the
 * children's act and draws from 50. A new act or weight therefore changes the invented histories.
 */
export const actCatalogue: ActType[] = [
  generalist,
  act({ ...specialist, only: 'adults' }, 'Consultation dermatologue', [5400, 1900, 3000], 4),
  act({ ...specialist, only: 'children' }, 'Consultation pédiatre', [3500, 2250, 1050], 6),
  act(
    { ...town, category: 'Analyse médicale', thirdParty: true },
    'Analyses de sang',
    [3860, 2316, 1544],
    3,
  ),
  act({ ...town, category: 'Imagerie médicale' }, 'Radiographie', [4788, 3252, 1436], 2),
  act({ ...town, category: 'Auxiliaire médical' }, 'Séance de kinésithérapie', [1613, 868, 645], 6),
  act({ ...chemist, thirdParty: true }, 'Médicaments à 65 %', [1840, 1096, 644], 7),
  act(chemist, 'Médicaments à 30 %', [620, 86, 434], 3),
  act(chemist, 'Vaccin', [2574, 1673, 901], 2),
  act(dentist, 'Détartrage', [4338, 2603, 1735], 3),
  act({ ...dentist, only: 'adults' }, 'Couronne céramique', [54000, 7200, 42800], 1),
  act({ ...optician, only: 'adults' }, 'Lentilles', [9800, 0, 8000], 1),
  { ...glasses, thirdParty: true },
  act(
    { family: 'Hospitalisation', category: 'Hospitalisation', thirdParty: true },
    'Chambre particulière',
    [7500, 0, 6000],
    1,
  ),
  osteopath,
  act({ ...other, category: 'Prévention et médecines douces' }, 'Diététicien', [5000, 0, 2500], 1),
  act(
    { ...other, category: 'Transport médicalisé', thirdParty: true },
    'Ambulance',
    [8730, 4774, 3256],
    1,
  ),
];
