import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { StreetService } from './street-service';

it('asks for the zip code as typed, and names each street once', async () => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  const streets = firstValueFrom(TestBed.inject(StreetService).findStreets('44/..?', 'cré'));
  await answer('/backoffice/api/addresses/FR/zips/44%2F..%3F/streets', [
    { street: 'Rue Crébillon' },
    { street: 'Rue Crébillon' },
    { street: 'Allée des Crêtes' },
  ]);
  expect(await streets).toEqual(['Rue Crebillon', 'Allee des Cretes']);
});
