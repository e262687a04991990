import { isValidDate } from '@app/core/reference/dates';
import { searchable } from '@app/core/reference/texts';
import { type ListSearch, plainNumber } from '@app/drh/table/list-search';
import { dayKey } from '@app/drh/table/sort-rows';
import type { SinisterListRow } from '../sinister-record';

/** The day as "YYYY-MM-DD"; empty when the back office wrote none that the calendar has. */
export const openingDay = ({ dateOuverture }: SinisterListRow): string =>
  isValidDate(dateOuverture.replaceAll('/', ''), false) ? dayKey(dateOuverture) : '';

/** The claims of a person, or the one with the number, that were opened in the period. */
export function searchClaims(
  rows: readonly SinisterListRow[],
  { term, startAt, endAt }: Pick<ListSearch, 'term' | 'startAt' | 'endAt'>,
): SinisterListRow[] {
  const name = searchable(term);
  return rows.filter((row) => {
    const [last, first] = [searchable(row.nom), searchable(row.prenom)];
    const isMeant =
      last.includes(name) ||
      `${last} ${first}`.startsWith(name) ||
      // A first name alone finds nobody.
      (name.startsWith(`${first} `) && `${first} ${last}`.startsWith(name)) ||
      String(row.numeroSinistre) === term ||
      plainNumber(row.numeroInsee) === term ||
      searchable(row.matricule) === name;
    const day = openingDay(row);
    const isInPeriod = (!startAt || day >= startAt) && (!endAt || (!!day && day <= endAt));
    return isMeant && isInPeriod;
  });
}

/** What the lists in the columns' titles leave; "all" leaves everything. */
export interface ClaimKind {
  nature: string;
  statut: string;
}

export const everyKind: ClaimKind = { nature: 'all', statut: 'all' };

export const claimsOfKind = (rows: readonly SinisterListRow[], { nature, statut }: ClaimKind) =>
  rows.filter(
    (row) =>
      (nature === 'all' || row.nature === nature) && (statut === 'all' || row.statut === statut),
  );
