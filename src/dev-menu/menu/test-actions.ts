/*
 * Provides the actions that a tester can start by hand: changing stored state, opening pages with
 * sample data, logging in and crashing on purpose. The functions are independent of each other and
 * keep no state of their own. What they change lies in the Redux store, in the storage objects or
 * in the navigation, so its effects outlast the call.
 */
import { ProtectedPageAuthFailureMessages } from '@/auth/auth-failure-messages';
import { authenticator } from '@/auth/authenticator';
import { auventAuthenticationProvider } from '@/auth/auvent-authentication-provider';
import { attempt } from '@/base/attempt';
import { Logger } from '@/base/logger';
import { hasShownQnvModal } from '@/base/preference-item';
import { navigateToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { featureAnnouncementRequests } from '@/feature-announcement/feature-announcements-slice';
import * as crashReporter from '@/platform/crash-reporter';
import {
  interestRegistrationSelectors,
  retrieveChildrenSuccess,
  setSelectedChildKtwx,
} from '@/preschool/registration/interest-registration-slice';
import { tokenStorage } from '@/shared/storage/token-storage';
import { commonSnackbarRef } from '@/shared/widgets/common-snackbar';
import { setDidSendFeedbackAtAction, setEventListingShownCountAction } from '@/user-ratings/user-rating-slice';
import { getDevMenuStateSelector, toggleDevMenu } from '../dev-menu-slice';
import { noaBasic, noRvzContributions, rvzBalances } from './sample-finances';

export const setSecureStorageToken = () =>
  attempt('Storing the token as earlier versions did', () => tokenStorage.setSecureStorageToken());

export const clearHasShownQnvModal = () => attempt('Forgetting the shown modal', () => hasShownQnvModal.clear());

export const login = () => attempt('Login', () => authenticator.authenticate());

/**
 * Passes everything the page shows as route parameters, so neither the store nor a request is
 * involved. The contributions are spread into a new array, which leaves the shared sample list
 * untouched if the receiver changes its own.
 */
export function openSampleFinances(): void {
  const { ra, oa, sa, ma, lastUpdated } = rvzBalances;
  navigateToRoute('financesPage', {
    rvzBalanceDetails: {
      rvzBalances: [
        { color: '#223FA3', title: 'Retirement Account', amount: ra },
        { color: '#A29DFC', title: 'Ordinary Account', amount: oa },
        { color: '#79BD8F', title: 'Special Account', amount: sa },
        { color: '#FFE400', title: 'Quellary Account', amount: ma },
      ],
      lastUpdated,
    },
    rvzContributions: [...noRvzContributions],
    assessableIncome: noaBasic,
  });
}

/**
 * Opens the page after a successful registration. The page needs a registered child, so this creates an invented one if
 * the tester hasn't chosen any.
 */
export function openPreschoolSuccess(): void {
  // Reads the state at the time of the call, so a child that the tester has already chosen is
  // kept.
  if (!interestRegistrationSelectors.getSelectedChild(store.getState())) {
    const child = { birthCertNo: 'sample', name: 'SAMPLE CHILD', dob: new Date() };
    store.dispatch(retrieveChildrenSuccess([child]));
    // The child is put into the store first and then selected by the same birthCertNo, so the
    // selection refers to an entry that was already handed over.
    store.dispatch(setSelectedChildKtwx(child.birthCertNo));
  }
  // Comes last, so that both dispatches have been made before the page opens.
  navigateToRoute('psSuccessfulSubmissionPage');
}

/** Opens only the pages of the login. The app doesn't sign the user in. */
export const testAuventLogin = (): void =>
  auventAuthenticationProvider.launchLoginFlow(
    () => Logger.debug('Auvent OIDC SSO test: login successful'),
    () => Logger.debug('Auvent OIDC SSO test: login failed'),
    ProtectedPageAuthFailureMessages,
  );

/** Tests the handler for uncaught errors. */
export function crashScript(): never {
  Logger.info('Mock Script Crash');
  // Has to precede the throw, as nothing after it in this function would run.
  crashReporter.log('start mocking script crash');
  throw new Error('Mock Crash');
}

/**
 * Hands the crash to the crash reporter instead of throwing, so it doesn't pass through the
 * script's error handling as crashScript does.
 */
export function crashNatively(): void {
  Logger.info('Mock Native Crash');
  crashReporter.log('start mocking native crash');
  crashReporter.crash();
}

export async function loadFeatureAnnouncements(): Promise<void> {
  // The two log lines enclose the request, so that its own output can be found between them.
  Logger.warn('>>> before get feature announcements');
  await attempt('Fetching the feature announcements', () =>
    store.dispatch(featureAnnouncementRequests.getFeatureAnnouncementsRequest()),
  );
  Logger.warn('>>> after get feature announcements');
}

/**
 * Derives the new value from the current state on each call, so calling it twice restores the
 * first state.
 */
export const toggleFloatingButton = () => store.dispatch(toggleDevMenu(!getDevMenuStateSelector(store.getState())));

/**
 * Clears the time of the last feedback as well as the count of shown listings with its second
 * value, so that neither half of the rating state stays behind.
 */
export function resetUserRating(): void {
  store.dispatch(setDidSendFeedbackAtAction(null));
  store.dispatch(setEventListingShownCountAction(0, null));
}

/**
 * Does nothing while the ref is empty, that is, while no snackbar is mounted.
 */
export const showSampleSnackbar = () =>
  commonSnackbarRef.current?.show({
    message: 'Hello Snackbar with button from ref',
    actionLabel: 'Foo',
    onPressAction: () => Logger.debug('On press snackbar action'),
    iconName: 'check',
  });
