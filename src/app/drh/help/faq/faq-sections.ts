/*
 * Assigns numbered questions to topics and decides which of them a manager sees. The answers in
 * the language templates carry the same numbers and the accordion matches the two, so a renumbered
 * question must change in both places. A condition in offered governs the choice of the topic, one
 * beside a number the question itself.
 */
import type { HrFaqContacts } from './faq-contacts';

type Condition = (contacts: HrFaqContacts) => boolean;

export interface FaqSection {
  /**
   * Also used in a # selector to find the section, so it must be unique and valid there.
   */
  id: string;
  topic: { fr: string; en: string };
  icon: string;
  /** Who may choose the topic; everybody without it. */
  offered?: Condition;
  /** The numbers of its questions, with the condition of those that not everybody sees. */
  questions: (number | [number, Condition])[];
}

const abroad: Condition = ({ isBenefits }) => isBenefits;
const inFrance: Condition = ({ isBenefits }) => !isBenefits;
const notSandrel: Condition = ({ isSandrel }) => !isSandrel;

/**
 * The numbers run from 0 to 30 without repeats. The section questions_5 holds inFrance questions
 * although its topic is offered to abroad alone, because the section is still drawn for the others
 * while no topic is chosen.
 */
export const faqSections: FaqSection[] = [
  {
    id: 'questions_1',
    topic: { fr: 'Mouvements du personnel', en: 'Personnel Activity' },
    icon: 'im-salarie_list',
    questions: [0, [1, abroad], 2, [3, notSandrel]],
  },
  {
    id: 'questions_2',
    topic: { fr: 'Prestations et services santé', en: 'Healthcare services and benefits' },
    icon: 'im-consultation',
    questions: [4, [5, inFrance], 6, [7, inFrance], [8, inFrance]],
  },
  {
    id: 'questions_3',
    topic: { fr: 'Services prévoyance', en: 'Pension Services' },
    icon: 'im-coeur',
    questions: [[9, inFrance], 10, 11, 12, [13, inFrance], 14, 15, 16],
  },
  {
    id: 'questions_4',
    topic: { fr: 'Cotisations', en: 'Contributions' },
    icon: 'im-remboursement',
    questions: [17, 18],
  },
  {
    id: 'questions_5',
    topic: {
      fr: 'Gestion du personnel en mobilité',
      en: 'Management of personnel working abroad (expatriates, posted workers, etc.)',
    },
    icon: 'im-Depart-et-expatriation-',
    offered: abroad,
    questions: [19, 20, 21, 22, [23, inFrance], [24, inFrance], [25, inFrance]],
  },
  {
    id: 'questions_6',
    topic: { fr: 'Découvrir mon espace RH', en: 'Discover my “Business” space' },
    icon: 'im-espace-quorva',
    questions: [26, 27, 28, 29, 30],
  },
];

/** The numbers of the questions that a section shows. */
export const shownQuestions = ({ questions }: FaqSection, contacts: HrFaqContacts): number[] =>
  questions.flatMap((entry) => {
    // A bare number leaves isShown undefined and is kept. With isBenefits false and isSandrel
    // true, questions_1 gives 0 and 2.
    const [number, isShown] = typeof entry === 'number' ? [entry] : entry;
    return !isShown || isShown(contacts) ? [number] : [];
  });
