export function capitalizeFirstLetter(text: string | null | undefined): string {
  return text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';
}

export function stripAccents(text: string): string {
  return text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
}

/** People leave out accents and hyphens, and write other apostrophes and blanks than the back office does. */
export function searchable(text: string): string {
  return stripAccents(text)
    .replace(/’/g, "'")
    .replace(/[- \u00a0]+/g, ' ')
    .toLowerCase();
}

/**
 * What the back office takes of a name or a street: no accents, œ as two letters, straight apostrophes,
 * plain hyphens and blanks, and a blank for the comma in "12, rue".
 */
export function toPlainLetters(text: string): string {
  return stripAccents(text)
    .replace(/[‘’ʼ]/g, "'")
    .replace(/[\u2010-\u2015]/g, '-')
    .replace(/\s*[,.]\s*|\s/g, ' ')
    .trim()
    .replace(/[œæßøłđ]/gi, (letter) => plainLetters[letter]);
}

/** Letters that are no plain one with a sign on it. */
const plainLetters: Record<string, string> = {
  œ: 'oe',
  Œ: 'OE',
  æ: 'ae',
  Æ: 'AE',
  ß: 'ss',
  ẞ: 'SS',
  ø: 'o',
  Ø: 'O',
  ł: 'l',
  Ł: 'L',
  đ: 'd',
  Đ: 'D',
};

/** Capitals without accents. */
export function removeAccents(text: string): string {
  return stripAccents(text.toUpperCase());
}

/** Cuts a text into groups of the given lengths; what lies beyond them is left out. */
export function cutInGroups(text: string, lengths: number[]): string[] {
  let start = 0;
  return lengths.map((length) => text.slice(start, (start += length)));
}

/** Replaces every match of a pattern given as text. */
export function replaceAll(text: string, pattern: string, replacement: string): string {
  return text && pattern ? text.replace(new RegExp(pattern, 'g'), replacement) : text;
}

/** The text of an HTML fragment. */
export function removeHtml(html: string | null | undefined): string {
  // What a template holds is inert: no image loads and no handler of the fragment runs.
  const template = document.createElement('template');
  template.innerHTML = html ?? '';
  return template.content.textContent ?? '';
}

/** The fields as a form-encoded body. */
export function serializeObj(fields: Record<string, string | number | boolean>): string {
  return Object.entries(fields)
    .map((field) => field.map(encodeURIComponent).join('='))
    .join('&');
}

/** A text from outside, to be shown where HTML is expected. */
export function escapeHtml(text: string): string {
  const element = document.createElement('p');
  element.textContent = text;
  return element.innerHTML;
}

export function getExtensionFromFilename(name: string): string | undefined {
  return /\.([^.]+)$/.exec(name)?.[1];
}

/** Turns the links of help texts that lead to a path of the application into route references. */
export function replaceUrlByRoute(
  html: string,
  path: string,
  state: string,
  webAppUrl: string,
): string {
  const link = new RegExp(`href=(["'])(?:${webAppUrl})?/#${path}(?:#[\\w-]+)?\\1`, 'g');
  return html.replace(link, (_link, quote: string) => `ui-sref=${quote}${state}${quote}`);
}
