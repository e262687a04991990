// Proves that the whole system works, from its types to the built application in a real browser.
// `npm test -- NAME` runs the tests whose file or folder carries the name, with the builds they need.
import { spawn } from 'node:child_process';
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { endWithNpm } from './end-with-npm.mjs';
import { installPackages, projectFolder } from './install-packages.mjs';

const ng = 'node_modules/@angular/cli/bin/ng.js';
const vitest = 'node_modules/vitest/vitest.mjs';
const playwright = 'node_modules/@playwright/test/cli.js';
const subject = process.argv[2]?.toLowerCase() ?? '';
const began = Date.now();
const running = new Set();
const failed = [];

function end(exitCode) {
  running.forEach((child) => child.kill());
  process.exit(exitCode);
}

const secondsSince = (start) => `${((Date.now() - start) / 1000).toFixed(1)} s`;

/** Runs one step; one that fails shows what it said, and lets the others finish. */
function step(name, ...args) {
  const start = Date.now();
  const child = spawn(process.execPath, args, {
    cwd: projectFolder,
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  running.add(child);
  const output = [];
  child.stdout.on('data', (data) => output.push(data));
  child.stderr.on('data', (data) => output.push(data));
  return new Promise((resolve) => {
    child.on('close', (exitCode) => {
      running.delete(child);
      if (exitCode !== 0) {
        failed.push(name);
        console.error(`\n${Buffer.concat(output)}`);
      }
      const outcome = exitCode === 0 ? '' : '  failed';
      console.log(`${name.padEnd(28)}${secondsSince(start).padStart(8)}${outcome}`);
      resolve();
    });
  });
}

function endIfFailed() {
  if (failed.length === 0) return;
  console.error(`\nSomething is wrong: ${failed.join(', ')}.`);
  end(1);
}

/** The test files of a folder that belong to the subject, or all of them. */
const testsIn = (folder) =>
  readdirSync(join(projectFolder, folder), { recursive: true })
    .map((name) => `${folder}/${name.replaceAll('\\', '/')}`)
    .filter((file) => /\.spec\.m?[jt]s$/.test(file) && file.toLowerCase().includes(subject));

const buildFirstBrand = () => step('Build of the first brand', ng, 'build');
// One build asks for no captcha, so that the browser tests go both ways.
const buildSecondBrand = () =>
  step(
    'Build of the second brand',
    ng,
    'build',
    '--configuration=production,sandrel',
    '--define=BRAND="sandrel"',
    '--define=LOCAL_PORT=4200',
    '--define=NEED_CAPTCHA=false',
  );
const findChromium = () => step('A Chromium for the tests', 'scripts/install-chromium.mjs');

/** The builds and the unit tests check the types of the application, its templates and its tests. */
const everything = () => [
  step('Unit tests', ng, 'test', '--watch=false'),
  step('Back office and tools', vitest, 'run', 'back-office/', 'scripts/'),
  buildFirstBrand(),
  buildSecondBrand(),
  step('Types of the tools', 'node_modules/typescript/bin/tsc', '-p', 'tsconfig.tools.json'),
  step('Style', 'node_modules/eslint/bin/eslint.js', '.'),
  step('Format', 'node_modules/prettier/bin/prettier.cjs', '--check', '.'),
  step('Texts', 'scripts/check-texts.mjs'),
  findChromium(),
];

function partsOfSubject(browserTests) {
  const unitTests = testsIn('src').map((file) => `--include=${file}`);
  const toolTests = [...testsIn('back-office'), ...testsIn('scripts')];
  const needSecondBrand = browserTests.some((file) =>
    readFileSync(join(projectFolder, file), 'utf8').includes('@brands'),
  );
  return [
    unitTests.length > 0 && step('Unit tests', ng, 'test', '--watch=false', ...unitTests),
    toolTests.length > 0 && step('Back office and tools', vitest, 'run', ...toolTests),
    browserTests.length > 0 && buildFirstBrand(),
    needSecondBrand && buildSecondBrand(),
    browserTests.length > 0 && findChromium(),
  ].filter(Boolean);
}

process.on('SIGINT', () => end(130));
process.on('SIGTERM', () => end(143));
endWithNpm(() => end(1));

installPackages();
const browserTests = testsIn('browser-tests');
const parts = subject ? partsOfSubject(browserTests) : everything();
if (parts.length === 0) {
  console.error(`No test's file or folder is called "${subject}".`);
  end(1);
}
await Promise.all(parts);
endIfFailed();
if (browserTests.length > 0) {
  await step('First files of the builds', 'scripts/join-scripts.mjs');
  await step('Browser tests', playwright, 'test', '--quiet', ...browserTests);
}
endIfFailed();
console.log(`\nEverything works (${secondsSince(began)}).`);
process.exit();
