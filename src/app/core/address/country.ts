export interface PhoneCode {
  name: string;
  /** Dialling code without "+". */
  code: string;
}

/** A country as the forms show it, its name in the language of the interface. */
export interface Country {
  id: number;
  name: string;
  /** Back-office label; address forms store it as the country. */
  slug: string;
  zephLabel: string;
  /** Back-office code, not an ISO code: France is "F". */
  code: string;
  /** "AUTRE" for a country whose IBANs have no known prefix. */
  codeIban: string;
  regexIban?: string;
  phoneCodeList: PhoneCode[];
}
