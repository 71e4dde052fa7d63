/*
 * Draws a swipe-row button whose single translated label is both its visible text and its
 * accessibility label. It changes no item itself: the press handler and test ID pass straight
 * through to `SwipeRowButton`.
 */
import { StyleSheet } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';
import { SwipeRowButton, type SwipeRowButtonProps } from '@/shared/widgets/swipe-row-button';

export const DEFAULT_BUTTON_WIDTH = 80;

/** The status that the item gets when the button is pressed. */
export enum MarkAsReadButtonStatus {
  READ = 'read',
  UNREAD = 'unread',
}

interface Props extends Pick<SwipeRowButtonProps, 'onPress' | 'testID'> {
  theme?: Theme;
  /**
   * The target, not the present state: a row with an unread item passes `READ`.
   */
  status: MarkAsReadButtonStatus;
  width?: number;
}

export function MarkAsReadButton({ theme, status, width = DEFAULT_BUTTON_WIDTH, ...rest }: Props) {
  const { labelRead, labelUnread } = NotificationsKeys;
  // The key is chosen inside one call, so the hook runs once per render whatever the status is.
  const label = useTranslation(status === MarkAsReadButtonStatus.READ ? labelRead : labelUnread);
  const { Background } = ThemeSelector.getThemeStyle(theme).ComponentColors.Button.Disabled;
  return (
    <SwipeRowButton {...rest} accessibilityLabel={label} backgroundColor={Background} width={width}>
      <Text.H5 theme={theme} style={styles.label}>
        {label}
      </Text.H5>
    </SwipeRowButton>
  );
}

const styles = StyleSheet.create({ label: { textAlign: 'center' } });
