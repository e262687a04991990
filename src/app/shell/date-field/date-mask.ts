/** Puts the slashes into a date while it is typed; `12/0/` and the like are steps on its way. */
export function maskDate(text: string): string {
  const typed = text.replace(/[^\d/]/g, '');
  if (typed.replace('/', '').length <= 2) return typed;
  const digits = typed.replace('/', '').replace('/', '');
  return `${digits.slice(0, 2)}/${digits.slice(2, 4)}/${digits.slice(4, 8)}`;
}
