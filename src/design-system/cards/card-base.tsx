import { StyleSheet, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';
import { pressLinkByEnter } from '../press-by-key';
import { Shadow } from '../shadows';
import { type Theme, ThemeSelector } from '../theme';

type CardBaseProps = TouchableOpacityProps & {
  clickable?: boolean;
  turnOffShadow?: boolean;
  theme?: Theme;
};

/** The inner spaces of the box; pieces that reach its edges cancel them. */
export const CARD_SIDE = 20;
export const CARD_BOTTOM = 24;

/**
 * The box of a card. A clickable one has no role of its own: it may hold buttons, and a button within a button is
 * out of reach for screen readers, on iPhones within anything that they read as one. Cards without buttons give one.
 */
export function CardBase({ clickable = false, turnOffShadow = false, style, theme, ...boxProps }: CardBaseProps) {
  const { Background } = ThemeSelector.getThemeStyle(theme).ComponentColors.Card.Primary;
  const Box = clickable ? TouchableOpacity : View;
  const keys = clickable && boxProps.accessibilityRole === 'link' && pressLinkByEnter;
  const isOne = clickable && boxProps.accessibilityRole !== undefined;
  const box = (
    <Box accessible={isOne} {...boxProps} {...keys} style={[styles.box, { backgroundColor: Background }, style]} />
  );
  if (turnOffShadow) return box;
  return (
    <View style={styles.shaded}>
      <Shadow position="top" style={styles.shadowAbove} />
      {box}
      <Shadow position="bottom" style={styles.shadowBelow} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: CARD_SIDE, paddingBottom: CARD_BOTTOM },
  shaded: { marginTop: -2 },
  shadowAbove: { height: 2 },
  shadowBelow: { height: 8, marginBottom: 8 },
});
