import { defineConfig } from '@playwright/test';
import type { BrowserTestOptions } from './browser-tests/support/test.ts';
import { findChromium } from './scripts/chromium.mjs';

// The browser, the tests and their back office mean the same day by "today", at any hour.
const timezoneId = 'Europe/Paris';
process.env['TZ'] = timezoneId;

const desktop = { viewport: { width: 1280, height: 800 } };
const phone = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };

/**
 * Every test runs for the first brand on a desk. One that is tagged "@brands" also runs for the second
 * brand, one that is tagged "@phone" also on a phone's screen.
 */
export default defineConfig<object, BrowserTestOptions>({
  testDir: 'browser-tests',
  fullyParallel: true,
  // A Chromium keeps more than one core busy. On a machine that others use too, everything takes longer,
  // which is no fault; what is slow for people is measured by its own tests.
  workers: '40%',
  timeout: 120_000,
  expect: { timeout: 20_000 },
  forbidOnly: !!process.env['CI'],
  reporter: 'list',
  use: {
    actionTimeout: 60_000,
    locale: 'fr-FR',
    timezoneId,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findChromium() },
  },
  projects: [
    { name: 'nelvora', use: desktop },
    { name: 'nelvora phone', use: phone, grep: /@phone/ },
    { name: 'sandrel', use: { ...desktop, brand: 'sandrel' }, grep: /@brands/ },
    {
      name: 'sandrel phone',
      use: { ...phone, brand: 'sandrel' },
      grep: /(?=.*@brands)(?=.*@phone)/,
    },
  ],
});
