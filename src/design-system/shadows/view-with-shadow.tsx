import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Theme } from '../theme';
import { Shadow, type ShadowPosition } from './shadow';

type ViewWithShadowProps = {
  shadowPositions: Partial<Record<ShadowPosition, boolean>>;
  children?: ReactNode;
  /** Places the whole; its margins count from the content, not from the strips. */
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
  theme?: Theme;
};

const FLAT = 8;
const UPRIGHT = 3;

/** For `style` where the sides have no shadows: else the content reaches into the room that is kept for them. */
export const WITHOUT_SIDE_SHADOWS = { marginHorizontal: UPRIGHT } as const;

type Side = 'marginTop' | 'marginBottom' | 'marginLeft' | 'marginRight';

/** Reduced by the strip that lies in it; a side without a margin keeps the row's own. */
const besideStrip = (margin: ViewStyle[Side], strip: number) =>
  typeof margin === 'number' || !margin ? (Number(margin) || 0) - strip : margin;

/** The caller's style for a row whose margins hold the strips. */
export function placementOf(style: StyleProp<ViewStyle>): ViewStyle {
  const { margin, marginVertical = margin, marginHorizontal = margin, ...placement } = StyleSheet.flatten(style) ?? {};
  return {
    ...placement,
    marginTop: besideStrip(placement.marginTop ?? marginVertical, FLAT),
    marginBottom: besideStrip(placement.marginBottom ?? marginVertical, FLAT),
    marginLeft: besideStrip(placement.marginLeft ?? marginHorizontal, UPRIGHT),
    marginRight: besideStrip(placement.marginRight ?? marginHorizontal, UPRIGHT),
  };
}

/** Shades the chosen sides of its content; the strips lie in the margins around it. */
export function ViewWithShadow(props: ViewWithShadowProps) {
  const { shadowPositions, children, style, contentContainerStyle, theme, ...contentProps } = props;
  const { top, right, bottom, left } = shadowPositions;
  return (
    <View style={[styles.row, placementOf(style), styles.noInnerGaps]}>
      {left && <Shadow position="left" theme={theme} style={styles.upright} />}
      <View style={styles.column}>
        {top && <Shadow position="top" theme={theme} style={styles.flat} />}
        <View {...contentProps} style={contentContainerStyle}>
          {children}
        </View>
        {bottom && <Shadow position="bottom" theme={theme} style={styles.flat} />}
      </View>
      {right && <Shadow position="right" theme={theme} style={styles.upright} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // One for each name, because a narrower name wins over a wider one.
  noInnerGaps: {
    padding: 0,
    paddingVertical: 0,
    paddingHorizontal: 0,
    paddingTop: 0,
    paddingBottom: 0,
    paddingLeft: 0,
    paddingRight: 0,
  },
  column: { flexGrow: 1, flexShrink: 1 },
  flat: { height: FLAT },
  upright: { width: UPRIGHT, marginVertical: 5 },
});
