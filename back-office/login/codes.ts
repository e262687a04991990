import { randomInt, randomUUID } from 'node:crypto';
import type { Account } from '../accounts.ts';
import { families } from '../samples.ts';
import { kept } from '../tools/kept.ts';
import { sendMail } from './mailbox.ts';

/** Sign-ins that wait for their one-time code, by the token that names them. */
const pending = kept(() => new Map<string, { account: Account; code: string }>());

const hidden = (text: string, shown: number) =>
  '•'.repeat(Math.max(text.length - shown, 0)) + text.slice(-shown);

/** Sends a code and answers with the challenge. */
export function askForCode(account: Account, byMail: boolean) {
  const tokenMFA = randomUUID();
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  pending.now.set(tokenMFA, { account, code });

  const mobile = families.now.find(({ loginN9 }) => loginN9 === account.loginN9)?.mobile ?? '';
  const bySms = account.code === 'SMS' && !byMail;
  sendMail({
    to: bySms ? `+${mobile}` : account.login,
    subject: 'Votre code de connexion',
    text: `Votre code : ${code}`,
    code,
  });
  const [name, domain] = account.login.split('@');
  return {
    tokenMFA,
    otpCodeTransmissionStatus: bySms ? 'SMS' : 'MAIL',
    phoneNumber: bySms ? [hidden(mobile, 2)] : [],
    mailRecipient: `${name[0]}${hidden(name.slice(1), 1)}@${domain}`,
  };
}

/** The account that waited, when the code is right; a wrong code leaves it waiting. */
export function redeemCode(tokenMFA: string, code: string): Account | undefined {
  const waiting = pending.now.get(tokenMFA);
  if (waiting?.code !== code) return undefined;
  pending.now.delete(tokenMFA);
  return waiting.account;
}
