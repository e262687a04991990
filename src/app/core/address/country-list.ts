import { type Signal, computed, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { selectCountries } from '../store/slices';
import { AddressService } from './address-service';
import type { Country } from './country';

/**
 * The countries to choose from, for a field of a component, named in the current language; loads them
 * where no page has before.
 */
export function countryList(): Signal<Country[]> {
  const addressService = inject(AddressService);
  const slice = inject(Store).selectSignal(selectCountries);
  // Without the list there is nothing to choose; everything else of the form still works.
  const load = () => void addressService.getCountries().catch(() => undefined);
  effect(() => {
    if (!slice().countries) load();
  });
  inject(TranslateService).onLangChange.pipe(takeUntilDestroyed()).subscribe(load);
  return computed(() => slice().countries ?? []);
}
