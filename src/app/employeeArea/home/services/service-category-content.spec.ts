/*
 * Checks how records become page content: when an application link receives the network's token,
 * what is dropped as inactive or incomplete, and how several benefits records merge into one page.
 */
import { readBenefitsContent, readServiceContent } from './service-category-content';
import type { DescriptionRecord, ServiceCategoryRecord } from './service-category-record';

/**
 * `active` comes first so that the parts can override it. With `never` as the description type,
 * the result fits the parameters of both readers.
 */
const record = (parts: object) =>
  ({ active: true, ...parts }) as unknown as ServiceCategoryRecord<never>;

/**
 * Entry 2 is the only complete one. Entry 3 has a name but no description, logo or link, so it is
 * dropped, and the entry that remains keeps position 2 instead of moving up to 1.
 */
const application = (link: string) => ({
  active: true,
  nomLame: 'Tools',
  introduction: '',
  nomApplication2: 'Trial',
  descriptionApplication2: '<p>Try</p>',
  logoApplication2: 'logo.png',
  lienApplication2: link,
  nomApplication3: 'No link, no entry',
});

// Only the first row meets every condition for the token: network "1", a token in the network's
// link, and an application link that contains "mysanteclair". Each other row misses at least one,
// and its link must come back unchanged.
it.each([
  // The token stays as the network wrote it: decoded, it would be another one.
  ['1', 'https://n.example/?idJeton=a%2Bb%26c&x=1', 'https://mysanteclair.example/?p', 'a%2Bb%26c'],
  ['1', 'https://n.example/?x=1', 'https://mysanteclair.example/?p', ''],
  ['1', 'https://n.example/?idJeton=a', 'https://elsewhere.example/?p', ''],
  ['2', 'https://n.example/?idJeton=a', 'https://mysanteclair.example/?p', ''],
  [undefined, '', 'https://mysanteclair.example/?p', ''],
])('network %s with the link %s opens %s with the token %j', (id, network, link, token) => {
  const { applicationList } = readServiceContent(
    record({
      reseauSante: id && { id, nom: '', lienGeolocalisation: network },
      application: application(link),
    }),
    'QUORVANE',
  );
  expect(applicationList).toEqual([
    {
      name: 'Trial',
      description: '<p>Try</p>',
      logo: 'logo.png',
      position: 2,
      link: token ? `${link}&idJeton=${token}&idPart=QUORVANE` : link,
    },
  ]);
});

it('leaves out what is not active or not complete', () => {
  // Has a label but no link, so the first reading gives no button. Once the link is added below,
  // there is one, with "<b>Send</b>" reduced to "Send".
  const quote = { active: true, titre: 'Quote', libellePremierBouton: '<b>Send</b>' };
  const content = readServiceContent(
    record({
      description: [{ active: false, nomSpecialite1: 'A', descriptionSpecialite1: 'a' }],
      application: { active: false },
      lameAvantage: { active: false },
      lameDevis: quote,
    }),
    '',
  );
  expect(content).toMatchObject({
    lameDescription: {},
    descriptionList: null,
    applicationList: null,
    lameAvantage: null,
    lameDevis: { title: 'Quote', btnList: [] },
  });
  const { lameDevis } = readServiceContent(
    record({ lameDevis: { ...quote, lienPremierBouton: '/there' } }),
    '',
  );
  expect(lameDevis?.btnList).toEqual([{ libelle: 'Send', link: '/there' }]);
});

it('makes one page of several benefits records, named after the last description', () => {
  const description = (nomLame: string, active = true) =>
    ({
      active,
      nomLame,
      nomSpecialite1: nomLame,
      descriptionSpecialite1: 'text',
    }) as DescriptionRecord;
  // `garantieActive` comes from the first record alone. The inactive third description neither
  // names the page nor joins the list, and without any application the list is empty here, where
  // the reader of a single record gives null.
  const content = readBenefitsContent([
    record({ garantieActive: true, description: description('one') }),
    record({ description: description('two') }),
    record({ description: description('hidden', false) }),
  ]);
  expect(content.garantieActive).toBe(true);
  expect(content.lameDescription.name).toBe('two');
  expect(content.descriptionList?.map(({ title }) => title)).toEqual(['one', 'two']);
  expect(content.applicationList).toEqual([]);
});
