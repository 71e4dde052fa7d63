/*
 * Checks which upgrade path a version gets, and how the alert behaves within one run of the app
 * and across several. The module under test keeps its document, its pending check and its done
 * mark in module variables, so startApp imports it anew to begin another run. The version that the
 * user declined outlasts such a restart. The alert cases answer the document request, start a
 * check and press the buttons on the page.
 */
import { fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { settled } from '@/testing/settled';
import { UpgradePath } from './upgrade-prompt';

const texts = {
  optional: { title: 'New version', message: 'Try it' },
  required: { title: 'Too old', message: '' },
};
const entryOf = (latest: string, minimum: string, unsupported: string[] = []) => ({
  latest,
  minimum,
  unsupported,
  url: 'https://store.example/kindora',
});
// The app under test is 1.0.0.
const documentOf = (...versions: Parameters<typeof entryOf>) => ({
  ...texts,
  platform: { android: entryOf(...versions) },
});

/** Loads the modules anew, because the check runs once per run of the app. */
async function startApp() {
  // The imports below must follow this reset. The logger and the faked answers then belong to the
  // same fresh set of modules as the code under test.
  vi.resetModules();
  const { Logger } = await import('@/base/logger');
  for (const level of ['debug', 'info'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
  const { answerRequests } = await import('@/testing/answer-requests');
  return { answerRequests, ...(await import('./upgrade-prompt')) };
}

const press = async (name: string) => {
  fireEvent.click(screen.getByRole('button', { name }));
  await settled();
};
const titles = () => screen.queryAllByRole('alertdialog').map((dialog) => dialog.querySelector('h2')?.textContent);

beforeEach(() => {
  // A required alert never goes away by itself, so it would still be on the page in the next case.
  document.body.replaceChildren();
  localStorage.clear();
  vi.spyOn(window, 'open').mockReturnValue(window);
});
afterEach(() => vi.restoreAllMocks());

// Latest is 3.6.0 and minimum 3.4.0. Parts compare as numbers, so 3.10.0 is newer than 3.6.0. A
// suffix is cut off first: 3.4.0-beta.1 equals the minimum and stays optional. The unsupported
// list is consulted before any comparison, so even the latest version can be barred.
it.each([
  ['3.6.0', [], UpgradePath.NONE],
  ['3.7.0', [], UpgradePath.NONE],
  ['3.10.0', [], UpgradePath.NONE],
  ['3.5.2', [], UpgradePath.OPTIONAL],
  ['3.4.0-beta.1', [], UpgradePath.OPTIONAL],
  ['3.3.9', [], UpgradePath.REQUIRED],
  ['3.6.0', ['3.6.0'], UpgradePath.REQUIRED],
  ['3.5.2-beta.1', ['3.5.2'], UpgradePath.REQUIRED],
])('version %s, with the unsupported versions %j, has the upgrade path %i', async (version, unsupported, path) => {
  const { getUpgradeResult } = await startApp();
  const document = documentOf('3.6.0', '3.4.0', unsupported);
  expect(getUpgradeResult(version, 'android', document).upgradePath).toBe(path);
  expect(getUpgradeResult(version, 'ios', document)).toMatchObject({ upgradePath: UpgradePath.NONE, title: '' });
});

it('offers an upgrade only once, until there is a newer one', async () => {
  let app = await startApp();
  let requests = app.answerRequests(() => ({ body: documentOf('1.1.0', '1.0.0') }));
  // Both calls, and the one made while the alert is open, share a single pending check: one
  // request and one alert.
  const checks = [app.checkForNewVersion(), app.checkForNewVersion()];
  await vi.waitFor(() => expect(titles()).toEqual(['New version']));
  checks.push(app.checkForNewVersion());
  expect(app.isShowingUpgradePrompt()).toBe(true);
  await press('Not Now');
  await Promise.all(checks);
  await app.checkForNewVersion();
  expect([titles(), requests.length, app.isShowingUpgradePrompt()]).toEqual([[], 1, false]);

  // The second run fetches the document again but stays silent, as the declined 1.1.0 is not below
  // the latest. Only 1.2.0 brings the alert back.
  app = await startApp();
  requests = app.answerRequests(() => ({ body: documentOf('1.1.0', '1.0.0') }));
  await app.checkForNewVersion();
  expect([titles(), requests.length]).toEqual([[], 1]);

  app = await startApp();
  app.answerRequests(() => ({ body: documentOf('1.2.0', '1.0.0') }));
  const check = app.checkForNewVersion();
  await vi.waitFor(() => expect(titles()).toEqual(['New version']));
  await press('Update');
  await check;
  expect(vi.mocked(window.open).mock.calls).toEqual([['https://store.example/kindora', '_blank']]);
});

it('asks for a required upgrade again after every tap', async () => {
  const app = await startApp();
  app.answerRequests(() => ({ body: documentOf('1.1.0', '1.1.0') }));
  const finished = vi.fn();
  // Not awaited, because the promise of a required upgrade never settles.
  void app.checkForNewVersion().then(finished);
  await vi.waitFor(() => expect(titles()).toEqual(['Too old']));
  for (const times of [1, 2]) {
    await press('Update now');
    // The alert returns only after the pause that follows opening the store, hence the wait.
    await vi.waitFor(() => expect([titles(), vi.mocked(window.open).mock.calls.length]).toEqual([['Too old'], times]));
  }
  expect([app.isShowingUpgradePrompt(), finished.mock.calls.length]).toEqual([true, 0]);
});

it.each([
  ['a failure', { status: 500 }],
  ['an error page', { body: '<html>Sorry</html>' }],
  ['an incomplete document', { body: { platform: { android: { latest: '9.0.0', minimum: '9.0.0' } } } }],
  [
    'a document without a store page',
    { body: { ...texts, platform: { android: { ...entryOf('9.0.0', '9.0.0'), url: '' } } } },
  ],
])('after %s, blocks nobody and checks again at the next start', async (_, answer) => {
  const app = await startApp();
  app.answerRequests(() => answer);
  await app.checkForNewVersion();
  expect([titles(), app.isShowingUpgradePrompt()]).toEqual([[], false]);
  const requests = app.answerRequests(() => ({ body: documentOf('1.0.0', '1.0.0') }));
  // The failed check left no done mark, so this call requests the document again. It succeeds, and
  // the next call requests nothing.
  await app.checkForNewVersion();
  await app.checkForNewVersion();
  expect(requests).toHaveLength(1);
  expect(app.returnUpgradeConfig()).toEqual(documentOf('1.0.0', '1.0.0'));
});
