/*
 * Checks that the reimbursement list and the spending statistics agree on one account's last
 * twelve months. It signs in against a server in the same process, fetches the list in two halves,
 * direct payments and third-party ones, and adds them up to compare with what the three statistics
 * routes answer.
 */
import { expect, it } from 'vitest';
import { sampleAccounts } from '../../samples.ts';
import { buildServer } from '../../server.ts';
import type { prestation } from './prestation.ts';
import { periodStart } from './statistics.ts';

/** Signs the first sample account in and gives its way to post. */
async function signIn() {
  const app = await buildServer();
  // The account must be one without a one-time code: with a code the answer would hold a challenge
  // and no access_token.
  const [{ login, password }] = sampleAccounts;
  const captcha = `captcha-ok-${Date.now()}`;
  const token = await app.inject({
    method: 'POST',
    url: '/zeph/token-recaptcha',
    headers: {
      authorization: 'Bearer application',
      'content-type': 'application/x-www-form-urlencoded',
    },
    payload: new URLSearchParams({ username: `domain/${login}`, password, captcha }).toString(),
  });
  const headers = { authorization: `Bearer ${token.json().access_token}` };
  return async (url: string, payload: object) =>
    (await app.inject({ method: 'POST', url, headers, payload })).json();
}

it('tells the same sums in the list and in the spending analysis', async () => {
  const post = await signIn();
  const period = 'Last12Months';
  // Without its dashes the start compares as text with dateRemboursement, which is written
  // YYYYMMDD.
  const start = periodStart(period, new Date()).replace(/-/g, '');

  const list = async (tiersPayant: 'O' | 'N') => {
    const answer = await post('/zeph/reimbursementsV2', { filtre: { tiersPayant } });
    return (answer.prestations as ReturnType<typeof prestation>[]).filter(
      ({ cle }) => cle.dateRemboursement >= start,
    );
  };
  const toMember = await list('N');
  const toProfessionals = await list('O');
  const sum = (lines: typeof toMember, part: 'fraisReel' | 'remboursementQuorvane') =>
    lines.reduce((total, { ligne }) => total + ligne.euro[part], 0);

  const payers = await post('/backoffice/api/statistics/reimbursements', { period });
  const acts = await post('/backoffice/api/statistics/acts', { period });
  const plan = await post('/backoffice/api/statistics/quorvane', { period });

  // Guards against sums that agree merely because the lists are empty.
  expect(toMember.length).toBeGreaterThan(50);
  expect(payers.montantTotal).toBeCloseTo(sum([...toMember, ...toProfessionals], 'fraisReel'));
  expect(plan.assure).toBeCloseTo(sum(toMember, 'remboursementQuorvane'));
  expect(plan.professionelSante).toBeCloseTo(sum(toProfessionals, 'remboursementQuorvane'));
  // Exact equality holds here because both routes divide the same sum of cents by 100; the other
  // checks add up euros in floating point and need a tolerance.
  expect(acts.montantTotal).toBe(payers.montantTotal);
  const byAct = Object.values<number>(acts.depensesParActes);
  expect(byAct.reduce((total, amount) => total + amount)).toBeCloseTo(payers.montantTotal);
});
