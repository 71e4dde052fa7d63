import type { PreschoolDetailsDomain } from '@contracts/preschool/preschool-details';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import website from '@/assets/preschool/ic-website.png';
import { hasProtocol } from '@/base/url-utilities';
import { Icons, Text, type Theme, ThemeSelector } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { openEmail, openTel } from '@/shared/device/links';
import { hasContactNumber } from '@/shared/widgets/phone-number';
import { ResultDetailsLabels } from '../display/details-labels';
import { DetailsSection } from './details-section';

interface ContactSectionProps {
  theme?: Theme;
  contact: PreschoolDetailsDomain['contact'];
}

/** Adds the protocol if it is missing, because centres often leave it out. */
export const websiteUrl = (text: string): string => (hasProtocol(text) ? text : `http://${text}`);

const websiteOnPress = (text: string) =>
  navigateToWebView(undefined, websiteUrl(text), { screenName: 'external@.preschool_website' });

export function ContactSection({ theme, contact }: ContactSectionProps) {
  const { phoneNumber, email, website: site } = contact ?? {};
  if (!phoneNumber && !email && !site) return null;
  return (
    <DetailsSection
      theme={theme}
      title={ResultDetailsLabels.contact}
      testID="contact-information-section"
      titleTestID="contact-information-title"
    >
      <View style={styles.items}>
        {phoneNumber && hasContactNumber(phoneNumber) && (
          <ContactItem
            theme={theme}
            testID="phone-number"
            icon={Icons.Card.Active.PhoneIcon}
            text={phoneNumber}
            open={openTel}
          />
        )}
        {email && (
          <ContactItem theme={theme} testID="email" icon={Icons.Card.Active.MailIcon} text={email} open={openEmail} />
        )}
        {site && <ContactItem theme={theme} testID="website" icon={website} text={site} open={websiteOnPress} />}
      </View>
    </DetailsSection>
  );
}

interface ContactItemProps {
  theme?: Theme;
  icon: ImageSourcePropType;
  text: string;
  open: (text: string) => unknown;
  testID: string;
}

const ContactItem = ({ theme, icon, text, open, testID }: ContactItemProps) => (
  <View testID={`${testID}-section`} style={styles.item}>
    <View
      style={{ height: ThemeSelector.getThemeStyle(theme).TextStyles.hyperlink.lineHeight, justifyContent: 'center' }}
    >
      <Image source={icon} accessible={false} style={styles.icon} />
    </View>
    <Text.Hyperlink theme={theme} testID={`contact-${testID}`} onPress={() => open(text)} style={styles.text}>
      {text}
    </Text.Hyperlink>
  </View>
);

const styles = StyleSheet.create({
  items: { rowGap: 8 },
  item: { flexDirection: 'row' },
  icon: { width: 16, height: 16, marginRight: 16 },
  text: { flexShrink: 1 },
});
