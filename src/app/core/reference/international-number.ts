import { type PhoneNumber, parsePhoneNumberFromString } from 'libphonenumber-js/min';
import { AppConstants } from './app-constants';
import { isFromAbroad } from './phone-number';

/** The island states that share +1 stand in the list of countries with their area. */
const islands = /^1(242|246|268|284|340|473|758|767|784|787|809|868|869|876)/;

/** As it is dialled in the country of this code, or from abroad. Whether there can be such a number, ask it. */
export function readNumber(written: string, code: string): PhoneNumber | undefined {
  // Without the bracket, the words or the unseen marks that it was copied with.
  const text = written.replace(/^[^\d+]+/, '');
  // Behind the 0 that the field of a French number shows, many type their own.
  const typed =
    code === AppConstants.PHONE_CODE_FR ? text.replace(/^00(?=[1-9]\d{8}$)/, '0') : text;
  const readings = [typed, typed.replace(/^0(?!0)|\(\s*0\s*\)/, '')].map((it) =>
    isFromAbroad(it) ? it.replace(/^00/, '+') : `+${code || 0} ${it}`,
  );
  if (islands.test(code)) readings.push(`+1 ${text}`);
  if (code && text.replace(/\D/g, '').startsWith(code)) readings.push(`+${text}`);
  const numbers = readings.map((it) => parsePhoneNumberFromString(it));
  return (
    // A longer one has its code twice.
    numbers.find((it) => it?.isValid() && it.nationalNumber.length < 12) ??
    numbers.find((it) => it?.isPossible() && !it.nationalNumber.startsWith('0')) ??
    numbers[1]
  );
}

/** Parts a number for the fields of `quorvane-phone-form`. */
export function splitNumber({ number, countryCallingCode }: PhoneNumber) {
  const digits = number.slice(1);
  const code = islands.exec(digits)?.[0] ?? countryCallingCode;
  return { code, number: digits.slice(code.length) };
}

/** Without a noted code, "06…" may be of any country. "+06…" was stored as in France, and got its + since. */
function readRecorded(text: string, noted = ''): PhoneNumber | undefined {
  const code = noted || (/^0(?!0)/.test(text) ? '' : AppConstants.PHONE_CODE_FR);
  return readNumber(text.replace(/^\+0/, '0'), code);
}

export function splitInternationalNumber(text: string, noted?: string) {
  const number = readRecorded(text, noted);
  return number ? splitNumber(number) : { code: '', number: text.replace(/^\D+$/, '') };
}

/** Puts the two fields together again. The number that the record has goes out as it stands there. */
export function joinInternationalNumber(code: string, text: string, recorded = '', noted = '') {
  if (!text) return '';
  const number = readNumber(text, code)?.number;
  return number === readRecorded(recorded, noted)?.number ? recorded : (number ?? '');
}

/** "+33612345678" as people read it. */
export const shownInternationalNumber = (text: string): string =>
  readRecorded(text)?.formatInternational() ?? text;
