import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { Logger } from '@/base/logger';
import { store } from '@/base/store';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { beta } from './beta-programme';
import { featureConfig, featureDecisions } from './feature-config';
import { defaultConfigs, transformConfigOnlineToLocal } from './feature-toggles';
import { Cat } from './flag-service';

vi.mock('@/base/environment', async (load) => ({
  ...(await load<typeof import('@/base/environment')>()),
  FeatureToggleConfigUrl: 'http://localhost:3008/mobile/feature-toggle/prod.json',
}));

const SHOW = { status: 'SHOW' };
const HIDE = { status: 'HIDE' };

beforeEach(() => {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
  vi.spyOn(Cat, 'init').mockResolvedValue();
});
afterEach(() => vi.restoreAllMocks());

const fetchToggles = (answer: TestAnswer) => {
  answerRequests(() => answer);
  return featureConfig.fetchAndSaveConfig();
};

it.each([
  ['a shown feature', SHOW, SHOW],
  ['additional members', { ...SHOW, note: 'x' }, { ...SHOW, note: 'x' }],
  ['a status in lower case', { status: 'show' }, HIDE],
  ['no entry', null, HIDE],
  ['a text', 'SHOW', HIDE],
  ['a maintenance without a start', { status: 'MAINTENANCE' }, HIDE],
  ['a maintenance with an invalid start', { status: 'MAINTENANCE', maintenanceStartTime: 'soon' }, HIDE],
])('checks each entry separately: %s', (_, entry, expected) => {
  expect(transformConfigOnlineToLocal({ APPOINTMENTS: entry, TRACK_IMPRESSIONS: SHOW, toString: SHOW })).toEqual({
    ...defaultConfigs,
    APPOINTMENTS: expected,
    TRACK_IMPRESSIONS: SHOW,
  });
});

it.each<[string, TestAnswer]>([
  ['an error page', { body: '<html>Sorry</html>' }],
  ['a list', { body: [] }],
  ['nothing', { body: null }],
  ['a failure', { status: 502 }],
])('keeps the toggles if the answer is %s', async (_, answer) => {
  expect(await fetchToggles({ body: { APPOINTMENTS: SHOW } })).toBe(true);
  expect(await fetchToggles(answer)).toBe(false);
  expect(featureConfig.config.APPOINTMENTS).toEqual(SHOW);
  expect(Logger.info).toHaveBeenCalledTimes(1);
});

it('replaces whole entries of the document by those of a beta code', async () => {
  vi.spyOn(beta, 'featureToggle', 'get').mockReturnValue({ DEVELOPER_MENU: SHOW, APPOINTMENTS: HIDE, EVENTS: 'x' });
  await fetchToggles({ body: { APPOINTMENTS: { ...SHOW, note: 'x' }, DIGITAL_SERVICES: SHOW } });
  expect(featureConfig.config).toMatchObject({ DEVELOPER_MENU: SHOW, DIGITAL_SERVICES: SHOW });
  expect(featureConfig.config.APPOINTMENTS).toEqual(HIDE);
});

it('starts, refreshes and stops the flag service according to the document', async () => {
  const refresh = vi.spyOn(Cat, 'refreshCat');
  const clear = vi.spyOn(Cat, 'clear');
  const calls = () => [vi.mocked(Cat.init), refresh, clear].map(({ mock }) => mock.calls.length);
  await fetchToggles({ body: {} });
  expect(calls()).toEqual([1, 0, 0]);
  vi.spyOn(Cat, 'noClientsInit').mockReturnValue(false);
  await fetchToggles({ body: {} });
  expect(calls()).toEqual([1, 1, 0]);
  await fetchToggles({ body: { CONFIG_CAT_TOGGLE: { status: 'MAINTENANCE', maintenanceStartTime: '2999-01-01' } } });
  expect(calls()).toEqual([1, 1, 1]);
});

describe('the getters', () => {
  const setFlags = (flags: object) => store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, ...flags }));
  afterEach(() => void setFlags({}));

  it('read the flags while the flag service is on, and the toggles otherwise', async () => {
    await fetchToggles({ body: { APPOINTMENTS: HIDE, EVENT_REGISTRATION: SHOW } });
    setFlags({ APPOINTMENTS_TOGGLE: true });
    expect([featureConfig.isAppointmentEnabled, featureConfig.isEventRegisterEnabled]).toEqual([true, false]);
    await fetchToggles({ body: { APPOINTMENTS: HIDE, EVENT_REGISTRATION: SHOW, CONFIG_CAT_TOGGLE: HIDE } });
    expect([featureConfig.isAppointmentEnabled, featureConfig.isEventRegisterEnabled]).toEqual([false, true]);
    await fetchToggles({ body: {} });
  });

  it.each([
    [true, '', true],
    [true, '2024-01-01T00:00:00Z,2999-01-01T00:00:00Z', false],
    [true, '2024-01-01T00:00:00Z,2024-01-02T00:00:00Z', true],
    [false, '', false],
  ])('with appointments %s and the downtime "%s", enable child appointments: %s', (isOn, downtime, expected) => {
    setFlags({ APPOINTMENTS_TOGGLE: isOn, APPOINTMENTS_CHILD_DOWNTIME: downtime });
    expect(featureConfig.isAppointmentChildEnabled).toBe(expected);
  });

  it.each([
    ['', '2021-01-01', '[]', []],
    ['2024-02-30', '2021-01-01', 'oops', []],
    ['2024-02-29', '2024-02-29', '["a","b"]', ['a', 'b']],
    ['soon', '2021-01-01', '{"a":1}', []],
  ])('read the date "%s" as %s, and the categories %s as %j', (date, expectedDate, categories, expectedCategories) => {
    setFlags({ USER_FEEDBACK_IGNORE_BEFORE_DATE: date, EDD_BUNDLED_SERVICES_CATEGORY: categories });
    expect(featureConfig.ignoreUserFeedbackBefore.toString()).toBe(expectedDate);
    expect(featureConfig.getEDDMoreServicesSection).toEqual(expectedCategories);
  });
});

it('decides about a maintenance by its start, as of the time when the decisions were created', async () => {
  const from = (time: number) => ({ status: 'MAINTENANCE', maintenanceStartTime: new Date(time).toISOString() });
  await fetchToggles({
    body: { APPOINTMENTS: from(Date.now() - 60_000), DIGITAL_SERVICES: from(Date.now() + 60_000), CHP_CAROUSEL: SHOW },
  });
  const decisions = featureDecisions();
  const { APPOINTMENTS, DIGITAL_SERVICES, CHP_CAROUSEL, DEVELOPER_MENU } = decisions;
  expect([APPOINTMENTS, DIGITAL_SERVICES, CHP_CAROUSEL, DEVELOPER_MENU].map((decide) => decide())).toEqual([
    'MAINTENANCE',
    'SHOW',
    'SHOW',
    'HIDE',
  ]);
  vi.useFakeTimers({ now: Date.now() + 120_000 });
  expect([decisions.DIGITAL_SERVICES(), featureDecisions().DIGITAL_SERVICES()]).toEqual(['SHOW', 'MAINTENANCE']);
  vi.useRealTimers();
});
