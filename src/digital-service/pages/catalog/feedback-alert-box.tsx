/*
 * Shows a warning box whose translated text contains a link for sending feedback by e-mail. If no
 * mail app can be opened, an alert gives the address instead.
 */
import { KINDORA_CONTACT_EMAIL } from '@/base/environment';
import { AlertBox, Text, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ServicesKeys } from '@/i18n/translation-keys';
import { alert } from '@/platform/alerts';
import { open } from '@/platform/links';

/**
 * Handles the failure itself, because the link's callback discards the promise and a rejection
 * would go unhandled.
 */
async function writeFeedback(): Promise<void> {
  try {
    await open(`mailto:${KINDORA_CONTACT_EMAIL}`);
  } catch {
    alert('Unable to open email app', `Alternatively you can send an email to ${KINDORA_CONTACT_EMAIL}`);
  }
}

/** Asks for feedback on the directory by e-mail. */
export function FeedbackAlertBox({ theme }: { theme?: Theme }) {
  const text = useTranslation(ServicesKeys.feedbackBoxText);
  return (
    <AlertBox type="warning" theme={theme} testID="timedAlertBox">
      <Text.Markup.H5 theme={theme} headingWeight="regular" hyperlinkCallback={() => void writeFeedback()}>
        {text}
      </Text.Markup.H5>
    </AlertBox>
  );
}
