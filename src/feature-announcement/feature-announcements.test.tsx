import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { login, logout } from '@/base/global-actions';
import { Logger } from '@/base/logger';
import { NavigationManager } from '@/base/navigation-manager';
import { navigationRef } from '@/base/navigation-ref';
import { injectReducer, store } from '@/base/store';
import { userProfileActions } from '@/profile/user-profile-slice';
import type { Token } from '@/shared/storage/token-storage';
import { answerRequests, type TestAnswer, type TestRequest } from '@/testing/answer-requests';
import { settled } from '@/testing/settled';
import { signInAs, signOut } from '@/testing/sign-in';
import { TestFrame } from '@/testing/test-frame';
import { BottomNavAnnouncementOverlay, isBottomNavAnnouncementShown } from './bottom-nav-announcement-overlay';
import {
  FeatureAnnouncementsReducer,
  featureAnnouncementRequests,
  featureAnnouncementSelectors,
} from './feature-announcements-slice';
import { translatedImage } from './translated-image';

const { getFeatureAnnouncementsRequest, setFeatureAnnouncementShownRequest } = featureAnnouncementRequests;
const due = () =>
  ['PROFILE', 'BOTTOM_NAV'].filter(featureAnnouncementSelectors.shouldShowAnnouncementFactory(store.getState()));

let list: TestAnswer;
let document: unknown;
let requests: TestRequest[];
let token: Token;

beforeAll(() => injectReducer({ featureAnnouncements: FeatureAnnouncementsReducer }));
beforeEach(async () => {
  token = await signInAs('parent');
  vi.spyOn(Logger, 'debug').mockImplementation(() => {});
  vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  list = { data: ['BOTTOM_NAV', 'SOMETHING_NEW'] };
  requests = answerRequests(({ path }) => {
    // In tests, the address of the document is empty.
    if (path === '') return { body: document };
    return path.includes('shown') ? { status: 500 } : list;
  });
});
afterEach(() => vi.restoreAllMocks());

it('hides a dismissed announcement, even if the report fails and the backend lists it again', async () => {
  await store.dispatch(getFeatureAnnouncementsRequest());
  expect(due()).toEqual(['BOTTOM_NAV']);
  await store.dispatch(setFeatureAnnouncementShownRequest('BOTTOM_NAV'));
  expect(requests.at(-1)?.body).toEqual({ featureName: 'BOTTOM_NAV' });
  await store.dispatch(getFeatureAnnouncementsRequest());
  expect(due()).toEqual([]);
});

it('shows every known announcement after a failed request, and logs no session token', async () => {
  list = { status: 503 };
  await store.dispatch(getFeatureAnnouncementsRequest());
  expect(due()).toEqual(['PROFILE', 'BOTTOM_NAV']);
  expect(featureAnnouncementSelectors.hasFetchedAnnouncements(store.getState())).toBe(true);
  await store.dispatch(setFeatureAnnouncementShownRequest('PROFILE'));
  expect(due()).toEqual(['BOTTOM_NAV']);
  const log = JSON.stringify(vi.mocked(Logger.warn).mock.calls);
  expect(log).toContain('503');
  expect(log).not.toContain(token.value);
});

it('sends no request for guests', async () => {
  await signOut();
  await expect(store.dispatch(getFeatureAnnouncementsRequest())).rejects.toBeTruthy();
  expect([requests.length, featureAnnouncementSelectors.hasFetchedAnnouncements(store.getState())]).toEqual([0, false]);
});

it.each([
  ['a login by the same user', () => login(true), ['BOTTOM_NAV']],
  ['a login by somebody else', () => login(false), []],
  ['a logout', logout, []],
])('keeps the announcements only after a login by the same user: %s', async (_, action, expected) => {
  await store.dispatch(getFeatureAnnouncementsRequest());
  store.dispatch(action());
  expect(due()).toEqual(expected);
});

it.each([
  ['the English one for a language without a picture', { EN: 'e.png' }, { uri: 'e.png' }],
  ["the one in the user's language", { EN: 'e.png', TA: 't.png' }, { uri: 't.png' }],
  [
    'variants, with sizes calculated from their scale',
    { EN: [{ uri: 'a', scale: 2 }, { uri: 'b', scale: 3, width: 9 }, { uri: 'c' }], baseWidth: 375, baseHeight: 200 },
    [{ uri: 'a', scale: 2, width: 750, height: 400 }, { uri: 'b', scale: 3, width: 9, height: 600 }, { uri: 'c' }],
  ],
  [
    'variants without a complete base size',
    { EN: [{ uri: 'a', scale: 2 }], baseHeight: 200 },
    [{ uri: 'a', scale: 2 }],
  ],
])('finds a picture: %s', async (_, entry, uris) => {
  document = { imageTranslations: { key: entry } };
  expect((await translatedImage('key', 'TA'))?.uris).toEqual(uris);
});

it.each([
  [{}],
  ['<html>'],
  [{ imageTranslations: { other: { EN: 'e.png' } } }],
  [{ imageTranslations: { toString: { EN: [] } } }],
])('finds no picture in %j', async (given) => {
  document = given;
  expect(await translatedImage('toString', 'EN')).toBeNull();
  expect(Logger.warn).toHaveBeenCalledWith('Missing image translation for key toString');
});

it("skips an announcement without a picture, so that it doesn't block others", async () => {
  document = {};
  await store.dispatch(getFeatureAnnouncementsRequest());
  expect(due()).toEqual(['BOTTOM_NAV']);
  render(<BottomNavAnnouncementOverlay />, { wrapper: TestFrame });
  await settled();
  expect(due()).toEqual([]);
  expect(requests.filter(({ path }) => path.includes('shown'))).toEqual([]);
});

it('covers the home page until it is pressed, but no other page', async () => {
  document = { imageTranslations: { bottom_nav_bubble: { EN: 'e.png', baseWidth: 375, baseHeight: 260 } } };
  await store.dispatch(getFeatureAnnouncementsRequest());
  store.dispatch(userProfileActions.updateProfileWithSideEffects({ isLoginFinished: false }));
  const overlay = () => screen.queryByTestId('bottom-nav-feature-announcement-overlay');
  render(<BottomNavAnnouncementOverlay />, { wrapper: TestFrame });
  await settled();
  expect(overlay()).toBeNull();
  act(() => void store.dispatch(userProfileActions.setLoginFinished()));
  expect([Boolean(overlay()), isBottomNavAnnouncementShown()]).toEqual([true, true]);
  for (const screenAbove of ['webViewPage', 'eventDetails', 'profileAnnouncementModal', 'underMaintenance']) {
    act(() => NavigationManager.updateScreenChange('citizenHomepage', screenAbove));
    expect(overlay()).toBeNull();
    act(() => NavigationManager.updateScreenChange(screenAbove, 'citizenHomepage'));
  }
  fireEvent.click(overlay() ?? window);
  expect([overlay(), isBottomNavAnnouncementShown()]).toEqual([null, false]);
});

it('waits for the end of a login that has opened before it', async () => {
  document = { imageTranslations: { bottom_nav_bubble: { EN: 'e.png', baseWidth: 375, baseHeight: 260 } } };
  await store.dispatch(getFeatureAnnouncementsRequest());
  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  vi.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'login', name: 'basicModal' });
  render(<BottomNavAnnouncementOverlay />, { wrapper: TestFrame });
  await settled();
  expect(isBottomNavAnnouncementShown()).toBe(false);
  act(() => NavigationManager.updateScreenChange('basicModal', 'citizenHomepage'));
  expect(isBottomNavAnnouncementShown()).toBe(true);
});
