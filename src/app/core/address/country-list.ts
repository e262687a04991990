import { type Signal, computed, effect, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AddressService } from './address-service';
import { selectCountries } from './countries-slice';
import type { Country } from './country';

/** The countries to choose from, for a field of a component; loads them where no page has before. */
export function countryList(): Signal<Country[]> {
  const addressService = inject(AddressService);
  const slice = inject(Store).selectSignal(selectCountries);
  effect(() => {
    // Without the list there is nothing to choose; everything else of the form still works.
    if (!slice().countries) void addressService.getCountries();
  });
  return computed(() => slice().countries ?? []);
}
