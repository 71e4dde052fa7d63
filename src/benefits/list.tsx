/*
 * Stacks a title, an amount and, if given, a line about the last update above a thin bottom
 * border.
 */
import { StyleSheet, View } from 'react-native';
import { testProps } from '@/base/test-props';
import { Text, Theme, ThemeSelector } from '@/design-system';

interface ListProps {
  /** `amount` is already formatted. */
  content: { title: string; amount: string; lastUpdated?: string };
  testID?: string;
}

/**
 * Read once, when the module loads. That works because the theme is fixed: a theme from the props
 * would need this lookup inside the component.
 */
const { Border: borderBottomColor } = ThemeSelector.getThemeStyle(Theme.THEME_2).ViewColors.Page.Primary;

/** One amount of a benefit, always in the seniors' larger type. */
export const List = ({ content: { title, amount, lastUpdated }, testID }: ListProps) => (
  <View testID={testID} {...testProps(testID)} style={styles.row}>
    <Text.H4 theme={Theme.THEME_2} weight="regular">
      {title}
    </Text.H4>
    <Text.H1 theme={Theme.THEME_2}>{amount}</Text.H1>
    {!!lastUpdated && (
      <Text.H5 theme={Theme.THEME_2} weight="regular">
        {lastUpdated}
      </Text.H5>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { paddingVertical: 16, borderBottomWidth: 1, borderBottomColor },
});
