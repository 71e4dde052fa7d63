import { Icons, type Theme, ViewStyles } from '@/design-system';
import { WhatsNext as NextSteps, Outcome } from '@/shared/widgets/outcome';
import type { eventRegistrationSuccessTranslationSelector } from '../registration-result';

export type SuccessTexts = ReturnType<typeof eventRegistrationSuccessTranslationSelector>;

interface BlockProps {
  theme: Theme;
  translation: SuccessTexts;
}

interface TopImageProps extends BlockProps {
  displayUnsuccessfulSessions?: boolean;
}

/** The result of the registration. */
export const TopImage = ({ theme, translation, displayUnsuccessfulSessions = false }: TopImageProps) => (
  <Outcome
    theme={theme}
    picture={displayUnsuccessfulSessions ? Icons.Transaction.Warning : Icons.Transaction.Success}
    title={translation.mainLabel}
    titleSize="H3"
    text={displayUnsuccessfulSessions ? translation.labelPartialSuccessDescription : translation.successMessage}
  />
);

export const WhatsNext = ({ theme, translation }: BlockProps) => (
  <NextSteps
    theme={theme}
    title={translation.whatsNextLabel}
    steps={[
      { title: translation.viewNotificationsLabel, text: translation.manageAndViewLabel },
      { title: translation.checkEmailLabel, text: translation.receiveUpdatesLabel },
    ]}
    style={{ ...ViewStyles.FullWidth, borderBottomWidth: 1 }}
  />
);
