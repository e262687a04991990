/*
 * Compares the figures of the expense charts with sums worked out from the sample data. `sumOf`
 * gives the expected side by adding up the reimbursements of one sample family, and `figuresOf`
 * reads the other side from the list items of a chart. The steps of the test build on one another:
 * a filter or a period chosen early is still in force when later figures are compared, so moving a
 * step changes what the following sums must count.
 */
import type { Locator } from '@playwright/test';
import { reimbursementsOf } from '../back-office/employeeArea/refund/reimbursements.ts';
import { periodStart } from '../back-office/employeeArea/refund/statistics.ts';
import { families } from '../back-office/samples.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

type Reimbursement = ReturnType<typeof reimbursementsOf>[number];

/** What the lines of the last 24 or 12 months add up to, in whole euros. */
function sumOf(
  amount: (line: Reimbursement) => number,
  period: Parameters<typeof periodStart>[0] = 'SinceBeginning',
): number {
  // The `!` quiets the compiler only. If no sample family has this login, `family` is undefined at
  // run time.
  const family = families.now.find(({ loginN9 }) => loginN9 === '004218765')!;
  // The start moves with today's date, so the expected sums are worked out at run time and not
  // written down.
  const start = periodStart(period, new Date());
  const cents = reimbursementsOf(family)
    .filter(({ paidOn }) => paidOn >= start)
    .reduce((sum, line) => sum + amount(line), 0);
  // Cents are rounded once, after adding: 1250 + 1275 = 2525 gives 25 euros, where rounding line
  // by line would give 13 + 13 = 26.
  return Math.round(cents / 100);
}

/** The figures of a chart by their labels: `{ Dentaire: 120 }`. */
async function figuresOf(graph: Locator): Promise<Record<string, number>> {
  // `allInnerTexts` does not wait. Before the chart is drawn it gives an empty list, and so an
  // empty object, which is why callers poll.
  const lines = await graph.locator('quorvane-doughnut-chart li').allInnerTexts();
  return Object.fromEntries(
    lines.map((line) => {
      // "1 250 € Dentaire" splits into "1 250 " and " Dentaire", and ends up as ["Dentaire",
      // 1250]. `\s` covers no-break spaces too, which would otherwise make the number NaN.
      const [amount, label] = line.split('€');
      return [label.trim(), Number(amount.replace(/\s/g, ''))];
    }),
  );
}

/** A list of buttons on a desk is a drop-down list on a phone. */
async function choose(graph: Locator, name: string): Promise<void> {
  const select = graph.getByRole('combobox');
  // `isVisible` answers at once, so the chart must already be drawn when this is called. The test
  // compares its figures first.
  if (await select.isVisible()) await select.selectOption(name);
  else await graph.getByRole('button', { name }).click();
}

test('shows who paid, what for and to whom', { tag: '@phone' }, async ({ page }) => {
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/analyse-des-depenses');
  const refund = page.locator('quorvane-refund-graph');
  const act = page.locator('quorvane-act-graph');
  const total = page.locator('quorvane-total-graph');

  // `toEqual` wants exactly these labels, so an extra slice fails. The later `toMatchObject`
  // checks look at one slice and leave the others open.
  await expect
    .poll(() => figuresOf(refund))
    .toEqual({
      'Sécurité sociale': sumOf(({ social }) => social),
      Quorvane: sumOf(({ plan }) => plan),
      'Reste à charge': sumOf(({ cost, social, plan }) => cost - social - plan),
    });
  await expect
    .poll(() => figuresOf(total))
    .toEqual({
      'via le tiers-payant': sumOf(({ plan, payment }) => (payment === 'third party' ? plan : 0)),
      "versés directement à l'assuré": sumOf(({ plan, payment }) =>
        payment === 'third party' ? 0 : plan,
      ),
    });
  await expect(act).toContainText(`Total ${sumOf(({ cost }) => cost)} €`);
  await checkAccessibility(page);

  await choose(refund, 'Dentaire');
  await expect
    .poll(() => figuresOf(refund))
    .toMatchObject({ Quorvane: sumOf(({ family, plan }) => (family === 'Dentaire' ? plan : 0)) });

  // The dental filter of the first chart stays on, yet the total for this person counts the other
  // families of care as well: a filter belongs to its own chart, while the period applies to the
  // three of them.
  await choose(act, 'Hugo');
  await page.getByRole('button', { name: 'Des 12 derniers mois' }).click();
  const ofHugo = sumOf(
    ({ person, cost }) => (person.firstname === 'HUGO' ? cost : 0),
    'Last12Months',
  );
  await expect(act).toContainText(`Total ${ofHugo} €`);
  const plan = (isCounted: (line: Reimbursement) => boolean) =>
    sumOf((line) => (isCounted(line) ? line.plan : 0), 'Last12Months');
  await expect
    .poll(() => figuresOf(refund))
    .toMatchObject({ Quorvane: plan(({ family }) => family === 'Dentaire') });
  await expect
    .poll(() => figuresOf(total))
    .toMatchObject({ 'via le tiers-payant': plan(({ payment }) => payment === 'third party') });

  // The texts change with the language, but the chosen period and person must stay, so the button
  // is still pressed and the total further down is the same.
  await page.getByLabel('Langue').selectOption('en');
  await expect(page.getByRole('button', { name: 'Over the past 12 months' })).toHaveAttribute(
    'aria-pressed',
    'true',
  );
  await expect
    .poll(async () => Object.keys(await figuresOf(total)))
    .toContain('paid directly to the member');
  await expect(act).toContainText(`Total ${ofHugo} €`);
});
