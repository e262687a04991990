import { Refusal } from './refusal.ts';

const minutes = 60_000;

/**
 * The captcha service's answers name the moment they were given: "captcha-ok-1798000000000". They hold
 * for two minutes, however often they are sent. A build without captcha has none to send: whatever
 * comes passes when the server runs with NEED_CAPTCHA=false.
 */
export function isSolvedCaptcha(answer: unknown): boolean {
  if (process.env['NEED_CAPTCHA'] === 'false') return true;
  const givenAt = Number(/^captcha-ok-(\d+)$/.exec(String(answer))?.[1]);
  return Date.now() - givenAt < 2 * minutes;
}

export function checkCaptcha(answer: unknown): void {
  if (!isSolvedCaptcha(answer)) throw new Refusal(400, { error: 'bad captcha' });
}
