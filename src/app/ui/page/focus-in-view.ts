/**
 * Gives the focus to what may stand out of sight. Safari's own scrolling leaves out titles and frames, and the
 * room that a field keeps for its label.
 */
export function focusInView(element: HTMLElement | null): void {
  element?.focus();
  element?.scrollIntoView({ block: 'nearest' });
}
