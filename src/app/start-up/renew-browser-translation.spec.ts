import { ChangeDetectionStrategy, Component, DOCUMENT, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { renewBrowserTranslation } from './renew-browser-translation';

@Component({
  selector: 'quorvane-holder',
  template: `@if (hasHolder()) {
    Holder: {{ holder() }}
  }`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class Holder {
  readonly holder = signal('OLIVIER');
  readonly hasHolder = signal(true);
}

/** As Chrome does it, with the words that it asked for: the text may say something else by now. */
function translate(text: ChildNode, words = text.textContent) {
  const font = document.createElement('font');
  font.textContent = `${words} (translated)`;
  text.before(font);
  text.remove();
}

it('shows what is true now, on a page that the browser translates', async () => {
  renewBrowserTranslation(TestBed.inject(DOCUMENT));
  const fixture = TestBed.createComponent(Holder);
  const { holder, hasHolder } = fixture.componentInstance;
  const page: HTMLElement = fixture.nativeElement;
  const shown = async () => {
    await fixture.whenStable();
    return page.textContent;
  };
  await fixture.whenStable();
  const text = [...page.childNodes].find((node) => node.textContent)!;

  translate(text);
  expect(await shown()).toBe('Holder: OLIVIER (translated)');
  holder.set('SOPHIE');
  expect(await shown()).toBe('Holder: SOPHIE');

  translate(text, 'Holder: OLIVIER');
  expect(await shown()).toBe('Holder: SOPHIE');
  translate(text);
  expect(await shown()).toBe('Holder: SOPHIE (translated)');

  hasHolder.set(false);
  expect(await shown()).toBe('');
});
