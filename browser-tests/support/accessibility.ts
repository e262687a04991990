import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Page, expect } from '@playwright/test';
import type * as Axe from 'axe-core';

const axeScript = readFileSync(
  createRequire(import.meta.url).resolve('axe-core/axe.min.js'),
  'utf8',
);

/** Fails on serious and critical faults of the page as it stands. */
export async function checkAccessibility(page: Page): Promise<void> {
  await page.locator('main').first().waitFor();
  await expect(page.locator('quorvane-opening-area')).toHaveCount(0);
  // What still fades in, or changes its colour, has too little contrast meanwhile.
  await page.waitForFunction(() =>
    document.getAnimations().every(({ playState, effect }) => {
      const isEndless = effect?.getComputedTiming().iterations === Infinity;
      return isEndless || playState !== 'running';
    }),
  );
  await page.evaluate(axeScript);
  const faults = await page.evaluate(async () => {
    const { axe } = window as unknown as { axe: typeof Axe };
    // The frames of the page show what others built.
    const { violations } = await axe.run({ iframes: false });
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ help, nodes }) => `${help}: ${nodes.map(({ html }) => html).join(' ')}`);
  });
  expect(faults, 'accessibility faults').toEqual([]);
}
