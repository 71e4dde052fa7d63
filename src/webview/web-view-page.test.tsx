import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterEach, expect, it, vi } from 'vitest';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { DeviceInfoUtil } from '@/platform/device';
import * as platform from '@/platform/web-view';
import { TestFrame } from '@/testing/test-frame';
import WebViewPage, { layoutFor, type WebViewPageParams } from './web-view-page';

afterEach(() => {
  DeviceInfoUtil.isBlacklistAnimatedPhone = false;
});

const insets = { top: 59, right: 0, bottom: 34, left: 0 };

const settings = [
  { urlPath: 'a.es/behind', renderBehindMasthead: true },
  { urlPath: 'a.es/behind/bare', hideNavBar: true },
  { urlPath: 'a.es/bare', hideNavBar: true },
];

it.each([
  ['https://a.es/behind/bare', {}, [true, 0, false]],
  ['https://a.es/bare', {}, [false, 107, true]],
  ['https://a.es/other', {}, [false, 107, false]],
  ['https://a.es/other', { hideNavBar: true }, [false, 59, false]],
  ['https://a.es/other', { fixedMasthead: true }, [false, 0, false]],
  ['https://a.es/behind', { isStill: true }, [false, 0, false]],
])('lays out %s, opened with %o, as %o', (url, { isStill = false, ...params }: Opened, expected) => {
  DeviceInfoUtil.isBlacklistAnimatedPhone = isStill;
  const { showTransparentStatusBar, contentInsetY, hideLeftButton } = layoutFor(url, settings, params, insets.top);
  expect([showTransparentStatusBar, contentInsetY, hideLeftButton]).toEqual(expected);
});
type Opened = Partial<WebViewPageParams> & { isStill?: boolean };

const Stack = createStackNavigator<{ home: undefined; webViewPage: WebViewPageParams; events: undefined }>();
const Empty = () => null;

/** Opens the page above an empty one. */
function openPage(params: Partial<WebViewPageParams> = {}) {
  render(
    <TestFrame>
      <SafeAreaInsetsContext value={insets}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
            <Stack.Screen name="home" component={Empty} />
            <Stack.Screen name="webViewPage" component={WebViewPage} />
            <Stack.Screen name="events" component={Empty} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaInsetsContext>
    </TestFrame>,
  );
  act(() => rootNavigation().navigate('webViewPage', { url: 'http://localhost:3008/x', title: 'Forms', ...params }));
}

it('tells a page how much of it the phone and the masthead cover', () => {
  const drawn = vi.spyOn(platform, 'WebView');
  openPage();
  expect(drawn.mock.lastCall?.[0].injectedJavaScriptBeforeContentLoaded).toContain(
    '{ mastheadHeight: 107, statusBarHeight: 59 }',
  );
});

const here = () => rootNavigation().getRoute()?.name;
const pressBack = () => fireEvent.keyUp(document.body, { key: 'Escape' });

it('closes on the back key, unless another screen is above it', () => {
  openPage();
  act(() => rootNavigation().navigate('events'));
  pressBack();
  expect(here()).toBe('events');
  act(() => rootNavigation().goBack());
  pressBack();
  expect(here()).toBe('home');
});

it('ignores the back key if it was opened with `disableBackNavigation`', () => {
  openPage({ disableBackNavigation: true });
  pressBack();
  expect(here()).toBe('webViewPage');
  fireEvent.click(screen.getByRole('button', { name: 'back' }));
  expect(here()).toBe('home');
});

it('locks the back key until a page unlocks it, also beyond the next load', async () => {
  const drawn = vi.spyOn(platform, 'WebView');
  openPage();
  const url = 'http://localhost:3008/x';
  const page = () => drawn.mock.lastCall?.[0];
  await act(async () => page()?.onMessage?.({ data: 'disableBackButton', url }));
  act(() => page()?.onLoadStart?.({ url, title: '', loading: true, canGoBack: false, canGoForward: false }));
  pressBack();
  expect(here()).toBe('webViewPage');
  await act(async () => page()?.onMessage?.({ data: 'enableBackButton', url }));
  pressBack();
  expect(here()).toBe('home');
});
