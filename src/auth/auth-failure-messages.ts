interface FailureMessage {
  readonly title: string;
  readonly message: string;
}

/** The alerts that a login shows when its consent step fails. */
export interface AuthFailureMessages {
  readonly consentRejectedMessage: FailureMessage;
  /** The identity or the person-data service sent the user back with an error. */
  readonly consentProviderErrorMessage: FailureMessage;
  /** Any other error. */
  readonly consentErrorMessage: FailureMessage;
}

export const DefaultAuthFailureMessages: AuthFailureMessages = {
  consentRejectedMessage: {
    title: 'Consent Required',
    message: 'In order to access the e-service, consent to access your Recordia data is required.',
  },
  consentProviderErrorMessage: {
    title: 'Error',
    message: 'Failed to obtain user information from Recordia. Please try again or contact our support.',
  },
  consentErrorMessage: {
    title: 'Error',
    message: 'Oops, we encountered an error while processing your request. We will look into this as soon as possible.',
  },
};

const withRejection = (title: string, message: string): AuthFailureMessages => ({
  ...DefaultAuthFailureMessages,
  consentRejectedMessage: { title, message },
});

/** For pages that show nothing without a login. */
export const ProtectedPageAuthFailureMessages = withRejection(
  'Consent Not Given',
  'You have not given consent to access your personal data.\nYou will not be allowed to proceed.',
);

const PERMISSION_TITLE = 'We need your permission';

/** For the login that opens the profile. */
export const EntryFailureMessages = withRejection(
  PERMISSION_TITLE,
  'We could not display your profile as you did not give us permission to access your Recordia data.',
);

/** For the profile's button that fetches the latest data. */
export const SyncButtonFailureMessages = withRejection(
  PERMISSION_TITLE,
  'We could not retrieve your latest profile information as you did not give us permission to access your Recordia data.',
);

/** For the profile's finances. */
export const SensitiveFailureMessages = withRejection(
  PERMISSION_TITLE,
  'We could not retrieve your sensitive profile information as you did not give us permission to access your Recordia data.',
);
