import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Component, createElement, useState } from 'react';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterEach, expect, it, vi } from 'vitest';
import { biometricAuth } from '@/auth/biometric-auth';
import { bottomNavSelectors, setBottomTabVisbility, toggleBottomTab } from '@/base/bottom-nav-slice';
import { NavigationManager } from '@/base/navigation-manager';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { navigateToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { settled } from '@/testing/settled';
import { TestFrame } from '@/testing/test-frame';
import { createQelNavigator, type NavigatorModule, NavigatorType, screenOptions } from './create-qel-navigator';
import { connectProfileMasking } from './helpers/biometric-timeout';
import { cutStack, TO_LOWER_EDGE } from './helpers/navigation-helpers';
import type { ScreenEntry, ScreenMap } from './helpers/screen-map';
import { mainBottomTabNavigator } from './main-tabs';

const logged = vi.hoisted(() => vi.fn());
vi.mock('@/base/analytics/analytics-logger', () => ({ AnalyticsLogger: { logEvent: logged } }));

const Page = () => null;
class LaterPage extends Component<{ route: { params: { id: string } } }> {}
const stack = createQelNavigator({ name: 'TestStack', type: NavigatorType.STACK }, { headerMode: 'screen' });

const insets = { top: 0, right: 0, bottom: 34, left: 0 };

function show({ navModule }: NavigatorModule) {
  const [entry] = Object.values(navModule);
  const navigator = entry && createElement(entry.component as () => null);
  render(
    <TestFrame>
      <SafeAreaInsetsContext value={insets}>
        <NavigationContainer ref={navigationRef} navigationInChildEnabled>
          {navigator}
        </NavigationContainer>
      </SafeAreaInsetsContext>
    </TestFrame>,
  );
}

const routes = () => rootNavigation().getState()?.routes ?? [];
const names = () => routes().map(({ name }) => name);

afterEach(() => {
  vi.useRealTimers();
  logged.mockClear();
});

it('merges screen maps in order, and replaces an entry by a later one with the same name', () => {
  const first: ScreenMap = { a: { component: Page, setScreenName: () => 'first' }, b: { component: Page } };
  const second: ScreenMap = { c: { component: Page }, a: { component: LaterPage, setScreenName: () => 'second' } };
  const child = createQelNavigator({ name: 'b', type: NavigatorType.STACK })({ d: { component: Page } })();
  const { screens, childNavigators } = stack(first, second)(child);
  expect(screens).toEqual(['a', 'b', 'c']);
  expect(childNavigators).toEqual([child]);
  expect(NavigationManager.getScreenName({ name: 'a' })).toBe('second');
});

const optionsOf = (entry: Partial<ScreenEntry>, isBlackListed = false) =>
  screenOptions(
    { component: Page, ...entry },
    { route: { key: 'k', name: 'a', params: { headerShown: false } }, navigation: navigationRef } as never,
    { top: 20, bottom: 0 },
    isBlackListed,
  );

it("has default options for headers, which the screen's own options override", () => {
  const defaults = { height: 68, borderBottomWidth: 1, elevation: 0, shadowOpacity: 0 };
  expect(optionsOf({})).toMatchObject({ headerTitleAlign: 'center', headerStyle: [defaults, undefined] });
  expect(optionsOf({})).not.toHaveProperty('headerTitle');
  expect(optionsOf({ titleOptions: { title: 'Title' } })).toHaveProperty('headerTitle');

  const headerStyle = { borderBottomColor: 'transparent' };
  expect(optionsOf({ options: { headerStyle } }).headerStyle).toEqual([expect.objectContaining(defaults), headerStyle]);
  const options = ({ route }: { route: { params?: object } }) => ({ ...route.params });
  expect(optionsOf({ options })).toMatchObject({ headerShown: false });
  expect(optionsOf({ options: { animation: 'fade' } }, true).animation).toBe('none');
});

it.each([
  { canGoBack: true, hideDefaultBackBtn: false, isShown: true },
  { canGoBack: true, hideDefaultBackBtn: true, isShown: false },
  { canGoBack: false, hideDefaultBackBtn: false, isShown: false },
])('shows the back button: $isShown (can go back: $canGoBack, hidden: $hideDefaultBackBtn)', (given) => {
  const { canGoBack, hideDefaultBackBtn, isShown } = given;
  const left = optionsOf({ navBarOptions: { hideDefaultBackBtn } }).headerLeft?.({ canGoBack });
  expect(left !== null).toBe(isShown);
});

function Counter({ route }: { route: { name: string } }) {
  const [count, setCount] = useState(0);
  return (
    <Text onPress={() => setCount(count + 1)}>
      {route.name} {count}
    </Text>
  );
}

const counters = {
  webViewPage: { component: Counter },
  events: { component: Counter },
  articles: { component: Counter },
};

it('goes back to a screen that is in the stack already, with its state and its parameters or new ones', () => {
  const common = createQelNavigator({ name: 'CommonStack', type: NavigatorType.STACK })(counters)();
  show(stack()(common));
  const [first, second] = [{ url: 'first' }, { url: 'second' }];
  act(() => rootNavigation().navigate('CommonStack', { screen: 'webViewPage', params: first }));
  fireEvent.click(screen.getByText('webViewPage 0'));
  for (const [goBack, params] of [
    [() => rootNavigation().navigate('webViewPage'), first],
    [() => navigateToRoute('webViewPage'), first],
    [() => navigateToRoute('webViewPage', second), second],
  ] as const) {
    act(() => navigateToRoute('events'));
    act(() => navigateToRoute('articles'));
    act(goBack);
    expect(rootNavigation().getRoute()).toMatchObject({ name: 'webViewPage', params });
    expect(screen.getByText('webViewPage 1')).toBeTruthy();
    expect(screen.queryByText('events 0')).toBeNull();
  }
});

it('renders no header again when a page closes, except for that of the page below', async () => {
  const rendered = new Set<string>();
  const page: ScreenEntry = {
    component: Page,
    options: ({ route }) => ({ headerTitle: () => void rendered.add(route.name) }),
  };
  show(stack({ webViewPage: page, events: page, articles: page })());
  act(() => rootNavigation().navigate('events'));
  act(() => rootNavigation().navigate('articles'));
  await settled();
  rendered.clear();
  act(() => rootNavigation().goBack());
  await settled();
  expect([...rendered]).toEqual(['events']);
});

const Opener = () => <Text onPress={() => rootNavigation().navigate('articles')}>Open</Text>;

it('ignores touches on a closed page that is still visible', () => {
  show(stack({ ...counters, events: { component: Opener } })());
  const open = (leave: () => void) => {
    act(() => rootNavigation().navigate('events'));
    act(() => {
      leave();
      fireEvent.click(screen.getByText('Open'));
    });
    return names();
  };
  expect(open(() => rootNavigation().goBack())).toEqual(['webViewPage']);
  expect(open(() => {})).toEqual(['webViewPage', 'events', 'articles']);
});

/** The bottom padding of an element and all its ancestors together. */
function roomBelow(element: Element | null): number {
  if (!element) return 0;
  return (Number.parseFloat(getComputedStyle(element).paddingBottom) || 0) + roomBelow(element.parentElement);
}

it("ends pages above the system's lower bar, except for those with tabs and full-screen ones", () => {
  const tabStack = createQelNavigator({ name: 'HomeStack', type: NavigatorType.STACK })({
    citizenHomepage: { component: Counter },
  })();
  const tabs = createQelNavigator({ name: 'MainBottomTab', type: NavigatorType.BOTTOM_TAB })()(tabStack);
  const common = createQelNavigator({ name: 'CommonStack', type: NavigatorType.STACK })({
    ...counters,
    onboardingPage: { component: Counter, options: TO_LOWER_EDGE },
  })(tabs);
  show(stack({ noConnectionPage: { component: Counter } })(common));
  for (const [route, room] of [
    ['noConnectionPage', 34],
    ['events', 34],
    ['onboardingPage', 0],
    ['citizenHomepage', 0],
  ] as const) {
    act(() => navigateToRoute(route));
    expect([route, roomBelow(screen.getByText(`${route} 0`))]).toEqual([route, room]);
  }
});

it('removes screens from the stack, and keeps the state of the others', () => {
  show(stack(counters)());
  act(() => rootNavigation().navigate('events'));
  act(() => rootNavigation().navigate('articles'));
  fireEvent.click(screen.getByText('articles 0'));
  const [, , last] = routes();
  act(() => cutStack(navigationRef, ({ name }) => name !== 'events'));
  expect(names()).toEqual(['webViewPage', 'articles']);
  expect(rootNavigation().getRoute()?.key).toBe(last?.key);
  expect(screen.getByText('articles 1')).toBeTruthy();
  act(() => cutStack(navigationRef, () => false));
  expect(names()).toEqual(['webViewPage', 'articles']);
});

const tab = (name: string) => screen.getByRole('tab', { name });

it('shows the tabs: a press selects one, logs it and masks revealed values', () => {
  const maskRevealedValues = vi.fn();
  connectProfileMasking({ maskRevealedValues });
  show(mainBottomTabNavigator);
  expect(names()).toEqual(['HomeStack', 'ServiceStack', 'ExploreStack', 'AccountStack']);

  fireEvent.click(tab('Explore tab, 3 out of 4'));
  expect(rootNavigation().getRoute()?.name).toBe('explorePage');
  expect(tab('Explore tab, 3 out of 4').getAttribute('aria-selected')).toBe('true');
  expect(logged).toHaveBeenLastCalledWith('select_content', {
    content_type: 'bottom_nav',
    item_id: 'BottomTabs.tab-explore',
  });
  fireEvent.click(tab('Explore tab, 3 out of 4'));
  expect(logged).toHaveBeenCalledTimes(2);
  expect(maskRevealedValues).toHaveBeenCalledTimes(1);

  const isAuthenticating = vi.spyOn(biometricAuth, 'isAuthenticating', 'get').mockReturnValue(true);
  fireEvent.click(tab('Home tab, 1 out of 4'));
  expect(rootNavigation().getRoute()?.name).toBe('explorePage');
  expect(logged).toHaveBeenCalledTimes(2);
  isAuthenticating.mockRestore();
});

it('shows the tab bar again on the page of a tab, unless it was asked to hide since', async () => {
  const isAskedFor = () => bottomNavSelectors.getShouldShowBottomTab(store.getState());
  store.dispatch(toggleBottomTab(false));
  show(mainBottomTabNavigator);
  await settled();
  expect(isAskedFor()).toBe(true);
  fireEvent.click(tab('Explore tab, 3 out of 4'));
  act(() => void store.dispatch(toggleBottomTab(false)));
  await settled();
  expect(isAskedFor()).toBe(false);
});

it('opens a page above the tabs once the tab bar is hidden', () => {
  const common = createQelNavigator(
    { name: 'CommonStack', type: NavigatorType.STACK },
    { initialRouteName: 'MainBottomTab' },
  )({ benefitsList: { component: Page } })(mainBottomTabNavigator);
  store.dispatch(setBottomTabVisbility(true));
  store.dispatch(toggleBottomTab(true));
  show(stack()(common));
  expect(rootNavigation().getRoute()?.name).toBe('citizenHomepage');
  // Animations take no time in tests.
  act(() => navigateToRoute('benefitsList'));
  expect(rootNavigation().getRoute()?.name).toBe('benefitsList');
  expect(bottomNavSelectors.getBottomTabVisbility(store.getState())).toBe(false);
});
