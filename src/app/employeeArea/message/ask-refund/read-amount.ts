/**
 * The amount in a typed text, to the cent. Either mark may stand before the decimals: a number field
 * drops the comma in many browsers, and makes 1250 of "12,50".
 */
export function readAmount(text: string): number | null {
  const digits = text
    .replace(/[^\d.,]/g, '')
    .replace(/[.,](?=.*[.,])/g, '')
    .replace(',', '.');
  return /\d/.test(digits) ? Number(Number(digits).toFixed(2)) : null;
}
