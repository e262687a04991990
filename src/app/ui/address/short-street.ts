import { removeAccents } from '@app/core/reference/texts';

export const longestLine = 32;

/** As the post writes them. */
const shortWords: Record<string, string> = {
  ALLEE: 'ALL',
  AVENUE: 'AV',
  BOULEVARD: 'BD',
  CHEMIN: 'CHE',
  FAUBOURG: 'FG',
  IMPASSE: 'IMP',
  LOTISSEMENT: 'LOT',
  PASSAGE: 'PAS',
  PLACE: 'PL',
  PROMENADE: 'PROM',
  QUARTIER: 'QUA',
  RESIDENCE: 'RES',
  ROUTE: 'RTE',
  SQUARE: 'SQ',
  CAPITAINE: 'CNE',
  COLONEL: 'COL',
  COMMANDANT: 'CDT',
  DOCTEUR: 'DR',
  GENERAL: 'GAL',
  LIEUTENANT: 'LT',
  MARECHAL: 'MAL',
  PRESIDENT: 'PDT',
  PROFESSEUR: 'PR',
  SAINT: 'ST',
  SAINTE: 'STE',
};

/** Shortens usual words, the first ones first, until the street fits into its line. */
export function shortStreet(street: string): string {
  const words = street.split(' ');
  for (const [place, word] of words.entries()) {
    if (words.join(' ').length <= longestLine) break;
    words[place] = shortWords[removeAccents(word)] ?? word;
  }
  return words.join(' ');
}
