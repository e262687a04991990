/** A subject of the summary. `title` and the lines' `label` are translation keys. */
export interface SummarySection {
  title?: string;
  lines: SummaryLine[];
}

export interface SummaryLine {
  /** A whole sentence has none. */
  label?: string;
  /** Ready to show, one below the other. */
  value: string[];
}

/** What decides how people are shown, beside what is known of each. */
export interface SummarySettings {
  /** Whoever is signed in belongs to the expatriate edition. */
  isBenefitsUser: boolean;
  /** The company's employees belong to French health-insurance funds. */
  hasFunds: boolean;
  /** Names of the funds by their code, as far as they are known. */
  fundNames: Record<string, string>;
  /** In which countries are named. */
  language?: string;
  /** The text of a translation key. */
  words: (key: string) => string;
}
