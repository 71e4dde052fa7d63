import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { store } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import { TestFrame } from '@/navigation/helpers/testing/test-frame';
import type { NetworkState } from '@/platform/reachability-types';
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
vi.mock('@/base/root-routes', () => ({ resetToAppStart: () => calls.push('start again') }));

type HeaderLeft = (props: { onPress: () => void }) => ReactElement;
let headerLeft: HeaderLeft | undefined;
const navigation = {
  goBack: () => void calls.push('back'),
  isFocused: () => true,
  setOptions: (options: { headerLeft?: unknown }) => {
    if (options.headerLeft) headerLeft = options.headerLeft as HeaderLeft;
  },
};
const draw = (element: ReactElement) => render(element, { wrapper: TestFrame });
const call = (name: string) => () => void calls.push(name);
const pressBack = () => document.body.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));

beforeEach(() => {
  vi.useFakeTimers();
  calls.length = 0;
});
afterEach(() => void vi.useRealTimers());

it.each<[string, NoConnectionPageParams | undefined, string[]]>([
  ['starts the app again', undefined, ['start again']],
  ['runs the given retry', { refreshPage: call('retry') }, ['retry']],
  ['leaves first', { refreshPage: call('retry'), goBackBeforeRetry: true }, ['back', 'retry']],
])('no connection: retry %s, once the internet is reachable', (_, params, expected) => {
  draw(<NoConnectionPage navigation={navigation} route={{ params }} />);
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
  ['nothing', undefined, [], ['back'], []],
  ['only going back', { goBackBeforeRetry: true }, ['back'], ['back'], []],
  ['a retry', { refreshPage: call('retry'), resetCachedPromise }, ['retry'], ['back', 'reset'], []],
  [
    'a way back',
    { onBackCallback: call('elsewhere'), resetCachedPromise },
    [],
    ['reset', 'elsewhere'],
    ['reset', 'elsewhere'],
  ],
])('generic error with %s', async (_, params, afterRetry, afterHeaderBack, afterKeyBack) => {
  draw(<GenericErrorPage navigation={navigation} route={{ params }} />);
  const callsOf = async (act: () => void) => {
    calls.length = 0;
    act();
    await vi.advanceTimersByTimeAsync(300);
    expect(store.getState().common?.loadingOverlay).toBe(false);
    return [...calls];
  };
  expect(await callsOf(() => fireEvent.click(screen.getByRole('button', { name: 'Try again' })))).toEqual(afterRetry);
  expect(await callsOf(pressBack)).toEqual(afterKeyBack);
  const left = headerLeft?.({ onPress: navigation.goBack });
  if (left) draw(left);
  expect(await callsOf(() => fireEvent.click(screen.getByRole('button', { name: 'back' })))).toEqual(afterHeaderBack);
});

it('maintenance: built-in texts, the opener’s, or those of the flags', () => {
  const isConfigCatEnabled = vi.spyOn(featureConfig, 'isConfigCatEnabled', 'get').mockReturnValue(false);
  const texts = (params?: object) => {
    const { container, unmount } = draw(<UnderMaintenancePage route={{ params }} />);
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
