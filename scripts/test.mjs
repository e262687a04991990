// Proves that the whole system works, from its types to the built application in a real browser.
import { spawn } from 'node:child_process';
import { endWithNpm } from './end-with-npm.mjs';
import { installPackages, projectFolder } from './install-packages.mjs';

const ng = 'node_modules/@angular/cli/bin/ng.js';
const began = Date.now();
const running = new Set();

function end(exitCode) {
  running.forEach((child) => child.kill());
  process.exit(exitCode);
}

const secondsSince = (start) => `${((Date.now() - start) / 1000).toFixed(1)} s`;

/** Runs one step; the first that fails shows what it said and ends everything. */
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
        console.error(`\n${Buffer.concat(output)}\n${name}: failed after ${secondsSince(start)}`);
        end(1);
      }
      console.log(`${name.padEnd(28)}${secondsSince(start).padStart(8)}`);
      resolve();
    });
  });
}

process.on('SIGINT', () => end(130));
process.on('SIGTERM', () => end(143));
endWithNpm(() => end(1));

installPackages();
// The builds and the unit tests check the types of the application, of its templates and of the tests.
await Promise.all([
  step('Unit tests', ng, 'test', '--watch=false'),
  step(
    'Back office and tools',
    'node_modules/vitest/vitest.mjs',
    'run',
    'back-office/',
    'scripts/',
  ),
  step('Build of the first brand', ng, 'build'),
  // One build asks for no captcha, so that the browser tests go both ways.
  step(
    'Build of the second brand',
    ng,
    'build',
    '--configuration=production,sandrel',
    '--define=LOCAL_PORT=4200',
    '--define=NEED_CAPTCHA=false',
  ),
  step('Types of the tools', 'node_modules/typescript/bin/tsc', '-p', 'tsconfig.tools.json'),
  step('Style', 'node_modules/eslint/bin/eslint.js', '.'),
  step('Format', 'node_modules/prettier/bin/prettier.cjs', '--check', '.'),
  step('Texts', 'scripts/check-texts.mjs'),
  step('A Chromium for the tests', 'scripts/install-chromium.mjs'),
]);
await step('Browser tests', 'node_modules/@playwright/test/cli.js', 'test', '--quiet');
console.log(`\nEverything works (${secondsSince(began)}).`);
process.exit();
