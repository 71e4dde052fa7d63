import { act, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { LocalDateTime } from '@/base/dates/dates';
import { login } from '@/base/global-actions';
import { campaignConfigItem } from '@/base/preference-item';
import { navigateBack, navigateToRoute, resetToMainBottomTabs } from '@/base/root-routes';
import { StartPageReducer, toggleAnimationFinish } from '@/base/start-page-slice';
import { injectReducer, store } from '@/base/store';
import { Theme } from '@/design-system';
import * as webViews from '@/navigation/helpers/navigate-to-web-view';
import { setOs } from '@/platform/device';
import { answerRequests, pass, press, renderScreen, settled, signInAs, signOut } from '@/testing';
import { HomePageReducer, INITIAL_STATE } from '../home-page-slice';
import { campaignView } from './announcement-rules';
import {
  AnnouncementViewTrackerReducer,
  announcementViewTrackerSelectors,
  updateAnnouncementViewTracker,
  viewedOnceMore,
} from './announcement-view-tracker-slice';
import { CampaignAnnouncement } from './campaign-announcement';
import { campaignConfig } from './campaign-config';
import { CampaignPromotionModal } from './campaign-promotion-modal';

injectReducer({
  homePage: HomePageReducer,
  announcementViewTracker: AnnouncementViewTrackerReducer,
  startPage: StartPageReducer,
});
const openWithSso = vi.spyOn(webViews, 'navigateToWebViewWithSso').mockResolvedValue();
const openPage = vi.spyOn(webViews, 'navigateToWebView');

const trees = { campaignId: 'trees & more', userSegment: ['ALL'], campaignWebLink: '/services/trees' };
const summary = { summaryTitle: 'Trees', summaryDescription: '<b>Plant</b> one', callToActionText: 'Join' };
let answers: { list?: unknown; summary?: unknown; eligibility?: unknown } = {};
const requests = answerRequests(({ path }) => {
  // The address of the configuration host is empty in tests.
  if (path === '') return answers.list ? { body: answers.list } : { status: 500 };
  if (path.includes('/summary')) return { data: answers.summary };
  return { data: answers.eligibility };
});
const asked = () => requests.splice(0).map(({ path }) => path.replace(/^.*\//, ''));
const isPromoted = () => screen.queryByTestId('campaign-promotion-title') !== null;

beforeEach(async () => {
  setOs('android');
  openWithSso.mockClear();
  answers = { list: [trees], summary, eligibility: { eligible: true } };
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, FEATURE_ANNOUNCEMENT: false }));
  store.dispatch(toggleAnimationFinish(true));
  await signInAs('parent');
  await campaignConfig.load();
  requests.splice(0);
});

const Promotion = () => (
  <CampaignPromotionModal theme={Theme.THEME_1} languageCode="EN" userProfile={{ ageGroup: 'OTHERS' }} />
);
const openHome = (component: ComponentType = Promotion) =>
  renderScreen({ citizenHomepage: { component } }, 'citizenHomepage');
async function openHomeAnew() {
  act(() => resetToMainBottomTabs());
  await settled();
}

it('promotes a campaign once after each start', async () => {
  await openHome();
  expect([isPromoted(), asked()]).toEqual([true, ['eligibility', 'summary']]);
  await press('Close modal');
  await openHomeAnew();
  expect([isPromoted(), asked(), openWithSso.mock.calls.length]).toEqual([false, [], 0]);
  // Simulates a restart: only persisted state is left.
  injectReducer({ homePage: () => INITIAL_STATE });
  injectReducer({ homePage: HomePageReducer });
  await openHomeAnew();
  expect(isPromoted()).toBe(true);
});

it('promotes the same campaign to the next user', async () => {
  await openHome();
  await press('Close modal');
  store.dispatch(login(false));
  await openHomeAnew();
  expect(isPromoted()).toBe(true);
});

it('opens the page of the shown campaign, even if the list has changed since', async () => {
  await openHome();
  answers = {};
  await campaignConfig.load();
  await press('Join');
  expect(openWithSso.mock.calls).toEqual([
    [
      'Trees',
      expect.stringMatching(/\/services\/trees\?campaignId=trees%20%26%20more&lng=EN$/),
      'external@.campaign.trees_&_more',
    ],
  ]);
  expect(isPromoted()).toBe(false);
});

it('leaves no gap for a picture that fails to load', async () => {
  const isTitleFirst = () => screen.getByTestId('campaign-promotion-title').previousSibling === null;
  const pictures: { onerror?: () => void }[] = [];
  vi.stubGlobal(
    'Image',
    class {
      constructor() {
        pictures.push(this);
      }
    },
  );
  answers.summary = { ...summary, heroImageUrl: 'https://a.example/trees.png' };
  await openHome();
  expect(isTitleFirst()).toBe(false);
  act(() => {
    for (const { onerror } of pictures) onerror?.();
  });
  vi.unstubAllGlobals();
  expect(isTitleFirst()).toBe(true);
});

it('is hidden while the user is on another page', async () => {
  await openHome();
  act(() => navigateToRoute('articles'));
  await settled();
  expect(isPromoted()).toBe(false);
  act(navigateBack);
  await settled();
  expect(isPromoted()).toBe(true);
});

