import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { authenticator } from '@/auth/authenticator';
import { Logger } from '@/base/logger';
import { appConfig } from '@/config/app-config';
import { featureConfig } from '@/config/feature-config';
import { Cat } from '@/config/flag-service';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { fetchConfigsAndAuthLevel } from './config-fetch';
import { createTimeBudget } from './time-budget';

vi.mock('@/base/environment', async (load) => ({
  ...(await load<typeof import('@/base/environment')>()),
  FeatureToggleConfigUrl: 'http://localhost:3008/mobile/feature-toggle/prod.json',
  AppConfigUrl: 'http://localhost:3008/mobile/app-config/prod.json',
  UpgradeConfigUrl: 'http://localhost:3008/mobile/upgrade/prod.json',
}));

const nameOf = (path: string) => path.split('/').at(-2);
const documents = ['feature-toggle', 'app-config', 'upgrade'];

beforeEach(() => {
  for (const level of ['debug', 'info'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
  vi.spyOn(Cat, 'init').mockResolvedValue();
});
afterEach(() => {
  vi.useRealTimers();
});

it('requests all documents at once, but applies them in their order', async () => {
  const arrivals = new Map<string | undefined, (answer: TestAnswer) => void>();
  const requests = answerRequests(({ path }) => new Promise((arrive) => arrivals.set(nameOf(path), arrive)));
  const asked = () => requests.map(({ path }) => nameOf(path)).filter(Boolean);
  const effects: string[] = [];
  vi.spyOn(appConfig, 'loadAppConfig').mockImplementation(async () => void effects.push('app configuration'));
  const original = featureConfig.fetchAndSaveConfig.bind(featureConfig);
  vi.spyOn(featureConfig, 'fetchAndSaveConfig').mockImplementation(async () => {
    const isFetched = await original();
    effects.push('toggles');
    return isFetched;
  });
  const isDone = fetchConfigsAndAuthLevel(createTimeBudget());
  await vi.waitFor(() => expect(arrivals.size).toBe(3));
  expect(asked()).toEqual(documents);
  for (const name of documents.toReversed()) arrivals.get(name)?.({ body: {} });
  await isDone;
  expect(effects).toEqual(['toggles', 'app configuration']);
  // Nothing is fetched a second time.
  expect(asked()).toEqual(documents);
});

it('checks the session after three seconds if the host never answers', async () => {
  vi.useFakeTimers();
  answerRequests(() => new Promise(() => {}));
  const checkLevel = vi.spyOn(authenticator, 'fetchAndSaveAuthLevel').mockResolvedValue();
  void fetchConfigsAndAuthLevel(createTimeBudget());
  await vi.advanceTimersByTimeAsync(2900);
  expect(checkLevel).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  expect(checkLevel).toHaveBeenCalledOnce();
});
