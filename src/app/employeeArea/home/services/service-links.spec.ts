/*
 * Checks which back office links lead to a place inside the application, and which search a
 * network has for a category.
 */
import { networkSearch } from './network-search';
import { quoteTarget } from './quote-target';

// The last two rows lead out: one names a slug that is not in the list, the other has no "/#"
// before its path.
it.each([
  [
    'https://any.example/#/mon-espace/mes-demandes/envoyer-un-devis',
    ['/mon-espace/mes-demandes', { slug: 'envoyer-un-devis' }],
  ],
  ['https://any.example/#/mon-espace/mes-documents', ['/mon-espace/mes-documents']],
  ['https://any.example/#/mon-espace/mes-demandes/autre', undefined],
  ['https://any.example/mon-espace/mes-documents', undefined],
])('leads from %s to %j', (link, target) => {
  expect(quoteTarget(link)).toEqual(target);
});

it.each([
  ['1', 'bien-etre', 'https://n.example/?t=1&options=osteo_chiro-resultat'],
  ['1', 'hospitalisation', undefined],
  ['2', 'optique', undefined],
])('network %s searches for %s at %s', (id, slug, address) => {
  const network = { id, nom: '', lienGeolocalisation: 'https://n.example/?t=1' };
  expect(networkSearch(network, slug)).toBe(address);
});
