/** Rounded to some decimals, halves upwards: 1.005 is 1.01, though computers hold a little less. */
export function roundTo(decimals: number, value: number): number {
  const factor = 10 ** decimals;
  return Math.round(Number((value * factor).toPrecision(15))) / factor;
}

/**
 * An amount for display: rounded (halves upwards), thousands grouped, decimals filled with zeros.
 * What is no number counts as 0.
 */
export function numberFormat(
  value: unknown,
  decimals = 0,
  decimalSeparator = ',',
  thousandsSeparator = ' ',
): string {
  const read =
    typeof value === 'number' ? value : Number(String(value).replace(/[^\d+\-Ee.]/g, ''));
  const number = Number.isFinite(read) ? read : 0;
  const places = Math.abs(decimals) || 0;
  const [whole, fraction] = roundTo(places, number).toFixed(places).split('.');
  const grouped = whole.length > 3 ? whole.replace(/\B(?=(\d{3})+$)/g, thousandsSeparator) : whole;
  return fraction ? grouped + decimalSeparator + fraction : grouped;
}

/** The number that a text starts with, such as the house number of a street line ("12bis"). */
export function extractNumberFromString(text: string | null | undefined): number | '' {
  const [, digits] = /^(?![+-]?0x)([+-]?\d+)/i.exec(text ?? '') ?? [];
  return digits ? Number(digits) : '';
}
