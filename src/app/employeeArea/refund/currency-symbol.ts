import { CurrencyTable } from '@app/core/reference/currency-table';

/** The sign of a currency where it is at home; a currency unknown to the table shows its code. */
export function currencySymbol(code: string): string {
  return CurrencyTable[code]?.symbol_native ?? code;
}
