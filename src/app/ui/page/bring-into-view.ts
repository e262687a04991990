/** Scrolls the top of a part of the page to the top of the screen, at once where people want no movement. */
export function bringIntoView(part: HTMLElement | null): void {
  const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  part?.scrollIntoView({
    behavior: isCalm ? 'auto' : 'smooth',
    block: 'start',
    inline: 'nearest',
  });
}
