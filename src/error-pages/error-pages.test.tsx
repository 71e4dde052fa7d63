import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { authenticator } from '@/auth/authenticator';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { StartPageReducer, toggleAnimationFinish } from '@/base/start-page-slice';
import { injectReducer, store } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import type { NetworkState } from '@/platform/network-state';
import { TestFrame } from '@/testing/test-frame';
import { GenericErrorPage, type GenericErrorPageParams } from './generic-error-page';
import { NoConnectionPage, type NoConnectionPageParams } from './no-connection-page';
import { UnderMaintenancePage } from './under-maintenance-page';

const calls: string[] = [];
const network = vi.hoisted(() => ({ listeners: new Set<(state: NetworkState) => void>() }));
vi.mock('@/platform/reachability', () => ({
  subscribe: (listener: (state: NetworkState) => void) => {
    network.listeners.add(listener);
    return () => network.listeners.delete(listener);
  },
}));
const report = (isInternetReachable: boolean | null) => {
  for (const listener of network.listeners) listener({ type: 'wifi', isInternetReachable });
};
vi.mock('@/base/root-routes', () => ({
  resetToAppStart: () => calls.push('start again'),
  resetToOnboarding: () => calls.push('onboarding'),
}));

const Stack = createStackNavigator();
const Empty = () => null;

/** Opens the route above an empty screen. `calls` gets a "back" when the user leaves it. */
function open(name: 'genericErrorPage' | 'noConnectionPage' | 'underMaintenance', params?: object) {
  const drawn = render(
    <TestFrame>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="home" component={Empty} options={{ headerShown: false }} />
          <Stack.Screen name="genericErrorPage" component={GenericErrorPage} />
          <Stack.Screen name="noConnectionPage" component={NoConnectionPage} />
          <Stack.Screen name="underMaintenance" component={UnderMaintenancePage} options={{ headerShown: false }} />
        </Stack.Navigator>
      </NavigationContainer>
    </TestFrame>,
  );
  act(() => rootNavigation().navigate(name, params));
  navigationRef.addListener('__unsafe_action__', () => void calls.push('back'));
  return drawn;
}
const call = (name: string) => () => void calls.push(name);
const pressBack = () => document.body.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));

beforeEach(() => {
  vi.useFakeTimers();
  calls.length = 0;
});
afterEach(() => void vi.useRealTimers());

it.each<[string, NoConnectionPageParams | undefined, string[]]>([
  ['restarts the app', undefined, ['start again']],
  ['calls the given function', { refreshPage: call('retry') }, ['retry']],
  ['goes back first', { refreshPage: call('retry'), goBackBeforeRetry: true }, ['back', 'retry']],
])('no connection: the retry %s, but only when the internet is reachable', (_, params, expected) => {
  open('noConnectionPage', params);
  const retry = screen.getByRole('button', { name: 'Try again' });
  const press = () => {
    vi.advanceTimersByTime(2000);
    fireEvent.click(retry);
  };
  press();
  act(() => report(null));
  press();
  expect(calls).toEqual([]);
  act(() => report(true));
  press();
  expect(calls).toEqual(expected);
});

const resetCachedPromise = call('reset');
it.each<[string, GenericErrorPageParams | undefined, string[], string[], string[]]>([
  ['no parameters', undefined, [], ['back'], []],
  ['`goBackBeforeRetry`', { goBackBeforeRetry: true }, ['back'], ['back'], []],
  ['`refreshPage`', { refreshPage: call('retry'), resetCachedPromise }, ['retry'], ['back', 'reset'], []],
  [
    '`onBackCallback`',
    { onBackCallback: call('elsewhere'), resetCachedPromise },
    [],
    ['reset', 'elsewhere'],
    ['reset', 'elsewhere'],
  ],
])('generic error page: retry and back with %s', async (_, params, afterRetry, afterHeaderBack, afterKeyBack) => {
  const callsOf = async (press: () => void) => {
    const { unmount } = open('genericErrorPage', params);
    calls.length = 0;
    await act(async () => {
      press();
      await vi.advanceTimersByTimeAsync(300);
    });
    expect(store.getState().common?.loadingOverlay).toBe(false);
    unmount();
    return [...calls];
  };
  expect(await callsOf(() => fireEvent.click(screen.getByRole('button', { name: 'Try again' })))).toEqual(afterRetry);
  expect(await callsOf(pressBack)).toEqual(afterKeyBack);
  expect(await callsOf(() => fireEvent.click(screen.getByRole('button', { name: 'back' })))).toEqual(afterHeaderBack);
});

it('maintenance page: shows the texts of the flags, those of its parameters, or the built-in ones', () => {
  const isConfigCatEnabled = vi.spyOn(featureConfig, 'isConfigCatEnabled', 'get').mockReturnValue(false);
  const texts = (params?: object) => {
    const { container, unmount } = open('underMaintenance', params);
    const text = container.textContent;
    unmount();
    return text;
  };
  expect(texts()).toMatch(/^Under maintenanceWe're working/);
  expect(texts({ message: 'Soon' })).toBe('Soon');
  isConfigCatEnabled.mockReturnValue(true);
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, MAINTENANCE_SCREEN_TITLE: 'Closed' }));
  expect(texts({ message: 'Soon' })).toBe('Closed');
});

it.each([
  ['underMaintenance', undefined, []],
  // The retry button starts the app anew. Without that start, the link that has launched the app would be lost.
  ['noConnectionPage', undefined, []],
  ['noConnectionPage', { refreshPage: call('retry') }, ['onboarding']],
] as const)('a logout behind %s with %o opens %o', async (name, params, expected) => {
  injectReducer({ startPage: StartPageReducer });
  store.dispatch(toggleAnimationFinish(true));
  const { unmount } = open(name, params);
  await authenticator.logoutLocally();
  expect(calls).toEqual(expected);
  unmount();
  calls.length = 0;
  await authenticator.logoutLocally();
  expect(calls).toEqual(['onboarding']);
});
