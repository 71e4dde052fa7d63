import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import { AlertBox, BarSelector, Text, ThemeSelector } from '@/design-system';
import { ModalComponent } from '@/navigation/helpers/modal-base';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { RECORDIA_FAQ_URL } from '@/profile/web-addresses';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import { modalWith } from '../registration-modal';
import type { RecordiaFieldError } from './validate-recordia';

interface RecordiaIncompleteModalProps {
  errors: readonly RecordiaFieldError[];
  title?: string;
  description?: string;
  information?: string;
  linkLabel?: string;
}

const openFaq = () => navigateToWebView(undefined, RECORDIA_FAQ_URL, { screenName: 'external@.edit_recordia_faq' });

function IncompleteData({
  errors,
  title = 'Update your personal data on Recordia',
  description = 'To proceed, we will need you to update your missing details on Recordia: ',
  information = 'Please allow 1 day for changes to take effect before you register for an event. Thank you.',
  linkLabel = 'View Auvent Recordia FAQs',
}: RecordiaIncompleteModalProps) {
  const theme = useAppSelector(getTheme);
  const color = ThemeSelector.getThemeStyle(theme).TextColors.Validation.Error;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text.H2 theme={theme} weight="light" style={styles.title} accessibilityRole="header">
        {title}
      </Text.H2>
      <Text.Body theme={theme}>{description}</Text.Body>
      <AlertBox theme={theme} type="error" style={styles.errors}>
        {errors.map(({ field, message }) => (
          <Text.Body key={field} theme={theme}>
            <Text.Body theme={theme} weight="bold" style={{ color }}>
              {field}
            </Text.Body>
            {` ${message}`}
          </Text.Body>
        ))}
      </AlertBox>
      <Text.Body theme={theme} style={styles.information}>
        {information}
      </Text.Body>
      <BarSelector
        theme={theme}
        type="slim"
        title={linkLabel}
        textStyle="hyperlink"
        accessibilityRole="link"
        onPress={openFaq}
      />
    </ScrollView>
  );
}

/** For somebody who wants to register a child, and whose person data lack something. */
export class RecordiaIncompleteModal extends ModalComponent<RecordiaIncompleteModalProps> {
  override onModalCancelled(): void {
    LoadingModal.hide();
  }

  override render(): ReactNode {
    return <IncompleteData {...this.props} />;
  }
}

export const openRecordiaIncompleteModal = (errors: readonly RecordiaFieldError[]): void =>
  rootNavigation().push(
    'basicModal',
    modalWith(<RecordiaIncompleteModal errors={errors} />, 'recordiaIncompleteModal', 'Recordia'),
  );

const styles = StyleSheet.create({
  page: { paddingTop: 24, paddingHorizontal: 20, paddingBottom: 24 },
  title: { marginBottom: 16 },
  errors: { marginVertical: 24 },
  information: { marginBottom: 40 },
});
