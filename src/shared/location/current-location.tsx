import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { type Coordinates, getCurrentLocation } from '../device/position';

interface CurrentLocationProps {
  theme?: Theme;
  onPressHandler: (position: Coordinates, isSearchByCurrentLocation: true) => void;
}

/** Button that searches around the user's position. */
export function CurrentLocation({ theme, onPressHandler }: CurrentLocationProps) {
  const navigation = useNavigation();

  async function locate() {
    const position = await getCurrentLocation();
    // A deep link may have opened another page meanwhile.
    if (position && navigation.isFocused()) onPressHandler(position, true);
  }

  const { IconStyles, TextColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <TouchableOpacity
      testID="currentLocationContainer"
      accessibilityRole="button"
      onPress={() => void locate()}
      style={styles.row}
    >
      <MaterialIcons
        name="my-location"
        aria-hidden
        style={[IconStyles.AppIcons.Base, { color: TextColors.Hyperlink }]}
      />
      <Text.Hyperlink theme={theme} testID="currentLocation">
        Use my current location
      </Text.Hyperlink>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: ViewStyles.Page.paddingHorizontal,
    paddingVertical: 16,
  },
});
