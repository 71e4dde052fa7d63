import { afterEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { QELCookieDomain } from '@/base/environment';
import { Logger } from '@/base/logger';
import * as cookies from '@/platform/cookies';
import { connectivityHelper } from '@/shared/requests/connectivity';
import { answerRequests } from '@/testing/answer-requests';
import { runStartSequence } from './start-sequence';

vi.mock('@/base/environment', async (load) => ({
  ...(await load<typeof import('@/base/environment')>()),
  citizenHomepageSequenceUrl: 'https://config.example/order.json',
}));

afterEach(() => {
  vi.useRealTimers();
});

it('waits only once for a backend that never answers', async () => {
  for (const level of ['debug', 'info', 'warn', 'error'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
  vi.spyOn(connectivityHelper, 'isInternetReachable').mockResolvedValue(true);
  await cookies.set({ domain: QELCookieDomain, name: 'QELToken', value: 'session', expires: '2999-01-01T00:00:00Z' });
  vi.useFakeTimers();
  const requests = answerRequests(() => new Promise(() => {}));
  const isDone = vi.fn();
  void runStartSequence().then(isDone);
  await vi.advanceTimersByTimeAsync(16_000);
  expect(isDone).toHaveBeenCalledWith(expect.any(Function));
  expect(authenticator.currentAuthLevel).toBe(AuthLevel.L1);
  // Requested early, because the home page needs it next.
  expect(requests.map(({ path }) => path)).toContain('https://config.example/order.json');
});
