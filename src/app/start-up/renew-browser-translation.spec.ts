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
function translate(text: Node, words = text.nodeValue!.trim()) {
  const font = document.createElement('font');
  font.textContent = `${words} (translated)`;
  const parent = text.parentNode!;
  parent.insertBefore(font, text);
  parent.removeChild(text);
}

it('shows what is true now, on a page that the browser translates', async () => {
  renewBrowserTranslation(TestBed.inject(DOCUMENT));
  const fixture = TestBed.createComponent(Holder);
  const { holder, hasHolder } = fixture.componentInstance;
  const page: HTMLElement = fixture.nativeElement;
  const shown = async () => {
    await fixture.whenStable();
    return page.textContent.trim();
  };
  expect(await shown()).toBe('Holder: OLIVIER');
  const text = [...page.childNodes].find((node) => node.nodeName === '#text')!;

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
