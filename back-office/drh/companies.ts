/** Field names as in the back office's lists. */
export interface Company {
  id: string;
  nom: string;
  /** "WEB-VIP" marks a company of the expatriate edition. */
  motcleHierarchie: string;
  idSweb: string;
  nomSweb: string;
  type: string;
  repertoireHierarchie: string;
}

const company = (number: string, nom: string, motcleHierarchie: string): Company => ({
  id: `0000000${number}`,
  nom,
  motcleHierarchie,
  idSweb: `${number}00`,
  nomSweb: nom.toUpperCase(),
  type: '87',
  repertoireHierarchie: `entreprise-${number}`,
});

export const companies = [
  company('412', 'Atelier du Nord', 'WEB-STD'),
  company('413', "L'Horizon & Fils", 'WEB-STD'),
  company('414', 'Alizés Conseil', 'WEB-VIP'),
];

/** The first company is the employer of every sample member. */
export const [employer] = companies;
