/*
 * Checks how the act chart behaves when its answers arrive late, in the wrong order or as
 * failures. `open` mounts the chart with a stub service that answers nothing by itself: each
 * request lands in `calls` and waits until the test settles it. The tests then click, change the
 * period and answer in an order of their choosing, and read the outcome from the rendered page.
 * Failures handed to the stub error service collect in `told`.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { ActGraph } from './act-graph';
import { ExpenseService } from './expense-service';

const period = { id: 'SinceBeginning', name: '' };
const noSpending = 'employeeArea.expense.act.noresult';
const notUpdated = 'employeeArea.expense.notUpdated';

/** An act chart whose calls are answered by hand, in any order. */
async function open() {
  const calls: { filters: unknown[]; answer: (result: object) => Promise<void> }[] = [];
  // Keeps the promise open and stores its resolver, so `calls[0]` is the request made on opening
  // and later indexes follow the order of the choices.
  const getAllActs = (...filters: unknown[]) =>
    new Promise((resolve) => {
      // Settling the promise is not enough: the timer lets the pending promise callbacks run
      // first, and `whenStable` then waits for the page to show the result.
      const answer = async (result: object) => {
        resolve(result);
        await new Promise((done) => setTimeout(done));
        await fixture.whenStable();
      };
      calls.push({ filters, answer });
    });
  const told: unknown[] = [];
  // `push` returns the new length, which is at least 1, so a failure is recorded and the function
  // yields false. A success never reaches `push`.
  const isDone = ({ success, data }: ServiceResult) => success || !told.push(data);
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: ExpenseService, useValue: { getAllActs } },
      { provide: ErrorService, useValue: { isDone } },
    ],
  });
  const fixture = TestBed.createComponent(ActGraph);
  fixture.componentRef.setInput('currentPeriod', period);
  fixture.componentRef.setInput('beneficiaryList', [
    { isAttached: true, civility: { firstname: 'HUGO' } },
  ]);
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  const click = async (text: string) => {
    [...page.querySelectorAll('button')]
      .find((button) => button.textContent?.includes(text))!
      .click();
    await fixture.whenStable();
  };
  const choosePeriod = async (currentPeriod: typeof period) => {
    fixture.componentRef.setInput('currentPeriod', currentPeriod);
    await fixture.whenStable();
  };
  return { calls, told, choosePeriod, page, click };
}

const spent = (montantTotal: number, depensesParActes?: object) => ({
  success: true,
  data: { montantTotal, depensesParActes },
});

it('keeps to the latest choice when answers come out of order', async () => {
  const { calls, choosePeriod, page, click } = await open();
  await click('Hugo');
  await choosePeriod({ id: 'Last12Months', name: '' });
  expect(calls.map(({ filters }) => filters)).toEqual([
    ['all', period],
    ['HUGO', period],
    ['HUGO', { id: 'Last12Months', name: '' }],
  ]);
  // The request for Hugo over twelve months is the last one made, so its 120 € must survive the
  // two older answers. Pharmacie has 0 and gets no figure, which leaves a single entry in the
  // list.
  await calls[2].answer(spent(120, { Dentaire: 120, Pharmacie: 0 }));
  await calls[0].answer(spent(999, { Optique: 999 }));
  await calls[1].answer({ success: false });
  const figures = [...page.querySelectorAll('li strong')].map((figure) => figure.textContent);
  expect(figures).toEqual(['120 €']);
  expect(page.textContent).not.toContain(notUpdated);
});

it('keeps the chart after a failure, says so and tries again', async () => {
  const { calls, told, page, click } = await open();
  await calls[0].answer({ success: false });
  expect(page.textContent).not.toContain(noSpending);

  await click('retry');
  await calls[1].answer(spent(120, { Dentaire: 120 }));
  expect(page.textContent).not.toContain(notUpdated);

  await click('Hugo');
  await calls[2].answer({ success: false });
  // The first request and the one for Hugo failed, the retry between them did not: two reports.
  // The 120 € come from that retry.
  expect(told).toHaveLength(2);
  expect(page.querySelector('strong')?.textContent).toBe('120 €');
  expect(page.textContent).toContain(notUpdated);

  await click('retry');
  // A success whose amounts are all zero leaves no slice to draw, and so reads as no spending
  // rather than as a failure.
  await calls[3].answer(spent(0, { Dentaire: 0 }));
  expect(page.textContent).toContain(noSpending);
});
