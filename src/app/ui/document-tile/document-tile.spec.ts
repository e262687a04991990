import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { DocumentTile } from './document-tile';

it('takes one press at a time, and the next one after the work', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const tile = TestBed.createComponent(DocumentTile);
  let finish = () => undefined as void;
  const open = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  tile.componentRef.setInput('heading', 'Card');
  tile.componentRef.setInput('open', open);
  await tile.whenStable();
  const button: HTMLElement = tile.nativeElement.querySelector('button');

  button.click();
  button.click();
  expect(open).toHaveBeenCalledTimes(1);
  await tile.whenStable();
  expect(button.ariaBusy ?? button.getAttribute('aria-busy')).toBe('true');

  finish();
  await tile.whenStable();
  button.click();
  expect(open).toHaveBeenCalledTimes(2);
});
