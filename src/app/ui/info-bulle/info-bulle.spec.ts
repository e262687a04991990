/*
 * Opens the bubble through its inputs and its button in turn, and looks for `.bubble` after each
 * step. The steps share one component, so their order matters.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { InfoBulle } from './info-bulle';

it('follows its host and the clicks since, and stays open while something is wrong', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const bulle = TestBed.createComponent(InfoBulle);
  const element: HTMLElement = bulle.nativeElement;
  // Waits first, since inputs and clicks only show after the next render.
  const isShown = async () => {
    await bulle.whenStable();
    return !!element.querySelector('.bubble');
  };
  const click = () => element.querySelector('button')!.click();
  const set = (open: boolean, error: boolean) => {
    bulle.componentRef.setInput('openInfoBulleObj', open);
    bulle.componentRef.setInput('errorInfoBulleObj', error);
  };

  set(false, false);
  expect(await isShown()).toBe(false);
  click();
  expect(await isShown()).toBe(true);

  // The bubble is open from the click before. Another click would close it, but not during an
  // error; once that ends, it follows its host again.
  set(false, true);
  click();
  expect(await isShown()).toBe(true);
  set(false, false);
  expect(await isShown()).toBe(false);
});
