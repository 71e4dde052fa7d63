import { createSelector } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';
import { toLocalDate } from '@/base/dates/date-helpers';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { AppState } from '@/base/store';
import { Text } from '@/design-system';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { ModalComponent } from '@/navigation/helpers/modal-base';
import type { RecordiaPerson } from '@/profile/person-data/recordia-client';
import { openRecordiaFaq } from '@/profile/recordia-faq';
import { RecordiaIncomplete } from '@/profile/recordia-incomplete';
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

/** Returns the fields that a registration needs and the person data lack, by their names in analytics. */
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

/** One message per field, in the same order. */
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

function IncompleteData({ incompleteFields }: IncompleteFields) {
  const theme = useAppSelector(getTheme);
  const texts = useAppSelector(recordiaIncompleteTranslationSelector);
  const messages = useAppSelector((state) => recordiaIncompleteMessageSelector(state, { incompleteFields }));
  return (
    <RecordiaIncomplete
      title={texts.labelRecordiaIncomplete}
      description={texts.bodyRecordiaIncomplete}
      information={texts.bodyRecordiaTakeEffect}
      linkLabel={texts.messageBookingUserDetailsLink}
      onPressLink={() => openRecordiaFaq({ displaySubtitle: true })}
    >
      {messages.map((message) => (
        <Text.Markup.Body key={message} theme={theme}>
          {message}
        </Text.Markup.Body>
      ))}
    </RecordiaIncomplete>
  );
}

/** Opened in `basicModal` if the user can't register because their person data are incomplete. */
export class RecordiaIncompleteModal extends ModalComponent<IncompleteFields> {
  /** Closes the loading overlay, under which the registration is still waiting. */
  override onModalCancelled(): void {
    LoadingModal.hide();
  }

  override render(): ReactNode {
    return <IncompleteData incompleteFields={this.props.incompleteFields} />;
  }
}
