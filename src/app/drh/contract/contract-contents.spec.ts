/*
 * Checks how raw networks and providers become the blocks of the contract page: which entries
 * survive, which specialities are complete enough to show, and which addresses in their text
 * become links.
 */
import { readNetworks, readProviders } from './contract-contents';

const optics = { active: true, nomSpecialite1: 'Optique', descriptionSpecialite1: '<p>Verres</p>' };

describe('contract contents', () => {
  it('shows each active network once, with its complete specialities', () => {
    // The inactive entry with id 1 comes first on purpose: were duplicates removed before inactive
    // entries, "First" would be lost with it. "Second" repeats the id of "First" and goes, while
    // the two without an id cannot be compared and both stay. "Dentaire" has a name but no text,
    // so it is left out.
    const { blockList } = readNetworks([
      { id: 1, active: false, nom: 'Former', description: [optics] },
      {
        id: 1,
        active: true,
        nom: 'First',
        description: [
          { ...optics, nomSpecialite2: 'Dentaire' },
          { ...optics, active: false },
        ],
      },
      { id: 1, active: true, nom: 'Second' },
      { active: true, nom: 'Unnumbered' },
      { active: true, nom: 'Unnumbered too' },
    ]);
    expect(blockList).toEqual([
      { name: 'First', contentList: [{ name: 'Optique', content: '<p>Verres</p>' }] },
      { name: 'Unnumbered', contentList: [] },
      { name: 'Unnumbered too', contentList: [] },
    ]);
  });

  it('finds psychological support on a provider that is not shown', () => {
    const hidden = { active: false, assisteur: 'Aide', reseau: 'ASP' };
    expect(readProviders([hidden])).toEqual({ blockList: [], isAsp: true });
  });

  it.each([
    [
      'Voir https://www.aide.fr/contact?a=1&amp;b=2.',
      'Voir <a href="https://www.aide.fr/contact?a=1&amp;b=2." target="_blank">https://www.aide.fr</a>',
    ],
    ['<a href="https://aide.fr/x">https://aide.fr</a>', undefined],
    ['<img src="https://aide.fr/x.png">', undefined],
  ])('links the bare addresses of %s', (text, expected = text) => {
    // Where a row gives undefined, expected falls back to the text itself: existing links and tags
    // must come back unchanged.
    const description = { ...optics, descriptionSpecialite1: text };
    const { blockList } = readProviders([{ active: true, assisteur: 'Aide', description }]);
    expect(blockList[0].contentList[0].content).toBe(expected);
  });
});
