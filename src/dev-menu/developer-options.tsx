/*
 * Builds a page of buttons that act on the real session, the secure endpoint and the device's
 * storage. The listed actions need no component state, so they are module-level functions in a
 * constant list. The biometric toggle lives in the component because its title follows the current
 * timeout. Asynchronous actions go through one wrapper that catches and logs their failures, so a
 * press leaves no unhandled rejection.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AsyncAuth } from '@/auth/async-auth';
import { authenticator } from '@/auth/authenticator';
import { readAuventSessionCookie } from '@/auth/auvent-session-storage';
import { biometricAuth, INITIAL_BIO_AUTH_INACTIVE_TIMEOUT_MS } from '@/auth/biometric-auth';
import { Logger } from '@/base/logger';
import { onboardedKindoraItem } from '@/base/preference-item';
import { reasonOf } from '@/base/unknown-values';
import { Scrollview, Theme } from '@/design-system';
import { alert } from '@/platform/alerts';
import { clear } from '@/platform/key-value-storage';
import { getPersonData } from '@/profile/person-data/recordia-client';
import { commonSnackbarRef } from '@/shared/widgets/common-snackbar';
import { MenuButton, MenuButtons, type MenuEntry } from './menu/menu-button';

const SHORT_BIO_AUTH_INACTIVE_TIMEOUT_MS = 5000;
const TIMEOUT_DELAY_MS = 5000;

/** Runs an action of this page. A failure is only logged. */
async function warnOfFailure(step: string, run: () => Promise<unknown>): Promise<void> {
  // The `await` is needed: if the promise were just returned, its rejection would bypass the
  // `catch`. Calling `run` in here also covers errors that it throws at once. The wrapper resolves
  // either way, so its callers can't tell a failure from a success.
  try {
    await run();
  } catch (error) {
    Logger.warn(`${step} failed: ${reasonOf(error)}`);
  }
}

const onAccessSecureEndpoint = () =>
  warnOfFailure('Access to the secure endpoint', async () => {
    // Shows a loading modal during the request. The alert tells only that a record came, not what
    // is in it.
    const person = await AsyncAuth.create(getPersonData).options({ showLoadingModal: true }).execute();
    // The result is undefined if the request was cancelled.
    if (person) alert('Secure Endpoint', 'Got result: a person record');
  });

/**
 * The cookie is read first. If that fails, `forceSessionTimeout` is not called and the warning is
 * all that happens.
 */
const onSessionTimeout = () =>
  warnOfFailure('The session time-out', async () => authenticator.forceSessionTimeout(await readAuventSessionCookie()));

/** Still runs if the tester has left the page by then. */
const onSessionTimeoutDelay5Sec = () => setTimeout(onSessionTimeout, TIMEOUT_DELAY_MS);

const onClearAuthentication = () => warnOfFailure('The logout', () => authenticator.logout());

const resetHasOnboardedKindora = () =>
  warnOfFailure('The reset of the onboarding', async () => {
    // Awaited before the message, so the snackbar reports the reset only once it has succeeded.
    // Without a mounted snackbar the message is skipped.
    await onboardedKindoraItem.clear();
    commonSnackbarRef.current?.show({ message: 'hasOnboardedKindora: False' });
  });

/**
 * Created once outside the component, so every render hands over the same array.
 */
const entries: readonly MenuEntry[] = [
  { title: 'Access secure endpoint', testID: 'access-secure-endpoint-btn', onPress: onAccessSecureEndpoint },
  { title: 'Session Timeout (Downgrade to L1)', testID: 'session-timeout-l1-btn', onPress: onSessionTimeout },
  {
    title: 'Session Timeout Delay 5 secs (Downgrade to L1)',
    testID: 'session-timeout-l1-delay-btn',
    onPress: onSessionTimeoutDelay5Sec,
  },
  { title: 'Logout (Downgrade to L0)', testID: 'logout-btn', onPress: onClearAuthentication },
  {
    title: 'Clear device storage (restart afterwards)',
    testID: 'clear-device-storage-btn',
    // `clear` is handed over uncalled, so that it runs inside the wrapper's `try`.
    onPress: () => warnOfFailure('Clearing the storage', clear),
  },
  {
    title: 'Reset hasOnboardedKindora',
    testID: 'reset-hasOnboardedKindora-btn',
    onPress: resetHasOnboardedKindora,
  },
];

/** Lets testers change the session and the data that the device has stored. */
export function DeveloperOptions() {
  // The biometric gate keeps the timeout until the app ends.
  const [timeout, setTimeoutMs] = useState(biometricAuth.biometricInactiveTimeoutMs);
  // Any value other than the initial one counts as short, so the next press restores the initial
  // timeout.
  const isLong = timeout === INITIAL_BIO_AUTH_INACTIVE_TIMEOUT_MS;
  const toggleBioAuthInactiveTimeout = () => {
    const next = isLong ? SHORT_BIO_AUTH_INACTIVE_TIMEOUT_MS : INITIAL_BIO_AUTH_INACTIVE_TIMEOUT_MS;
    // Both calls are needed: this one changes the gate itself, the next one renders the page again
    // with the new title. The `testID` changes too, for example to `set-bio-timeout-5000`.
    biometricAuth.setBiometricInactiveTimeoutMs(next);
    setTimeoutMs(next);
  };
  return (
    <Scrollview theme={Theme.THEME_1} contentContainerStyle={styles.page}>
      <MenuButtons entries={entries} />
      <MenuButton
        title={`Toggle biometric inactive timeout: ${isLong ? '15mins' : '5secs'}`}
        testID={`set-bio-timeout-${timeout}`}
        onPress={toggleBioAuthInactiveTimeout}
      />
    </Scrollview>
  );
}

const styles = StyleSheet.create({ page: { gap: 16 } });
