import { readFileSync } from 'node:fs';

const file = new URL('../../public/assets/api_json/country.json', import.meta.url);

/** The gateway takes a country's code or label and gives its label back. */
export function countryLabel(text: string): string {
  const rows: { code: string; zephLabel: string }[] = JSON.parse(readFileSync(file, 'utf8'));
  return rows.find(({ code, zephLabel }) => text === code || text === zephLabel)?.zephLabel ?? '';
}
