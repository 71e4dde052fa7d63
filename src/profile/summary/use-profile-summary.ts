import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef, useState } from 'react';
import { AsyncAuth } from '@/auth/async-auth';
import {
  type AuthFailureMessages,
  SensitiveFailureMessages,
  SyncButtonFailureMessages,
} from '@/auth/auth-failure-messages';
import type { AuthResult } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { setIsBioAuthValid } from '@/auth/biometric-auth-slice';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { attempt } from '@/base/attempt';
import { useAppDispatch } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import { rememberPage } from '@/base/page-in-view';
import { readFlag } from '@/base/read-flag';
import { navigateToRoute } from '@/base/root-routes';
import type { ParamsOf } from '@/base/route-params';
import type { RouteName } from '@/base/route-table';
import { reasonOf } from '@/base/unknown-values';
import {
  getFullRecordiaPersonWithUpdatedAt,
  getRecordiaPersonWithUpdatedAt,
  type PersonWithUpdatedAt,
} from '../person-data/recordia-client-v2';
import { transformV3ToDomain } from '../person-data/recordia-person';
import {
  getBasicProfileSummaryDataStateFromAPI,
  getFullProfileDataStateFromAPI,
  NO_DETAILS,
  type ProfileDetails,
} from '../profile-details';

interface LoadedPerson extends PersonWithUpdatedAt {
  /** Whether the sensitive data is included, which requires the person's full consent. */
  isFull: boolean;
}

const openAccountPage = () => navigateToRoute('accountPage');

/** Called on every render, because the details contain translated titles. */
function detailsOf({ recordiaPersonV2, updatedAt, isFull }: LoadedPerson): ProfileDetails {
  const read = isFull ? getFullProfileDataStateFromAPI : getBasicProfileSummaryDataStateFromAPI;
  return { ...NO_DETAILS, ...read(recordiaPersonV2, updatedAt) };
}

/** Loads the person with the sensitive data. A login in the app's own modal has already returned both. */
async function fetchFullPerson({ personData }: AuthResult): Promise<PersonWithUpdatedAt | null> {
  if (personData && !readFlag('NEW_CUSTOM_WEBVIEW_LOGIN')) {
    return { recordiaPersonV2: transformV3ToDomain(personData.data), updatedAt: personData.updatedAt };
  }
  return AsyncAuth.create((token) => getFullRecordiaPersonWithUpdatedAt(token, { includeChildren: true }))
    .options({ showLoadingModal: true, useErrorDelegate: false })
    .execute();
}

/** The state and actions of the profile's summary page. With `isUnderMaintenance`, its button refreshes nothing. */
export function useProfileSummary(isUnderMaintenance: boolean) {
  const dispatch = useAppDispatch();
  const [loaded, setLoaded] = useState<LoadedPerson>();
  const page = useRef({ isLoading: false, isLoggingIn: false, disablePress: false }).current;

  async function fetchBasicProfile() {
    // The page also gets the focus when a login or an error page above it closes, while the load is still running.
    if (page.isLoading) return;
    page.isLoading = true;
    const isInView = rememberPage();
    try {
      const person = await AsyncAuth.create((token) => getRecordiaPersonWithUpdatedAt(token, { includeChildren: true }))
        .options({ showLoadingModal: true, useErrorDelegate: false })
        .useCommonErrorHandler({ onBackCallback: openAccountPage })
        .execute();
      if (person) setLoaded({ ...person, isFull: false });
    } catch (error) {
      Logger.warn(`The profile could not be loaded: ${reasonOf(error)}`);
      // The user has declined the login. Without it this page stays empty, and would ask for it again.
      if (isInView() && AsyncAuth.isUserCancelledError(error)) openAccountPage();
    } finally {
      page.isLoading = false;
    }
  }

  const appear = useEffectEvent(() => {
    page.disablePress = false;
    if (!loaded) void fetchBasicProfile();
  });
  useFocusEffect(useCallback(() => appear(), []));

  /** Ignores further taps until this page gets the focus again, so that a double tap opens only one page. */
  function openPage<Name extends RouteName>(name: Name, params?: ParamsOf<Name>) {
    if (page.disablePress) return;
    page.disablePress = true;
    navigateToRoute(name, params);
  }

  /** Asks for consent and loads the full details. Undefined if that fails, or if the user has left the page. */
  async function loadWithConsent(messages: AuthFailureMessages): Promise<ProfileDetails | undefined> {
    const isInView = rememberPage();
    const login = await attempt('The login with consent', () => authenticator.authenticateWithConsent(messages));
    if (!login?.isSuccessful()) return undefined;
    // The page still shows the previous user's data.
    if (!login.isSameUser) setLoaded(undefined);
    // Another user starts on the home page, so don't open anything above it.
    if (login.isSameUser === false) return undefined;
    try {
      const person = isInView() && (await fetchFullPerson(login));
      if (!person || !isInView()) return undefined;
      const full = { ...person, isFull: true };
      const details = detailsOf(full);
      if (login.isSameUser) dispatch(setIsBioAuthValid(true));
      setLoaded(full);
      return details;
    } catch (error) {
      Logger.warn(`The full profile could not be loaded: ${reasonOf(error)}`);
      if (isInView()) rootNavigation().navigate('genericErrorPage', { goBackBeforeRetry: true });
      return undefined;
    }
  }

  async function authenticateWithConsent(messages: AuthFailureMessages) {
    if (page.isLoggingIn) return undefined;
    page.isLoggingIn = true;
    try {
      return await loadWithConsent(messages);
    } finally {
      page.isLoggingIn = false;
    }
  }

  return {
    details: loaded && detailsOf(loaded),
    openPage,
    async onPressSync() {
      const { RESYNC_BUTTON } = GeneralContentType;
      const item = { content_type: RESYNC_BUTTON, item_id: RESYNC_BUTTON };
      AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, item);
      if (!isUnderMaintenance) await authenticateWithConsent(SyncButtonFailureMessages);
    },
    async onPressUnlockFinances() {
      const details = await authenticateWithConsent(SensitiveFailureMessages);
      if (!details?.hasRvzBalance) return;
      const { rvzBalanceDetails, rvzContributions, assessableIncome } = details;
      openPage('financesPage', { rvzBalanceDetails, rvzContributions, assessableIncome });
    },
  };
}
