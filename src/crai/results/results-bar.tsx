/*
 * Draws the bar with the buttons for sorting and filtering. It holds no state: the parent supplies
 * the handlers, the number of filters and the opacity.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ReactNode } from 'react';
import { Animated, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons, Text, type Theme, ThemeSelector } from '@/design-system';

/** The bar slides away by as much. */
export const HEADER_MAX_HEIGHT = 48;

export interface HeaderProps {
  theme?: Theme;
  /** Of the categories; none isn't counted. */
  numFiltersApplied: number;
  /**
   * An animated value, which lets the parent fade the bar without rendering it again. It works
   * only on an animated component, hence the `Animated.View`.
   */
  opacity: Animated.AnimatedInterpolation<number>;
  openSortModal: () => void;
  openFilterModal: () => void;
}

/** The order of the results, and what narrows them. */
export function Header({ theme, numFiltersApplied, opacity, openSortModal, openFilterModal }: HeaderProps) {
  const { ViewColors, IconColors } = ThemeSelector.getThemeStyle(theme);
  // Shared by the line below the bar and the divider between the buttons, so both follow the
  // theme.
  const border = { borderColor: ViewColors.Page.Primary.Border };
  return (
    <Animated.View style={[styles.bar, border, { opacity }]}>
      <BarButton testID="crai-sort-button" onPress={openSortModal}>
        <Text.Body theme={theme}>Sort</Text.Body>
        <FontAwesome name="caret-down" size={16} color={IconColors.Primary} style={styles.caret} />
      </BarButton>
      <View style={[styles.divider, border]} />
      <BarButton testID="crai-filter-button" onPress={openFilterModal}>
        <Image source={Icons.Toolbar.FilterIcon} accessible={false} resizeMode="contain" style={styles.filterIcon} />
        <Text.Body theme={theme}>{numFiltersApplied > 0 ? `Filter • ${numFiltersApplied}` : 'Filter'}</Text.Body>
      </BarButton>
    </Animated.View>
  );
}

/**
 * `style` comes after the spread props, so a caller can't replace it. Both buttons need its `flex:
 * 1` to share the width equally.
 */
const BarButton = ({ children, ...props }: { testID: string; onPress: () => void; children: ReactNode }) => (
  <TouchableOpacity accessibilityRole="button" {...props} style={styles.button}>
    {children}
  </TouchableOpacity>
);

/**
 * The height of the bar is the same constant as the distance it slides. If the two differed, the
 * bar would stop short or slide too far.
 */
const styles = StyleSheet.create({
  bar: { height: HEADER_MAX_HEIGHT, flexDirection: 'row', borderBottomWidth: 1 },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  divider: { borderLeftWidth: 1, marginVertical: 8 },
  caret: { marginLeft: 8 },
  filterIcon: { width: 16, height: 16, marginRight: 8 },
});
