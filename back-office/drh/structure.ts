import { companies, pensionOnlyCompany } from './companies.ts';

/** A level of a company's structure; field names as in the back office's lists. */
export interface Level {
  /** Begins with the identifier of the firm that it belongs to. */
  idStructure: string;
  libelleStructure: string;
  /** "87" a firm, "88" the lowest level. */
  type: string;
  /** Employees must belong to this level or one below it. */
  nivAdhMin: string;
  /** Salary period and deductible, on the lowest levels of the disability cover. */
  salaire?: string;
  franchise?: string;
  children: Level[];
}

const level = (
  idStructure: string,
  libelleStructure: string,
  type: string,
  children: Level[] = [],
  nivAdhMin = '',
): Level => ({ idStructure, libelleStructure, type, nivAdhMin, children });

const lowest = (id: string, name: string) => level(id, name, '88');
const product = (id: string, name: string, salaire: string, franchise: string): Level => ({
  ...level(id, name, '88'),
  salaire,
  franchise,
});

const categories = (id: string) => [
  lowest(`${id}1`, 'CADRES'),
  lowest(`${id}2`, 'EMPLOYES ET OUVRIERS'),
];
const site = (id: string, name: string) => level(id, name, '31', categories(id), 'O');

const [atelier, horizon, alizes] = companies;

/** First levels, by company and domain: "11" health costs, "12" disability and death. */
const structures: Record<string, Partial<Record<string, Level[]>>> = {
  [atelier.id]: {
    11: [
      level(atelier.idSweb, atelier.nomSweb, '87', [
        site('412001', 'ATELIER LILLE'),
        site('412002', 'ATELIER ARRAS'),
        level('412003', 'DEPOT DE LENS', '31', [], 'O'),
      ]),
    ],
    12: [
      level(atelier.idSweb, atelier.nomSweb, '87', [
        product('412008', 'PREVOYANCE CADRES', '01', 'F'),
        product('412009', 'PREVOYANCE NON CADRES', '4T', 'R'),
      ]),
    ],
  },
  [horizon.id]: {
    11: [
      level('41310', 'HORIZON PARIS', '87', [
        site('413101', 'PARIS BERCY'),
        site('413102', 'PARIS MONTROUGE'),
      ]),
      level('41320', 'HORIZON LYON', '87', [site('413201', 'LYON PART-DIEU')]),
    ],
    12: [
      level('41310', 'HORIZON PARIS', '87', [
        product('413108', 'PREVOYANCE CADRES', '01', 'F'),
        product('413109', 'PREVOYANCE ETAM', '99', 'F'),
      ]),
      level('41320', 'HORIZON LYON', '87', [
        product('413208', 'PREVOYANCE ENSEMBLE DU PERSONNEL', '4T', 'R'),
      ]),
    ],
  },
  [alizes.id]: {
    11: [level(alizes.idSweb, alizes.nomSweb, '87', categories('414001'))],
  },
  [pensionOnlyCompany.id]: {
    12: [
      level(pensionOnlyCompany.idSweb, pensionOnlyCompany.nomSweb, '87', [
        product('415008', 'PREVOYANCE ENSEMBLE DU PERSONNEL', '01', 'F'),
      ]),
    ],
  },
};

export const firstLevels = (companyId: string, domain = '11'): Level[] => {
  const structure = structures[companyId] ?? {};
  return structure[domain] ?? Object.values(structure)[0] ?? [];
};

/** The level of that identifier, wherever it stands in the company. */
export function findLevel(companyId: string, id: string, domain = '11'): Level | undefined {
  const find = (levels: Level[]): Level | undefined => {
    for (const candidate of levels) {
      const found = candidate.idStructure === id ? candidate : find(candidate.children);
      if (found) return found;
    }
    return undefined;
  };
  return find(firstLevels(companyId, domain));
}

/** The firms of a company: every employee belongs to one of them. */
export const firmsOf = (companyId: string): Level[] =>
  firstLevels(companyId).filter(({ type }) => type === '87');
