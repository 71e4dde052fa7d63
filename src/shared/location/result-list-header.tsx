import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { touchArea } from '@/platform/ui/touch-area';
import { formatToDistance } from './distance';

interface ResultSummary {
  /** "12 results". If `distance` follows: "12 results • " or "12 results • Near Me • ". */
  readonly count: string;
  /** "Within 2km" */
  readonly distance?: string;
}

interface SearchKind {
  readonly isSearchByInstitution?: boolean;
  readonly isSearchByCurrentLocation?: boolean;
}

export function resultSummary(total: number, radius: number, kind: SearchKind): ResultSummary {
  const count = `${total} ${total === 1 ? 'result' : 'results'}`;
  if (kind.isSearchByInstitution) return { count };
  return {
    count: `${count} • ${kind.isSearchByCurrentLocation ? 'Near Me • ' : ''}`,
    distance: `Within ${formatToDistance(radius)}`,
  };
}

interface ResultListHeaderProps extends SearchKind {
  theme?: Theme;
  totalResultSize: number;
  /** In metres. */
  radius: number;
  showMapButton?: boolean;
  mapButtonHandler?: () => void;
}

/** Line above the results: their number and, for a search around a place, the radius. */
export function ResultListHeader(props: ResultListHeaderProps) {
  const { theme, totalResultSize, radius, showMapButton, mapButtonHandler } = props;
  const { ViewColors, TextColors, IconColors } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ViewColors.Page.Primary;
  const { count, distance } = resultSummary(totalResultSize, radius, props);
  return (
    <View style={[styles.line, { backgroundColor: Background, borderColor: Border }]}>
      <Text.H5 theme={theme} testID="summary-text" accessibilityLiveRegion="polite" style={styles.summary}>
        {count}
        {distance && (
          <Text.H5 theme={theme} testID="distance-text" style={{ color: TextColors.Secondary }}>
            {distance}
          </Text.H5>
        )}
      </Text.H5>
      {showMapButton && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Map"
          testID="map-button"
          {...touchArea(8)}
          onPress={mapButtonHandler}
          style={styles.mapButton}
        >
          <MaterialIcons name="map" size={18} color={IconColors.Primary} style={styles.mapIcon} />
          <Text.Utility theme={theme} style={{ color: IconColors.Primary }}>
            Map
          </Text.Utility>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: ViewStyles.Page.paddingHorizontal,
    paddingVertical: 6,
    borderBottomWidth: 1,
  },
  summary: { flex: 1, marginRight: 16 },
  mapButton: { flexDirection: 'row', alignItems: 'center' },
  mapIcon: { marginRight: 4 },
});
