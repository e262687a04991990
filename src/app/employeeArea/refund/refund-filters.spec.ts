/*
 * Drives the filter panel through its rendered inputs and checks what reaches a mocked
 * `setFilters`. Each test calls `open`, which puts a family of three in the store, builds the
 * panel and returns helpers that click, type and apply. `apply` gives back the argument of the
 * latest publication, so the tests compare what the list would receive and not the panel's own
 * state.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import type { UserStoreEntry } from '@app/records/member/member-user';
import { userReducer } from '@app/records/store/user-slice';
import { useWideScreen } from '../../../testing/wide-screen.testing';
import { RefundFilters } from './refund-filters';
import { RefundService } from './refund-service';

useWideScreen();

const person = (firstname: string) => ({ civility: { firstname, lastname: 'MARTIN' } });
const family = {
  user: { ...person('CLAIRE'), loginN9: '000000001' },
  beneficiaryList: [person('HUGO'), person('JEANNE')],
} as UserStoreEntry;

async function open({ isBenefits = false } = {}) {
  const setFilters = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ user: userReducer }, { initialState: { user: { user: family } } }),
      provideTranslateService(),
      { provide: RefundService, useValue: { setFilters } },
      {
        provide: PlatformService,
        useValue: { isBenefits: () => isBenefits, isAppMobile: () => false },
      },
    ],
  });
  // The panel reads the platform and copies the family's names while it is constructed, so the
  // store and the mocks must be in place by now.
  const fixture = TestBed.createComponent(RefundFilters);
  await fixture.whenStable();
  const page: HTMLElement = fixture.nativeElement;
  return {
    fixture,
    setFilters,
    boxes: () => Array.from(page.querySelectorAll<HTMLInputElement>('[type=checkbox]')),
    click: async (element: HTMLElement | null) => {
      element?.click();
      await fixture.whenStable();
    },
    type: (field: string, text: string) => {
      const input =
        page.querySelectorAll<HTMLInputElement>('[type=text]')[field === 'startAt' ? 0 : 1];
      input.value = text;
      // Setting `value` from code fires no event; without this one the field would not notice the
      // text.
      input.dispatchEvent(new Event('input'));
    },
    choose: (name: string, index: number) =>
      page.querySelectorAll<HTMLElement>(`[name=${name}]`)[index],
    apply: async () => {
      page.querySelector<HTMLElement>('.btn-primary')?.click();
      await fixture.whenStable();
      // Undefined as long as nothing has been published, which is how a test sees that the panel
      // held back.
      return setFilters.mock.lastCall?.[0];
    },
  };
}

it('names nobody for the whole family, and keeps it ticked to leave people out', async () => {
  const { boxes, click, apply } = await open();
  expect((await apply()).beneficiary).toEqual([]);
  // Box 0 stands for the family, then come CLAIRE, HUGO and JEANNE, locked while the family is
  // ticked.
  expect(boxes().map(({ disabled }) => disabled)).toEqual([false, true, true, true]);

  await click(boxes()[0]);
  expect(boxes().map(({ checked }) => checked)).toEqual([false, true, true, true]);
  // Unticks CLAIRE, so the two beneficiaries remain.
  await click(boxes()[1]);
  expect((await apply()).beneficiary).toEqual(['HUGO', 'JEANNE']);

  await click(boxes()[0]);
  expect((await apply()).beneficiary).toEqual([]);
});

it('waits for a day that is being typed, and takes an emptied field', async () => {
  const { type, apply } = await open();
  type('startAt', '12/03/202');
  type('endAt', '05/04/2024');
  // The start has only three digits of its year, so nothing is published, although the end is
  // complete.
  expect(await apply()).toBeUndefined();
  // Eight bare digits do as well as a date with slashes: day 12, month 03, year 2024.
  type('startAt', '12032024');
  type('endAt', '');
  expect(await apply()).toMatchObject({ startAt: '2024-03-12', endAt: '' });
});

it('asks members for the kind of payment, expatriates for the currency', async () => {
  const { choose, click, apply } = await open();
  await click(choose('tiersPayant', 1));
  expect(await apply()).toMatchObject({ tiersPayant: true, refundCurrency: 'locale' });

  // A test module that has created a component refuses new providers until it is reset.
  TestBed.resetTestingModule();
  const expatriate = await open({ isBenefits: true });
  expect(expatriate.choose('tiersPayant', 1)).toBeUndefined();
  expect(await expatriate.apply()).toMatchObject({ tiersPayant: false, refundCurrency: 'locale' });
  await expatriate.click(expatriate.choose('refundCurrency', 0));
  expect(await expatriate.apply()).toMatchObject({ refundCurrency: 'euro' });
});

it('leaves no filter behind', async () => {
  const { fixture, setFilters, type } = await open();
  type('startAt', '12/03/2024');
  // The typed day was never applied; the call expected below comes from the panel's destroy hook
  // alone.
  fixture.destroy();
  expect(setFilters).toHaveBeenCalledWith({
    startAt: '',
    endAt: '',
    beneficiary: [],
    tiersPayant: false,
    refundCurrency: 'locale',
  });
});