it.each([
  ['for another age group', { list: [{ ...trees, userSegment: ['SENIOR'] }] }, ['eligibility']],
  ['for which the user is not eligible', { eligibility: { eligible: false } }, ['eligibility']],
  ['if the eligibility is unknown', { eligibility: undefined }, ['eligibility']],
  ['without texts', { summary: {} }, ['eligibility', 'summary']],
  ['whose page is on another host', { list: [{ ...trees, campaignWebLink: '.other.example/trees' }, trees] }, []],
  ['if the list is an HTML page', { list: '<html>' }, []],
  ['if the list is empty', { list: [] }, []],
  ['if the list no longer loads', { list: undefined }, []],
])('promotes no campaign %s', async (_, change, requested) => {
  answers = { ...answers, ...change };
  await campaignConfig.load();
  requests.splice(0);
  await openHome();
  expect([isPromoted(), asked()]).toEqual([false, requested]);
});

it('promotes a campaign after the introduction of the tab bar and the announcement', async () => {
  const flags = { ...defaultConfigCatKeys, CIVLANE_CAMPAIGN_ANNOUNCEMENT_TOGGLE: true };
  store.dispatch(updateConfigCatKeys(flags));
  await openHome();
  expect(isPromoted()).toBe(false);
  act(() => void store.dispatch(updateConfigCatKeys({ ...flags, FEATURE_ANNOUNCEMENT: false })));
  await settled();
  expect(isPromoted()).toBe(false);
  vi.useFakeTimers();
  act(() => void store.dispatch(updateAnnouncementViewTracker(viewedOnceMore('OCT_CAMPAIGN'))));
  await pass(500);
  await settled();
  vi.useRealTimers();
  expect(isPromoted()).toBe(true);
});

it('promotes campaigns to guests without checking their eligibility', async () => {
  await signOut();
  store.dispatch(updateConfigCatKeys(defaultConfigCatKeys));
  await campaignConfigItem.save([trees]);
  await openHome();
  expect([isPromoted(), asked()]).toEqual([true, ['summary']]);
});

const views = () => announcementViewTrackerSelectors.getAnnouncementViewTracker(store.getState());
const setFlags = (isNovember: boolean, isOn = true) =>
  act(
    () =>
      void store.dispatch(
        updateConfigCatKeys({
          ...defaultConfigCatKeys,
          FEATURE_ANNOUNCEMENT: false,
          CIVLANE_CAMPAIGN_ANNOUNCEMENT_TOGGLE: isOn,
          CIVLANE_CAMPAIGN_ANNOUNCEMENT_NOV: isNovember,
        }),
      ),
  );

it.each([
  [false, 'Learn more', 'OCT_CAMPAIGN'],
  [true, 'Make a report', 'NOV_CAMPAIGN'],
])('shows the announcement (November: %s) with the button "%s" once a day', async (isNovember, button, title) => {
  setFlags(isNovember);
  openPage.mockResolvedValueOnce();
  await openHome(CampaignAnnouncement);
  await press(button);
  expect(screen.queryByRole('button', { name: button })).toBeNull();
  expect(views()).toMatchObject([{ title, viewCount: 1 }]);
  await openHomeAnew();
  expect(screen.queryByRole('button', { name: button })).toBeNull();
});

it('keeps the announcement open if its page fails to open', async () => {
  setFlags(false);
  openPage.mockRejectedValueOnce(new Error('no page'));
  await openHome(CampaignAnnouncement);
  await press('Learn more');
  expect([views(), screen.queryByText('New in Kindora') !== null]).toEqual([[], true]);
});

it.each([
  ['the flag is off', () => setFlags(false, false)],
  ['the splash animation plays', () => act(() => void store.dispatch(toggleAnimationFinish(false)))],
  [
    'the tab bar is introduced',
    () =>
      act(
        () =>
          void store.dispatch(
            updateConfigCatKeys({ ...defaultConfigCatKeys, CIVLANE_CAMPAIGN_ANNOUNCEMENT_TOGGLE: true }),
          ),
      ),
  ],
])('shows no announcement while %s', async (_, change) => {
  setFlags(false);
  await openHome(CampaignAnnouncement);
  expect(screen.queryByText('New in Kindora')).not.toBeNull();
  change();
  expect(screen.queryByText('New in Kindora')).toBeNull();
});

it.each([
  ['2024-11-20T09:00', 1, '2024-11-20T23:59', true],
  ['2024-11-20T09:00', 1, '2024-11-21T00:00', false],
  // The year has to be compared, too.
  ['2024-12-31T09:00', 1, '2025-01-05T09:00', false],
  ['2024-11-20T09:00', 2, '2025-11-21T09:00', true],
  ['soon', 1, '2024-11-20T09:00', false],
])('last viewed on %s (view %i): on %s, that is recent: %s', (lastViewedDate, viewCount, now, isRecent) => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(now) });
  const view = campaignView([{ title: 'NOV_CAMPAIGN', viewCount, lastViewedDate }], true);
  vi.useRealTimers();
  expect(view).toEqual({ title: 'NOV_CAMPAIGN', viewCount, isCampaignRecentlyViewed: isRecent });
});

it('stores one view per campaign, and drops all views for another user', async () => {
  const view = (title: string, viewCount: number) => ({
    title,
    viewCount,
    lastViewedDate: LocalDateTime.of(2024, 1, 1),
  });
  for (const it of [view('A', 1), view('B', 1), view('A', 2)]) store.dispatch(updateAnnouncementViewTracker(it));
  expect(views().map(({ title, viewCount }) => [title, viewCount])).toEqual([
    ['A', 2],
    ['B', 1],
  ]);
  await signInAs('senior', AuthLevel.L2);
  expect(views()).toEqual([]);
});
