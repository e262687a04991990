/*
 * Tests the two social-security rules separately: first the number alone, with and without its
 * key, then the number against a birth date and civility. The second group uses shortened numbers,
 * which works because that rule leaves length and key to the first.
 */
import { FormControl, type ValidatorFn } from '@angular/forms';
import { makeSocialSecurityNumberValidator } from './custom-social-security-number';
import { makeSocialSecurityNumberContactValidator } from './custom-social-security-number-contact';

/**
 * A validator answers null when it has nothing to report.
 */
const passes = (rule: ValidatorFn, value: unknown) => rule(new FormControl(value)) === null;

describe('a social-security number', () => {
  // The key of 2950599123456 is 49, so 48 fails, as do a missing, a cut and an overlong key.
  // Ordinary and non-breaking spaces make no difference, and the letter in 2A or 2B may be small
  // or capital.
  it.each([
    [null, true],
    ['', false],
    ['2 95 05 99 123 456 49', true],
    ['2\u00a095\u00a005\u00a099\u00a0123\u00a0456\u00a049', true],
    ['295059912345648', false],
    ['2950599123456', false],
    ['29505991234564', false],
    ['2950599123456490', false],
    ['184122a12345697', true],
    ['184122B12345627', true],
    ['295409912345626', false],
  ])('"%s" with its key: %s', (value, expected) => {
    expect(passes(makeSocialSecurityNumberValidator(), value)).toBe(expected);
  });

  // Only the first 13 characters count here, so trailing text is ignored but 12 digits are too
  // few. Month 40 needs the loose pattern; month 00 fails even with it.
  it.each([
    ['2950599123456', false, true],
    ['2950599123456 and more', false, true],
    ['295409912345', true, false],
    ['2954099123456', false, false],
    ['2954099123456', true, true],
    ['2950099123456', true, false],
    ['295052C123456', true, false],
  ])('"%s" without key, any month allowed %s: %s', (value, looseMonth, expected) => {
    expect(passes(makeSocialSecurityNumberValidator(false, looseMonth), value)).toBe(expected);
  });
});

describe('a number against its person', () => {
  // The rule looks up radio buttons in the document, so those of one case must not remain for the
  // next.
  afterEach(() => document.body.replaceChildren());

  // The array holds the validator's arguments in order, and missing ones take their defaults. In
  // "29505" the 2 goes with MME, 95 is the year and 05 the month.
  it.each<[string, string | null, unknown[], boolean]>([
    ['the same person', '2 95 05 99', ['1995-05-12', 'MME'], true],
    ['a picked birth date', '29505', [{ year: 1995, month: 5, day: 12 }, 'MME'], true],
    ['a compact birth date', '29505', ['19950512', 'MME'], true],
    ['nothing typed yet', null, [], true],
    ['another civility', '29505', ['1995-05-12', 'M'], false],
    ['a provisional number', '39505', ['1995-05-12', 'M'], true],
    ['another year', '29405', ['1995-05-12', 'MME'], false],
    ['another month', '29506', ['1995-05-12', 'MME'], false],
    ['an unknown month', '29562', ['1995-05-12', 'MME'], true],
    ['lunar months', '29506', ['1995-05-12', 'MME', false, '', true], true],
    ['no birth date', '29505', ['', 'MME'], false],
    ['no real birth date', '29505', ['soon', 'MME'], false],
    ['an empty number', '', ['1995-05-12', 'MME'], false],
    ['an empty number, benefits', '', ['1995-05-12', 'MME', true], true],
    ['an empty number, benefits, no civility', '', ['1995-05-12', '', true], false],
  ])('%s', (_case, value, person, expected) => {
    const rule = makeSocialSecurityNumberContactValidator(
      ...(person as Parameters<typeof makeSocialSecurityNumberContactValidator>),
    );
    expect(passes(rule, value)).toBe(expected);
  });

  it('takes the civility ticked on the screen when it was given none', () => {
    document.body.innerHTML =
      '<div id="civility_E01"><input type="radio" value="M"><input type="radio" value="MME" checked></div>';
    // With an empty civility the rule searches `civility_E01` and finds MME ticked, so the number
    // starting with 2 passes and the one starting with 1 fails.
    const rule = makeSocialSecurityNumberContactValidator('1995-05-12', '', false, 'E01');
    expect([passes(rule, '29505'), passes(rule, '19505')]).toEqual([true, false]);
  });
});
