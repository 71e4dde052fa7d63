import { useNavigation } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text, Theme, ThemeSelector } from '@/design-system';
import { DeviceInfoUtil, os } from '@/platform/device';
import { nativeDriver } from '@/platform/ui/native-driver';
import { NavBarStyle } from '@/shared/widgets/nav-bar-style';
import { type IconButtonRecord, NavigationBarItem } from '@/shared/widgets/nav-bar-widgets';
import { FocusAwareStatusBar } from './focus-aware-status-bar';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

const ROW_HEIGHT = 50;
const DEFAULT_OFFSET = 70;
const FADE_IN_MS = 500;
const FADE_OUT_MS = 300;

const isIos = os === 'ios';
/** Moves the back icon to the very edge of the bar. */
const ICON_SHIFT = isIos ? -16 : -20;

interface NavHeaderProps {
  theme?: Theme;
  title?: string;
  showBackButton?: boolean;
  customLeftButtonProp?: IconButtonRecord;
  customRightButtonProp?: IconButtonRecord;
  /** Rendered in the bar, below the row of buttons. */
  component?: ReactNode;
  navHeaderBackgroundStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  backgroundImageSrc?: ImageSourcePropType;
  showNavHeaderBackgroundKindora?: boolean;
}

export function NavHeader(props: NavHeaderProps) {
  const { theme, title, showBackButton, customLeftButtonProp, customRightButtonProp, component } = props;
  const navigation = useNavigation();
  const { color } = ThemeSelector.getThemeStyle(theme).IconStyles.NavbarIcons;
  return (
    <View style={styles.header}>
      <Animated.View style={[StyleSheet.absoluteFill, props.navHeaderBackgroundStyle]}>
        {props.showNavHeaderBackgroundKindora && props.backgroundImageSrc !== undefined && (
          <Image source={props.backgroundImageSrc} resizeMode="stretch" style={styles.picture} />
        )}
      </Animated.View>
      <View style={[styles.row, component ? styles.rowAboveComponent : styles.onlyRow]}>
        <View style={styles.left}>
          {showBackButton && (
            <NavigationBarItem
              accessible
              accessibilityLabel="back"
              testID="sticky-nav-back-button"
              onPress={() => navigation.goBack()}
              iconProps={{
                name: isIos ? 'arrow-back-ios' : 'arrow-back',
                color: NavBarStyle.navBarButtonColor,
                marginLeft: ICON_SHIFT,
              }}
              theme={theme}
            />
          )}
          {customLeftButtonProp && (
            <NavigationBarItem
              accessible
              accessibilityLabel={customLeftButtonProp.name}
              testID="sticky-nav-custom-button"
              iconProps={customLeftButtonProp}
              theme={theme}
            />
          )}
        </View>
        <Text.H4
          theme={theme}
          numberOfLines={1}
          style={[styles.title, { color, fontSize: theme === Theme.THEME_2 ? 18 : 16 }]}
        >
          {title}
        </Text.H4>
        <View style={styles.right}>
          {customRightButtonProp && <NavigationBarItem iconProps={customRightButtonProp} theme={theme} />}
        </View>
      </View>
      {component}
    </View>
  );
}

export default NavHeader;

interface StickyNavProps {
  theme?: Theme;
  showBackButton?: boolean;
  customLeftButtonProp?: IconButtonRecord;
  /** Rendered in the bar, below the row of buttons. Makes the bar twice as high. */
  componentInHeader?: ReactNode;
  /** The scroll offset from which the bar has a background. */
  hideYOffset?: number;
  onScroll?: (event: ScrollEvent) => void;
}

interface StickyNavState {
  scrollPosition: number;
  showNavHeaderBackground: boolean;
  /** The visible height of the bar. */
  navHeaderHeightState: number;
}

/** The bar moves by the same distance as the content, until the bar is fully hidden or fully shown. */
export function afterScroll(
  { scrollPosition, showNavHeaderBackground, navHeaderHeightState }: StickyNavState,
  offset: number,
  { navHeaderHeight, hideYOffset }: { navHeaderHeight: number; hideYOffset: number },
): StickyNavState {
  if (offset <= 0) return { scrollPosition, showNavHeaderBackground: false, navHeaderHeightState: navHeaderHeight };
  const isDown = offset > scrollPosition;
  const height = navHeaderHeightState + scrollPosition - offset;
  return {
    scrollPosition: offset,
    showNavHeaderBackground: isDown
      ? showNavHeaderBackground || offset > hideYOffset
      : showNavHeaderBackground && offset >= hideYOffset,
    navHeaderHeightState: Math.min(navHeaderHeight, Math.max(0, height)),
  };
}

