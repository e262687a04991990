/*
 * Checks what ExpenseService sends to the back office and how it reshapes the answers, with
 * Angular's HTTP testing backend in place of a server. Every test starts a call, settles its
 * request through `answer`, and only then awaits the result. The cases cover the filters, the
 * share paid back, amounts that come as text or not at all, and rounding to whole euros. The
 * session is a stub whose login must turn up as the user id.
 */
import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { SessionRecord } from '@app/core/session/session-record';
import { answer } from '../../../testing/answer';
import { ExpenseService } from './expense-service';

const lastYear = { id: 'Last12Months', name: '' };
/**
 * The start that the three addresses share; the first test adds the last segment to tell them
 * apart.
 */
const calls = '/backoffice/api/statistics/';
let service: ExpenseService;

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideTranslateService(),
      { provide: SessionRecord, useValue: { readSession: () => ({ login: 'claire' }) } },
    ],
  });
  service = TestBed.inject(ExpenseService);
});

// Each row holds the end of the address, the call, and what the body must contain besides the user
// id. Null and "all" must leave the filter out altogether, and a null period must become
// SinceBeginning.
it.each([
  ['reimbursements', () => service.getAllRefund(null, null), { period: 'SinceBeginning' }],
  ['reimbursements', () => service.getAllRefund('all', lastYear), { period: 'Last12Months' }],
  [
    'reimbursements',
    () => service.getAllRefund('Optique', lastYear),
    { actFamily: 'Optique', period: 'Last12Months' },
  ],
  ['acts', () => service.getAllActs('all', lastYear), { period: 'Last12Months' }],
  ['acts', () => service.getAllActs('Zoé', lastYear), { prenom: 'Zoé', period: 'Last12Months' }],
  ['quorvane', () => service.getStatsQuorvane(lastYear), { period: 'Last12Months' }],
])('asks for %s with the filters chosen, and reports a failure', async (name, call, filters) => {
  // Not awaited yet: the promise can settle only after the request below has been answered.
  const result = call();
  const request = await answer(calls + name, {}, 500);
  expect(request.body).toEqual({ userId: 'claire', ...filters });
  expect(await result).toMatchObject({ success: false, data: { status: 500 } });
});

// In the first row 200 - 60 - 0 - 100 leaves 40, a fifth of the total, so 80 percent came back. In
// the second 140 of 200 are left, which makes 30. The other rows have no total to divide by and
// count as 100.
it.each([
  [{ montantTotal: 200, securiteSociale: 100, quorvane: 60, autreComplementaire: 0 }, 80],
  [{ montantTotal: 200, quorvane: 60 }, 30],
  [{ montantTotal: 0, resteACharge: 12 }, 100],
  [{ montantTotal: 0, securiteSociale: 0, quorvane: 0 }, 100],
  [{}, 100],
])('tells which share of the spending came back: %o', async (amounts, percentRefund) => {
  const result = service.getAllRefund(null, null);
  await answer(calls, amounts);
  expect(await result).toEqual({ success: true, data: amounts, percentRefund });
});

it('reads amounts written as text, and leaves out what is none', async () => {
  const result = service.getAllRefund(null, null);
  // The text 20.456 is read and rounded to 20.46. The null and the "x" must vanish instead of
  // turning into 0 or NaN, hence the two keys expected below.
  await answer(calls, { montantTotal: '20.456', securiteSociale: 12.3, quorvane: null, note: 'x' });
  expect(await result).toMatchObject({ data: { montantTotal: 20.46, securiteSociale: 12.3 } });
  expect(Object.keys(((await result) as { data: object }).data)).toHaveLength(2);
});

it('gives acts and payments in whole euros', async () => {
  const acts = service.getAllActs(null, lastYear);
  await answer(calls, {
    montantTotal: '1234.56',
    depensesParActes: { Dentaire: 0.4, Autres: 2.5 },
  });
  // Each amount is rounded by itself: 1234.56 to 1235, 0.4 to 0, and the half in 2.5 upwards to 3.
  expect(await acts).toEqual({
    success: true,
    data: { montantTotal: 1235, depensesParActes: { Dentaire: 0, Autres: 3 } },
  });

  const payments = service.getStatsQuorvane(lastYear);
  await answer(calls, { assure: 10.5, professionelSante: '0.49' });
  expect(await payments).toEqual({ success: true, data: { assure: 11, professionelSante: 0 } });

  const nothing = service.getStatsQuorvane(lastYear);
  // A successful answer with an empty body counts as a failure, and one without data.
  await answer(calls, null);
  expect(await nothing).toEqual({ success: false });
});
