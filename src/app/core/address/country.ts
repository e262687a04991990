import { capitalizeFirstLetter } from '../reference/texts';

/** A row of the country table (`assets/api_json/country.json`). */
export interface CountryRow {
  id: number;
  name: { fr: string; en: string };
  /** Back-office label of the country. */
  zephLabel: string;
  /** Back-office code, not an ISO code: France is "F", Switzerland "CH", El Salvador "ES". */
  code: string;
  /** The two letters that open the country's IBANs. */
  codeIban?: string;
  /** A whole IBAN in capitals, without anchors. */
  regexIban?: string;
  /** A named entry is a territory with a dialling code of its own. */
  phoneList?: { name: false | { fr: string; en: string }; code: string }[];
}

export interface PhoneCode {
  name: string;
  /** Dialling code without "+". */
  code: string;
}

/** A country as the forms show it, its name in the language of the interface. */
export interface Country extends Omit<CountryRow, 'name'> {
  name: string;
  /** Back-office label; address forms store it as the country. */
  slug: string;
  /** "AUTRE" for a country whose IBANs have no known prefix. */
  codeIban: string;
  phoneCodeList: PhoneCode[];
}

export function toCountry(row: CountryRow, language: 'fr' | 'en'): Country {
  const name = capitalizeFirstLetter(row.name[language]);
  return {
    ...row,
    name,
    slug: row.zephLabel,
    codeIban: row.codeIban ?? 'AUTRE',
    phoneCodeList: (row.phoneList ?? []).map((phone) => ({
      name: `${phone.name ? phone.name[language] : name}(+${phone.code})`,
      code: phone.code,
    })),
  };
}
