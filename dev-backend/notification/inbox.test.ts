/*
 * Checks the inbox and the notifications through requests to one backend that all tests share.
 * What a test changes stays changed, so the inbox tests use a different person each, and the first
 * two undo their changes.
 */
import { expect, it } from 'vitest';
import { startBackend } from '../testing/start-backend';

const { as, state } = startBackend();
const inbox = 'notification/api/inbox';

it('counts unread messages, also after one is marked as unread again', async () => {
  const { get, post } = as('parent');
  const unread = async () => (await get(`${inbox}/count/v2?readFilter=UNREAD`)).data;
  const { total, messages, actionItems } = await unread();
  expect(total).toBe(messages + actionItems);

  // Any unread message will do; limit 1 takes the newest.
  const [{ refId, agency }] = (await get(`${inbox}/message/v1?readFilter=UNREAD&limit=1`)).data;
  await post(`${inbox}/message/read/v1`, { refId, agency });
  expect(await unread()).toEqual({ total: total - 1, messages: messages - 1, actionItems });
  // Null removes the mark, whereas the call above left `readAt` out and so meant now.
  await post(`${inbox}/message/read/v1`, { refId, agency, readAt: null });
  expect(await unread()).toEqual({ total, messages, actionItems });
});

it('lists a deleted message only after it is restored', async () => {
  const { get, post } = as('senior');
  const page = async (offset: number) =>
    (await get(`${inbox}/v1?typeFilter=MESSAGE&limit=8&offset=${offset}`)).data.map(({ id }: { id: string }) => id);
  const [first, second] = [await page(0), await page(8)];
  // Sixteen different ids show that both pages are full and do not overlap.
  expect(new Set([...first, ...second]).size).toBe(16);

  const [{ refId, agency }] = (await get(`${inbox}/v1?typeFilter=MESSAGE&limit=8`)).data;
  const archive = (archivedAt: string | null) => post(`${inbox}/message/archive/v1`, { refId, agency, archivedAt });
  await archive('2026-01-05T10:00+08:00');
  // The later messages move up by one, and the first of the second page fills the eighth place.
  expect(await page(0)).toEqual([...first.slice(1), second[0]]);
  await archive(null);
  expect(await page(0)).toEqual(first);
  // The reference is right but the agency is not, and both must match.
  expect((await post(`${inbox}/message/archive/v1`, { refId, agency: 'X' })).status).toBe(404);
  expect((await get(`${inbox}/v1?limit=51`)).status).toBe(400);
});

it('sends a push message about a new item, with the route that opens it', async () => {
  const heard: string[] = [];
  state.push.listeners.add((message) => heard.push(message));
  state.inbox.add('newcomer', { title: { EN: 'Booked' }, message: { EN: 'See you there.' } });
  const { data } = await as('newcomer').get(`${inbox}/v1?limit=1`);
  // If no push message was heard, parsing the empty text throws and the test fails.
  const { notification, data: push } = JSON.parse(heard[0] ?? '');
  expect(notification).toEqual({ title: 'Booked', body: 'See you there.' });
  expect(data).toMatchObject([{ type: 'MESSAGE', entries: [{ title: { EN: 'Booked' } }] }]);
  // The payload is JSON within JSON, hence the second parsing.
  expect(JSON.parse(push.payload)).toEqual({ type: 'message', refId: data[0].refId, agency: data[0].agency });
});

it('stores which notifications each person has read', async () => {
  const notifications = 'notification/user-notification/api/v1';
  const [{ id }] = (await as('parent').get(notifications)).data;
  const readAt = '2026-01-05T10:00:00.000Z';
  await as('parent').post(`${notifications}/update`, [{ id, readAt }]);
  expect((await as('parent').get(notifications)).data[0]).toMatchObject({ id, readAt });
  // Both people get the same notification ids, so this shows that marks are kept per person.
  expect((await as('senior').get(notifications)).data[0]).not.toHaveProperty('readAt');
});
