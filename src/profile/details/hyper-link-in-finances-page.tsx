import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { contructItemIdByTitle } from '@/analytics/item-id';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { pressLinkByEnter, Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ServicesKeys } from '@/i18n/translation-keys';
import { LoginRequiredText } from '@/shared/widgets/login-required-text';

interface HyperLinkInFinancesPageProps {
  theme?: Theme;
  title: string;
  /** The English title, for the analytics. */
  titleEN: string;
  loginRequired?: boolean;
  testID?: string;
  onPress: () => unknown;
}

/** A link in the card with the balances. */
export function HyperLinkInFinancesPage(props: HyperLinkInFinancesPageProps) {
  const { theme, title, titleEN, loginRequired = false, testID, onPress } = props;
  const { IconColors, TextColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const { fontSize, lineHeight } = TextStyles.formLabel;
  const notice = useTranslation(ServicesKeys.auventLoginRequired);
  const press = () => {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.TEXT_LINK,
      item_id: contructItemIdByTitle(titleEN),
      section: 'RVZ_DETAILS',
    });
    onPress();
  };
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="link"
      accessibilityLabel={loginRequired ? `${title}. ${notice}` : title}
      onPress={press}
      {...pressLinkByEnter}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text.Body theme={theme} weight="semi-bold" style={{ color: IconColors.Primary }}>
          {title}
        </Text.Body>
        {loginRequired && (
          <LoginRequiredText
            theme={theme}
            loginIcon={styles.lock}
            loginTitleText={{ fontSize, lineHeight, color: TextColors.Primary }}
          />
        )}
      </View>
      <MaterialIcons name="keyboard-arrow-right" size={26} color={IconColors.Primary} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 20 },
  texts: { flex: 1 },
  lock: { width: 16, height: 16, marginRight: 4 },
});
