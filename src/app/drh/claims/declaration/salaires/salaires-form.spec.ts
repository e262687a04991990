/*
 * Renders the salary step with a known and an unknown period code, picks the table, then checks
 * whether the choice stays and how many errors are shown.
 */
import { TestBed } from '@angular/core/testing';
import { ErrorService } from '@app/core/popup/error-service';
import { serviceProviders } from '../../../../../testing/service-providers';
import type { ArretTravailValues } from '../declaration-sinistre';
import { SalairesForm } from './salaires-form';

// Code 99 is missing from `salaryPeriods`, so its label is empty: the form shows one error and
// takes the choice back to ''.
it.each([
  ['01', 'TABLEAU', 0],
  ['99', '', 1],
])('with the period "%s" keeps the choice "%s" of the table', async (period, kept, popups) => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  const showError = vi.spyOn(TestBed.inject(ErrorService), 'showError').mockReturnValue();
  const fixture = TestBed.createComponent(SalairesForm);
  fixture.componentRef.setInput('onSubmit', vi.fn());
  const stoppage = { dateArretTravail: '2026-04-15', produit: { periodeSalaire: period } };
  fixture.componentRef.setInput('arretTravail', stoppage as ArretTravailValues);
  await fixture.whenStable();

  const select = (fixture.nativeElement as HTMLElement).querySelector('select')!;
  select.value = 'TABLEAU';
  // Setting `value` in code fires no event, and the form control only hears of the choice through
  // this one.
  select.dispatchEvent(new Event('change'));
  await fixture.whenStable();
  expect(select.value).toBe(kept);
  expect(showError).toHaveBeenCalledTimes(popups);
});
