import { expect, test } from 'vitest';
import { atHome, button, type Journey, openRoute, phones } from './journey';

const phone = phones();

const asFirefox = ({ page }: Journey) =>
  page.addInitScript(() => Object.defineProperty(navigator, 'userAgent', { value: 'Firefox/153.0' }));

test('in Firefox, a covered page is hidden but keeps its layout, so that no later page gets its scroll offset', async () => {
  const journey = await phone({ as: 'parent', before: asFirefox });
  const { page } = journey;
  await atHome(page);
  const title = await page.getByText('Your to-dos').elementHandle();
  await openRoute(journey, 'psDisclaimerPage');
  await button(page, 'Search for a preschool').waitFor();
  await expect.poll(() => title?.evaluate((it) => it.checkVisibility())).toBe(false);
  expect(await title?.evaluate((it) => it.getClientRects().length)).toBe(1);
});
