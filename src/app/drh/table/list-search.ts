import { FormControl, FormGroup } from '@angular/forms';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { isValidSocialSecurityNumber } from '@app/core/reference/social-security-number';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import type { HierarchyPathEntry } from '@app/records/company/drh-hierarchy';
import { dayOf } from '@app/ui/filters/period';

/** What the HR manager looks for in a list; empty where nothing was given. */
export interface ListSearch {
  term: string;
  /** Days as "YYYY-MM-DD"; one of them alone leaves the other side open. */
  startAt: string;
  endAt: string;
  /** A level of the company's structure. */
  entity: HierarchyPathEntry | null;
}

export const noSearch: ListSearch = { term: '', startAt: '', endAt: '', entity: null };

export type ListSearchForm = ReturnType<typeof listSearchForm>;

export const listSearchForm = () =>
  new FormGroup({
    term: new FormControl<string | null>(null),
    startAt: new FormControl<DateFieldValue>(null),
    endAt: new FormControl<DateFieldValue>(null),
    entity: new FormControl<HierarchyPathEntry | null>(null),
  });

/** A number may come in groups and with its key, as cards and sheets show it. */
export function plainNumber(text: string): string {
  const number = stripSpaces(text);
  if (!/^\d[\dab]*$/i.test(number)) return text;
  return isValidSocialSecurityNumber(number, true) ? number.slice(0, 13) : number;
}

/** What the form asks for: blanks and a text that is no date ask for nothing. */
export function readSearch(form: ListSearchForm): ListSearch {
  const { term, startAt, endAt, entity } = form.getRawValue();
  return {
    term: plainNumber(term?.trim() ?? ''),
    startAt: dayOf(startAt) ?? '',
    endAt: dayOf(endAt) ?? '',
    entity,
  };
}
