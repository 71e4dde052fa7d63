import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Image,
  type ImageSourcePropType,
  Keyboard,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { biometricAuth } from '@/auth/biometric-auth';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { bottomNavSelectors } from '@/base/bottom-nav-slice';
import { registerBottomTabBar } from '@/base/bottom-tab-hiding';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { moderateScale, Text, ThemeSelector } from '@/design-system';
import { isBottomNavAnnouncementShown } from '@/feature-announcement/bottom-nav-announcement-overlay';
import { useTexts, useTranslation } from '@/i18n/translate';
import { keepForOffline } from '@/platform/packaged-pictures';
import { nativeDriver } from '@/platform/ui/native-driver';
import { Colors } from '@/shared/widgets/app-theme';
import { iconData, isTabRoute, type TabRoute } from './bottom-tab-items';
import { useSetBlackListedAnimatedPhone } from './helpers/animation-blacklist';
import { biometricTimeout, maskRevealedValues } from './helpers/biometric-timeout';
import { useBottomTabContext } from './helpers/bottom-tab-pages';
import { BOTTOM_TAB_HEIGHT } from './helpers/sizes';

const MOVEMENT_MS = 200;

export interface TabBarOptions {
  style?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
}

/** The bar lies over the pages, which scroll below it. */
export const bottomTabBarOptions: TabBarOptions = {
  tabStyle: {
    height: BOTTOM_TAB_HEIGHT,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  style: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: Colors.BORDER,
    backgroundColor: Colors.WHITE,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
  },
};

function useIsKeyboardShown(): boolean {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setIsShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsShown(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return isShown;
}

/**
 * The animated position of the bar: 1 is fully shown, 0 fully hidden. When the bar has stopped moving, the store is
 * updated, for code that waits until the bar is hidden.
 */
function useProgress(): Animated.Value {
  const shouldShow = useAppSelector(bottomNavSelectors.getShouldShowBottomTab) ?? true;
  const isKeyboardShown = useIsKeyboardShown();
  const isStill = useSetBlackListedAnimatedPhone();
  const { setBottomTabVisibility } = useBottomTabContext();
  const progress = useRef(new Animated.Value(shouldShow ? 1 : 0)).current;

  useEffect(registerBottomTabBar, []);
  useEffect(() => {
    if (isStill) {
      // Without animations the bar is always shown, even if it was hidden before the phone was known to play none. For
      // code that waits for the bar to hide, it counts as hidden.
      progress.setValue(1);
      setBottomTabVisibility(false);
      return;
    }
    const isShown = shouldShow && !isKeyboardShown;
    const movement = Animated.timing(progress, {
      toValue: isShown ? 1 : 0,
      duration: MOVEMENT_MS,
      easing: Easing.bezier(0.445, 0.05, 0.55, 0.95),
      useNativeDriver: nativeDriver,
    });
    movement.start(({ finished }) => {
      if (finished) setBottomTabVisibility(isShown);
    });
    return () => movement.stop();
  }, [progress, shouldShow, isKeyboardShown, isStill, setBottomTabVisibility]);
  return progress;
}

interface MovingBarProps {
  insets: BottomTabBarProps['insets'];
  style: TabBarOptions['style'];
  children: ReactNode;
}

/** Moves by itself, so that its tabs needn't render again each time a page opens or closes. */
function MovingBar({ insets, style, children }: MovingBarProps) {
  const height = BOTTOM_TAB_HEIGHT + insets.bottom;
  const translateY = useProgress().interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View
      testID="test-bottom-nav"
      accessibilityRole="tablist"
      style={[style, { paddingBottom: insets.bottom, transform: [{ translateY }] }]}
    >
      {children}
    </Animated.View>
  );
}

export function BottomTabContainer({
  state,
  descriptors,
  navigation,
  insets,
  style,
  tabStyle,
}: BottomTabBarProps & TabBarOptions) {
  const text = useTexts();
  useEffect(() => {
    for (const { icon } of Object.values(iconData)) Object.values(icon).forEach(keepForOffline);
  }, []);

  const press = (route: { key: string; name: TabRoute }, isFocused: boolean) => {
    // The bar takes no presses while an overlay announces it.
    if (biometricAuth.isAuthenticating || isBottomNavAnnouncementShown()) return;
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.BOTTOM_NAV,
      item_id: iconData[route.name].label,
    });
    if (isFocused || defaultPrevented) return;
    navigation.navigate(route.name);
    maskRevealedValues();
    biometricTimeout.reset();
  };

  return (
    <MovingBar insets={insets} style={style}>
      {state.routes.map(({ key, name }, index) => {
        if (!isTabRoute(name)) return null;
        const { label, icon } = iconData[name];
        const isFocused = index === state.index;
        return (
          <TouchableOpacity
            key={key}
            activeOpacity={0.7}
            style={tabStyle}
            testID={descriptors[key]?.options.tabBarButtonTestID}
            accessibilityRole="tab"
            aria-selected={isFocused}
            accessibilityState={{ selected: isFocused }}
            accessibilityLabel={`${text(label)} tab, ${index + 1} out of ${state.routes.length}`}
            onPress={() => press({ key, name }, isFocused)}
          >
            <BottomTabItem focused={isFocused} label={label} icon={icon} />
          </TouchableOpacity>
        );
      })}
    </MovingBar>
  );
}

interface BottomTabItemProps {
  focused: boolean;
  /** A translation key. */
  label: string;
  icon: { active: ImageSourcePropType; inactive: ImageSourcePropType };
}

export function BottomTabItem({ focused, label, icon }: BottomTabItemProps) {
  const theme = useAppSelector(getTheme);
  const { Primary, Secondary } = ThemeSelector.getThemeStyle(theme).TextColors;
  const { BOLD, SEMI_BOLD } = ThemeSelector.getThemeAttributes(theme).fontFamily;
  return (
    <View style={styles.item}>
      <Image source={focused ? icon.active : icon.inactive} style={styles.icon} />
      <View style={styles.label}>
        <Text.XSmall
          theme={theme}
          testID="bottom-tab-label"
          numberOfLines={2}
          style={[styles.text, { color: focused ? Primary : Secondary, fontFamily: focused ? BOLD : SEMI_BOLD }]}
        >
          {useTranslation(label)}
        </Text.XSmall>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  label: { height: 28, justifyContent: 'center' },
  text: { textAlign: 'center', lineHeight: moderateScale(14) },
});
