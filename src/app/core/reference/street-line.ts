/** The house number is apart from its street in forms, and before it in the back office's records. */
export interface StreetLine {
  number: string;
  street: string;
}

/** The number is what digits the line begins with: 12 of "12bis RUE X". The post's short form is one: 12B. */
export function splitStreetLine(line: string | null | undefined): StreetLine {
  const text = (line ?? '').trimStart();
  const [, number, street] = /^(\d+(?:[A-Z]\b)?)(?: ?,)? ?(.*)$/s.exec(text) ?? [];
  return number ? { number, street } : { number: '', street: text };
}

export function joinStreetLine({ number, street }: StreetLine): string {
  return `${number} ${street}`.trim();
}
