/*
 * Checks when downloaded texts replace the built-in ones, stay or are removed, depending on the
 * flag, the loaded version and the upgrade document. The cases share one store and one module
 * state. The store is reset before each case, but the held upgrade document is not, so the case
 * without a document must come first. The others publish a document, then set the flag, answer the
 * language files and run the update.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { Logger } from '@/base/logger';
import { doNotRemindVersionItem } from '@/base/preference-item';
import { injectReducer, store } from '@/base/store';
import { translateContext } from '@/i18n/translate';
import { BottomTabsKeys } from '@/i18n/translation-keys';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import {
  loadRemoteStatic,
  RemoteStaticReducer,
  resetRemoteStatic,
  updateRemoteStaticData,
} from './remote-translations';
import { showUpgradeAlertIfNecessary } from './upgrade-prompt';

injectReducer({ remoteStatic: RemoteStaticReducer });

const tables = (text: string) => {
  const table = { BottomTabs: { 'tab-explore': text } };
  return { EN: table, ZH: table, MS: table, TA: table };
};
const setTarget = (version: string) =>
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, REMOTE_STATIC_VERSION: version }));

// The app under test is 1.0.0, on Android.
const publish = async (latest: string, minimum: string) => {
  const entry = { latest, minimum, unsupported: [], url: 'x' };
  answerRequests(() => ({ body: { platform: { android: entry }, optional: {}, required: {} } }));
  await doNotRemindVersionItem.save(latest);
  // The fetched document is held before it is judged, so it counts even if the call then rejects.
  // With latest 1.1.0 and minimum 0.9.0, version 1.0.0 gets an optional upgrade whose texts are
  // empty here, and the check throws. False forces a new fetch, or an earlier case's document
  // would stay.
  await showUpgradeAlertIfNecessary(false).catch(() => {});
};
const answerTexts = (answer: (path: string) => TestAnswer | Promise<TestAnswer>) =>
  answerRequests(({ path }) => answer(path));
const texts = (text: string): TestAnswer => ({ body: { data: tables(text).EN } });
const loadedVersion = () => store.getState().remoteStatic?.version;

beforeEach(() => {
  for (const level of ['debug', 'info', 'warn', 'error'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
  store.dispatch(resetRemoteStatic());
});
afterEach(() => vi.restoreAllMocks());

// Even N/A, which otherwise removes loaded texts, has no effect while no document is held.
it('does nothing until the upgrade document is loaded', async () => {
  const requests = answerTexts(() => texts('New'));
  store.dispatch(loadRemoteStatic({ version: '0.9.0', data: tables('Old') }));
  for (const target of ['1.0.0/2', 'N/A']) {
    setTarget(target);
    await updateRemoteStaticData();
  }
  expect([requests, loadedVersion()]).toEqual([[], '0.9.0']);
});

// With latest and minimum both 1.0.0, texts made for 0.9.0 are out of date: loaded ones are reset,
// and otherwise nothing happens. With latest 1.1.0 and minimum 0.9.0, the same target is loaded. A
// minimum of "one" can't be compared, which leaves the loaded texts alone.
it.each([
  { target: '1.0.0/2', loaded: '', result: '1.0.0/2', files: 4 },
  { target: '1.0.0/2', loaded: '1.0.0/1', result: '1.0.0/2', files: 4 },
  { target: '1.0.0/2', loaded: '1.0.0/2', result: '1.0.0/2', files: 0 },
  { target: '1.3.0', loaded: '', result: '1.3.0', files: 4 },
  { target: '', loaded: '1.0.0/1', result: '1.0.0/1', files: 0 },
  { target: 'N/A', loaded: '1.0.0/1', result: '', files: 0 },
  { target: 'N/A', loaded: '', result: '', files: 0 },
  { target: 'abc/1', loaded: '1.0.0/1', result: '1.0.0/1', files: 0 },
  { target: '0.9.0/2', loaded: '', result: '0.9.0/2', files: 4, latest: '1.1.0', minimum: '0.9.0' },
  { target: '0.9.0/2', loaded: '0.9.0/1', result: '', files: 0 },
  { target: '0.9.0/2', loaded: '', result: '', files: 0 },
  { target: '1.0.0/2', loaded: '1.0.0/1', result: '1.0.0/1', files: 0, minimum: 'one' },
])('flag $target, loaded $loaded, latest $latest, minimum $minimum: ends with $result', async (situation) => {
  const { target, loaded, result, files, latest = '1.0.0', minimum = '1.0.0' } = situation;
  await publish(latest, minimum);
  if (loaded) store.dispatch(loadRemoteStatic({ version: loaded, data: tables('Old') }));
  setTarget(target);
  const requests = answerTexts(() => texts('New'));
  await updateRemoteStaticData();
  expect([loadedVersion(), requests.length]).toEqual([result, files]);
  expect(translateContext(BottomTabsKeys.tabExplore)).toBe(files ? 'New' : result ? 'Old' : 'Explore');
});

it('loads the texts only once for simultaneous calls', async () => {
  await publish('1.0.0', '1.0.0');
  setTarget('1.0.0/3');
  const requests = answerTexts(() => texts('New'));
  // Each call runs up to its first await before the next one starts. By then the first has entered
  // its download in the map, so the others join it: four requests instead of twelve.
  await Promise.all([updateRemoteStaticData(), updateRemoteStaticData(), updateRemoteStaticData()]);
  expect(requests.map(({ path }) => path)).toEqual(
    ['en', 'zh', 'ms', 'ta'].map((code) => `/remote-static/1.0.0/3/${code}.json`),
  );
  expect(loadedVersion()).toBe('1.0.0/3');
});

it('ignores late texts of a version that the flag no longer names', async () => {
  await publish('1.0.0', '1.0.0');
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  answerTexts(async (path) => {
    if (path.includes('/slow/')) await held;
    return texts(path.includes('/slow/') ? 'Slow' : 'Quick');
  });
  setTarget('1.0.0/slow');
  // Not awaited yet: its files are held back until release is called, so waiting here would never
  // end.
  const slow = updateRemoteStaticData();
  setTarget('1.0.0/quick');
  await updateRemoteStaticData();
  // The slow texts now arrive last. Their download compares its version with the flag once more
  // and drops them.
  release();
  await slow;
  expect(translateContext(BottomTabsKeys.tabExplore)).toBe('Quick');
});

// A body that is no record, or whose data is a list, rejects the whole download. Absent data
// counts as an empty table, and unusable entries are dropped singly: the new tables then replace
// the old ones, and the built-in "Explore" shows again.
it.each<[string, TestAnswer, string]>([
  ['a failure', { status: 403 }, 'Old'],
  ['an error page', { body: '<html>Sorry</html>' }, 'Old'],
  ['texts of the wrong type', { body: { data: ['a'] } }, 'Old'],
  ['no texts', { body: {} }, 'Explore'],
  ['invalid entries', { body: { data: { BottomTabs: { 'tab-explore': null }, Home: 'x' } } }, 'Explore'],
])("keeps the old texts only if a file can't be read: %s", async (_, answer, expected) => {
  await publish('1.0.0', '1.0.0');
  store.dispatch(loadRemoteStatic({ version: '1.0.0/1', data: tables('Old') }));
  setTarget('1.0.0/4');
  answerTexts((path) => (path.endsWith('/en.json') ? answer : texts('New')));
  await updateRemoteStaticData();
  expect(translateContext(BottomTabsKeys.tabExplore)).toBe(expected);
  expect(translateContext('Home.welcome')).toBe('Welcome');
  expect(Logger.error).toHaveBeenCalledTimes(expected === 'Old' ? 1 : 0);
});
