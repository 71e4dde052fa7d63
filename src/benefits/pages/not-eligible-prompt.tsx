import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getExternalScreenName } from '@/base/url-utilities';
import { Button, Text, type Theme } from '@/design-system';
import { inEnglish, useTexts } from '@/i18n/translate';
import { AlertsAndPermissionsKeys, TQXVKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import { TOLLVANE_URL } from '../web-addresses';

interface NotEligiblePromptProps {
  isNeeded: boolean;
  onDismiss: () => void;
  theme?: Theme;
}

/** Tells users without a Tollvane why they have none. Opens again after they have read more on the web. */
export function NotEligiblePrompt({ isNeeded, onDismiss, theme }: NotEligiblePromptProps) {
  const text = useTexts();
  const [promptIsVisible, setPromptIsVisible] = useState(true);
  const handleModalDismissal = () => {
    setPromptIsVisible(false);
    onDismiss();
  };
  const readMore = () => {
    const comeBack = () => setPromptIsVisible(true);
    setPromptIsVisible(false);
    void navigateToWebView(undefined, TOLLVANE_URL, {
      displaySubtitle: true,
      screenName: getExternalScreenName(inEnglish(TQXVKeys.titleBanner)),
      backHandler: comeBack,
      onDismissModal: comeBack,
    });
  };
  return (
    <LoadingAwareCustomAlertModal
      isVisible={isNeeded && promptIsVisible}
      theme={theme}
      backHandler={handleModalDismissal}
    >
      <Text.H4 theme={theme} accessibilityRole="header" style={styles.centred}>
        You do not qualify for the 2022 Tollvane
      </Text.H4>
      <Text.Markup.Body theme={theme} style={[styles.centred, styles.reason]} hyperlinkCallback={readMore}>
        {'Based on the data retrieved, you do not meet the conditions to receive the 2022 Tollvane.\n\n' +
          'For more information, visit the <a>Tollvane website</a>.'}
      </Text.Markup.Body>
      <Button theme={theme} title={text(AlertsAndPermissionsKeys.buttonOk)} onPress={handleModalDismissal} />
    </LoadingAwareCustomAlertModal>
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  reason: { marginVertical: 16 },
});
