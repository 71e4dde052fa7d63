/*
 * Checks that the first screen fits the phone's width, and limits how much code runs before the
 * app can be used.
 */
import { expect, test } from 'vitest';
import { codeRun, kilobytes, watchCode } from './code-run';
import { atHome, phones } from './journey';

const phone = phones();

test('the app opens at phone size and shows its first screen', async () => {
  const { page } = await phone();
  await page.getByText("Let's get started").waitFor();
  // An overflow above 0 means sideways scrolling: content 400 wide in a window of 390 gives 10.
  const { width, overflow } = await page.evaluate(() => ({
    width: window.innerWidth,
    overflow: document.documentElement.scrollWidth - window.innerWidth,
  }));
  expect({ width, overflow }).toEqual({ width: 390, overflow: 0 });
});

/** Modules run when they are first used, so the code of a feature should only run for the feature's own pages. */
test.each([
  { screen: 'onboarding', as: undefined, limit: 1100 },
  { screen: 'home page', as: 'parent', limit: 1420 },
])('no more than $limit kB of code run before the $screen', async ({ as, limit }) => {
  // Watching starts in `before`, because modules that run at the start would be missed later.
  const { page } = await phone({ as, before: ({ page }) => watchCode(page) });
  await (as ? atHome(page) : page.getByText("Let's get started").click({ trial: true }));
  expect(kilobytes(await codeRun(page)), 'scripts/measure-start.ts tells which files run').toBeLessThan(limit);
});
