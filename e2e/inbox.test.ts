/*
 * Tests the inbox against a backend whose state the tests read and change directly: deleting and
 * reading messages, paging through long lists, recovering from a failed page, and the older
 * version of the inbox. `openInbox` opens either version by its route. Row ids name positions and
 * not messages, so a different text in the same row shows that the list has moved. `swipe`
 * uncovers the buttons that delete a message or mark it as read.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DateUtils } from '../contracts/core';
import { atHome, goBack, type Journey, openRoute, phones, scrollTo, tab, withoutAnnouncements } from './journey';

const phone = phones();

async function openInbox(journey: Journey, route = 'inboxListingPage_New') {
  await atHome(journey.page);
  await openRoute(journey, route);
  await journey.page.getByRole('heading', { name: 'Inbox' }).waitFor();
}

/** Marks everything but the newest item as read. */
function leaveOneUnread({ backend }: Journey, person: string) {
  // Skips the first item, which relies on the backend listing the newest first.
  const [, ...others] = backend.state.inbox.of(person);
  for (const item of others) item.lastReadAt = DateUtils.msToZonedDateTime(Date.now()) ?? undefined;
}

/**
 * Pages below the front one stay in the document, so hidden buttons of the same name have to be
 * left out.
 */
const card = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true }).first();

/** Swipes a card to the side, which uncovers the buttons behind it. */
async function swipe(page: Page, row: Locator) {
  // Waits until the row has slid in, and the loading overlay is gone.
  await row.click({ trial: true });
  // The box is measured after the trial click. A row that is still sliding in would give
  // coordinates that are out of date by the time the mouse moves.
  const box = await row.boundingBox();
  if (!box) throw new Error('The row is not in view');
  const y = box.y + box.height / 2;
  await page.mouse.move(box.x + 300, y);
  await page.mouse.down();
  // Drags 220 pixels to the left, in steps, so that the app can follow the movement.
  await page.mouse.move(box.x + 80, y, { steps: 8 });
  await page.mouse.up();
}

test('a message is deleted, restored and read', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, backend } = journey;
  const [first] = backend.state.inbox.of('parent');
  await openInbox(journey);
  const row = page.getByTestId('inbox-swipe-row-1');
  await row.getByText('Your identity card is ready').waitFor();

  await swipe(page, row);
  await row.getByText('Delete').click();
  // The next message has moved up into row 1, so the deletion is visible before it is undone.
  await row.getByText('Birth registration').waitFor();
  await page.getByText('Undo').click();
  await row.getByText('Your identity card is ready').waitFor();
  // The text alone could come back on the screen only. This checks that the backend has the
  // message unarchived too.
  expect(first?.archivedAt).toBe(undefined);

  await card(page, 'Your identity card is ready').click();
  await page.getByRole('heading', { name: 'Appointments' }).waitFor();
  await goBack(page);
  await row.getByText('Your identity card is ready').waitFor();
  expect(await row.getByTestId('inbox-MESSAGE-1-unread-indicator').count()).toBe(0);
});

test('a category loads to its end while a new message arrives, which then appears on top', async () => {
  const journey = await phone({ as: 'senior' });
  const { page, backend } = journey;
  await openInbox(journey);
  await page.getByTestId('inbox-filter-button-Others').click();
  const category = page.getByTestId('inbox-list-items-filtered');
  const list = category.getByTestId('inbox-list-items');
  await list.waitFor();
  await scrollTo(list, category.getByTestId('inbox-swipe-row-12'));

  // The new message pushes the others down by one while the list is partly loaded. A list that
  // continues by offset then meets a message it already has: after 16 rows, offset 16 returns the
  // former number 16 again.
  backend.state.inbox.add('senior', { title: { EN: 'Tide warning' }, message: { EN: 'Stay off the pier tonight.' } });
  // Counted after the addition, so the new message is included. Rows are numbered from 1, so the
  // last row has the number `messages.length`.
  const messages = backend.state.inbox.of('senior').filter((it) => it.type === 'MESSAGE' && !it.archivedAt);
  await scrollTo(list, category.getByTestId(`inbox-swipe-row-${messages.length}`));
  await page.getByTestId('scroll-to-top-button').filter({ visible: true }).last().click();
  await category.getByTestId('inbox-swipe-row-1').getByText('Tide warning').waitFor();
  // One row too many would mean that a message was listed twice.
  expect(await category.getByTestId(`inbox-swipe-row-${messages.length + 1}`).count()).toBe(0);
});

test('a page of the inbox that has failed is requested again only when the user scrolls on', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  journey.expectErrors(/500/);
  await openInbox(journey);
  const list = page.getByTestId('inbox-list-items').first();
  const last = list.getByTestId('inbox-swipe-row-8');
  await last.waitFor();
  // Both requests fail: the one for the next page and the one for the counts.
  await journey.scenario({ rules: [{ route: '/notification/api/inbox', status: 500, times: 2 }] });
  // Bringing the last loaded row into view is what makes the app ask for the next page.
  await last.scrollIntoViewIfNeeded();
  await page.getByText('Oops!').waitFor();

  // Starts after the failure, so the failed request itself isn't recorded.
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await goBack(page);
  await page.getByTestId('inbox-filter-button-Others').click();
  await page.getByTestId('inbox-list-items-filtered').getByTestId('inbox-swipe-row-1').waitFor();
  await goBack(page);
  // Opening and closing a category must not trigger the failed page again. The scrolling below
  // then does, and row 12 can only come from that second page.
  expect(asked.filter((url) => url.includes('v1?limit=8&offset='))).toEqual([]);
  await scrollTo(list, list.getByTestId('inbox-swipe-row-12'));
});

test('reading the last unread message removes all marks, and the older inbox can open, delete and restore messages', async () => {
  const journey = await phone({
    as: 'serviceman',
    // All of this has to be in place before the start: one unread message, no introduction over
    // the profile, and the flag that selects the older inbox.
    before: async (it) => {
      leaveOneUnread(it, 'serviceman');
      await withoutAnnouncements(it);
      await it.scenario({ flags: { CHP_INBOX_TOGGLE: false } });
    },
  });
  const { page } = journey;
  const inboxButton = page.getByTestId('profile-inbox-button');
  const profileMark = inboxButton.getByTestId('unread-indicator-badge');
  await openInbox(journey, 'inboxListingPage');
  await page.getByTestId('tab1-badge').waitFor();
  await goBack(page);
  await tab(page, 'Account').click();
  await page.getByRole('button', { name: 'Profile' }).filter({ visible: true }).click();
  await profileMark.waitFor();
  await inboxButton.click();

  await page.getByRole('tab', { name: 'Messages' }).click();
  // The older inbox numbers its rows from 0, the newer one from 1.
  const row = page.getByTestId('inbox-swipe-row-0');
  await swipe(page, row);
  // Deliberately not awaited here. The wait must begin before the click that causes the response,
  // and it is collected further down, before the row is used again.
  const reload = page.waitForResponse((it) => it.url().includes('/count/'));
  await row.getByText('Mark as read').click();
  await page.getByTestId('tab1-badge').waitFor({ state: 'detached' });
  // The profile page lies below the inbox and stays in the document, so its mark can be checked
  // without going back.
  await profileMark.waitFor({ state: 'detached' });

  await reload;
  await row.getByText('Your identity card is ready').click();
  await page.getByRole('heading', { name: 'Appointments' }).waitFor();
  await page.getByLabel('back').filter({ visible: true }).last().click();
  await swipe(page, row);
  await row.getByText('Delete').click();
  await page.getByText('Undo').click();
  await row.getByText('Your identity card is ready').waitFor();
});
