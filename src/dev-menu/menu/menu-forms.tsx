import { useState } from 'react';
import { QELDomain } from '@/base/environment';
import { navigateToRoute } from '@/base/root-routes';
import { Text, Theme } from '@/design-system';
import {
  navigateToWebView,
  navigateToWebViewWithSso,
  navigateToWebviewModal,
} from '@/navigation/helpers/navigate-to-web-view';
import { settings } from '@/platform/settings';
import { FramedInput } from '../framed-input';
import { SectionBox } from '../section-box';
import { MenuButton } from './menu-button';

const openBirthRegistration = (address: string) => navigateToWebViewWithSso('Birth Registration', address);

function WebViewModalForm() {
  const [urlWebviewModal, setUrlWebviewModal] = useState('');
  return (
    <SectionBox title="WebView Modal">
      <FramedInput
        accessibilityLabel="WebView Modal"
        placeholder="Enter url here"
        value={urlWebviewModal}
        onChangeText={setUrlWebviewModal}
      />
      <MenuButton title="Webview Modal" onPress={() => navigateToWebviewModal('', urlWebviewModal, undefined, true)} />
      <MenuButton
        title="navigateToWebView (main entry point)"
        onPress={() => navigateToWebView('', urlWebviewModal, { canLinkOut: true, startInLoading: true })}
      />
    </SectionBox>
  );
}

function WebViewPageForm() {
  const [urlWebviewPage, setUrlWebviewPage] = useState('');
  const address = urlWebviewPage || `${QELDomain}/ways-we-help/support-for-your-job-search`;
  return (
    <SectionBox title="WebView Page">
      <FramedInput
        accessibilityLabel="WebView Page"
        placeholder="Enter url here"
        value={urlWebviewPage}
        onChangeText={setUrlWebviewPage}
      />
      <MenuButton title="Webview Page" onPress={() => navigateToRoute('webViewPage', { url: address })} />
    </SectionBox>
  );
}

function BirthRegistrationForm() {
  const [birthRegistrationApplicationId, setBirthRegistrationApplicationId] = useState('');
  const applicationId = encodeURIComponent(birthRegistrationApplicationId);
  const address = `${QELDomain}/birth-registration/api/v1/accept-consent?applicationId=${applicationId}`;
  return (
    <SectionBox title="Birth Registration">
      <FramedInput
        testID="birth-reg-app-id-input"
        accessibilityLabel="Birth Registration"
        placeholder="Enter application id here"
        value={birthRegistrationApplicationId}
        onChangeText={setBirthRegistrationApplicationId}
      />
      <MenuButton
        title="Spouse form"
        testID="birth-reg-spouse-form-btn"
        onPress={() => openBirthRegistration(address)}
      />
    </SectionBox>
  );
}

function EventRegistrationForm() {
  const [bookingTransactionId, setBookingTransactionId] = useState(settings.sampleBookingId);
  return (
    <SectionBox>
      <FramedInput
        testID="event-reg-transaction-id-input"
        accessibilityLabel="Booking transaction group id"
        placeholder="Enter booking transaction group id here"
        value={bookingTransactionId}
        onChangeText={setBookingTransactionId}
      />
      <MenuButton
        title="Event Registration Success (From Inbox)"
        testID="event-reg-success"
        onPress={() => navigateToRoute('eventRegistration/successSummary', { id: bookingTransactionId })}
      />
    </SectionBox>
  );
}

/** Forms that open a page with the tester's input. */
export const MenuForms = () => (
  <>
    <WebViewModalForm />
    <WebViewPageForm />
    <BirthRegistrationForm />
    <EventRegistrationForm />
  </>
);

/** Opens a birth registration for the applicant's spouse. */
export function WebSsoForm() {
  const [id, setId] = useState('');
  const address = `${QELDomain}/sso/birth_reg/${encodeURIComponent(id)}`;
  return (
    <>
      <Text.Body theme={Theme.THEME_1}>
        QEL Web SSO Test (must be logged in to L2) - Key in id of birth reg application for which current user is the
        joint applicant/spouse:
      </Text.Body>
      <FramedInput multiline testID="-btn" accessibilityLabel="Application id" value={id} onChangeText={setId} />
      {id !== '' && <MenuButton title="Birth Reg SSO (Spouse)" onPress={() => openBirthRegistration(address)} />}
    </>
  );
}
