import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { navigateBack, navigateFromOutside } from '@/base/root-routes';
import { injectReducer } from '@/base/store';
import { answerRequests, currentPage, pass, press, renderScreen, settled, signInAs } from '@/testing';
import { InboxReducer } from '../inbox-slice';
import { inboxPageScreens } from './inbox-page-screens';

injectReducer({ inbox: InboxReducer });

const identity = (id: string) => ({ id, refId: id, agency: 'A' });
const texts = { title: { EN: 'Grant' }, message: { EN: 'Paid' }, timestamp: '2024-03-05T10:00+08:00' };
const message = { ...identity('Grant'), ...texts };
const birth = {
  ...identity('Birth'),
  entries: [
    { id: '1', ...texts, title: { EN: 'Birth' }, actionText: { EN: 'Go on' }, action: { route: 'benefitsList' } },
  ],
};

let actionItems: object[] = [];
let troubles: { [text: string]: number } = {};
const requests = answerRequests(({ path, method }) => {
  const trouble = Object.entries(troubles).find(([text]) => `${method} ${path}`.includes(text));
  if (trouble) return { status: trouble[1] };
  if (path.includes('/count/')) return { data: { total: 2, actionItems: 1, messages: 1 } };
  if (path.includes('/single/')) return { data: birth };
  return { data: path.includes('/action-item/') ? actionItems : [message] };
});
const asked = () => requests.splice(0).map(({ path }) => path.replace(/.*\/inbox\//, ''));

// After a tap on a card, no card opens for a second.
vi.useFakeTimers();
beforeEach(async () => {
  [actionItems, troubles] = [[birth], {}];
  await signInAs('parent');
  await pass(1000);
});

const selectedTab = () => screen.getByRole('tab', { selected: true }).textContent;

it.each([
  ['Action items', [birth], {}],
  ['Messages', [], {}],
  ['Messages', [birth], { overrideInitialTab: 1 }],
])('opens the tab "%s" first', async (tab, items, params) => {
  actionItems = items;
  await renderScreen(inboxPageScreens, 'inboxListingPage', params);
  expect(selectedTab()).toBe(tab);
});

it('shows its lists even if the unread counts fail to load', async () => {
  troubles = { '/count/': 500 };
  await renderScreen(inboxPageScreens, 'inboxListingPage');
  expect([currentPage(), screen.queryAllByText('Birth').length]).toEqual(['inboxListingPage', 1]);
});

it('offers to undo a deletion even if the reload has failed, and undoes it only once', async () => {
  await renderScreen(inboxPageScreens, 'inboxListingPage', { overrideInitialTab: 1 });
  troubles = { 'GET /notification/api/inbox/message': 500 };
  await press('Delete');
  troubles = {};
  asked();
  const undo = screen.getByRole('button', { name: 'Undo' });
  act(() => {
    undo.click();
    undo.click();
  });
  await pass(500);
  expect(asked()).toEqual(['message/archive/v1', 'message/v1', 'count/v1']);
});

it('offers "Undo" again if restoring the message has failed', async () => {
  await renderScreen(inboxPageScreens, 'inboxListingPage', { overrideInitialTab: 1 });
  await press('Delete');
  troubles = { archive: 500 };
  await press('Undo');
  await pass(250);
  expect(currentPage()).toBe('genericErrorPage');
  act(navigateBack);
  await settled();
  troubles = {};
  asked();
  await press('Undo');
  await pass(250);
  expect(asked()).toContain('message/archive/v1');
});

it('opens no error page over an action item if its read mark or the reload of the lists fails', async () => {
  await renderScreen(inboxPageScreens, 'inboxListingPage');
  troubles = { read: 500, 'action-item/v1': 500 };
  await press(/Birth/);
  expect(currentPage()).toBe('inboxTimelinePage');
});

it('reloads an open action item when the user returns to it', async () => {
  await renderScreen(inboxPageScreens, 'inboxListingPage');
  asked();
  await press(/Birth/);
  expect([currentPage(), asked()[0]]).toEqual(['inboxTimelinePage', 'action-item/single/v1']);
  await press('Go on', 'link');
  expect(currentPage()).toBe('benefitsList');
  asked();
  act(navigateBack);
  await settled();
  expect([currentPage(), asked().slice(0, 2)]).toEqual([
    'inboxTimelinePage',
    ['action-item/single/v1', 'action-item/read/v1'],
  ]);

  // A push message about the same item arrives.
  const [entry] = birth.entries;
  const approved = { ...birth, entries: [{ ...entry, message: { EN: 'Approved' } }] };
  act(() => navigateFromOutside('inboxTimelinePage', { actionItem: approved }));
  await settled();
  expect(screen.getByText('Approved')).toBeTruthy();
});

it('opens "page not found" for a link without an item', async () => {
  await renderScreen(inboxPageScreens, 'inboxTimelinePage');
  expect([currentPage(), asked()]).toEqual(['pageNotFound', []]);
  act(navigateBack);
  await settled();
  expect(currentPage()).toBe('citizenHomepage');
});
