import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Theme, ViewStyles } from '../theme';
import { Shadow, type ShadowPosition } from './shadow';

type ViewWithShadowProps = {
  shadowPositions: Partial<Record<ShadowPosition, boolean>>;
  children?: ReactNode;
  /** The margins count from the content, not from the shadows around it. */
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
  theme?: Theme;
};

const FLAT = 8;
const UPRIGHT = 3;

/** For `style`, if the sides have no shadows. Otherwise the content extends into the space for them. */
export const WITHOUT_SIDE_SHADOWS = { marginHorizontal: UPRIGHT } as const;

/** For `style`, instead of `ViewStyles.FullWidth`: the content reaches both edges of the screen. */
export const SHADOWED_FULL_WIDTH = { marginHorizontal: ViewStyles.FullWidth.marginHorizontal + UPRIGHT } as const;

type Side = 'marginTop' | 'marginBottom' | 'marginLeft' | 'marginRight';

/** Subtracts the shadow's width from a margin, because the shadow lies in it. Leaves margins like "10%" unchanged. */
const besideStrip = (margin: ViewStyle[Side], strip: number) =>
  typeof margin === 'number' || !margin ? (Number(margin) || 0) - strip : margin;

/** The caller's style, with margins that leave space for the shadows. */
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

/** Adds shadows to the chosen sides of its content. They lie in the margins around it. */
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
  // Resets every padding, because `paddingTop` and the like override `padding`.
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
