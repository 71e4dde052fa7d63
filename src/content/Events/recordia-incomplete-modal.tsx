import { createSelector } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { AppState } from '@/base/store';
import { AlertBox, BarSelector, Text } from '@/design-system';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { ModalComponent } from '@/navigation/helpers/modal-base';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import type { RecordiaPerson } from '@/profile/person-data/recordia-client';
import { RECORDIA_FAQ_URL } from '@/profile/web-addresses';
import { toLocalDate } from '@/shared/date-helpers';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import { activeLanguageSelector } from './events-slice';

const messageKeys: ReadonlyMap<string, string> = new Map([
  ['Name', EventsKeys.messageNameNotFound],
  ['KTWX/XQB', EventsKeys.messageJwdxqbNotFound],
  ['Gender', EventsKeys.messageGenderNotFound],
  ['Date of Birth', EventsKeys.messageDobNotFound],
  ['Postal Code', EventsKeys.messagePostalNotFound],
]);

type Particulars = Pick<RecordiaPerson, 'name' | 'jwdxqb' | 'sex' | 'dob' | 'address'>;

/** What a registration needs and the person record lacks, by the names that the analytics know. */
export function getRecordiaIncompleteField({ name, jwdxqb, sex, dob, address }: Particulars): string[] {
  const needed = {
    Name: name,
    'KTWX/XQB': jwdxqb,
    Gender: sex,
    'Date of Birth': toLocalDate(dob),
    'Postal Code': address?.postal,
  };
  return Object.entries(needed).flatMap(([field, value]) => (value ? [] : field));
}

interface IncompleteFields {
  incompleteFields: readonly string[];
}

/** One message a field, in the same order. */
export const recordiaIncompleteMessageSelector = createSelector(
  [(_state: AppState, { incompleteFields }: IncompleteFields) => incompleteFields, activeLanguageSelector],
  (fields, language) =>
    fields.map((field) => {
      const key = messageKeys.get(field);
      return key ? translateContext(key, language) : field;
    }),
);

export const recordiaIncompleteTranslationSelector = createSelector([activeLanguageSelector], (language) => ({
  labelRecordiaIncomplete: translateContext(EventsKeys.labelRecordiaIncomplete, language),
  bodyRecordiaIncomplete: translateContext(EventsKeys.bodyRecordiaIncomplete, language),
  bodyRecordiaTakeEffect: translateContext(EventsKeys.bodyRecordiaTakeEffect, language),
  messageBookingUserDetailsLink: translateContext(EventsKeys.messageBookingUserDetailsLink, language),
}));

const openFaq = () =>
  navigateToWebView(null, RECORDIA_FAQ_URL, { displaySubtitle: true, screenName: 'external@.edit_recordia_faq' });

function IncompleteData({ incompleteFields }: IncompleteFields) {
  const theme = useAppSelector(getTheme);
  const texts = useAppSelector(recordiaIncompleteTranslationSelector);
  const messages = useAppSelector((state) => recordiaIncompleteMessageSelector(state, { incompleteFields }));
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text.H2 theme={theme} weight="light" style={styles.title} accessibilityRole="header">
        {texts.labelRecordiaIncomplete}
      </Text.H2>
      <Text.Body theme={theme}>{texts.bodyRecordiaIncomplete}</Text.Body>
      <AlertBox theme={theme} type="error" style={styles.fields}>
        {messages.map((message) => (
          <Text.Markup.Body key={message} theme={theme}>
            {message}
          </Text.Markup.Body>
        ))}
      </AlertBox>
      <Text.Body theme={theme} style={styles.notice}>
        {texts.bodyRecordiaTakeEffect}
      </Text.Body>
      <BarSelector
        theme={theme}
        type="slim"
        title={texts.messageBookingUserDetailsLink}
        textStyle="hyperlink"
        accessibilityRole="link"
        onPress={openFaq}
      />
    </ScrollView>
  );
}

/** Opened in `basicModal` when somebody wants to register whose person record lacks something. */
export class RecordiaIncompleteModal extends ModalComponent<IncompleteFields> {
  /** Whoever wanted to register still waits below an overlay. */
  override onModalCancelled(): void {
    LoadingModal.hide();
  }

  override render(): ReactNode {
    return <IncompleteData incompleteFields={this.props.incompleteFields} />;
  }
}

const styles = StyleSheet.create({
  page: { paddingTop: 24, paddingHorizontal: 20, paddingBottom: 24 },
  title: { marginBottom: 16 },
  fields: { marginVertical: 24 },
  notice: { marginBottom: 40 },
});
