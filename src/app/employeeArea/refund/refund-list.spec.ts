/*
 * Runs the list inside a real router, with the refund service replaced by a filter subject and a
 * `getAll` whose promises the test settles by hand. A test publishes on `filters$`, settles,
 * answers a call by its index, then reads the months from the page. Answering by index lets
 * replies arrive late, out of order or as failures. Call 0 is the one that the initial empty
 * filter causes on opening.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { BehaviorSubject, defer } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { useWideScreen } from '../../../testing/wide-screen.testing';
import { KeptLists } from '../home/long-list/kept-lists';
import type { RefundFilter } from './refund-filter';
import { RefundList } from './refund-list';
import { RefundService } from './refund-service';

useWideScreen();

/**
 * `day` is the date of care and sets the timestamp; the payment date follows it unless given. An
 * empty string counts as given, since only undefined brings in the default.
 */
const act = (key: number, beneficiary: string, day: string, dateRemboursement = day) =>
  ({
    key,
    picto: '<svg></svg>',
    fullname: `Act ${key}`,
    beneficiary,
    dateString: day,
    timestamp: new Date(day.split('/').reverse().join('-')).getTime(),
    currency: 'EUR',
    details: { quorvane: { formattedValue: '12,50', value: 12.5 } },
    transaction: { iban: '', mode: 'C', currency: 'EUR' },
    dateRemboursement,
  }) as ReimbursementItem;

/**
 * Act 2 had its care in February but was paid in March, so it belongs to March and comes last
 * there. Act 4 has no payment date and must not appear in any month.
 */
const acts = [
  act(0, 'Jean', '02/03/2024'),
  act(1, 'Marie', '15/03/2024'),
  act(2, 'Jean', '27/02/2024', '01/03/2024'),
  act(3, 'Jean', '04/02/2024'),
  act(4, 'Jean', '01/03/2024', ''),
];

/** Answers each load when the test says so. */
async function open() {
  const filters$ = new BehaviorSubject<Partial<RefundFilter>>({});
  // One resolver per call of `getAll`, in call order; `answers[1]` settles the second load.
  const answers: ((list: ServiceResult<ReimbursementItem[]>) => void)[] = [];
  const getAll = vi.fn(() => new Promise((resolve) => answers.push(resolve)));
  const told: unknown[] = [];
  // `push` returns the new length, at least 1, so a failure is recorded and the result is false in
  // one expression.
  const isDone = ({ success, data }: ServiceResult) => success || !told.push(data);
  TestBed.configureTestingModule({
    providers: [
      KeptLists,
      provideRouter([
        { path: 'mon-espace/mes-remboursements', component: RefundList },
        { path: 'elsewhere', children: [] },
      ]),
      provideStore(),
      provideTranslateService(),
      { provide: RefundService, useValue: { filters$, getAll } },
      { provide: LoaderService, useValue: { during: defer } },
      { provide: ErrorService, useValue: { isDone } },
      { provide: PlatformService, useValue: { isBenefits: () => false } },
    ],
  });
  // The list takes a filter only while the router is at this path, so the component has to be
  // reached by navigation.
  const harness = await RouterTestingHarness.create('/mon-espace/mes-remboursements');
  const page = harness.routeNativeElement!;
  const settle = async () => {
    // A real timer turn lets pending promise callbacks run before the wait for rendering.
    await new Promise((resolve) => setTimeout(resolve));
    await harness.fixture.whenStable();
  };
  return {
    harness,
    page,
    filters$,
    getAll,
    told,
    settle,
    // Null stands for a failed load; leaving the list out answers with `acts`.
    answer: async (index: number, data: ReimbursementItem[] | null = acts) => {
      answers[index](data ? { success: true, data } : { success: false });
      await settle();
    },
    /** The act names of each month block. */
    months: () =>
      Array.from(page.querySelectorAll('quorvane-month-block'), (block) => [
        block.id,
        ...Array.from(block.querySelectorAll('li strong'), (name) => name.textContent),
      ]),
  };
}

beforeEach(() => {
  // Only `Date` is faked, because `settle` needs a working `setTimeout`. Months count from zero,
  // so this is 31 March 2024, a day that February lacks: stepping back a month with the day kept
  // would land on 2 March.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 31) });
});

afterEach(() => {
  vi.useRealTimers();
});

