import { EDIT_PROFILE_SLUG, SEND_PROOF_SLUG } from '@app/core/reference/app-constants';
import type { RequestCategoryId } from './request-lists';

export const requestsAddress = '/mon-espace/mes-demandes';

/** What an address says of the request, in segments or parameters. */
export interface RequestAddress {
  /** Names the form. */
  slug?: string;
  /** The type to start with; links to the proof form have another name for it. */
  secondSlug?: string;
  proofType?: string;
  /** "1" to switch it on, "0" to switch it off, for the person of that name. */
  teletransmission?: string;
  firstname?: string;
}

const categories: Record<string, RequestCategoryId> = {
  [SEND_PROOF_SLUG]: 'sendproof',
  'saisir-mes-identifiants-pole-emploi': 'sendproof',
  'transmettre-une-attestation-pole-emploi': 'sendproof',
  'transmettre-une-attestation-inscription-pole-emploi': 'sendproof',
  'poser-une-question': 'askquestion',
  'envoyer-un-devis': 'sendquote',
  [EDIT_PROFILE_SLUG]: 'editprofile',
  'demander-une-prise-en-charge': 'askcharge',
  'demander-un-remboursement': 'askrefund',
  'demander-une-attestation-de-couverture': 'coveragecertificate',
  'resilier-mon-contrat': 'resiliation',
};

export const categoryOf = (slug = ''): RequestCategoryId | undefined => categories[slug];

const teletransmissionTypes: Record<string, string> = {
  1: 'TELETRANSMISSION_ACTIVER',
  0: 'TELETRANSMISSION_DESACTIVER',
};

/** The type that the form starts with. */
export function typeOf(address: RequestAddress): string | undefined {
  const { secondSlug, proofType, teletransmission, firstname } = address;
  if (teletransmission && firstname) return teletransmissionTypes[teletransmission];
  return secondSlug ?? proofType;
}

/** Where an address leads that has no form for this member. */
export function detourOf(
  address: RequestAddress,
  { isBenefits, isPortability }: { isBenefits: boolean; isPortability: boolean },
): string | undefined {
  const { slug } = address;
  if (slug === 'autre-demande') return `${requestsAddress}/poser-une-question`;
  if (slug === 'nous-contacter') return '/mon-espace/contact';
  const isClosed =
    (slug === 'demander-un-remboursement' && !isBenefits) ||
    (typeOf(address) === 'ATTESTATION_INSCRIPTION_POLE_EMPLOI' && !isPortability);
  return isClosed || (slug && !categoryOf(slug)) ? requestsAddress : undefined;
}
