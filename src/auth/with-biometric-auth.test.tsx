import { act, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { qelAppState } from '@/platform/app-state';
import * as device from '@/platform/device-authentication';
import { ProfileReducer } from '@/profile/profile-slice';
import { currentPage, renderScreen } from '@/testing/render-screen';
import { authenticator } from './authenticator';
import { biometricAuth } from './biometric-auth';
import { isBioAuthValidSelector, isShowEmptyBackgroundLogoSelector, setIsBioAuthValid } from './biometric-auth-slice';
import { useSetBioAuthValidityListeners } from './biometric-listeners';
import { withBiometricAuth } from './with-biometric-auth';

injectReducer({ profile: ProfileReducer });

const listeners = new Set<Parameters<typeof qelAppState.addChangeEventListener>[0]>();
const move = (previous: 'active' | 'background', next: 'active' | 'background') =>
  act(() => {
    for (const listener of [...listeners]) listener(previous, next);
  });
const isCovered = () => isShowEmptyBackgroundLogoSelector(store.getState());
const isValid = () => isBioAuthValidSelector(store.getState());

function Root() {
  useSetBioAuthValidityListeners();
  return null;
}

const Gated = withBiometricAuth(() => <p>My finances</p>);

beforeEach(() => {
  listeners.clear();
  vi.spyOn(qelAppState, 'addChangeEventListener').mockImplementation((listener) => void listeners.add(listener));
  vi.spyOn(qelAppState, 'removeChangeEventListener').mockImplementation((listener) => void listeners.delete(listener));
  vi.spyOn(device, 'authenticate').mockResolvedValue({ success: true });
  store.dispatch(setIsBioAuthValid(false));
});

afterEach(() => void vi.restoreAllMocks());

it.each([
  [900_000, true],
  [900_001, false],
  [-3_600_000, false],
])('keeps the biometric gate open after %i ms in the background: %s', (stay, expected) => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(1_000_000);
  store.dispatch(setIsBioAuthValid(true));
  const { unmount } = render(<Root />);
  move('active', 'background');
  now.mockReturnValue(1_000_000 + stay);
  move('background', 'active');
  expect(isValid()).toBe(expected);
  unmount();
  expect(listeners.size).toBe(0);
});

it('covers a protected screen until the prompt is passed, and while the app is in the background', async () => {
  let confirm = () => {};
  vi.mocked(device.authenticate).mockImplementation(
    () =>
      new Promise((resolve) => {
        confirm = () => resolve({ success: true });
      }),
  );
  render(<Root />);
  await renderScreen({ financesPage: { component: () => <Gated /> } }, 'financesPage');
  expect([isCovered(), isValid(), biometricAuth.isAuthenticating]).toEqual([true, false, true]);
  confirm();
  await vi.waitFor(() => expect([isCovered(), isValid()]).toEqual([false, true]));
  move('active', 'background');
  expect(isCovered()).toBe(true);
  move('background', 'active');
  await vi.waitFor(() => expect([isCovered(), isValid()]).toEqual([false, true]));
});

it('covers nothing any more once its screen has been closed in the background, as by a tap on a notification', async () => {
  store.dispatch(setIsBioAuthValid(true));
  render(<Root />);
  await renderScreen({ financesPage: { component: () => <Gated /> } }, 'financesPage');
  move('active', 'background');
  await act(async () => navigateToRoute('accountPage'));
  move('background', 'active');
  await vi.waitFor(() => expect([currentPage(), isCovered()]).toEqual(['accountPage', false]));
});

it('closes the biometric gate at a logout', async () => {
  store.dispatch(setIsBioAuthValid(true));
  await authenticator.logoutLocally();
  expect(isValid()).toBe(false);
});