it('shows the last three months, each by date of care', async () => {
  const { page, getAll, answer, months } = await open();
  // The empty filter leaves the kind of payment undefined and the currency falls back to 'locale'.
  expect(getAll).toHaveBeenCalledWith(null, null, null, undefined, 'locale');
  expect(page.textContent).toContain('Chargement...');
  await answer(0);
  expect(months()).toEqual([
    ['3-2024', 'Act 1', 'Act 0', 'Act 2'],
    ['2-2024', 'Act 3'],
    ['1-2024'],
  ]);
  // No translations are loaded, so the page shows the key itself.
  expect(page.querySelector('[id="1-2024"]')?.textContent).toContain('noMonthResult');
  expect(page.querySelector('[id="1-2024"] a')).toBeNull();
});

it('leads the keyboard to the first of the months that it adds', async () => {
  const { page, answer, settle } = await open();
  await answer(0);
  page.querySelector<HTMLButtonElement>('.more')!.click();
  await settle();
  // January 2024 was the last month shown, so the first one added is December 2023, and the focus
  // has to be inside it.
  expect(document.activeElement!.closest('quorvane-month-block')?.id).toBe('12-2023');
});

it('keeps to the people, the kind of payment and the currency of the filter', async () => {
  const { filters$, getAll, answer, months, settle } = await open();
  // Filter names are in capitals while the acts say 'Marie'; the match depends on upper-casing the
  // act's name.
  filters$.next({ beneficiary: ['MARIE'], tiersPayant: true, refundCurrency: 'euro' });
  await settle();
  expect(getAll).toHaveBeenLastCalledWith(null, null, null, true, 'euro');
  // Index 1 is the load for the new filter; the first call stays unanswered.
  await answer(1);
  expect(months()).toEqual([['3-2024', 'Act 1'], ['2-2024'], ['1-2024']]);
});

it('drops the answer to an older filter, and loads nothing for another page', async () => {
  const { harness, filters$, answer, months, getAll, told, settle } = await open();
  filters$.next({ tiersPayant: true });
  await settle();
  // The newer load answers first. The older one then fails, and must neither replace Act 3 nor be
  // reported.
  await answer(1, [acts[3]]);
  await answer(0, null);
  expect(months()).toEqual([['3-2024'], ['2-2024', 'Act 3'], ['1-2024']]);
  expect(told).toEqual([]);

  await harness.navigateByUrl('/elsewhere');
  filters$.next({});
  await settle();
  // Still the two calls made on the page: the filter published after leaving caused none.
  expect(getAll).toHaveBeenCalledTimes(2);
});

it('shows no row of the former filter while another list is on its way', async () => {
  const { page, filters$, answer, months, settle } = await open();
  await answer(0);
  filters$.next({ tiersPayant: true });
  await settle();
  // Not even empty month blocks may stand here, as they would claim that nothing was paid.
  expect(months()).toEqual([]);
  expect(page.textContent).toContain('Chargement...');
});

it('reports a failed load, does not call the months empty, and tries again', async () => {
  const { page, answer, told, months, settle } = await open();
  await answer(0, null);
  expect(told).toHaveLength(1);
  // Three empty blocks would look like months without payments, so a failure shows none.
  expect(months()).toEqual([]);
  page.querySelector<HTMLButtonElement>('quorvane-list-state button')!.click();
  await settle();
  await answer(1);
  expect(months()).toHaveLength(3);
});

it('opens one detail at a time, and none of the next list', async () => {
  const { page, filters$, answer, settle } = await open();
  await answer(0);
  const detail = () =>
    page.querySelector('quorvane-refund-detail')?.parentElement?.textContent ?? '';
  const click = async (index: number) => {
    // The index runs through all months: 0 to 2 are Acts 1, 0 and 2 of March, and 3 is Act 3 of
    // February.
    page.querySelectorAll<HTMLButtonElement>('li > button')[index].click();
    await settle();
  };
  await click(0);
  expect(detail()).toContain('Act 1');
  await click(3);
  expect(detail()).toContain('Act 3');
  expect(page.querySelectorAll('quorvane-refund-detail')).toHaveLength(1);
  // A second click on the open act closes it.
  await click(3);
  expect(detail()).toBe('');

  await click(0);
  filters$.next({ tiersPayant: true });
  await settle();
  // The new answer holds the same acts with the same keys, so the detail would still find its act
  // if the selection were not reset with each answer.
  await answer(1);
  expect(detail()).toBe('');
});
