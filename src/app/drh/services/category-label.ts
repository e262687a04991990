/*
 * Shows a category's text as a badge. The text is looked up in a table of class names, and the
 * class set on the host picks the background.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/**
 * Keys must equal the category's text exactly, accents included.
 */
const styles: Partial<Record<string, string>> = {
  Offre: 'appblue',
  Juridique: 'magenta',
  Actualité: 'primary',
};

/** The category of an article, on its colour if it has one. */
@Component({
  selector: 'quorvane-category-label',
  template: '{{ category() }}',
  styles: `
    :host(.appblue),
    :host(.magenta),
    :host(.primary) {
      color: var(--surface);
    }

    :host(.appblue) {
      background: var(--brand);
    }

    :host(.magenta) {
      background: var(--accent);
    }

    :host(.primary) {
      background: var(--ink-soft);
    }
  `,
  host: { class: 'badge', '[class]': 'style()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CategoryLabel {
  readonly category = input.required<string>();

  /**
   * A category without an entry gets no extra class and keeps the plain badge.
   */
  protected readonly style = computed(() => styles[this.category()] ?? '');
}
