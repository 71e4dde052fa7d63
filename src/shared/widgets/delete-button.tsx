import { Image, StyleSheet } from 'react-native';
import trashcan from '@/assets/shared/ic-trashcan.png';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';
import { SwipeRowButton, type SwipeRowButtonProps } from './swipe-row-button';

/** Also the width by which a list row opens, if it has no other button. */
export const DELETE_BUTTON_WIDTH = 56;

interface DeleteButtonProps extends Pick<SwipeRowButtonProps, 'onPress' | 'testID'> {
  theme?: Theme;
  showText?: boolean;
  showImage?: boolean;
  width?: number;
}

export function DeleteButton(props: DeleteButtonProps) {
  const { theme, showText = false, showImage = false, width = DELETE_BUTTON_WIDTH, ...rest } = props;
  const label = useTranslation(NotificationsKeys.labelDelete);
  const { Tertiary, Validation } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <SwipeRowButton {...rest} accessibilityLabel={label} backgroundColor={Validation.Warning} width={width}>
      {showImage && <Image source={trashcan} accessible={false} style={styles.image} />}
      {showText && (
        <Text.H5 theme={theme} style={[styles.text, { color: Tertiary }]}>
          {label}
        </Text.H5>
      )}
    </SwipeRowButton>
  );
}

const styles = StyleSheet.create({
  image: { margin: 4 },
  text: { textAlign: 'center' },
});
