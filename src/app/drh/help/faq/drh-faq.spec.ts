/*
 * Checks the rendered FAQ page for two brands, with and without the benefits flag. A helper builds
 * the page for a chosen brand, company and language and returns handles to read and drive it. The
 * cases cover which questions and links appear, how the invoice address is put together, and how a
 * chosen topic hides the other sections.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { environment } from '../../../../environments/environment';
import { settings } from '../../../../environments/settings';
import { serviceProviders } from '../../../../testing/service-providers';
import { DrhFaq } from './drh-faq';

/**
 * Provider overrides must come before this call, as it injects services and so fixes the test
 * module.
 */
async function open(brand: 'nelvora' | 'sandrel', isBenefits: boolean, lang = 'fr') {
  // Two different addresses, so that a link tells which of them was picked.
  const addresses = { webAppUrl: 'https://members', webAppUrlQB: 'https://abroad' };
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      provideRouter([]),
      { provide: ENVIRONMENT, useValue: { ...environment, ...addresses, brand } },
      {
        provide: DrhHierarchyService,
        useValue: { getCurrentHierarchy: () => ({ isBenefits }) },
      },
    ],
  });
  const translate = TestBed.inject(TranslateService);
  translate.use(lang);
  const fixture = TestBed.createComponent(DrhFaq);
  await fixture.whenStable();
  const page: HTMLElement = fixture.nativeElement;
  // A function and not a list, because a change of language replaces the sections and old elements
  // would go stale.
  const sections = () => [...page.querySelectorAll<HTMLElement>('section.card')];
  return { fixture, page, sections, translate };
}

describe('the questions of HR managers', () => {
  // The columns are brand, isBenefits, topic tiles, questions in each section, document links and
  // member site. In the first row, section one shows questions 0, 2 and 3, hence 3. Five tiles go
  // with six counts because the fifth topic is not offered there, though its section is drawn.
  it.each([
    ['nelvora', false, 5, [3, 5, 8, 2, 7, 5], 5, 'https://members'],
    ['nelvora', true, 6, [4, 2, 6, 2, 4, 5], 3, 'https://abroad'],
    ['sandrel', false, 5, [2, 5, 8, 2, 7, 5], 0, 'https://members'],
    ['sandrel', true, 6, [3, 2, 6, 2, 4, 5], 1, 'https://members'],
  ] as const)(
    'of %s, company abroad %s',
    async (brand, isBenefits, topics, counts, files, site) => {
      for (const lang of ['fr', 'en']) {
        // A module cannot be configured again once services were injected, so each language starts
        // from a fresh one.
        TestBed.resetTestingModule();
        const { page, sections } = await open(brand, isBenefits, lang);
        expect(page.querySelectorAll('quorvane-document-tile')).toHaveLength(topics);
        expect(sections().map((part) => part.querySelectorAll('summary').length)).toEqual(counts);
        expect(page.querySelectorAll('a[href^="assets/docs_rh/"]')).toHaveLength(files);
        expect(page.querySelector(`#questions_2 a[href="${site}"]`)).not.toBeNull();
        expect(page.textContent.includes('Quorvane')).toBe(brand === 'nelvora');
      }
    },
  );

  it.each([
    ['BP 30', ['BP 30 75009 PARIS']],
    ['', ['1 RUE DU PORT', '75009 PARIS']],
  ])('send the invoices to the postal box "%s", or to the street', async (street2, lines) => {
    // With a postal box the street is dropped and the box shares a line with postcode and city;
    // without one the street has its own line.
    const headOffice = { street: '1 RUE DU PORT', street2, codezip: '75009', city: 'PARIS' };
    const company = { ...settings.company, headOffice };
    TestBed.overrideProvider(SETTINGS, { useValue: { ...settings, company } });
    const { page } = await open('nelvora', false);
    const shown = [...page.querySelectorAll('#questions_2 address span')];
    expect(shown.map((line) => line.textContent)).toEqual(lines);
  });

  it('shows the chosen topic alone, until the language changes', async () => {
    vi.stubGlobal('matchMedia', () => ({ matches: true }));
    Element.prototype.scrollIntoView = vi.fn();
    const { fixture, page, sections, translate } = await open('nelvora', false);
    const shown = () => sections().flatMap((part) => (part.hidden ? [] : [part.id]));
    expect(shown()).toHaveLength(6);
    // Tile 4 is the fifth button and leads to questions_6, because questions_5 has no tile for
    // this company.
    for (const [tile, id] of [
      [1, 'questions_2'],
      [4, 'questions_6'],
    ] as const) {
      page.querySelectorAll<HTMLElement>('quorvane-document-tile button')[tile].click();
      await fixture.whenStable();
      expect(shown()).toEqual([id]);
      // The mock's contexts hold the this of each call, so the last one is the element that was
      // scrolled to.
      expect(vi.mocked(Element.prototype.scrollIntoView).mock.contexts.at(-1)).toBe(
        page.querySelector(`#${id}`),
      );
    }
    // The other language is another component with a new accordion, where no topic is chosen yet.
    translate.use('en');
    await fixture.whenStable();
    expect(shown()).toHaveLength(6);
  });
});
