/**
 * Safari empties each field with `autocomplete="off"` in a page that Back brings to life again, and tells nobody: the
 * form would send what no longer stands there. So no field has it while the page sleeps.
 */
export function keepTypedText(document: Document): void {
  const window = document.defaultView!;
  let fields: Element[] = [];
  let passwords: HTMLInputElement[] = [];
  window.addEventListener('pagehide', () => {
    fields = [...document.querySelectorAll('[autocomplete="off"]')];
    fields.forEach((field) => field.removeAttribute('autocomplete'));
    passwords = [...document.querySelectorAll<HTMLInputElement>('[type="password"]')].filter(
      ({ value }) => value,
    );
  });
  window.addEventListener('pageshow', ({ persisted }) => {
    fields.forEach((field) => field.setAttribute('autocomplete', 'off'));
    // Passwords it empties right after this, whatever their attributes: here, their form hears of it.
    if (persisted) setTimeout(() => passwords.forEach(tell));
  });
}

const tell = (field: Element) => field.dispatchEvent(new Event('input'));
