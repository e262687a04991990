/*
 * Checks what `phoneHeader` returns for addresses of the member area: title key, back address,
 * active tab and number of section links. The table covers fragments, path segments and matrix
 * parameters after the screen's name, and a screen that isn't listed.
 */
import { phoneHeader } from './phone-header';

/**
 * Back addresses are compared in full, while the table's own addresses leave out the /mon-espace/
 * prefix.
 */
const [account, offersAndNews, about] = ['account', 'offres-et-actualites', 'about'].map(
  (screen) => `/mon-espace/${screen}`,
);

describe('the phone header', () => {
  // address, parameter "slug"; title, address behind the back arrow, active tab, links of the strip
  it.each([
    ['tableau-de-bord', '', 'appMobile.title.home', undefined, undefined, 0],
    ['mes-remboursements#3-2024', '', 'menu.refund', undefined, 'refund', 3],
    ['mes-decomptes/2024-03', '', 'menu.refund', undefined, 'refund', 3],
    ['mes-demandes', '', 'menu.message', undefined, 'message', 2],
    ['mes-demandes/a/b/c', 'a', 'menu.message', undefined, 'message', 0],
    ['mes-demandes;slug=a;secondSlug=b/c', 'a', 'menu.message', undefined, 'message', 0],
    ['notifications', '', 'menu.message', undefined, 'message', 2],
    ['mes-services', '', 'appMobile.title.service', undefined, 'services', 0],
    [
      'mes-services/optique',
      'optique',
      'expense.actList.Optique',
      '/mon-espace/mes-services',
      'services',
      0,
    ],
    [
      'mes-services/assistor',
      'assistor',
      'appMobile.title.service',
      '/mon-espace/mes-services',
      'services',
      0,
    ],
    ['nos-conseils/ActuSante/12', '12', 'appMobile.title.advice', offersAndNews, 'offers', 2],
    ['offres-et-actualites', '', 'appMobile.title.offersAndNews', undefined, 'offers', 0],
    ['offres/optic', 'optic', 'appMobile.title.offer.optic', offersAndNews, 'offers', 0],
    ['mes-informations', '', 'submenu.identity.mutuelle', undefined, undefined, 0],
    ['mon-identite', '', 'submenu.identity.identity', account, 'account', 0],
    ['unknown', '', 'appMobile.title.home', undefined, undefined, 0],
  ])('at %s', (address, slug, title, back, tab, links) => {
    // The slug is passed separately, as the header does not take it from the address. With slug
    // 'a', 'mes-demandes' loses its 2 links; 'assistor' has no service title and keeps the general
    // one.
    const header = phoneHeader(`/mon-espace/${address}`, slug);
    // Only the number of links is compared, so a change in their order or targets goes unnoticed
    // here.
    expect([header.title, header.back, header.tab, header.strip.length]).toEqual([
      `employeeArea.${title}`,
      back,
      tab,
      links,
    ]);
  });

  it('leads from the legal pages back to the page about the app', () => {
    expect(phoneHeader('/mon-espace/terms').back).toBe(about);
  });
});
