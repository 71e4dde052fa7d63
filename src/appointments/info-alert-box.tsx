import { StyleSheet } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { AlertBox, Text, type Theme } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { openEmail, openTel } from '@/shared/device/links';

interface Props {
  theme?: Theme;
  email?: string;
  contactNumber?: string;
  contactUrl?: string;
}

/** "To reschedule or cancel, call … or email … or manage your booking online.", with the contacts that are known. */
export function InfoAlertBox({ theme, email, contactNumber, contactUrl }: Props) {
  if (!email && !contactNumber && !contactUrl) return null;
  const link = (name: string, text: string, open: () => unknown) => (
    <Text.Hyperlink {...testPropsWithTestIdByOS(name)} theme={theme} onPress={() => void open()}>
      {text}
    </Text.Hyperlink>
  );
  const openSite = (url: string) =>
    navigateToWebView(null, url, { screenName: 'external@.appointment_agency_website' });
  return (
    <AlertBox type="warning" theme={theme} style={styles.box} {...testPropsWithTestIdByOS('info-alert-box')}>
      <Text.Body {...testPropsWithTestIdByOS('alert-box-text')} theme={theme}>
        To reschedule or cancel,
        {contactNumber ? ' call ' : ''}
        {contactNumber ? link('contact-number-link', contactNumber, () => openTel(contactNumber)) : ''}
        {contactNumber && email ? ' or' : ''}
        {email ? ' email ' : ''}
        {email ? link('email-link', email, () => openEmail(email)) : ''}
        {contactUrl && (contactNumber || email) ? ' or' : ''}
        {contactUrl ? ' ' : ''}
        {contactUrl ? link('contact-url-link', 'manage your booking online', () => openSite(contactUrl)) : ''}.
      </Text.Body>
    </AlertBox>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 16 },
});
