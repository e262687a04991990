/*
 * Checks that the address of a contents request carries the company number without its leading
 * zeros, "0000000412" as 412, and that an empty list counts as success.
 */
import { TestBed } from '@angular/core/testing';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { DrhContractService } from './drh-contract-service';

it('asks what a contract offers by the plain number of the company', async () => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  // Not awaited yet: the promise can settle only after the request is answered below.
  const contents = TestBed.inject(DrhContractService).getServiceContent('0000000412', '41200');
  await answer('/backoffice/api/categorie/hierarchieId/412/noeudId/41200', []);
  expect(await contents).toMatchObject({ success: true });
});
