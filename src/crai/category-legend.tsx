import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, type Theme } from '@/design-system';
import { Colors } from '@/shared/widgets/app-theme';

const { HEALTHCARE, EDUCATION, OTHERS } = Colors.CRAI.LEGEND_ICONS;

const ENTRIES = [
  { text: 'Healthcare', backgroundColor: HEALTHCARE },
  { text: 'Education', backgroundColor: EDUCATION },
  { text: 'Others', backgroundColor: OTHERS },
];

interface CategoryLegendProps {
  style?: StyleProp<ViewStyle>;
  testID?: string;
  theme?: Theme;
}

/** Explains the colours of the category icons. */
export function CategoryLegend({ style, testID, theme }: CategoryLegendProps) {
  return (
    <View testID={testID} style={style}>
      <Text.H5 theme={theme} style={styles.heading}>
        Category Type
      </Text.H5>
      <View style={styles.entries}>
        {ENTRIES.map(({ text, backgroundColor }) => (
          <View key={text} style={styles.entry}>
            <View style={[styles.dot, { backgroundColor }]} />
            <Text.H5 theme={theme} weight="regular">
              {text}
            </Text.H5>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { fontSize: 10 },
  entries: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
  entry: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 7, height: 7, borderRadius: 3.5, marginRight: 5 },
});
