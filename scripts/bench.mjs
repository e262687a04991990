// Measures the reimbursements page as a slow phone meets it: 2,000 reimbursements in one answer, and a
// processor slowed down 4-fold. Runs on a build of the first brand. Everything is measured several
// times and the lowest figure counts, as whatever else the machine does only adds to it.
import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from '@playwright/test';
import { buildServer } from '../back-office/server.ts';
import { signIn } from '../browser-tests/support/sign-in.ts';
import { serveFolder } from '../browser-tests/support/static-server.ts';
import { findChromium } from './chromium.mjs';

const rounds = 6;
const rowLimit = 200;
const taskLimit = 50;

const application = await serveFolder('dist/nelvora');
const backOffice = await buildServer();
backOffice.addHook('preSerialization', async ({ url }, _reply, answer) => {
  if (!url.endsWith('/reimbursementsV2')) return answer;
  // A real gateway is slower than the page.
  await wait(500);
  const lines = answer.prestations;
  const prestations = Array.from({ length: 2000 }, (_, index) => lines[index % lines.length]);
  return { ...answer, prestations };
});
await backOffice.listen({ host: '127.0.0.1', port: 0 });

const rules = [
  `MAP localhost:4200 127.0.0.1:${application.address().port}`,
  `MAP localhost:4202 127.0.0.1:${backOffice.server.address().port}`,
];
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: [`--host-resolver-rules=${rules.join(', ')}`],
});
const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
const rows = page.locator('quorvane-refund-acts li > button');

/** Notes in the page when its rows come, and the tasks that hold it up. */
function watch() {
  window.rows = [];
  window.tasks = [];
  window.rowWatch = new MutationObserver(() => {
    const count = document.querySelectorAll('quorvane-refund-acts li').length;
    if (count && count !== window.rows.at(-1)?.count) {
      window.rows.push({ count, time: performance.now() });
    }
  });
  window.rowWatch.observe(document.body, { childList: true, subtree: true });
  new PerformanceObserver((list) => {
    window.tasks.push(...list.getEntries().map(({ duration }) => duration));
  }).observe({ type: 'longtask' });
}

/** Milliseconds from the end of the answer to the first and the last row of the months that show. */
async function openPage() {
  await page.evaluate(() => {
    performance.clearResourceTimings();
    window.rows = [];
    location.hash = '#/mon-espace/mes-remboursements';
  });
  await rows.first().waitFor();
  await page.waitForTimeout(2500);
  return page.evaluate(() => {
    const calls = performance.getEntriesByType('resource');
    const { responseEnd } = calls.findLast(({ name }) => name.endsWith('/reimbursementsV2'));
    return [window.rows[0], window.rows.at(-1)].map(({ time }) => time - responseEnd);
  });
}

async function leavePage() {
  await page.evaluate(() => (location.hash = '#/mon-espace/mes-decomptes'));
  await page.waitForTimeout(1000);
}

async function repeat(measure) {
  const results = [];
  for (let round = 0; round < rounds; round++) results.push(await measure());
  return results;
}

/** The longest task, of those that browsers report (50 ms and more), while something is done. */
async function longestTask(action) {
  const rounds = await repeat(async () => {
    await page.evaluate(() => scrollTo(0, 0));
    await page.waitForTimeout(500);
    await page.evaluate(() => (window.tasks = []));
    await action();
    await page.waitForTimeout(500);
    return page.evaluate(() => Math.max(0, ...window.tasks));
  });
  return Math.min(...rounds);
}

async function scroll() {
  await page.mouse.move(800, 400);
  for (let turn = 0; turn < 30; turn++) {
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(30);
  }
}

/** From below, as a detail moves the rows after it. Plain clicks: looking for elements is work too. */
async function openDetails() {
  for (const height of [600, 500, 400]) {
    await page.mouse.click(800, height);
    await page.waitForTimeout(200);
  }
}

function report(what, duration, limit) {
  const verdict = duration <= limit ? 'ok' : `over ${limit} ms`;
  if (duration > limit) process.exitCode = 1;
  const figure = duration ? `${Math.round(duration)} ms` : 'none';
  console.log(`${what.padEnd(50)}${figure.padStart(8)}  ${verdict}`);
}

await signIn(page, 'claire.martin@exemple.fr');
await page.waitForURL(/mon-espace/);
await page.evaluate(watch);
const devtools = await page.context().newCDPSession(page);
await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });

const times = await repeat(async () => {
  await leavePage();
  return openPage();
});
report('Answer to first rows', Math.min(...times.map(([first]) => first)), rowLimit);
report('Answer to all rows of three months', Math.min(...times.map(([, last]) => last)), rowLimit);

// Counting rows takes time as well.
await page.evaluate(() => window.rowWatch.disconnect());
report('Longest task while scrolling', await longestTask(scroll), taskLimit);
report('Longest task while opening details', await longestTask(openDetails), taskLimit);

const more = page.getByRole('button', { name: 'Voir plus' });
while (await more.count()) await more.click();
await page.waitForTimeout(3000);
report('The same with 28 months: scrolling', await longestTask(scroll), taskLimit);
report('The same with 28 months: details', await longestTask(openDetails), taskLimit);

await browser.close();
application.close();
await backOffice.close();
