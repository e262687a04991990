/*
 * Shows pictograms found in the page's style sheets, each with its class name as caption. The
 * names are read once, when the component is created, from rules that begin with a single `im-`
 * class: `.im-check { … }` gives `im-check`, while `.im-check::before { … }` gives nothing. A rule
 * inside a media query is passed over too, as the text read there begins with the query.
 */
import { ChangeDetectionStrategy, Component, DOCUMENT, inject } from '@angular/core';

@Component({
  selector: 'quorvane-icons-sample',
  template: `
    <section class="card">
      <header class="card-head"><h2>Pictograms</h2></header>
      <ul class="card-body">
        @for (name of names; track name) {
          <li><span [class]="name"></span>{{ name }}</li>
        }
      </ul>
    </section>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(120px, 1fr));
      gap: 20px 8px;
      margin: 0;
      list-style: none;
    }

    li {
      min-width: 0;
      color: var(--ink-soft);
      font-size: 11px;
      text-align: center;
    }

    span {
      display: block;
      margin-bottom: 6px;
      color: var(--brand);
      font-size: 28px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IconsSample {
  /** Read from the style sheets, so that a new glyph shows by itself. */
  protected readonly names = [...inject(DOCUMENT).styleSheets]
    .flatMap((sheet) => [...sheet.cssRules])
    .flatMap(({ cssText }) => /^\.(im-[\w-]+) \{/.exec(cssText)?.[1] ?? []);
}
