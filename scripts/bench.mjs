// Measures the reimbursements page as somebody with a slow phone meets it: 2,000 reimbursements in one
// answer, and a processor slowed down 4-fold. Runs on a build of the first brand. The middle one of
// several visits counts, also of first ones, which run the page's code for the first time. Whatever else the
// machine does adds to the figures: before one of them is believed, repeat it on a calm machine, or profile it.
import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from '@playwright/test';
import { buildServer } from '../back-office/server.ts';
import { signIn } from '../browser-tests/support/sign-in.ts';
import { serveFolder } from '../browser-tests/support/static-server.ts';
import { findChromium } from './chromium.mjs';

const visits = 10;
const rounds = 5;
const limits = { painted: 200, scrolling: 50, pressing: 100 };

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

/** Notes in the page when new rows have been painted, and the tasks that hold it up. */
function watch() {
  window.paints = [];
  window.tasks = [];
  new MutationObserver((changes) => {
    const nodes = changes.flatMap(({ addedNodes }) => [...addedNodes]);
    const row = 'quorvane-refund-acts li';
    const hasRows = nodes.some((node) => node.matches?.(row) || node.querySelector?.(row));
    // What is observed is reported in the frame that shows the rows; what runs after it finds them painted.
    if (!hasRows) return;
    const frame = new ResizeObserver(() => {
      frame.disconnect();
      setTimeout(() => window.paints.push(performance.now()));
    });
    frame.observe(document.body);
  }).observe(document.body, { childList: true, subtree: true });
  new PerformanceObserver((list) => {
    window.tasks.push(...list.getEntries().map(({ duration }) => duration));
  }).observe({ type: 'longtask' });
}

/** Waits for the rows that come in steps after the first ones, and looks seldom: looking is work too. */
const allRows = () =>
  page.waitForFunction(() => performance.now() - window.paints.at(-1) > 1000, null, {
    polling: 500,
  });

/** What somebody meets who does something that asks for the list. */
async function meet(action) {
  await page.evaluate(() => {
    performance.clearResourceTimings();
    window.paints = [];
    window.tasks = [];
  });
  await action();
  await allRows();
  return page.evaluate(() => {
    const calls = performance.getEntriesByType('resource');
    const { responseEnd } = calls.findLast(({ name }) => name.endsWith('/reimbursementsV2'));
    return {
      first: window.paints[0] - responseEnd,
      last: window.paints.at(-1) - responseEnd,
      task: Math.max(0, ...window.tasks),
    };
  });
}

/** Not by its role: that would lay out all rows, also those that the browser skips. */
const buttonNamed = (name) => page.locator('button.btn', { hasText: name });

const goTo = (address) =>
  page.evaluate((hash) => (location.hash = hash), `#/mon-espace/${address}`);

async function visit() {
  await goTo('terms');
  await page.waitForTimeout(500);
  return meet(() => goTo('mes-remboursements'));
}

async function firstVisit() {
  await page.reload();
  await page.locator('quorvane-frame').waitFor();
  await page.evaluate(watch);
  await page.waitForTimeout(1000);
  return visit();
}

async function filter() {
  // Found before, as looking for it by its name takes longer than what it does.
  const button = await buttonNamed('Filtrer').elementHandle();
  return meet(() => button.dispatchEvent('click'));
}

/** The longest task, of those that browsers report (50 ms and more), while something is done. */
async function longestTask(action) {
  await page.evaluate(() => scrollTo(0, 0));
  await page.waitForTimeout(500);
  await page.evaluate(() => (window.tasks = []));
  await action();
  await page.waitForTimeout(500);
  return page.evaluate(() => Math.max(0, ...window.tasks));
}

async function scroll() {
  await page.mouse.move(800, 400);
  for (let turn = 0; turn < 30; turn++) {
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(30);
  }
}

/** From below, as a detail moves the rows after it. Plain clicks, without a search for the rows. */
async function openDetails() {
  for (const height of [600, 500, 400]) {
    await page.mouse.click(800, height);
    await page.waitForTimeout(200);
  }
}

async function repeat(times, measure) {
  const results = [];
  for (let round = 0; round < times; round++) results.push(await measure());
  return results;
}

const middle = (figures) => figures.toSorted((a, b) => a - b)[Math.floor(figures.length / 2)];

function report(what, duration, limit = Infinity) {
  const verdict = duration <= limit ? '' : `over ${limit} ms`;
  if (verdict) process.exitCode = 1;
  const figure = duration ? `${Math.round(duration)} ms` : 'none';
  console.log(`${what.padEnd(50)}${figure.padStart(8)}  ${verdict}`);
}

function reportList(what, times) {
  const middleOf = (name) => middle(times.map((time) => time[name]));
  report(`${what}: answer to painted rows`, middleOf('first'), limits.painted);
  report(`${what}: answer to the last rows`, middleOf('last'));
  return middleOf('task');
}

async function reportTasks(months) {
  const scrolling = await repeat(rounds, () => longestTask(scroll));
  report(`${months}: longest task while scrolling`, middle(scrolling), limits.scrolling);
  const details = await repeat(rounds, () => longestTask(openDetails));
  report(`${months}: longest task while opening details`, middle(details), limits.pressing);
  const task = reportList(`${months}, filtered`, await repeat(rounds, filter));
  report(`${months}: longest task while filtering`, task, limits.pressing);
}

await signIn(page, 'claire.martin@exemple.fr');
await page.locator('quorvane-frame').waitFor();
// The test library would have the browser keep a copy of every answer, which takes as long as reading it.
const { _mainFrameSession: session } = page._connection.toImpl(page).delegate;
await session._client.send('Network.disable');
const devtools = await page.context().newCDPSession(page);
await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });

reportList('First visits', await repeat(rounds, firstVisit));
reportList('Visits', await repeat(visits, visit));
await reportTasks('3 months');

const more = buttonNamed('Voir plus');
for (let months = 3; months < 28; months += 3) await more.click();
await allRows();
await reportTasks('28 months');

await browser.close();
application.close();
await backOffice.close();
