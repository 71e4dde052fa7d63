/*
 * Walks through the app with the Tab key, the mouse, Escape and the back button, and checks where
 * the focus goes and what opens or closes. The keyboard tests move the focus through a shared
 * helper that fails as soon as a focused element stays out of sight, so even a walk whose names
 * are ignored is a check. Each test begins with a phone of its own and brings it to a known page
 * or focus before the first press.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, button, focus, phones } from './journey';

const phone = phones();

/** Presses the key. Returns the name of the focused element, once its middle is in view and nothing covers it. */
async function reach(page: Page, key: 'Tab' | 'Shift+Tab'): Promise<string> {
  await page.keyboard.press(key);
  const focused = page.locator(':focus');
  const name = (await focused.getAttribute('aria-label')) ?? (await focused.innerText());
  const isInSight = () =>
    focused.evaluate((it) => {
      const { left, top, width, height } = it.getBoundingClientRect();
      // The point is empty when it lies outside the viewport, and `contains` then returns false,
      // so an element that is scrolled away counts as out of sight.
      return it.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    });
  // Polls, because scrolling may still be under way right after the press. The name in the message
  // tells which stop failed.
  await expect.poll(isInSight, { message: name }).toBe(true);
  return name;
}

test('the tab key leads from the bar through the page, and back, with everything in sight', async () => {
  const { page } = await phone({ as: 'parent' });
  await atHome(page);
  // This section loads last.
  await page.getByText('Granivo Credits').waitFor();
  await focus(button(page, 'Search services'));
  const there: string[] = [];
  while (there.length < 18) there.push(await reach(page, 'Tab'));
  expect(there.slice(0, 3)).toEqual([expect.stringMatching(/^Inbox/), 'Appointments', "View all your to-do's"]);
  const back: string[] = [];
  // One press fewer than on the way there: the focus already stands on stop 18, so 17 presses
  // visit stops 17 to 1.
  while (back.length < 17) back.push(await reach(page, 'Shift+Tab'));
  expect(back.toReversed()).toEqual(there.slice(0, -1));
});

test('a message comes before what can be done with it', async () => {
  const { page } = await phone({ as: 'parent', path: '/dev/open/inboxListingPage_New' });
  await focus(page.getByRole('button', { name: /Time for your health screening/ }));
  expect([await reach(page, 'Tab'), await reach(page, 'Tab')]).toEqual(['Mark as unread', 'Delete']);
  // The list has to scroll to reach the next ones.
  for (let stop = 0; stop < 8; stop += 1) await reach(page, 'Tab');
  // The way back can fail on its own, since scrolling up may leave an element under something that
  // sticks to the top.
  for (let stop = 0; stop < 8; stop += 1) await reach(page, 'Shift+Tab');
});

test('a small button takes a click that misses it by a little', async () => {
  const { page } = await phone({ as: 'parent' });
  // The buttons beside it appear a moment later, and move it aside.
  await page
    .getByRole('button', { name: /^(Inbox|Appointments)/ })
    .nth(1)
    .waitFor();
  await atHome(page);
  const box = await page.getByRole('button', { name: 'Search services' }).boundingBox();
  if (!box) throw new Error('The button is not there');
  // Ten pixels left of and above the corner: for a box at 300, 40 the click lands at 290, 30,
  // outside the visible button.
  await page.mouse.click(box.x - 10, box.y - 10);
  await page.getByPlaceholder('Search for a service').waitFor();
});

test("Escape and the browser's back button close a page, but an Escape for a window of the browser doesn't", async () => {
  const { page } = await phone({ as: 'parent' });
  await atHome(page);
  await button(page, 'Search services').press('Enter');
  const field = page.getByPlaceholder('Search for a service');
  await field.fill('grant');
  // The press went to the browser's window, and the page only sees the release.
  await page.keyboard.up('Escape');
  // Gives a page that closes by mistake the time to do so before the field is read.
  await page.waitForTimeout(1500);
  expect(await field.inputValue()).toBe('grant');
  await page.keyboard.press('Escape');
  await field.waitFor({ state: 'detached' });

  await button(page, 'Search services').press('Enter');
  await field.waitFor();
  await page.goBack();
  await field.waitFor({ state: 'detached' });
  await atHome(page);
});
