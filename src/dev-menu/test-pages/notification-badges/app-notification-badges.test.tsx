/*
 * Renders the badge page with a replaced token lookup and recorded requests, then works its fields
 * as a tester would. The tests cover the message that is sent, the values used when the token or
 * the number is missing, and the text that a number field shows before and after it loses the
 * focus. That text depends on the platform, so tests that compare platforms set it before
 * rendering, and it is reset after each test.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import * as device from '@/platform/device';
import * as messaging from '@/platform/push-messaging';
import { answerRequests, press, renderScreen, settled } from '@/testing';
import { AppNotificationBadges } from './app-notification-badges';

const screens = { appNotificationBadges: { component: AppNotificationBadges } };
/**
 * The page has two number fields. This label belongs to the one whose number is sent.
 */
const BADGE = 'Set badge count via push notification (iOS only)';

const field = (name: string) => screen.getByLabelText<HTMLInputElement>(name);
/**
 * The focus comes first because a field on iOS keeps the typed text only while it has the focus.
 */
const type = (name: string, value: string) => {
  act(() => field(name).focus());
  fireEvent.change(field(name), { target: { value } });
};

// `void` discards the spy, which is itself a function: Vitest would call a function returned from
// `beforeEach` as a cleanup.
beforeEach(() => void vi.spyOn(messaging, 'getToken').mockResolvedValue('token-of-this-phone'));
afterEach(() => {
  device.setOs('android');
  vi.restoreAllMocks();
});

it.each(['android', 'ios'] as const)(
  'sends the message with the typed key on %s, and clears the key even after a failure',
  async (os) => {
    device.setOs(os);
    const requests = answerRequests(() => ({ status: 401 }));
    await renderScreen(screens, 'appNotificationBadges');
    // The last four characters of the token show that it has arrived before the message is sent.
    expect(screen.getByText('****hone')).toBeTruthy();
    type(BADGE, '12 or so');
    type('Firebase server key', 'top-secret');
    await press('Send push notification');
    expect(requests).toMatchObject([
      {
        method: 'POST',
        address: 'http://localhost:3008/fcm/send',
        headers: { Authorization: 'key=top-secret', 'Content-Type': 'application/json' },
        body: { to: 'token-of-this-phone', notification: { body: 'test notification', title: 'hello', badge: 12 } },
      },
    ]);
    expect(field('Firebase server key').value).toBe('');
  },
);

it('sends an empty recipient without a token, and no badge for an invalid number', async () => {
  // The page ignores this failure, so its token stays empty.
  vi.mocked(messaging.getToken).mockRejectedValue(new Error('No push service'));
  const requests = answerRequests(() => ({}));
  await renderScreen(screens, 'appNotificationBadges');
  // A lone point parses to NaN, which JSON turns into null.
  type(BADGE, '.');
  await press('Send push notification');
  expect(requests).toMatchObject([
    { headers: { Authorization: 'key=' }, body: { to: '', notification: { badge: null } } },
  ]);
});

it.each([
  ['android', '1.5x', '1.5', '1.5'],
  ['android', '', '0', '0'],
  ['ios', '1.5x', '1.5x', '1.5'],
  ['ios', '', '', '0'],
] as const)(
  'shows on %s the input "%s" as "%s", and as "%s" after the field has lost the focus',
  async (os, typed, meanwhile, afterwards) => {
    device.setOs(os);
    await renderScreen(screens, 'appNotificationBadges');
    // Starting from 7, the second text changes the number, so the page passes a new `defaultValue`
    // to the field.
    type(BADGE, '7');
    type(BADGE, typed);
    await settled();
    expect(field(BADGE).value).toBe(meanwhile);
    act(() => field(BADGE).blur());
    expect(field(BADGE).value).toBe(afterwards);
  },
);
