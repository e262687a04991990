/*
 * Turns the counters of a campaign into bars by way of a fixed table that ties each counter to a
 * title, a kind and the list of people behind it. campaignBars leaves out the approval row where
 * it does not apply, fills missing counters with 0 and works out the filled part of each track.
 */
import type { MovementListQuery } from '../movements/lists/movement-lists';
import type { CampaignCounters } from './drh-dashboard-service';

export interface CampaignBar {
  /** A translation key. */
  title: string;
  value: number;
  /** Part of the track that is filled. */
  percent: string;
  kind: 'underWay' | 'done' | 'refused';
  /** Where the employees behind the figure are listed. */
  people: MovementListQuery;
}

const finished = 'adhesionsFinalisees';
/**
 * The order of the rows is the order of the bars.
 */
const rows: [keyof CampaignCounters, string, CampaignBar['kind'], MovementListQuery][] = [
  ['counterAdhNoStarted', 'Adhésions non démarées', 'underWay', { status: 'Non démarrée' }],
  ['counterProcessingAdh', 'Adhésions en cours', 'underWay', { status: 'En cours' }],
  [
    'counterRefusedAdhOrSignatureRefused',
    'Signatures refusées ou adhésions invalidées',
    'refused',
    { status: 'Signature refusée' },
  ],
  [
    'counterFinalizedAdh',
    'Adhésions finalisées',
    'done',
    { opened: finished, status: 'Finalisée' },
  ],
  [
    'counterAdhPourOrdre',
    'Bascules obligatoires sur contrat de base',
    'done',
    { opened: finished, status: 'Contrat de base' },
  ],
  ['counterAdhToValidate', 'Adhésions à valider RH', 'underWay', { status: 'À valider RH' }],
];

/** Where the enrolments of a campaign stand. The last bar is for companies that approve them. */
export function campaignBars(counters: CampaignCounters, isSurvalidation: boolean): CampaignBar[] {
  // The approval row needs both the company's setting and a counter above zero; the other rows
  // stay even at 0.
  const bars = rows
    .filter(([name]) => name !== 'counterAdhToValidate' || (isSurvalidation && !!counters[name]))
    .map(([name, title, kind, people]) => ({ title, kind, people, value: counters[name] ?? 0 }));
  const all = bars.reduce((sum, { value }) => sum + value, counters.counterTotalSalarie ?? 0);
  // Shares are rounded down, so 1 of 3 gives "33%". A total of 0 gives "0%" instead of dividing by
  // zero.
  return bars.map((bar) => ({
    ...bar,
    percent: `${all ? Math.floor((bar.value / all) * 100) : 0}%`,
  }));
}
