/**
 * A social-security number without its key, built from what it tells about the person: sex, year and
 * month of birth, place (department and town) and rank.
 */
export function inseeNumber(sex: 'M' | 'F', birthdate: string, place: string, rank: string) {
  const [year, month] = birthdate.split('-');
  return (sex === 'M' ? '1' : '2') + year.slice(2) + month + place + rank;
}

/** The two-digit key of a 13-character number; the Corsican departments count as 19 and 18. */
export function inseeKey(number: string): string {
  const digits = number.replace('2A', '19').replace('2B', '18');
  return String(97 - (Number(digits) % 97)).padStart(2, '0');
}

/** An IBAN's remainder by 97: its first four characters go last, letters count from A = 10. */
const ibanRemainder = (iban: string) =>
  BigInt(
    (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letter) => `${parseInt(letter, 36)}`),
  ) % 97n;

export const isIban = (text: string): boolean =>
  /^[A-Z]{2}\d{2}[A-Z0-9]{11,30}$/.test(text) && ibanRemainder(text) === 1n;

/** A French IBAN with its bank key and its check digits. */
export function frenchIban(bank: string, branch: string, account: string): string {
  const bankKey = 97 - ((89 * +bank + 15 * +branch + 3 * +account) % 97);
  const number = bank + branch + account + String(bankKey).padStart(2, '0');
  const check = 98n - ibanRemainder(`FR00${number}`);
  return `FR${String(check).padStart(2, '0')}${number}`;
}
