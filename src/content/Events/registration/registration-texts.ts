import { createSelector } from '@reduxjs/toolkit';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { activeLanguageSelector } from '../events-slice';

/** The texts of the particulars page. */
export const eventRegistrationUserParticularsTranslationSelector = createSelector(
  [activeLanguageSelector],
  (language) => ({
    userParticularsLabel: translateContext(EventsKeys.labelBookingUserParticulars, language),
    userParticularsMessage: translateContext(EventsKeys.messageBookingUserParticulars, language),
    nameLabel: translateContext(EventsKeys.labelBookingUserName, language),
    ktwxLabel: translateContext(EventsKeys.labelBookingUserKtwx, language),
    postalCodeLabel: translateContext(EventsKeys.labelBookingUserPostalCode, language),
    contactNumberLabel: translateContext(EventsKeys.labelBookingUserContactNumber, language),
    emailLabel: translateContext(EventsKeys.labelBookingUserEmail, language),
    registerButton: translateContext(EventsKeys.eventRegisterButton, language),
    instructionMessage: translateContext(EventsKeys.messageBookingInstruction, language),
  }),
);

/** The texts of the page that lists the person data. */
export const eventRegistrationRecordiaDetailsTranslationSelector = createSelector(
  [activeLanguageSelector],
  (language) => ({
    title: translateContext(EventsKeys.labelBookingUserDetails, language),
    instructionMessage: translateContext(EventsKeys.messageBookingUserDetails, language),
    link: translateContext(EventsKeys.messageBookingUserDetailsLink, language),
    nameLabel: translateContext(EventsKeys.labelBookingUserName, language),
    ktwxLabel: translateContext(EventsKeys.labelBookingUserKtwx, language),
    postalCodeLabel: translateContext(EventsKeys.labelBookingUserInfoPostalCode, language),
    genderLabel: translateContext(EventsKeys.labelBookingUserGender, language),
    dobLabel: translateContext(EventsKeys.labelBookingUserDob, language),
  }),
);
