/*
 * Draws a themed error box with a fixed message, or nothing at all; the parent decides which, as
 * the box doesn't look up the downtime itself.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { AlertBox, Text, ThemeSelector } from '@/design-system';

interface IndicationOfInterestAlertBoxProps {
  show: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Goes to the box itself, after the theme's background, so a background given here wins.
   * `containerStyle` goes to the view around it.
   */
  styles?: StyleProp<ViewStyle>;
  /**
   * Replaces the default IDs of the container, the box and the text, all with the same value.
   */
  testID?: string;
}

/** Tells the user that registering interest is temporarily unavailable. */
export function IndicationOfInterestAlertBox(props: IndicationOfInterestAlertBoxProps) {
  const { show, containerStyle, styles, testID } = props;
  const theme = useAppSelector(getTheme);
  // Stays below the hook, because React needs the same hooks in each render.
  if (!show) return null;
  const { Background } = ThemeSelector.getThemeStyle(theme).ComponentColors.AlertBox.Error;
  return (
    <View testID={testID || 'alert-box-container'} style={containerStyle}>
      <AlertBox
        type="error"
        theme={theme}
        testID={testID || 'alert-box'}
        style={[{ backgroundColor: Background }, styles]}
      >
        <Text.H5 theme={theme} testID={testID || 'alert-box-text'}>
          Indication of interest for preschools is temporarily unavailable. However, you can continue to search for and
          bookmark your preferred preschools.
        </Text.H5>
      </AlertBox>
    </View>
  );
}
