/*
 * Checks one street lookup, from the address it asks, slash and accent escaped, to the list it
 * gives back.
 */
import { TestBed } from '@angular/core/testing';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { StreetService } from './street-service';

it('asks for the zip code as typed, and names each street once', async () => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  const streets = TestBed.inject(StreetService).findStreets('44/..?', 'cré');
  await answer('/backoffice/api/addresses/FR/zips/44%2F..%3F/streets?q=cr%C3%A9', [
    { street: 'Rue Crébillon' },
    { street: 'Rue Crébillon' },
    { street: 'Allée des Crêtes' },
  ]);
  // Duplicates go before accents do: spellings that differ in accents alone would both stay.
  expect(await streets).toEqual({ success: true, data: ['Rue Crebillon', 'Allee des Cretes'] });
});
