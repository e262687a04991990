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

const company = (
  number: string,
  nom: string,
  motcleHierarchie = 'WEB-STD',
  type = '87',
): Company => ({
  id: `0000000${number}`,
  nom,
  motcleHierarchie,
  idSweb: `${number}00`,
  nomSweb: nom.toUpperCase(),
  type,
  repertoireHierarchie: `entreprise-${number}`,
});

export const companies = [
  company('412', 'Atelier du Nord'),
  company('413', "L'Horizon & Fils", 'WEB-STD', '85'),
  company('414', 'Alizés Conseil', 'WEB-VIP'),
];

/** Has its disability and death cover here, and its health costs elsewhere. */
export const pensionOnlyCompany = company('415', 'Verrerie des Dunes');

/** The first company is the employer of every sample member. */
export const [employer] = companies;

/** How a company has set up its space; field names as in the gateway's answer. */
export function settingsOf({ id, motcleHierarchie }: Company) {
  const isPensionOnly = id === pensionOnlyCompany.id;
  return {
    'top-survalid': id === companies[1].id ? 'N' : 'O',
    isFm: !isPensionOnly,
    isPrev: motcleHierarchie !== 'WEB-VIP',
    dispenseActive: isPensionOnly ? 'N' : 'O',
  };
}
