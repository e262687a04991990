/**
 * A record as one segment of an address: the Base64 form of its compact JSON, one byte a character.
 * What has no byte of its own is written as JSON allows, so that any reader gets it back.
 */
export function toBase64Json(record: object): string {
  const json = JSON.stringify(record).replace(
    /[^\0-\xff]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
  return btoa(json);
}

/** Throws when the text is none of these. */
export function fromBase64Json<Data>(text: string): Data {
  return JSON.parse(atob(text)) as Data;
}
