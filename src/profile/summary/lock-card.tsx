import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { Image, StyleSheet, View } from 'react-native';
import { contructItemIdByTitle } from '@/analytics/item-id';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import iconVerifiedBadge from '@/assets/profile/ic-verified-badge.png';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { Button, SHADOWED_FULL_WIDTH, Text, type Theme, ThemeSelector, ViewWithShadow } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';

interface LockCardProps {
  theme?: Theme;
  title?: string;
  /** The English title, for the analytics. */
  titleEN?: string;
  onClick?: () => unknown;
}

/** Replaces a card until the user has verified who they are. */
export const LockCard = withComponentTracker()(function LockCard({ theme, title, titleEN, onClick }: LockCardProps) {
  const description = useTranslation(ProfileKeys.descriptionSensitiveInfo);
  const verify = useTranslation(ProfileKeys.buttonVerify);
  const { ViewColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  const white = { color: TextColors.Tertiary };

  const press = () => {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.VERIFY_BUTTON,
      item_id: contructItemIdByTitle(`${titleEN}_LOCK_CARD`),
      section: contructItemIdByTitle(titleEN),
    });
    onClick?.();
  };

  return (
    <ViewWithShadow
      theme={theme}
      testID="lock-card"
      shadowPositions={{ top: true, bottom: true }}
      style={styles.place}
      contentContainerStyle={[styles.card, { backgroundColor: ViewColors.Banner.Primary.Background }]}
    >
      <Image source={iconVerifiedBadge} accessible={false} style={styles.badge} />
      <View style={styles.texts}>
        {!!title && (
          <Text.H4 theme={theme} weight="bold" accessibilityRole="header" style={[styles.text, white]}>
            {title}
          </Text.H4>
        )}
        <Text.Body theme={theme} style={[styles.text, white]}>
          {description}
        </Text.Body>
      </View>
      {onClick && <Button theme={theme} design="light" title={verify} testID="verify-button" onPress={press} />}
    </ViewWithShadow>
  );
});

const styles = StyleSheet.create({
  place: SHADOWED_FULL_WIDTH,
  card: { alignItems: 'center', gap: 16, padding: 24 },
  badge: { width: 40, height: 40 },
  texts: { gap: 8 },
  text: { textAlign: 'center' },
});
