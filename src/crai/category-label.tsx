import type { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';
import { Image, StyleSheet, View } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { CategoryTypeDisplay } from './crai-display';

interface CategoryLabelProps {
  serviceType: CraiServiceTypeCode;
  type?: 'small';
  /** Shown after the title. */
  secondaryLabel?: string;
  testID?: string;
  theme?: Theme;
}

/** The icon and the title of a category. For an unknown category, only `secondaryLabel` is shown. */
export function CategoryLabel({ serviceType, type, secondaryLabel, testID, theme }: CategoryLabelProps) {
  const display = Object.hasOwn(CategoryTypeDisplay, serviceType) ? CategoryTypeDisplay[serviceType] : undefined;
  const Title = type === 'small' ? Text.H5 : Text.H4;
  const { Secondary: color } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <View testID={testID} style={styles.row}>
      {display && <Image source={display.icon} accessible={false} style={styles.icon} />}
      <Title theme={theme} style={styles.title}>
        {display?.title}
        {!!secondaryLabel && <Text.H5 theme={theme} style={{ color }}>{` • ${secondaryLabel}`}</Text.H5>}
      </Title>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 16, height: 16, marginRight: 8 },
  title: { flexShrink: 1 },
});
