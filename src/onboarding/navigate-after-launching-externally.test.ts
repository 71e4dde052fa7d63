import { act } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { appConfigItem, onboardedKindoraItem } from '@/base/preference-item';
import { navigateToNoConnectionPage, resetToMainBottomTabs } from '@/base/root-routes';
import { currentPage, openRoutes, renderScreen, settled } from '@/testing';
import { kindoraOnboardingChecker, navigateAfterLaunchingExternally } from './navigate-after-launching-externally';
import { onboardingScreens } from './onboarding-screens';

const level = vi.spyOn(authenticator, 'currentAuthLevel', 'get');
const openLink = vi.fn(() => rootNavigation().navigate('CommonStack', { screen: 'webViewPage' }));
const launch = (url?: string) => act(() => navigateAfterLaunchingExternally(openLink, url));

beforeEach(async () => {
  openLink.mockClear();
  level.mockReturnValue(AuthLevel.L0);
  await onboardedKindoraItem.clear();
  await appConfigItem.save({ settings: { doNotRequireAppLoginUrlPaths: ['help.example/open'] } });
});

it.each([
  [AuthLevel.L0, true, { showOnboarding: true, showLoginLabel: true }],
  [AuthLevel.L1, false, { showOnboarding: true, showLoginLabel: false }],
  [AuthLevel.L2, false, { showOnboarding: true, showLoginLabel: false }],
  [AuthLevel.L1, true, { showOnboarding: false, showLoginLabel: false }],
  [AuthLevel.L2, true, { showOnboarding: false, showLoginLabel: false }],
])('decides whether to show onboarding: level %o, finished before: %s', async (authLevel, isOnboarded, decision) => {
  level.mockReturnValue(authLevel);
  if (isOnboarded) await onboardedKindoraItem.save(true);
  expect(await kindoraOnboardingChecker()).toEqual(decision);
});

it("opens a link's target after a guest has finished onboarding", async () => {
  await renderScreen(onboardingScreens, 'appStart');
  await launch('https://kindora.example/news');
  expect([currentPage(), openLink.mock.calls.length]).toEqual(['onboardingPage', 0]);
  expect(rootNavigation().getRoute()?.params).toMatchObject({ showLoginLabel: true });

  const params: { navigationCallback?: () => unknown } | undefined = rootNavigation().getRoute()?.params;
  act(() => void params?.navigationCallback?.());
  expect(currentPage()).toBe('webViewPage');
});

it('opens a target that needs no login above onboarding, and only once', async () => {
  await renderScreen(onboardingScreens, 'appStart');
  await launch('https://www.help.example/open/times?day=1');
  await settled();
  expect(currentPage()).toBe('webViewPage');
  act(() => navigationRef.goBack());
  expect(currentPage()).toBe('onboardingPage');

  const params: { navigationCallback?: () => unknown } | undefined = rootNavigation().getRoute()?.params;
  params?.navigationCallback?.();
  expect(openLink).toHaveBeenCalledOnce();
});

it('opens the main tabs below the target if they are not open yet', async () => {
  level.mockReturnValue(AuthLevel.L2);
  await onboardedKindoraItem.save(true);
  await renderScreen(onboardingScreens, 'appStart');
  await act(() => navigateAfterLaunchingExternally());
  expect(currentPage()).toBe('citizenHomepage');
  act(() => navigateToNoConnectionPage(true));
  await launch();
  act(() => navigationRef.goBack());
  expect(currentPage()).toBe('citizenHomepage');

  const tabs = rootNavigation().getRoute()?.key;
  await launch();
  expect(currentPage()).toBe('webViewPage');
  act(() => navigationRef.goBack());
  expect(rootNavigation().getRoute()?.key).toBe(tabs);
});

it('removes a second start page below an error page', async () => {
  level.mockReturnValue(AuthLevel.L2);
  await onboardedKindoraItem.save(true);
  await renderScreen(onboardingScreens, 'appStart');
  await act(() => navigateAfterLaunchingExternally());
  act(() => rootNavigation().navigate('appStart'));
  act(() => navigateToNoConnectionPage());
  await act(() => navigateAfterLaunchingExternally());
  expect(openRoutes()).toEqual(['citizenHomepage']);
});

it('opens no link while the maintenance page is open', async () => {
  await renderScreen(onboardingScreens, 'appStart');
  act(() => resetToMainBottomTabs());
  act(() => rootNavigation().reset({ index: 0, routes: [{ name: 'underMaintenance' }] }));
  await launch();
  expect([currentPage(), openLink.mock.calls.length]).toEqual(['underMaintenance', 0]);
});
