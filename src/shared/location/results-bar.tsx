import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Animated, Image, StyleSheet, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';
import { Icons, Text, type Theme, ThemeSelector } from '@/design-system';

interface ResultsBarProps {
  theme?: Theme;
  height: number;
  opacity: Animated.AnimatedInterpolation<number>;
  /** "Filter • 5" */
  filterLabel: string;
  openSortModal: () => void;
  openFilterModal: () => void;
  /** Prefix of the buttons' test ids. */
  testID: string;
}

/** The buttons that open the sort and filter modals. */
export function ResultsBar(props: ResultsBarProps) {
  const { theme, height, opacity, filterLabel, openSortModal, openFilterModal, testID } = props;
  const { ViewColors, IconColors } = ThemeSelector.getThemeStyle(theme);
  const border = { borderColor: ViewColors.Page.Primary.Border };
  return (
    <Animated.View style={[styles.bar, border, { height, opacity }]}>
      <BarButton testID={`${testID}-sort-button`} accessibilityLabel="Sort" onPress={openSortModal}>
        <Text.Body theme={theme}>Sort</Text.Body>
        <FontAwesome name="caret-down" size={16} color={IconColors.Primary} style={styles.caret} />
      </BarButton>
      <View style={[styles.divider, border]} />
      <BarButton testID={`${testID}-filter-button`} onPress={openFilterModal}>
        <Image source={Icons.Toolbar.FilterIcon} accessible={false} resizeMode="contain" style={styles.filterIcon} />
        <Text.Body theme={theme} testID={`${testID}-filter-text`}>
          {filterLabel}
        </Text.Body>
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
  bar: { flexDirection: 'row', borderBottomWidth: 1 },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  divider: { borderLeftWidth: 1, marginVertical: 8 },
  caret: { marginLeft: 8 },
  filterIcon: { width: 16, height: 16, marginRight: 8 },
});
