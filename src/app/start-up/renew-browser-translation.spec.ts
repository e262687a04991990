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
  const document = TestBed.inject(DOCUMENT);
  renewBrowserTranslation(document);
  const fixture = TestBed.createComponent(Holder);
  const { holder, hasHolder } = fixture.componentInstance;
  const page: HTMLElement = fixture.nativeElement;
  const shown = async () => {
    await fixture.whenStable();
    return page.textContent.trim();
  };
  const shownText = () => [...page.childNodes].find(({ nodeType }) => nodeType === 3)!;
  /** As Chrome does it, once for each text. */
  const asked = new Set<Node>();
  const translate = (text: Node, words = `${text.nodeValue!.trim()} (translated)`) => {
    expect(asked).not.toContain(text);
    asked.add(text);
    const font = document.createElement('font');
    font.textContent = words;
    const parent = text.parentNode!;
    parent.insertBefore(font, text);
    parent.removeChild(text);
    return font;
  };
  expect(await shown()).toBe('Holder: OLIVIER');

  document.documentElement.classList.add('translated-ltr');
  translate(shownText());
  expect(await shown()).toBe('Holder: OLIVIER (translated)');
  holder.set('SOPHIE');
  expect(await shown()).toBe('Holder: SOPHIE');
  // A translation that is on its way finds the text gone.
  const waiting = shownText();
  holder.set('MARC');
  expect(await shown()).toBe('Holder: MARC');
  expect(waiting.parentNode).toBeNull();
  // Where another part of the sentence has gone, this one comes back empty.
  translate(shownText(), '');
  expect(await shown()).toBe('Holder: MARC');

  const copy = shownText();
  const translation = translate(copy);
  expect(await shown()).toBe('Holder: MARC (translated)');
  document.documentElement.classList.remove('translated-ltr');
  translation.replaceWith(copy);
  expect(await shown()).toBe('Holder: MARC');
  holder.set('OLIVIER');
  expect(await shown()).toBe('Holder: OLIVIER');

  hasHolder.set(false);
  expect(await shown()).toBe('');
});
