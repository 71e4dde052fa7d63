/*
 * Lays all pages out in one wide strip and shifts it by the animated `position`, which the tab bar
 * shares for its line. The parent owns the index. A tab press only calls `onIndexChange`, and the
 * effect then turns to the new page. A swipe moves `position` directly, and on release `settle`
 * animates to the chosen page and reports it if it differs. Both ways end with `position` equal to
 * the index, provided that the parent accepts the change.
 */
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, Easing, PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { browserStyle, swallowClickAfterDrag } from './browser-extras';
import { nativeDriver } from './native-driver';
import { TabBar, type TabBarProps, type TabNavigationState, type TabRoute } from './tab-bar';

export { TabBar, type TabBarProps, type TabRoute } from './tab-bar';

interface TabViewProps<Route extends TabRoute> {
  navigationState: TabNavigationState<Route>;
  renderScene: (scene: { route: Route }) => ReactNode;
  /** By default a `TabBar` with the given props. */
  renderTabBar?: (props: TabBarProps<Route>) => ReactNode;
  /**
   * The parent has to store the index and pass it back in `navigationState`.
   */
  onIndexChange: (index: number) => void;
  /** The size to use until the view has been measured. */
  initialLayout?: { width?: number; height?: number };
  swipeEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const TURN_TIME = 250;

/** The page after a swipe. A flick, or a drag over a third of the width, moves on by one page. */
export function pageAfterSwipe(index: number, moved: number, velocity: number, width: number, count: number): number {
  // The velocity must point the same way as the drag. Someone who flicks back at the end wants to
  // stay on the page.
  const isFlick = Math.abs(velocity) > 0.4 && velocity * moved > 0;
  // Dragging to the left gives a negative `moved` and leads to the next page: from page 1, -150 at
  // a width of 360 is more than 120 and gives 2.
  const next = isFlick || Math.abs(moved) > width / 3 ? index - Math.sign(moved) : index;
  return Math.max(0, Math.min(count - 1, next));
}

/** Pages side by side below a row of tabs. All pages stay mounted, but only the active one can be reached. */
export function TabView<Route extends TabRoute>(props: TabViewProps<Route>) {
  const { navigationState, renderScene, renderTabBar, onIndexChange, initialLayout, swipeEnabled = true } = props;
  const { index, routes } = navigationState;
  const [width, setWidth] = useState(initialLayout?.width ?? 0);
  // Keeps the neighbouring pages visible in browsers during a drag and until the page has come to
  // rest.
  const [isSwiping, setSwiping] = useState(false);
  // Counts pages, not pixels, so a new width needs no correction. It starts at the index, so
  // nothing moves on mounting.
  const [position] = useState(() => new Animated.Value(index));
  // The pan handlers are created once. Through this object they see the values of the latest
  // render.
  const now = { index, width, swipeEnabled, onIndexChange, count: routes.length };
  const latest = useRef(now);
  latest.current = now;

  const panHandlers = useMemo(() => {
    const settle = (page: number) => {
      swallowClickAfterDrag();
      Animated.timing(position, {
        toValue: page,
        duration: TURN_TIME,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: nativeDriver,
      }).start(() => setSwiping(false));
      // A swipe that springs back reports nothing. The animation has already started here, so the
      // page moves without waiting for the parent to render.
      if (page !== latest.current.index) latest.current.onIndexChange(page);
    };
    return PanResponder.create({
      // Leaves taps and mostly vertical movements to the content of the page: the drag must be
      // longer than 10 and over twice as wide as high.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        latest.current.swipeEnabled && Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy) * 2,
      onPanResponderGrant: () => setSwiping(true),
      onPanResponderMove: (_event, { dx }) => {
        const { index: from, width: pageWidth, count } = latest.current;
        // From page 1, a drag of -90 at a width of 360 gives 1.25. The limits keep the strip from
        // being pulled past its ends, and before measuring there is no width to divide by.
        if (pageWidth > 0) position.setValue(Math.max(0, Math.min(count - 1, from - dx / pageWidth)));
      },
      onPanResponderRelease: (_event, { dx, vx }) =>
        settle(pageAfterSwipe(latest.current.index, dx, vx, latest.current.width, latest.current.count)),
      // Another responder has taken over the gesture, so its distance no longer counts and the
      // strip returns to the current page.
      onPanResponderTerminate: () => settle(latest.current.index),
    }).panHandlers;
  }, [position]);

  // Turns the page after a tab press or a change by the parent. After a swipe it takes over the
  // movement to the same page.
  useEffect(() => {
    const turn = Animated.timing(position, {
      toValue: index,
      duration: TURN_TIME,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    turn.start();
    // When the index changes again during a turn, the old animation has to end before the next one
    // starts.
    return () => turn.stop();
  }, [index, position]);

  // `renderTabBar` gets the same props as the default bar, so a custom bar can pass them on to
  // `TabBar` with additions.
  const tabBarProps: TabBarProps<Route> = { navigationState, position, width, jumpTo: onIndexChange };
  return (
    <View
      testID={props.testID}
      style={[styles.view, props.style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {renderTabBar ? renderTabBar(tabBarProps) : <TabBar {...tabBarProps} />}
      <View style={styles.window}>
        <Animated.View
          {...panHandlers}
          style={[
            styles.pages,
            swipeEnabled && browserStyle({ touchAction: 'pan-y' }),
            {
              width: width * routes.length,
              transform: [{ translateX: position.interpolate({ inputRange: [0, 1], outputRange: [0, -width] }) }],
            },
          ]}
        >
          {routes.map((route, page) => {
            // The two accessibility props below hide the other pages from screen readers, and the
            // browser style also takes them out of the focus order.
            const active = page === index;
            return (
              <View
                key={route.key}
                role="tabpanel"
                aria-hidden={!active}
                importantForAccessibility={active ? 'auto' : 'no-hide-descendants'}
                style={[
                  { width },
                  // Hidden pages can't get the focus. The transition delays that until the page has moved out of view.
                  browserStyle({
                    visibility: active || isSwiping ? 'visible' : 'hidden',
                    transition: `visibility ${TURN_TIME}ms`,
                  }),
                ]}
              >
                {renderScene({ route })}
              </View>
            );
          })}
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden' },
  window: { flex: 1, overflow: 'hidden' },
  pages: { flex: 1, flexDirection: 'row' },
});
