import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Animated, Image, StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { Icons, Text, type Theme, ThemeSelector } from '@/design-system';
import { HEADER_MAX_HEIGHT, HEADER_MIN_HEIGHT } from '../results-header';

interface HeaderProps {
  theme?: Theme;
  numFiltersApplied: number;
  /** Slides between the two heights, and fades the bar. */
  position: Animated.Value;
  navigateToSortModal: () => void;
  navigateToFilterModal: () => void;
}

/** The order of the results, and what narrows them. */
export function Header(props: HeaderProps) {
  const { theme, numFiltersApplied, position, navigateToSortModal, navigateToFilterModal } = props;
  const { ViewColors, IconColors } = ThemeSelector.getThemeStyle(theme);
  const opacity = position.interpolate({
    inputRange: [-HEADER_MAX_HEIGHT, HEADER_MIN_HEIGHT],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const border = { borderColor: ViewColors.Page.Primary.Border };
  return (
    <Animated.View style={[styles.bar, border, { opacity }]}>
      <BarButton testID="preschool-sort-button" accessibilityLabel="Sort" onPress={navigateToSortModal}>
        <Text.Body theme={theme}>Sort</Text.Body>
        <FontAwesome name="caret-down" size={16} color={IconColors.Primary} style={styles.caret} />
      </BarButton>
      <Animated.View style={[styles.divider, border]} />
      <BarButton testID="preschool-filter-button" onPress={navigateToFilterModal}>
        <Image source={Icons.Toolbar.FilterIcon} accessible={false} resizeMode="contain" style={styles.filterIcon} />
        <Text.Body theme={theme} testID="preschool-filter-text">{`Filter • ${numFiltersApplied}`}</Text.Body>
      </BarButton>
    </Animated.View>
  );
}

const BarButton = ({ children, ...props }: TouchableOpacityProps) => (
  <TouchableOpacity accessibilityRole="button" {...props} style={styles.button}>
    {children}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  bar: { height: HEADER_MAX_HEIGHT, flexDirection: 'row', borderBottomWidth: 1 },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  divider: { borderLeftWidth: 1, marginVertical: 8 },
  caret: { marginLeft: 8 },
  filterIcon: { width: 16, height: 16, marginRight: 8 },
});
