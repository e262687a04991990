/*
 * Builds the controls of a movement search and turns what they hold into plain criteria. Controls
 * start at null; reading them gives an empty text for a missing term or day, while a missing
 * entity stays null.
 */
import { FormControl, FormGroup } from '@angular/forms';
import type { HierarchyPathEntry } from '@app/drh/session/drh-hierarchy';
import type { DateFieldValue } from '@app/shell/date-field/date-field';
import { dayOf } from '@app/shell/filters/period';
import type { MovementSearch } from './movement-search';

export type MovementSearchForm = ReturnType<typeof movementSearchForm>;

/**
 * Each call makes a new group, so two callers share no input.
 */
export const movementSearchForm = () =>
  new FormGroup({
    term: new FormControl<string | null>(null),
    startAt: new FormControl<DateFieldValue>(null),
    endAt: new FormControl<DateFieldValue>(null),
    entity: new FormControl<HierarchyPathEntry | null>(null),
  });

/** What the form asks for: blanks and a text that is no date ask for nothing. */
export function readSearch(form: MovementSearchForm): MovementSearch {
  // Raw values include those of disabled controls, which `value` would leave out.
  const { term, startAt, endAt, entity } = form.getRawValue();
  return {
    term: term?.trim() ?? '',
    startAt: dayOf(startAt) ?? '',
    endAt: dayOf(endAt) ?? '',
    entity,
  };
}