function useStickyNav(hasComponent: boolean, givenOffset?: number) {
  const navHeaderHeight = hasComponent ? 2 * ROW_HEIGHT : ROW_HEIGHT;
  const hideYOffset = givenOffset || DEFAULT_OFFSET;
  const [fadeAnim] = useState(() => new Animated.Value(0));
  // An animated value doesn't render the page again, though it changes with every scroll event.
  const [top] = useState(() => new Animated.Value(0));
  const state = useRef<StickyNavState>({
    scrollPosition: 0,
    showNavHeaderBackground: false,
    navHeaderHeightState: navHeaderHeight,
  });

  function fadeBackground(isShown: boolean, duration: number) {
    if (DeviceInfoUtil.isBlacklistAnimatedPhone) return;
    Animated.timing(fadeAnim, { toValue: isShown ? 1 : 0, duration, useNativeDriver: nativeDriver }).start();
  }

  function follow(offset: number) {
    const previous = state.current;
    const next = afterScroll(previous, offset, { navHeaderHeight, hideYOffset });
    state.current = next;
    top.setValue(next.navHeaderHeightState - navHeaderHeight);
    if (next.showNavHeaderBackground === previous.showNavHeaderBackground) return;
    const duration = next.showNavHeaderBackground ? FADE_IN_MS : FADE_OUT_MS;
    fadeBackground(next.showNavHeaderBackground, offset <= 0 ? 0 : duration);
  }
  function show() {
    state.current = { ...state.current, navHeaderHeightState: navHeaderHeight };
    top.setValue(0);
  }
  return { navHeaderHeight, fadeAnim, top, follow, show };
}

/**
 * Lays a navigation bar over a scrolling component, for pages without the navigator's own header. The bar moves out
 * when the user scrolls down, and comes back when they scroll up. The content begins behind the bar.
 */
export const withStickyNav = <P extends object>(Component: ComponentType<P>) =>
  function StickyNavPage(props: P & StickyNavProps) {
    const { theme, showBackButton = false, customLeftButtonProp, componentInHeader, hideYOffset, onScroll } = props;
    const insets = useSafeAreaInsets();
    const { navHeaderHeight, fadeAnim, top, follow, show } = useStickyNav(Boolean(componentInHeader), hideYOffset);
    const themeStyle = ThemeSelector.getThemeStyle(theme);
    const background = {
      backgroundColor: themeStyle.ViewColors.Page.Primary.Background,
      borderBottomColor: themeStyle.ComponentColors.Card.Primary.Border,
      borderBottomWidth: 1,
      opacity: fadeAnim,
    };
    return (
      <View style={styles.page}>
        <View
          testID="statusBarWhite"
          style={{ height: insets.top, backgroundColor: NavBarStyle.navBarBackgroundColor }}
        >
          <FocusAwareStatusBar barStyle="dark-content" />
        </View>
        <View style={styles.content}>
          <Animated.View
            onFocus={show}
            style={[styles.bar, { height: navHeaderHeight, transform: [{ translateY: top }] }]}
          >
            <NavHeader
              theme={theme}
              showBackButton={showBackButton}
              customLeftButtonProp={customLeftButtonProp}
              component={componentInHeader}
              navHeaderBackgroundStyle={background}
            />
          </Animated.View>
          <Component
            {...props}
            scrollEventThrottle={16}
            showsVerticalScrollIndicator={false}
            onScroll={(event: ScrollEvent) => {
              onScroll?.(event);
              follow(event.nativeEvent.contentOffset.y);
            }}
          />
        </View>
      </View>
    );
  };

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Cuts off the part of the bar that has moved out at the top.
  content: { flex: 1, overflow: 'hidden' },
  // Screen readers read the bar first, but it is drawn above the content.
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  header: { flex: 1, pointerEvents: 'box-none' },
  picture: { width: '100%', height: '100%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    pointerEvents: 'box-none',
  },
  onlyRow: { flex: 1, minHeight: 40 },
  rowAboveComponent: { height: ROW_HEIGHT },
  left: { minWidth: 50, height: '100%', flexDirection: 'row' },
  right: { minWidth: 50, height: '100%', alignItems: 'flex-end', marginRight: isIos ? 0 : -10 },
  title: { flexShrink: 1, textAlign: 'center' },
});
