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

it('shows what is true now, on a page that the browser translates', async () => {
  renewBrowserTranslation(TestBed.inject(DOCUMENT));
  const fixture = TestBed.createComponent(Holder);
  const { holder, hasHolder } = fixture.componentInstance;
  const page: HTMLElement = fixture.nativeElement;
  const shown = async () => {
    await fixture.whenStable();
    return page.textContent.trim();
  };
  const textInPage = () => [...page.childNodes].find(({ nodeType }) => nodeType === 3)!;
  /** As Chrome does it: once for each text, with the words that it asked for. */
  const asked = new Set<Node>();
  const translate = (text: Node, words = text.nodeValue!.trim()) => {
    expect(asked).not.toContain(text);
    asked.add(text);
    const font = document.createElement('font');
    font.textContent = `${words} (translated)`;
    const parent = text.parentNode!;
    parent.insertBefore(font, text);
    parent.removeChild(text);
    return font;
  };
  const { classList } = document.documentElement;
  expect(await shown()).toBe('Holder: OLIVIER');

  classList.add('translated-ltr');
  translate(textInPage());
  expect(await shown()).toBe('Holder: OLIVIER (translated)');
  holder.set('SOPHIE');
  expect(await shown()).toBe('Holder: SOPHIE');
  holder.set('MARC');
  expect(await shown()).toBe('Holder: MARC');
  translate(textInPage(), 'Holder: SOPHIE');
  // Chrome overlooks a copy that comes at once.
  expect(await shown()).toBe('Holder: SOPHIE (translated)');
  await vi.waitFor(async () => expect(await shown()).toBe('Holder: MARC'));
  const copy = textInPage();
  const translation = translate(copy);
  expect(await shown()).toBe('Holder: MARC (translated)');

  // "Show original"
  classList.remove('translated-ltr');
  translation.replaceWith(copy);
  holder.set('OLIVIER');
  expect(await shown()).toBe('Holder: OLIVIER');
  // "Translate" again
  classList.add('translated-ltr');
  asked.clear();
  translate(textInPage());
  await new Promise((passed) => setTimeout(passed));
  expect(await shown()).toBe('Holder: OLIVIER (translated)');
  classList.remove('translated-ltr');
  hasHolder.set(false);
  expect(await shown()).toBe('');
});
