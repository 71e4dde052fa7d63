import { StyleSheet, View } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';

/** Shows the birth order of a later child. It can't be changed, because it follows from the first child's. */
export function BirthOrderBlock({ title, theme }: { title: string; theme: Theme }) {
  const { Border: borderColor } = ThemeSelector.getThemeStyle(theme).ComponentColors.Selector.Primary;
  return (
    <View testID="container" style={[styles.block, { borderColor }]}>
      <Text.H4 theme={theme} testID="title" style={styles.title}>
        {title}
      </Text.H4>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { height: 70, borderWidth: 1, borderRadius: 4, justifyContent: 'center' },
  title: { textAlign: 'center' },
});
