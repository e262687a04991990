/*
 * Holds the English questions and answers as data, grouped into four topics. An answer is a list
 * of pieces to be read in order: plain strings, and links that `to` builds from a target and the
 * words to show. The pieces bring their own spaces and punctuation, so a sentence is whole once
 * they are put end to end. `internationalFaqFr` has the same topics, questions and link targets
 * under the same ids, so a question added, moved or dropped here has its counterpart there.
 */
import { type FaqTopic, to } from './international-faq';

/**
 * The arrays give the order, and the ids do not count on: `r11` is followed by `r30`, and `r43` by
 * `r46`. A new question needs an id that is not yet taken, whatever its position. In `r2` the
 * pieces are "The table of cover in your ", a link to `booklet` that reads "welcome guide", and "
 * gives the reimbursement…": the spaces beside the link belong to the strings, and would be
 * missing from the data without them. Names of screens in quotation marks are mere text, so a
 * renamed screen has to be renamed here by hand.
 */
export const internationalFaqEn: FaqTopic[] = [
  {
    id: 'q0',
    subject: 'Signing in',
    questions: [
      {
        id: 'r1',
        question: 'I have lost my username or password. What should I do?',
        answer: [
          'On the sign-in page, choose “I have forgotten my username”. For the password, enter your username first, then choose “I have forgotten my password”. Once signed in, you can change both in “My settings”.',
        ],
      },
    ],
  },
  {
    id: 'q1',
    subject: 'My reimbursements',
    questions: [
      {
        id: 'r2',
        question: 'How much will I be reimbursed?',
        answer: [
          'The table of cover in your ',
          to('booklet', 'welcome guide'),
          ' gives the reimbursement for each type of care. What you have already been paid is listed under “Reimbursements”.',
        ],
      },
      {
        id: 'r3',
        question: 'How do I get a certificate of cover?',
        answer: [
          to('certificate', 'Request it online'),
          ', in French or English, for health expenses, civil liability or repatriation assistance. It takes time to prepare, so ask as soon as you know your departure and return dates.',
        ],
      },
      {
        id: 'r4',
        question: 'Which member number do I need for a reimbursement?',
        answer: [
          'None if you send your request online: you are signed in, so we know it comes from you. If a paper form asks for it and you don’t have it, get in touch: our details are on the “Contact” page.',
        ],
      },
      {
        id: 'r5',
        question: 'How do I send my reimbursement requests?',
        answer: [
          to('refund', 'Online'),
          ': enter the person treated, the country, the currency and the amount, then attach your supporting documents as PDFs or photos. Processing time depends on the request; a missing or illegible document makes it longer.',
        ],
      },
      {
        id: 'r6',
        question: 'When will I be reimbursed?',
        answer: [
          'Once paid, a reimbursement appears under “Reimbursements” with its date. Can’t find it? Check that you attached every supporting document, and that your account is up to date in “My identity / IBAN”.',
        ],
      },
      {
        id: 'r7',
        question: 'How do I know whether an expense will be covered?',
        answer: [
          'Look at the table of cover in your ',
          to('booklet', 'welcome guide'),
          '. For a large expense, send us the quote before treatment, with “Procedures” then “Send a quote”: we will tell you how much we reimburse and how much you will have to pay.',
        ],
      },
      {
        id: 'r8',
        question: 'What do I do with the prior agreement form?',
        answer: [
          'You will find it in “My documents”, in several languages. Have your practitioner fill it in and send it with the quote, from ',
          to('requests', 'the requests page'),
          '. If you have already been treated, attach it to your reimbursement request, ',
          to('requests', 'in the same place'),
          '.',
        ],
      },
      {
        id: 'r9',
        question: 'How do I know whether my request has arrived?',
        answer: [
          'After sending, the screen says “Your request has been received.” If you did not see this message, start again from ',
          to('requests', 'the requests page'),
          '.',
        ],
      },
      {
        id: 'r10',
        question: 'Where do I find a treatment form, in France or abroad?',
        answer: [
          'In France, your practitioner gives it to you. Abroad, have them fill in the “Application for refund” form: it is in ',
          to('documents', 'your documents'),
          ', in several languages.',
        ],
      },
      {
        id: 'r11',
        question: 'Which exchange rate applies?',
        answer: [
          'The rate on the day of treatment. Under “Reimbursements”, the filters let you choose between euros and the local currency.',
        ],
      },
    ],
  },
  {
    id: 'q2',
    subject: 'Assistance',
    questions: [
      {
        id: 'r30',
        question: 'How do I reach the assistance service?',
        answer: [
          'The number is on your assistance card: display it from the homepage and keep it with you. Our other details are on ',
          to('contact', 'the “Contact” page'),
          '.',
        ],
      },
    ],
  },
  {
    id: 'q3',
    subject: 'My procedures',
    questions: [
      {
        id: 'r40',
        question: 'Do I have a third-party payment card?',
        answer: [
          'Your space holds an assistance card, not a third-party payment card. So you usually pay for your treatment, then request a reimbursement online.',
        ],
      },
      {
        id: 'r41',
        question: 'Does remote transmission concern me?',
        answer: [
          'No, there is nothing to activate: you send your reimbursement requests yourself, online. If you are insured with the CFE, they are passed on to it automatically.',
        ],
      },
      {
        id: 'r42',
        question: 'How do I add a spouse or a child?',
        answer: [
          to('change', 'Send the request online'),
          ': choose who you are adding and attach a supporting document. If your company handles these changes itself, the page refers you to your HR department.',
        ],
      },
      {
        id: 'r43',
        question: 'What should I do about a hospital stay, abroad or in France?',
        answer: [
          'In an emergency, call the local emergency services, then the assistance service, on the number on your assistance card. If the stay is planned, send us the hospital’s quote before admission, with “Procedures” then “Send a quote”.',
        ],
      },
      {
        id: 'r46',
        question: 'My child is over 20 and studying. Are they covered?',
        answer: [
          'Your ',
          to('booklet', 'welcome guide'),
          ' says up to what age and on what conditions. If they meet them, send us their school certificate with ',
          to('change', 'a change request'),
          '.',
        ],
      },
    ],
  },
];
