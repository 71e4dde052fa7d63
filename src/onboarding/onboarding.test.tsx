import { QELLanguage } from '@contracts/core';
import { AgeGroup } from '@contracts/person-data/enumerations';
import { act, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { AuthResult, FailureType } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { onboardedKindoraItem } from '@/base/preference-item';
import { resetToMainBottomTabs, resetToOnboarding } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { DeviceInfoUtil } from '@/platform/device';
import { ProfileReducer } from '@/profile/profile-slice';
import { updateProfileWithSideEffects } from '@/profile/user-profile-slice';
import { currentPage, pass, press, renderScreen, settled } from '@/testing';
import { onboardingScreens } from './onboarding-screens';

const level = vi.spyOn(authenticator, 'currentAuthLevel', 'get');
const authenticate = vi.spyOn(authenticator, 'authenticate');
const success = () => AuthResult.createSuccessResult({ value: 'token' });
/** The navigation that waits until the user has finished onboarding. */
const openLink = () => rootNavigation().navigate('CommonStack', { screen: 'webViewPage', initial: false });

function expectLinkAboveMainTabs(): void {
  expect(currentPage()).toBe('webViewPage');
  act(() => navigationRef.goBack());
  expect(currentPage()).toBe('citizenHomepage');
}

async function openOnboarding(showLoginLabel: boolean): Promise<void> {
  await renderScreen(onboardingScreens, 'appStart');
  act(() => resetToOnboarding(showLoginLabel, showLoginLabel ? openLink : undefined));
  await settled();
}
/** After a press, buttons ignore further presses for a second. */
const buttonRest = () => pass(1000);
const loginLabel = () => screen.queryByText(/Log in with Auvent/);

beforeEach(async () => {
  injectReducer({ profile: ProfileReducer });
  vi.useFakeTimers();
  DeviceInfoUtil.isBlacklistAnimatedPhone = false;
  level.mockReturnValue(AuthLevel.L0);
  authenticate.mockReset().mockResolvedValue(success());
  await onboardedKindoraItem.clear();
  store.dispatch(updateProfileWithSideEffects({ ageGroup: AgeGroup.OTHERS, language: QELLanguage.ENGLISH }));
});
afterEach(() => void vi.useRealTimers());

it('stays open after a failed login, and opens the main tabs after a successful one', async () => {
  await openOnboarding(true);
  authenticate.mockResolvedValueOnce(AuthResult.createFailureResult(FailureType.FLOW_CANCELLED));
  await press("Let's get started");
  expect([currentPage(), await onboardedKindoraItem.load()]).toEqual(['onboardingPage', undefined]);
  await buttonRest();

  await press("Let's get started");
  expect(await onboardedKindoraItem.load()).toBe(true);
  expectLinkAboveMainTabs();
});

it('opens no login for a signed-in user', async () => {
  await openOnboarding(false);
  expect(loginLabel()).toBeNull();
  await press("Let's get started");
  expect([currentPage(), authenticate.mock.calls.length]).toEqual(['citizenHomepage', 0]);
});

it('lets a logout open the onboarding again as soon as the page closes, before its transition has ended', async () => {
  await openOnboarding(false);
  expect(authenticator.isUserAtOnboardingPage).toBe(true);
  act(() => {
    resetToMainBottomTabs();
    // Nothing is rendered before the end of this function, so the page is still mounted.
    expect(authenticator.isUserAtOnboardingPage).toBe(false);
  });
});

it('hides the login text after a login on a page above', async () => {
  await openOnboarding(true);
  expect(loginLabel()).not.toBeNull();
  act(() => rootNavigation().navigate('CommonStack', { screen: 'webViewPage' }));
  level.mockReturnValue(AuthLevel.L2);
  act(() => navigationRef.goBack());
  await settled();
  expect(loginLabel()).toBeNull();
});

it('lets seniors choose their language, even if only the login has told their age', async () => {
  await openOnboarding(true);
  authenticate.mockImplementationOnce(async () => {
    store.dispatch(updateProfileWithSideEffects({ ageGroup: AgeGroup.SENIOR }));
    return success();
  });
  await press("Let's get started");
  expect([currentPage(), navigationRef.canGoBack()]).toEqual(['languageSelectionPage', false]);
  expect(screen.queryByText(/only available in English/)).toBeNull();

  await press('Melayu');
  expect(screen.queryByText('Set your preferred language')).toBeNull();
  expect(screen.getByText(/bahasa Inggeris/)).toBeTruthy();
  await press('Seterusnya');
  expect(await onboardedKindoraItem.load()).toBe(true);
  expectLinkAboveMainTabs();
});

it('shows pictures on phones that play no animations', async () => {
  DeviceInfoUtil.isBlacklistAnimatedPhone = true;
  await openOnboarding(true);
  expect(document.querySelector('img[src*="get-notified"]')).not.toBeNull();
});
