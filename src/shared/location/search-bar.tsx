import { type Ref, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { Icons, keepsInputFocus, Shadow, type Theme, ThemeSelector, withoutFocusRing } from '@/design-system';
import { touchArea } from '@/platform/ui/touch-area';

interface SearchBarProps {
  theme?: Theme;
  placeHolder: string;
  searchInput: string;
  updateSearchInput: (text: string) => void;
  /** Called by the clear button. By default it empties the text with `updateSearchInput`. */
  onClear?: () => void;
  isLoading: boolean;
  /** Called by the keyboard's submit key. */
  onEnter: () => void;
  searchBarRef?: Ref<TextInput>;
}

export function SearchBar(props: SearchBarProps) {
  const { theme, placeHolder, searchInput, updateSearchInput, isLoading, onEnter, searchBarRef } = props;
  const { onClear = () => updateSearchInput('') } = props;
  const [isFocused, setFocused] = useState(false);
  const { ComponentColors, TextStyles, IconColors } = ThemeSelector.getThemeStyle(theme);
  const { Primary, Active } = ComponentColors.TextInput;
  return (
    <View testID="search-bar">
      <View style={[styles.row, { borderBottomColor: isFocused ? Active.Border : Primary.Border }]}>
        <Image source={Icons.Navbar.Search} testID="search-icon" style={styles.icon} />
        <TextInput
          ref={searchBarRef}
          testID="search-input"
          accessibilityLabel={placeHolder}
          placeholder={placeHolder}
          placeholderTextColor={Primary.Placeholder}
          value={searchInput}
          onChangeText={updateSearchInput}
          onSubmitEditing={onEnter}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          returnKeyType="search"
          allowFontScaling={false}
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus={false}
          underlineColorAndroid="transparent"
          style={[TextStyles.body, styles.input, withoutFocusRing]}
        />
        {isLoading ? (
          <ActivityIndicator size="small" color={IconColors.Primary} accessibilityLabel="Loading" />
        ) : (
          isFocused &&
          searchInput.trim() !== '' && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel="Clear"
              {...touchArea(12)}
              {...keepsInputFocus}
              testID="clear-text-icon"
              onPress={onClear}
            >
              <Image source={Icons.Button.CancelFormIcon} style={styles.icon} />
            </TouchableOpacity>
          )
        )}
      </View>
      {isFocused && <Shadow position="bottom" theme={theme} style={styles.shadow} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 40, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20, borderBottomWidth: 1 },
  icon: { width: 20, height: 20 },
  input: { flex: 1, minWidth: 0, height: '100%', marginHorizontal: 12, paddingVertical: 0 },
  // Lies above the contents below, so that nothing moves when the field gets the focus.
  shadow: { position: 'absolute', top: '100%', left: 0, right: 0, zIndex: 1 },
});
