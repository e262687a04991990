const timers = new WeakMap<HTMLElement, number>();

/** Unfolds an element from nothing to its natural height. */
export function slideDown(element: HTMLElement, duration = 500): void {
  element.style.display = 'block';
  const height = element.scrollHeight;
  slide(element, 0, height, duration);
}

/** Folds an element up, and hides it. */
export function slideUp(element: HTMLElement, duration = 500): void {
  slide(element, element.offsetHeight, 0, duration, () => (element.style.display = 'none'));
}

function slide(
  element: HTMLElement,
  from: number,
  to: number,
  duration: number,
  end?: () => void,
): void {
  const { style } = element;
  window.clearTimeout(timers.get(element));
  style.overflow = 'hidden';
  style.height = `${from}px`;
  // Reading the height makes the browser start from there.
  void element.offsetHeight;
  style.transition = `height ${duration}ms`;
  style.height = `${to}px`;
  const finish = () => {
    end?.();
    for (const name of ['height', 'overflow', 'transition']) style.removeProperty(name);
  };
  timers.set(element, window.setTimeout(finish, duration));
}

/** Opens or closes a list by its class "show"; answers whether it is open now. */
export function showCustomMenu(list: HTMLElement): boolean {
  const isOpen = list.classList.toggle('show');
  if (isOpen) slideDown(list);
  else slideUp(list);
  return isOpen;
}

/** The same for the list of a menu's entry, which is marked as well. */
export function openMenu(entry: HTMLElement, list: HTMLElement): void {
  const isOpen = showCustomMenu(list);
  entry.classList.toggle('open-sub-nav', isOpen);
  entry.setAttribute('aria-expanded', String(isOpen));
}

/** Opens or closes the slide-in menu of narrow screens; answers whether it is open now. */
export function showMobileMenu(): boolean {
  return document.body.classList.toggle('show-menu');
}
