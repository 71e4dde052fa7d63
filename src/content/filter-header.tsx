import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icons, type Theme, Toolbar } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { CommonKeys } from '@/i18n/translation-keys';

interface FilterHeaderProps {
  theme?: Theme;
  editFilterOnPress: () => void;
  /** How many options are selected. */
  appliedFilters?: number;
  testID?: string;
  /** A text about the results, such as their number. */
  children?: ReactNode;
}

/** The bar above a filtered list. It opens the filter. */
export function FilterHeader({ theme, editFilterOnPress, appliedFilters, testID, children }: FilterHeaderProps) {
  const label = useTranslation(CommonKeys.buttonEditFilter);
  return (
    <Toolbar.Base position="top" shadow theme={theme} style={styles.bar}>
      <Toolbar.Item
        theme={theme}
        testID={testID}
        iconImageSrc={Icons.Toolbar.FilterIcon_Blue}
        actionLabel={appliedFilters ? `${label} • ${appliedFilters}` : label}
        onPress={editFilterOnPress}
      >
        {children}
      </Toolbar.Item>
    </Toolbar.Base>
  );
}

const styles = StyleSheet.create({
  // The list begins below the bar, not behind it.
  bar: { position: 'relative' },
});
