/*
 * Checks which glossary entries and links appear for the four combinations of main brand and
 * benefits company, by counting them and searching their text.
 */
import { glossaryEntries } from './glossary-entries';

/**
 * The filled values are distinct markers that can be found again in the serialised entries.
 */
const help = {
  socialDataSite: '',
  responsibleContractVideo: 'contract-video',
  controlledFeesVideo: 'fees-video',
  healthReformVideo: 'reform-video',
  exemptionPaper: 'paper',
};
/**
 * The translation function returns its key, so the titles can be compared as keys in any language.
 */
const read = (isMainBrand: boolean, isBenefits: boolean) =>
  glossaryEntries(
    { brand: isMainBrand ? 'Quorvane' : 'Sandrel', isMainBrand, isBenefits, benefitsUrl: '', help },
    (key) => key,
  );

describe('the glossary', () => {
  it.each([
    [true, false, 33, 4],
    [true, true, 32, 3],
    [false, false, 32, 0],
    [false, true, 32, 0],
  ])(
    'of the main brand (%s) for a benefits company (%s)',
    (isMainBrand, isBenefits, length, own) => {
      const entries = read(isMainBrand, isBenefits);
      expect(entries).toHaveLength(length);
      const titles = entries.map(({ title }) => title);
      expect(titles.includes('forExpatriates.title')).toBe(isBenefits);
      expect(titles.includes('healthcareReform.title')).toBe(!isBenefits);
      const links = JSON.stringify(entries).match(/"(contract|fees|reform)-video"|"paper"/g) ?? [];
      // The Set counts a link once even if several entries use it.
      expect(new Set(links).size).toBe(own);
      expect(JSON.stringify(entries)).toContain(
        isMainBrand ? 'Noemie Quorvane.' : 'Noemie Sandrel.',
      );
    },
  );
});
