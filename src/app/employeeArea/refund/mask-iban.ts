/** An account number written in groups keeps its first group of four and its last one of three. */
export function maskIban(iban: string): string {
  return iban.replace(/\b(\d{4})\b(.*?)\b(\d{3})\b/g, ' $1 XXXX XXXX XXXX XXXX $3');
}
