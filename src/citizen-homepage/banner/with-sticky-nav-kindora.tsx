import { type ComponentType, useRef, useState } from 'react';
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type Theme, ThemeSelector } from '@/design-system';
import { FocusAwareStatusBar } from '@/navigation/helpers/focus-aware-status-bar';
import { DeviceInfoUtil, os } from '@/platform/device';
import { nativeDriver } from '@/platform/ui/native-driver';
import { Colors } from '@/shared/widgets/app-theme';
import { NavBarStyle } from '@/shared/widgets/nav-bar-style';
import { afterScroll, type BannerState, NAV_BAR_HEIGHT, SHOWN_BANNER } from './banner-scroll';
import { HomeBanner } from './home-banner';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface StickyNavProps {
  theme: Theme;
  /** Shown behind the status bar on iOS while the banner is in view. */
  statusBarBackground: ImageSourcePropType;
  onScroll?: (event: ScrollEvent) => void;
}

/** Moves the banner with the content. An animated value avoids rendering the page with every scroll event. */
function useFoldingBanner() {
  const [animateY] = useState(() => new Animated.Value(0));
  const [isInView, setInView] = useState(true);
  const state = useRef(SHOWN_BANNER);

  function change(next: BannerState) {
    if (DeviceInfoUtil.isBlacklistAnimatedPhone) return;
    const { height } = state.current;
    state.current = next;
    if (next.height === height) return;
    const toValue = next.height - NAV_BAR_HEIGHT;
    Animated.timing(animateY, { toValue, duration: 1, useNativeDriver: nativeDriver, isInteraction: false }).start();
    setInView(next.height > 0);
  }
  return {
    animateY,
    isInView,
    follow: (y: number) => change(afterScroll(state.current, y)),
    show: () => change({ ...state.current, height: NAV_BAR_HEIGHT }),
  };
}

function StatusBarArea({ isBannerInView, picture, theme }: StatusBarAreaProps) {
  const { top } = useSafeAreaInsets();
  const bannerColor = Colors.NAVBAR.BADGE_BORDER_BRIGHT_RED;
  const { Border } = ThemeSelector.getThemeStyle(theme).ComponentColors.Card.Primary;
  return (
    <View style={{ height: top, backgroundColor: isBannerInView ? bannerColor : NavBarStyle.navBarBackgroundColor }}>
      <FocusAwareStatusBar barStyle={isBannerInView ? 'light-content' : 'dark-content'} />
      {os === 'ios' &&
        (isBannerInView ? (
          <Image source={picture} resizeMode="stretch" accessible={false} style={styles.filling} />
        ) : (
          <View testID="statusBarWhite" style={[styles.filling, { borderBottomWidth: 1, borderColor: Border }]} />
        ))}
    </View>
  );
}

interface StatusBarAreaProps {
  isBannerInView: boolean;
  picture: ImageSourcePropType;
  theme: Theme;
}

/** Adds the home page's banner to a scrolling component, whose content leaves `NAV_BAR_HEIGHT` free at its top. */
export const withStickyNavKindora = <P extends object>(Scroller: ComponentType<P>) =>
  function WithStickyNavKindora(props: P & StickyNavProps) {
    const { theme, statusBarBackground, onScroll } = props;
    const { animateY, isInView, follow, show } = useFoldingBanner();
    const handleScroll = (scrollEvent: ScrollEvent) => {
      onScroll?.(scrollEvent);
      follow(scrollEvent.nativeEvent.contentOffset.y);
    };
    return (
      <View style={styles.page}>
        <StatusBarArea isBannerInView={isInView} picture={statusBarBackground} theme={theme} />
        <View style={styles.content}>
          <Animated.View onFocus={show} style={[styles.banner, { transform: [{ translateY: animateY }] }]}>
            <HomeBanner homeBannerHeight={NAV_BAR_HEIGHT} theme={theme} />
          </Animated.View>
          <Scroller scrollEventThrottle={16} showsVerticalScrollIndicator={false} {...props} onScroll={handleScroll} />
        </View>
      </View>
    );
  };

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Clips the banner when it moves out at the top.
  content: { flex: 1, overflow: 'hidden' },
  // Comes before the content for screen readers, but is drawn on top of it.
  banner: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, height: NAV_BAR_HEIGHT },
  filling: { width: '100%', height: '100%' },
});
