/** Where an answer can lead. */
export type FaqTarget =
  'booklet' | 'certificate' | 'refund' | 'change' | 'requests' | 'documents' | 'contact';

export interface FaqLink {
  text: string;
  to: FaqTarget;
}

export interface FaqQuestion {
  id: string;
  question: string;
  answer: (string | FaqLink)[];
}

export interface FaqTopic {
  id: string;
  subject: string;
  questions: FaqQuestion[];
}

/** A link among an answer's text. */
export const to = (target: FaqTarget, text: string): FaqLink => ({ to: target, text });
