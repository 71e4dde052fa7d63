/*
 * Draws the tabs and a line that follows the animated `position`. The bar doesn't store which tab
 * is active: a press or an arrow key calls `jumpTo`, and the tab looks selected once the parent
 * passes a new `navigationState`. The line depends on `position` alone, so it can move along with
 * a swipe before the index changes.
 */
import { type ReactNode, useId, useRef } from 'react';
import {
  Animated,
  Platform,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { browserProps } from './browser-extras';
import { TAB } from './roles';

export interface TabRoute {
  key: string;
  title?: string;
  testID?: string;
}

export interface TabNavigationState<Route extends TabRoute> {
  index: number;
  routes: readonly Route[];
}

export interface TabBarProps<Route extends TabRoute> {
  navigationState: TabNavigationState<Route>;
  /** The index of the active page. It has fractions while the page changes. */
  position: Animated.Value;
  /** Width of the whole bar. */
  width: number;
  /**
   * Called for a press on the active tab, too, so it has to accept the current index.
   */
  jumpTo: (index: number) => void;
  /** By default the title. In browsers, the element with this `id` names the tab for screen readers. */
  renderLabel?: (tab: { route: Route; focused: boolean; id: string }) => ReactNode;
  scrollEnabled?: boolean;
  bounces?: boolean;
  /** Width of one tab. By default all tabs share the bar equally. */
  tabWidth?: number;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
}

/** A row of equal tabs with a line below the active one. The arrow keys move between tabs. */
export function TabBar<Route extends TabRoute>(props: TabBarProps<Route>) {
  const { navigationState, position, width, jumpTo, renderLabel, scrollEnabled = false, bounces = true } = props;
  const { index, routes } = navigationState;
  // The line has this width and moves by it for each whole page. Three tabs in a bar of 360 are
  // 120 wide, and at position 1.5 the line is at 180. The lower limit of 1 avoids a division by
  // zero without routes.
  const tabWidth = props.tabWidth ?? width / Math.max(1, routes.length);
  // The mounted tabs by index, so that an arrow key can focus a neighbour.
  const tabs = useRef<(View | null)[]>([]);
  // Keeps the label ids of two bars apart when their routes have the same keys.
  const barId = useId();

  const go = (target: number) => {
    // The arrow keys stop at both ends and don't wrap around.
    if (target < 0 || target >= routes.length) return;
    jumpTo(target);
    // The focus moves along with the selection. This also works for a tab whose `tabIndex` is
    // still -1, which only takes it out of the Tab key's order.
    tabs.current[target]?.focus();
  };
  return (
    <View style={[styles.bar, props.style]}>
      <ScrollView
        horizontal
        scrollEnabled={scrollEnabled}
        bounces={bounces}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.tabs, props.contentContainerStyle]}
      >
        <View role="tablist" style={styles.tabs}>
          {routes.map((route, position) => {
            // Inside this loop `position` is the number of the tab and hides the animated value of
            // the same name. The line below the tabs uses the animated one.
            const focused = position === index;
            const id = `${barId}${route.key}`;
            return (
              <Pressable
                key={route.key}
                ref={(tab) => {
                  // React passes null when the tab goes away, which is why `go` checks before
                  // focusing.
                  tabs.current[position] = tab;
                }}
                accessibilityRole={TAB}
                aria-selected={focused}
                aria-labelledby={id}
                testID={route.testID}
                // On phones, -1 would keep hardware keyboards and switches from pressing the tab.
                tabIndex={focused || Platform.OS !== 'web' ? 0 : -1}
                onPress={() => jumpTo(position)}
                style={[styles.tab, { width: tabWidth }, props.tabStyle]}
                {...browserProps({
                  onKeyDown: (event) => {
                    if (event.key !== 'ArrowLeft' && event.key !== 'ArrowRight') return;
                    // Without this, the browser could scroll the bar as well.
                    event.preventDefault();
                    go(position + (event.key === 'ArrowRight' ? 1 : -1));
                  },
                })}
              >
                {renderLabel?.({ route, focused, id }) ?? (
                  <Text id={id} style={props.labelStyle}>
                    {route.title}
                  </Text>
                )}
              </Pressable>
            );
          })}
        </View>
        <View pointerEvents="none" style={styles.indicatorContainer}>
          <Animated.View
            style={[
              styles.indicator,
              { width: tabWidth },
              props.indicatorStyle,
              { transform: [{ translateX: position.interpolate({ inputRange: [0, 1], outputRange: [0, tabWidth] }) }] },
            ]}
          />
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  tabs: { flexDirection: 'row' },
  tab: { alignItems: 'center' },
  indicatorContainer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  indicator: { position: 'absolute', left: 0, bottom: 0, height: 2, backgroundColor: '#282828' },
});
