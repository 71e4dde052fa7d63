/*
 * Works the developer options page through the titles of its buttons and reads the outcome from
 * the authenticator, the stored user name and spied functions. The session tests sign in and
 * prepare the backend's answers before they open the page. Where fake timers are used, they are
 * installed before the press that starts a timer.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { UserAuthField, userAuthStorage } from '@/auth/user-auth-field';
import { Logger } from '@/base/logger';
import { navigateBack } from '@/base/root-routes';
import * as alerts from '@/platform/alerts';
import { answerRequests, pass, press, renderScreen, signInAs, signOut } from '@/testing';
import { devMenuScreens } from './dev-menu-screens';

const openOptions = () => renderScreen(devMenuScreens, 'developerOptions');
/**
 * A function, because the level has to be read anew after each step.
 */
const level = () => authenticator.currentAuthLevel.value;

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  ['the backend agrees', 200, 1, 0],
  ['the backend fails', 500, 2, 1],
])('ends the session only if the backend agrees: %s', async (_, status, expected, warnings) => {
  const warn = vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  await signInAs('parent');
  const requests = answerRequests(() => ({ status }));
  await openOptions();
  await press('Session Timeout (Downgrade to L1)');
  expect(requests.map(({ path }) => path)).toContain('auth-forwarder/api/v1/session-timeout');
  // The user starts at level 2. A 200 lowers that to 1 without a warning; a 500 leaves it at 2 and
  // logs one warning.
  expect([level(), warn.mock.calls.length]).toEqual([expected, warnings]);
  // Ending the session is not a logout: the stored name survives in both cases.
  expect(await userAuthStorage.getField(UserAuthField.NAME)).toBe('MAREN SOLVIK');
});

it('ends the session after five seconds, even if the tester has left the page', async () => {
  await signInAs('parent');
  answerRequests(() => ({}));
  // Installed before the press, so that the page's `setTimeout` is the fake one.
  vi.useFakeTimers();
  await openOptions();
  await press('Session Timeout Delay 5 secs (Downgrade to L1)');
  navigateBack();
  // 4000 ms are still short of the delay; the next 1000 complete the 5000, and only then does the
  // level fall.
  await pass(4000);
  expect(level()).toBe(2);
  await pass(1000);
  expect(level()).toBe(1);
});

it.each([
  [AuthLevel.L2, [['Secure Endpoint', 'Got result: a person record']]],
  [AuthLevel.L0, []],
])('reports the answer of the secure endpoint without its contents: %o', async (authLevel, told) => {
  const alert = vi.spyOn(alerts, 'alert').mockImplementation(() => {});
  vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  answerRequests(() => ({ data: { name: { value: 'MAREN SOLVIK' } } }));
  if (authLevel === AuthLevel.L0) await signOut();
  else await signInAs('parent', authLevel);
  await openOptions();
  await press('Access secure endpoint');
  // Compares the full list of calls, so an alert that contained the name from the answer would
  // fail, as would any alert at level 0.
  expect(alert.mock.calls).toEqual(told);
});

it('toggles the timeout of the biometric gate', async () => {
  vi.useFakeTimers();
  await openOptions();
  // The titles carry the check: '5secs' is on the page only after the first press has taken
  // effect, and '15mins' only after the second.
  await press('Toggle biometric inactive timeout: 15mins');
  await pass(1000);
  await press('Toggle biometric inactive timeout: 5secs');
  await press('Toggle biometric inactive timeout: 15mins');
});
