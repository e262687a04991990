import type { CampaignCounters } from './drh-dashboard-service';

export interface CampaignBar {
  /** A translation key. */
  title: string;
  value: number;
  /** Part of the track that is filled. */
  percent: string;
  kind: 'underWay' | 'done' | 'refused';
}

const rows: [keyof CampaignCounters, string, CampaignBar['kind']][] = [
  ['counterAdhNoStarted', 'Adhésions non démarées', 'underWay'],
  ['counterProcessingAdh', 'Adhésions en cours', 'underWay'],
  ['counterRefusedAdhOrSignatureRefused', 'Signatures refusées ou adhésions invalidées', 'refused'],
  ['counterFinalizedAdh', 'Adhésions finalisées', 'done'],
  ['counterAdhPourOrdre', 'Bascules obligatoires sur contrat de base', 'done'],
  ['counterAdhToValidate', 'Adhésions à valider RH', 'underWay'],
];

/** Where the enrolments of a campaign stand. The last bar is for companies that approve them. */
export function campaignBars(counters: CampaignCounters, isSurvalidation: boolean): CampaignBar[] {
  const bars = rows
    .filter(([name]) => name !== 'counterAdhToValidate' || (isSurvalidation && !!counters[name]))
    .map(([name, title, kind]) => ({ title, kind, value: counters[name] ?? 0 }));
  const all = bars.reduce((sum, { value }) => sum + value, counters.counterTotalSalarie ?? 0);
  return bars.map((bar) => ({
    ...bar,
    percent: `${all ? Math.floor((bar.value / all) * 100) : 0}%`,
  }));
}
