import type { HealthNetworkRecord } from './service-category-record';

/** What the first network searches for on the pages of these categories. */
const searches: Record<string, string> = {
  optique: 'optique',
  dentaire: 'dentaire',
  'bien-etre': 'osteo_chiro',
  'autres-services': 'audio',
};

/** The first network's search for a category; nothing where it has none. */
export function networkSearch(
  network: HealthNetworkRecord | null | undefined,
  slug: string,
): string | undefined {
  const search = searches[slug];
  return network?.id === '1' && network.lienGeolocalisation && search
    ? `${network.lienGeolocalisation}&options=${search}-resultat`
    : undefined;
}
