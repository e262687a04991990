/*
 * Drives the page through its DOM: ticks the box, types, submits, and compares the body of the
 * request with what the screen showed. Each press waits for the page to settle before the next
 * look at it.
 */
import { TestBed } from '@angular/core/testing';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { OtherPlan } from './other-plan';

it('asks who the insurer is while there is one, and sends what is on the screen', async () => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  const fixture = TestBed.createComponent(OtherPlan);
  await fixture.whenStable();
  const page: HTMLElement = fixture.nativeElement;
  // Looked up anew at each call, since the input leaves the page and comes back with the checkbox.
  const insurer = () => page.querySelector<HTMLInputElement>('[formControlName=insurer]');
  const press = async (place: string) => {
    page.querySelector<HTMLElement>(place)!.click();
    await fixture.whenStable();
  };
  const send = async () => {
    await press('[type=submit]');
    return (await answer('/backoffice/api/samples/other-plan', {}, 500)).body;
  };
  expect(insurer()).toBeNull();

  await press('[type=checkbox]');
  insurer()!.value = 'Mutuelle du Rhône';
  // Setting `value` from code fires no event, and the form control learns of a new text through
  // `input`.
  insurer()!.dispatchEvent(new InputEvent('input'));
  expect(await send()).toEqual({ autreMutuelle: true, organisme: 'Mutuelle du Rhône' });

  await press('[type=checkbox]');
  expect(insurer()).toBeNull();
  expect(await send()).toEqual({ autreMutuelle: false, organisme: '' });

  await press('[type=checkbox]');
  expect(insurer()!.value).toBe('Mutuelle du Rhône');
});
