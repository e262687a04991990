import { type Signal, computed, effect, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type ScreenLoad, screenLoad } from '@app/core/load/screen-load';
import { fromBase64Json, toBase64Json } from '@app/core/reference/base64-json';
import { DrhFraisFormsService, type LookedUpEmployee } from './drh-frais-forms-service';
import { type EmployeeSearchCriteria, isOnePerson } from './found-employee';

export interface EmployeeLookup {
  /** The page's own address, with nobody looked up. */
  page: string;
  /** What the address asks for; nothing on the page's own address. */
  searchInfos: Signal<EmployeeSearchCriteria | undefined>;
  load: ScreenLoad<unknown>;
  found: Signal<LookedUpEmployee | undefined>;
  /** Nobody matches. */
  searchFormNotFound: Signal<boolean>;
  errorLabel: Signal<string | undefined>;
  search(criteria: EmployeeSearchCriteria): void;
}

/**
 * The employee whom a request page is about, for a field of its component. The criteria are the last part
 * of the page's address, so that rows and sheets can open it on somebody:
 *
 *     readonly lookup = employeeLookup('/mon-espace-drh/frais/radiation', this.searchHash);
 */
export function employeeLookup(page: string, searchHash: () => string | undefined): EmployeeLookup {
  const router = inject(Router);
  const service = inject(DrhFraisFormsService);
  const searchInfos = computed(() => readCriteria(searchHash()));
  const load = screenLoad(searchInfos, (criteria) => service.search(criteria), { fresh: true });
  const result = load.answer;

  effect(() => {
    if (searchHash() && !searchInfos()) void router.navigateByUrl(page);
  });

  return {
    page,
    searchInfos,
    load,
    found: computed(() => result()?.found),
    searchFormNotFound: computed(() => !!result() && !result()?.found && !result()?.errorLabel),
    errorLabel: computed(() => result()?.errorLabel),
    search: (criteria) => {
      const hash = toBase64Json(criteria);
      if (hash === searchHash()) load.again();
      else void router.navigate([page, hash]);
    },
  };
}

/** Nothing for a text that means nobody: people can change addresses. */
export function readCriteria(hash = ''): EmployeeSearchCriteria | undefined {
  try {
    const given = fromBase64Json<Partial<Record<string, unknown>>>(hash);
    // A list may give numbers as such.
    const text = (name: string) => String(given[name] ?? '').trim();
    const criteria = {
      socialSecurityNumber: text('socialSecurityNumber'),
      lastname: text('lastname'),
      firstname: text('firstname'),
      birthdate: text('birthdate'),
    };
    return isOnePerson(criteria) ? criteria : undefined;
  } catch {
    return undefined;
  }
}
