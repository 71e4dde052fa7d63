import { StyleSheet, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';
import { pressLinkByEnter } from '../press-by-key';
import { Shadow } from '../shadows';
import { type Theme, ThemeSelector } from '../theme';

type CardBaseProps = TouchableOpacityProps & {
  clickable?: boolean;
  turnOffShadow?: boolean;
  theme?: Theme;
};

/** The card's padding. Parts that reach the edges of the card cancel it with negative margins. */
export const CARD_SIDE = 20;
export const CARD_BOTTOM = 24;

/**
 * The outer box of a card. A clickable card has no accessibility role by default, because it may contain buttons.
 * Screen readers can't reach a button within another button, and on iPhones none within any accessible element. Cards
 * without buttons should set a role.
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
