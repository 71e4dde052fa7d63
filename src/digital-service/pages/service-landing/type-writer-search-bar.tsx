import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { getDisableAccessibilityProps, Icons, Text, ThemeSelector } from '@/design-system';
import type { SearchAnimation } from '../../directory-document';
import { useTypeWriter } from './use-type-writer';

export const searchBarHeight = 48;

interface SearchBarProps extends SearchAnimation {
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
  /** Stops the typing, for instance while the page is out of view. */
  isPaused?: boolean;
  onPressHandler: () => void;
}

/** A button that looks like a search bar and types example texts. It opens the search. */
export function SearchBar({ testID, accessibilityLabel, accessible, onPressHandler, ...animation }: SearchBarProps) {
  const theme = useAppSelector(getTheme);
  const text = useTypeWriter(animation);
  const { ViewColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <TouchableOpacity
      accessibilityRole="search"
      accessibilityLabel={accessibilityLabel}
      accessible={accessible}
      testID={testID}
      activeOpacity={1}
      onPress={onPressHandler}
      style={[styles.bar, { backgroundColor: ViewColors.Page.Primary.Background }]}
    >
      <Image source={Icons.Navbar.SearchDisabled} testID={`${testID}-icon`} style={styles.icon} />
      <Text.H4
        {...getDisableAccessibilityProps()}
        theme={theme}
        weight="regular"
        numberOfLines={1}
        testID={`${testID}-placeholder-text`}
        style={[styles.text, { color: ComponentColors.TextInput.Primary.Placeholder }]}
      >
        {text}
      </Text.H4>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: searchBarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 12,
    boxShadow: '0 2px 12px rgba(40, 40, 40, 0.16)',
  },
  icon: { width: 24, height: 24, marginRight: 12 },
  text: { flex: 1 },
});
