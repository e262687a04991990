// Sees to it that the browser tests have a Chromium.
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium.mjs';

/**
 * A command that cannot be started has the status null, which counts as a failure like any
 * non-zero exit.
 */
const run = (command, args) =>
  spawnSync(command, args, {
    stdio: 'ignore',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }).status === 0;

/**
 * Needs root; a system without getuid stops at the first test. The second name is tried only if
 * the first fails, and the last step confirms that the browser can be found.
 */
const installDebianPackage = () =>
  process.getuid?.() === 0 &&
  run('apt-get', ['update']) &&
  ['chromium-headless-shell', 'chromium'].some((name) =>
    run('apt-get', ['install', '--yes', '--no-install-recommends', name]),
  ) &&
  findChromium();

/** Does nothing when it was downloaded before. */
const downloadWithPlaywright = () =>
  run(process.execPath, ['node_modules/@playwright/test/cli.js', 'install', 'chromium']);

if (!findChromium() && !installDebianPackage() && !downloadWithPlaywright()) {
  console.error('The browser tests need a Chromium: install one, or name it in CHROMIUM_PATH.');
  process.exit(1);
}
