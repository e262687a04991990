import { EDIT_PROFILE_SLUG, SEND_PROOF_SLUG } from '@app/core/reference/app-constants';

const requests = '/mon-espace/mes-demandes';
const documents = '/mon-espace/mes-documents';
const requestSlugs = [
  SEND_PROOF_SLUG,
  'poser-une-question',
  'envoyer-un-devis',
  EDIT_PROFILE_SLUG,
  'demander-une-prise-en-charge',
];

/**
 * Where a link of the back office leads inside this application, as the router takes it; nothing for one
 * that leads out. Its host does not count: the same text serves every edition.
 */
export function quoteTarget(link: string): unknown[] | undefined {
  const path = link.slice(Math.max(0, link.indexOf('/#')));
  if (path === `/#${documents}`) return [documents];
  const slug = requestSlugs.find((name) => path === `/#${requests}/${name}`);
  return slug ? [requests, { slug }] : undefined;
}
