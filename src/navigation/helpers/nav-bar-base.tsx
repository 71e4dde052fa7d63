import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { navigateBack } from '@/base/root-routes';
import { getDisableAccessibilityProps, ThemeSelector } from '@/design-system';
import { DeviceInfoUtil } from '@/platform/device';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { type IconButtonRecord, NavBarButton, NavBarLeft, type TextProps } from '@/shared/widgets/nav-bar-widgets';
import { FocusAwareStatusBar } from './focus-aware-status-bar';
import { NAVBAR_HEIGHT, NAVBAR_ICON_WIDTH } from './sizes';

/** Without a test id and a label of its own, the button is named after its icon. */
type NamedIconButton = IconButtonRecord & { testID?: string; accessibilityLabel?: string };
export type BarButton = NamedIconButton | TextProps;
/** `false` leaves a button out. */
export type BarButtons = readonly (BarButton | false)[];
type Opacity = Animated.Value | number;

interface NavBarBaseProps {
  title?: string;
  subtitle?: string;
  /** Title and subtitle are translation keys. */
  translation?: boolean;
  /** Hides the default back button, but not `leftButtons`. */
  hideLeftButton?: boolean;
  leftButtons?: BarButtons;
  rightButtons?: BarButtons;
  useAnimation?: boolean;
  /** Whether the bar is opaque. Has an effect only with `useAnimation`. */
  isAnimating?: boolean;
  animateOpacity?: Opacity;
  defaultLeftButtonOnPress?: () => void;
  /** Rendered in the strip behind the system's status bar. */
  statusBar?: ReactNode;
  rightButtonAnimation?: { isButtonDisabled: boolean; buttonAnimateOpacity: Opacity };
}

const named = ({ testID, accessibilityLabel, ...iconButton }: NamedIconButton) => ({
  testID,
  accessibilityLabel,
  iconButton,
});
const shown = (buttons: BarButtons | undefined): BarButton[] => buttons?.filter((button) => button !== false) ?? [];

/** Two buttons on one side need a larger inset. It applies to both sides of the title, to keep the title centred. */
export function titleInset({
  hideLeftButton,
  leftButtons,
  rightButtons,
}: Pick<NavBarBaseProps, 'hideLeftButton' | 'leftButtons' | 'rightButtons'>): number {
  const isLeftNarrow = hideLeftButton || !leftButtons || shown(leftButtons).length === 1;
  return isLeftNarrow && shown(rightButtons).length === 0 ? 60 : 100;
}

export function NavBarBase({
  title,
  subtitle,
  translation,
  hideLeftButton,
  leftButtons,
  rightButtons,
  useAnimation = false,
  isAnimating = false,
  animateOpacity = 1,
  defaultLeftButtonOnPress,
  statusBar,
  rightButtonAnimation,
}: NavBarBaseProps) {
  const theme = useAppSelector(getTheme);
  const { top } = useSafeAreaInsets();
  const card = ThemeSelector.getThemeStyle(theme).ComponentColors.Card.Primary;
  const isOpaque = !useAnimation || isAnimating;
  const { isBlacklistAnimatedPhone } = DeviceInfoUtil;

  const isDisabled = rightButtonAnimation?.isButtonDisabled ?? false;
  const buttonsOf = (side: BarButtons | undefined) => {
    const buttons = shown(side).map((button, index) => (
      <NavBarButton
        key={index}
        theme={theme}
        {...('text' in button ? { textButton: button } : named(button))}
        isDisabled={isDisabled}
      />
    ));
    return buttons.length === 1 ? [...buttons, <View key="spacer" style={styles.spacer} />] : buttons;
  };

  return (
    <View testID="navbar-base">
      <Animated.View
        testID="statusBarWhite"
        style={{ height: top, backgroundColor: card.Background, opacity: animateOpacity }}
      >
        {statusBar ?? <FocusAwareStatusBar barStyle="dark-content" />}
      </Animated.View>
      <View
        style={[
          styles.bar,
          { borderBottomColor: isOpaque ? card.Border : 'transparent' },
          isBlacklistAnimatedPhone && { backgroundColor: isOpaque ? 'white' : 'transparent' },
        ]}
      >
        <Animated.View
          testID="navbar-base-title-section"
          {...(!isOpaque && getDisableAccessibilityProps())}
          style={[
            StyleSheet.absoluteFill,
            styles.title,
            {
              paddingHorizontal: titleInset({ hideLeftButton, leftButtons, rightButtons }),
              backgroundColor: card.Background,
              opacity: animateOpacity,
            },
          ]}
        >
          <NavBarTitle translation={translation} title={title} subtitle={subtitle} />
        </Animated.View>
        <View style={[styles.side, isDisabled && leftButtons && styles.disabled]}>
          {leftButtons
            ? buttonsOf(leftButtons)
            : !hideLeftButton && <NavBarLeft goBack={defaultLeftButtonOnPress ?? navigateBack} />}
        </View>
        <Animated.View
          {...(isDisabled && getDisableAccessibilityProps())}
          style={[
            styles.side,
            isDisabled && styles.disabled,
            { opacity: rightButtonAnimation?.buttonAnimateOpacity ?? 1 },
          ]}
        >
          {/* The first button is at the screen's edge. Reversed here, as the focus order doesn't follow the layout. */}
          {buttonsOf(rightButtons).reverse()}
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: NAVBAR_HEIGHT, flexDirection: 'row', justifyContent: 'space-between', borderBottomWidth: 1 },
  title: { flexDirection: 'row', pointerEvents: 'none' },
  side: { flexDirection: 'row' },
  disabled: { pointerEvents: 'none' },
  spacer: { width: NAVBAR_ICON_WIDTH },
});
