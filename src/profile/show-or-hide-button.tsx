import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { contructItemIdByTitle } from '@/analytics/item-id';
import { biometricAuth } from '@/auth/biometric-auth';
import { isBioAuthValidSelector, setIsBioAuthValid } from '@/auth/biometric-auth-slice';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { inEnglish, useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { touchArea } from '@/platform/ui/touch-area';

interface ShowOrHideButtonProps {
  theme?: Theme;
  /** Whether the card shows its values at the moment. */
  isShow: boolean;
  onClick: () => unknown;
  styles?: StyleProp<ViewStyle>;
  testID?: string;
  /** The card's name for the analytics, such as "RVZ_BALANCES". */
  calledIn?: string;
}

/** Reveals or masks the values of a card. To reveal them, the user must have passed the biometric gate. */
export function ShowOrHideButton({
  theme,
  isShow,
  onClick,
  styles: style,
  testID = 'show-hide-button',
  calledIn,
}: ShowOrHideButtonProps) {
  const dispatch = useAppDispatch();
  const isBioAuthValid = useAppSelector(isBioAuthValidSelector);
  const labelKey = isShow ? ProfileKeys.buttonHide : ProfileKeys.buttonShow;
  const label = useTranslation(labelKey);
  const { colors } = ThemeSelector.getThemeAttributes(theme);

  const press = () => {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.SHOW_HIDE_BUTTON,
      item_id: contructItemIdByTitle(`${calledIn ?? ''} ${inEnglish(labelKey)}`),
      section: contructItemIdByTitle(calledIn),
    });
    if (isShow || isBioAuthValid) {
      onClick();
      return;
    }
    void biometricAuth.authenticate({
      successCallback: () => {
        dispatch(setIsBioAuthValid(true));
        onClick();
      },
    });
  };

  return (
    <TouchableOpacity
      {...touchArea(11)}
      style={[styles.row, style]}
      onPress={press}
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
    >
      <MaterialIcons name={isShow ? 'visibility-off' : 'visibility'} size={20} color={colors.ColorGroup.Primary} />
      <Text.Hyperlink theme={theme} style={styles.label}>
        {label}
      </Text.Hyperlink>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 22 },
  label: { marginLeft: 4 },
});
