import { employeeSpace } from '../addresses.ts';
import { invitedPeople } from '../samples.ts';
import { kept } from '../tools/kept.ts';

export interface Mail {
  to: string;
  subject: string;
  text: string;
  /** What a test wants to read without searching the text. */
  link?: string;
  code?: string;
}

/** Its link signs the employee in, once the captcha is solved. */
export function invitation(to: string, login: string, birthdate: string): Mail {
  const link = `${employeeSpace}/#/login?encoded_credentials=${btoa(`${login},${birthdate}`)}`;
  return {
    to,
    subject: 'Votre adhésion à la mutuelle de votre entreprise',
    text: `Commencez ici : ${link}`,
    link,
  };
}

export const mailbox = kept(() => {
  const { inseeNumber, birthdate } = invitedPeople[0].people[0];
  return [invitation('ines.caron@exemple.fr', inseeNumber, birthdate)];
});

/** "Sends" an e-mail or an SMS: it is kept for the tests and printed for whoever tries the system. */
export function sendMail(mail: Mail): void {
  mailbox.now.push(mail);
  printMail(mail);
}

export function printMail({ to, subject, text }: Mail): void {
  console.log(`\n  ✉  ${to}\n     ${subject}\n     ${text}\n`);
}
