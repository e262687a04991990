/*
 * Checks the refund service against a simulated back office and the real store reducers. Each test
 * starts a call, inspects the request body, flushes a reply and then looks at both the returned
 * result and the two store slices. Slices start as null, which shows whether a call has written to
 * them.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { PlatformService } from '@app/core/platform/platform-service';
import { reducers } from '@app/records/store/reducers';
import { selectReimbursementThirdParty, selectReimbursements } from '@app/records/store/slices';
import { RefundService } from './refund-service';

let service: RefundService;
let gateway: HttpTestingController;

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(reducers),
      provideTranslateService(),
      { provide: PlatformService, useValue: { isBenefits: () => false } },
    ],
  });
  service = TestBed.inject(RefundService);
  gateway = TestBed.inject(HttpTestingController);
});

/**
 * Throws unless exactly one such request is pending, so it also proves that a call went out.
 */
const answered = () => gateway.expectOne('/zeph/reimbursementsV2');
const slices = async () => {
  const store = TestBed.inject(Store);
  const { reimbursements } = await firstValueFrom(store.select(selectReimbursements));
  const { reimbursementThirdParty } = await firstValueFrom(
    store.select(selectReimbursementThirdParty),
  );
  return { reimbursements, reimbursementThirdParty };
};

it('asks for one kind of payment and keeps each kind in its own slice', async () => {
  const list = service.getAll(['JEAN'], new Date(2024, 2, 5), null, true);
  // The request has to be taken and flushed before `list` is awaited, or the promise would never
  // settle.
  const call = answered();
  // The name is lower-cased, month index 2 becomes '03', and the null end date leaves no field at
  // all.
  expect(call.request.body).toEqual({
    session: 'ARDE',
    codeLangue: 'FR',
    filtre: { tiersPayant: 'O', prenom: ['jean'], dateDebut: '2024-03-05' },
  });
  call.flush({});
  const empty = { success: true, data: [] };
  expect(await list).toEqual(empty);
  // The slice holds the whole result, `success` included, and the member's own slice is untouched.
  expect(await slices()).toEqual({ reimbursements: null, reimbursementThirdParty: empty });
});

it.each([
  ['a failed call', null, { status: 500, statusText: 'Down' }],
  ['an answer that nobody can read', { prestations: [{ dateDeSoin: '2024-03-05' }] }, undefined],
])('reports %s, and keeps the lists', async (_case, body, options) => {
  // Keeps the expected error out of the test output while recording it.
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const list = service.getLast('locale');
  const call = answered();
  expect(call.request.body.filtre).toEqual({ tiersPayant: 'N' });
  call.flush(body, options);
  expect(await list).toMatchObject({ success: false, data: expect.anything() });
  expect(log).toHaveBeenCalledWith('Erreur reimbursementsV2 api: ', expect.anything());
  // Still the initial null: neither kind of failure may be written to the store.
  expect((await slices()).reimbursements).toBeNull();
  log.mockRestore();
});
