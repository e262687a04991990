/**
 * Holds the towns, streets and health fund of a few postcodes, as the table behind the address and
 * fund lookups. It is read both ways: by postcode for towns, streets and the fund's code, and by
 * fund code for the fund's label.
 */
interface Place {
  cities: string[];
  /**
   * These belong to the postcode, not to one town: the five towns of 01170 share a single list.
   */
  streets: string[];
  /**
   * Codes have to stay unique, since the lookup by code takes the first match.
   */
  fund: { code: string; label: string };
}

const fund = (code: string, label: string) => ({ code, label });

/** A few postcodes; any other one has no town. */
export const places: Record<string, Place> = {
  '75012': {
    cities: ['Paris'],
    streets: ['Rue des Lilas', 'Rue de Reuilly', 'Avenue Daumesnil', 'Boulevard de Bercy'],
    fund: fund('751', 'CPAM DE PARIS'),
  },
  '69002': {
    cities: ['Lyon'],
    streets: ['Quai Saint-Antoine', 'Rue Mercière', 'Place Bellecour'],
    fund: fund('691', 'CPAM DU RHONE'),
  },
  '44000': {
    cities: ['Nantes'],
    streets: ['Allée des Tanneurs', 'Rue Crébillon', 'Quai de la Fosse'],
    fund: fund('441', 'CPAM DE LOIRE ATLANTIQUE'),
  },
  '59000': {
    cities: ['Lille'],
    streets: ['Rue des Artisans', 'Rue Nationale', 'Place aux Oignons'],
    fund: fund('591', 'CPAM DES FLANDRES'),
  },
  '42000': {
    cities: ['Saint-Étienne'],
    streets: ['Rue des Martyrs de Vingré', 'Place Jean-Jaurès'],
    fund: fund('421', 'CPAM DE LA LOIRE'),
  },
  '01170': {
    cities: ['Cessy', 'Chevry', 'Échenevex', 'Gex', 'Vesancy'],
    streets: ['Rue du Commerce', 'Rue de Genève', 'Chemin des Sources'],
    fund: fund('011', "CPAM DE L'AIN"),
  },
};
