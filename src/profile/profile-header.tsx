import { Image, StyleSheet, View } from 'react-native';
import iconVerifiedBadgeRed from '@/assets/profile/ic-verified-badge-red.png';
import { SHADOWED_FULL_WIDTH, Text, type Theme, ThemeSelector, ViewStyles, ViewWithShadow } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';

interface ProfileHeaderProps {
  theme?: Theme;
  title: string;
  withShadow?: boolean;
  /** Shows that the government has verified the data on the page. */
  showVerified?: boolean;
}

/** The title of a profile page. It is as wide as the screen. */
export function ProfileHeader({ theme, title, withShadow = false, showVerified = false }: ProfileHeaderProps) {
  const verified = useTranslation(ProfileKeys.labelVerifiedStatus);
  const { ViewColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <ViewWithShadow
      theme={theme}
      shadowPositions={{ bottom: withShadow }}
      style={styles.place}
      contentContainerStyle={[styles.header, { backgroundColor: ViewColors.Page.Primary.Background }]}
    >
      <Text.H1 theme={theme} accessibilityRole="header">
        {title}
      </Text.H1>
      {showVerified && (
        <View style={styles.verified}>
          <Text.XSmall theme={theme} weight="semi-bold" style={{ color: TextColors.Secondary }}>
            {verified}
          </Text.XSmall>
          <Image source={iconVerifiedBadgeRed} accessible={false} style={styles.badge} />
        </View>
      )}
    </ViewWithShadow>
  );
}

const styles = StyleSheet.create({
  place: SHADOWED_FULL_WIDTH,
  header: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingTop: 8, paddingBottom: 16 },
  verified: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  badge: { width: 16, height: 16, marginLeft: 4 },
});
