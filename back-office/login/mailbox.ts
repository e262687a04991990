import { kept } from '../tools/kept.ts';

export interface Mail {
  to: string;
  subject: string;
  text: string;
  /** What a test wants to read without searching the text. */
  link?: string;
  code?: string;
}

export const mailbox = kept((): Mail[] => []);

/** "Sends" an e-mail or an SMS: it is kept for the tests and printed for whoever tries the system. */
export function sendMail(mail: Mail): void {
  mailbox.now.push(mail);
  console.log(`\n  ✉  ${mail.to}\n     ${mail.subject}\n     ${mail.text}\n`);
}
