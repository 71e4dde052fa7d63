import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ColorUtil } from '../color-util';
import { type Theme, ThemeSelector } from '../theme';

export type ShadowPosition = 'top' | 'bottom' | 'left' | 'right';

type ShadowSpec = {
  /** "#RRGGBB" */
  color: string;
  /** In per cent. */
  opacity: number;
};

type ShadowProps = {
  /** The side of the element on which the shadow lies. */
  position: ShadowPosition;
  shadowSpecs?: readonly ShadowSpec[];
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
};

const CLEAR = '#FFFFFF00';

/** The colours of the gradient, in order. The dark end touches the element. */
export function shadowColors({ position, shadowSpecs, theme }: ShadowProps): string[] {
  if (shadowSpecs?.length) {
    return shadowSpecs.map(({ color, opacity }) => ColorUtil.getHexColorWithOpacity(color, opacity));
  }
  const { Shadow: color } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const dark = ColorUtil.getHexColorWithOpacity(color, 25);
  return position === 'bottom' || position === 'right' ? [dark, CLEAR] : [CLEAR, dark];
}

/** A shadow along one side of an element. */
export function Shadow(props: ShadowProps) {
  const [first = CLEAR, second = first, ...others] = shadowColors(props);
  const isFlat = props.position === 'top' || props.position === 'bottom';
  return (
    <LinearGradient
      colors={[first, second, ...others]}
      start={isFlat ? { x: 0, y: 0 } : { x: 0, y: 1 }}
      end={isFlat ? { x: 0, y: 1 } : { x: 1, y: 1 }}
      style={[isFlat ? styles.flat : styles.upright, props.style]}
    />
  );
}

const styles = StyleSheet.create({
  flat: { height: 8, borderRadius: 2, pointerEvents: 'none' },
  upright: { width: 2, borderRadius: 4, pointerEvents: 'none' },
});
