import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import icAppointment from '@/assets/profile/announcement-appointment.png';
import icBiometrics from '@/assets/profile/announcement-biometrics.png';
import heroPicture from '@/assets/profile/announcement-hero.png';
import icInbox from '@/assets/profile/announcement-inbox.png';
import { useAppSelector, useFlag } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import { navigateBack, resetToMainBottomTabs } from '@/base/root-routes';
import { reasonOf } from '@/base/unknown-values';
import { Scrollview, Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { FeatureAnnouncementKeys as Keys } from '@/i18n/translation-keys';
import { addBackHandler } from '@/platform/back-button';
import { os } from '@/platform/device';
import { HtmlText } from '@/platform/ui/html-text';
import { FooterButton } from '@/shared/widgets/app-buttons';
import { connections } from './page-connections';

interface SectionProps {
  theme: Theme;
  icons: readonly ImageSourcePropType[];
  title: string;
  lines: readonly string[];
}

function Section({ theme, icons, title, lines }: SectionProps) {
  return (
    <View style={styles.section}>
      <View style={styles.icons}>
        {icons.map((icon, index) => (
          <Image key={index} source={icon} accessible={false} style={styles.icon} />
        ))}
      </View>
      <Text.H3 theme={theme} accessibilityRole="header">
        {title}
      </Text.H3>
      {lines.map((line) => (
        <Text.Body key={line} theme={theme}>
          {line}
        </Text.Body>
      ))}
    </View>
  );
}

/** The modal counts as shown at once, even if the backend can't be told. */
function markAsShown() {
  connections
    .setAnnouncementShown()
    .catch((error: unknown) => Logger.warn(`The announcement could not be reported as shown: ${reasonOf(error)}`));
}

/** Introduces the profile to the user. Shown only once. */
export function ProfileAnnouncementModal() {
  const theme = useAppSelector(getTheme);
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  const hasInboxOnHomePage = useFlag('CHP_INBOX_TOGGLE');

  useEffect(() => {
    if (!isFocused) return undefined;
    return addBackHandler(() => {
      markAsShown();
      resetToMainBottomTabs();
      return true;
    });
  }, [isFocused]);

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const inboxLines = [
    useTranslation(Keys.sectionOneDescProfileAnnouncementLineOne),
    useTranslation(Keys.sectionOneDescProfileAnnouncementLineTwo),
  ];
  return (
    // On iPhones, the picture reaches the top of the screen.
    <View style={[styles.page, { paddingTop: os === 'ios' ? 0 : top, backgroundColor: Background }]}>
      <View style={styles.hero}>
        <Image source={heroPicture} resizeMode="cover" accessible={false} style={styles.picture} />
        <HtmlText
          html={useTranslation(Keys.titleProfileAnnouncement)}
          baseFontStyle={styles.title}
          allowFontScaling={false}
          style={styles.titleArea}
        />
      </View>
      <Scrollview theme={theme} contentContainerStyle={styles.content}>
        <Text.Body theme={theme}>{useTranslation(Keys.descProfileAnnouncement)}</Text.Body>
        <Section
          theme={theme}
          icons={hasInboxOnHomePage ? [icAppointment] : [icAppointment, icInbox]}
          title={useTranslation(Keys.sectionOneTitleProfileAnnouncement)}
          lines={inboxLines}
        />
        <Section
          theme={theme}
          icons={[icBiometrics]}
          title={useTranslation(Keys.sectionTwoTitleProfileAnnouncement)}
          lines={[useTranslation(Keys.sectionTwoDescProfileAnnouncement)]}
        />
        <FooterButton
          title={useTranslation(Keys.buttonProfileAnnouncement)}
          theme="default"
          testID="profile-feature-announcement-modal-button"
          onPress={() => {
            markAsShown();
            navigateBack();
          }}
          style={styles.footer}
        />
      </Scrollview>
    </View>
  );
}

export const navigateToProfileAnnouncementModal = (): void =>
  rootNavigation().navigate('profileAnnouncementModal', {
    modalContents: <ProfileAnnouncementModal />,
    screenName: 'profile-announcement',
  });

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The aspect ratio of the picture.
  hero: { width: '100%', aspectRatio: 375 / 220 },
  picture: { width: '100%', height: '100%' },
  titleArea: { ...StyleSheet.absoluteFill, justifyContent: 'center', paddingHorizontal: 20 },
  title: { fontFamily: 'OpenSans-Light', fontSize: 20, lineHeight: 24, color: 'black' },
  content: { gap: 32 },
  section: { gap: 8 },
  icons: { flexDirection: 'row', gap: 16 },
  icon: { width: 40, height: 40 },
  // Stops the footer from filling the rest of the page.
  footer: { flexGrow: 0 },
});
