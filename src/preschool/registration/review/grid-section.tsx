import { StyleSheet, View } from 'react-native';
import { type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { LabeledText } from '@/shared/widgets/labeled-text';

export interface GridItem {
  label: string;
  text?: string | null;
}

/** Labelled values in two columns, as wide as the page. */
export function GridSection({ items, theme }: { items: readonly GridItem[]; theme: Theme }) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Section.Secondary;
  return (
    <View style={[styles.band, { backgroundColor: Background, borderColor: Border }]}>
      {items.map(({ label, text }, index) => (
        <LabeledText
          key={label}
          theme={theme}
          label={label}
          text={text}
          testID="item"
          viewStyle={[index % 2 === 0 ? styles.left : styles.right, index > 1 && styles.lowerRow]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    ...ViewStyles.FullWidth,
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  left: { width: '65%', paddingRight: 8 },
  right: { width: '35%' },
  lowerRow: { marginTop: 24 },
});
