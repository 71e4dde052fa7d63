import { afterEach, beforeEach, vi } from 'vitest';
import { QELApiError } from '@/base/async-errors';
import { login, logout } from '@/base/global-actions';
import { isUserProfileSynced } from '@/base/preference-item';
import { store } from '@/base/store';
import * as alerts from '@/platform/alerts';
import * as cookies from '@/platform/cookies';
import { AuthLevel } from '../auth-level';
import { Authenticator } from '../authenticator';
import { connectAuthenticator, connections } from '../authenticator-connections';
import type { AuventAuthenticationProvider, LoginFailure, LoginSuccess } from '../auvent-authentication-provider';

// Sets up every test of a file that imports this: the test plays the identity service, and the user at alerts.

/** The connections before the app's start has set them. */
export const unconnected = { ...connections };

/** The alerts and the store's logins and logouts, in the order in which they happened. Tests can add more. */
export const steps: string[] = [];

/** These two functions end the open login. */
export let succeed: LoginSuccess;
export let fail: LoginFailure;
export const provider = {
  launchLoginFlow: vi.fn((onSuccess: LoginSuccess, onFailure: LoginFailure) => {
    succeed = onSuccess;
    fail = onFailure;
  }),
  refreshSession: vi.fn<AuventAuthenticationProvider['refreshSession']>(),
  logout: vi.fn<AuventAuthenticationProvider['logout']>(),
};

type Choice = (buttons: alerts.AlertButton[]) => alerts.AlertButton | undefined;
let answerAlert: Choice;
/** `choice` gets the buttons of an alert, and returns the one that the user presses. By default, that is the first. */
export const answerAlertsBy = (choice: Choice): void => {
  answerAlert = choice;
};

export const setToken = (value: string) => cookies.set({ domain: 'localhost', name: 'QELToken', value });
export const createAuthenticator = (authLevel = AuthLevel.L0) => {
  const created = new Authenticator({ authenticationProvider: provider, authLevel });
  created.enterOnboardingPage();
  return created;
};
export const passTime = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

export const http = QELApiError.createHttpError(500);
export const network = QELApiError.createNetworkError();

beforeEach(async () => {
  vi.useFakeTimers();
  await cookies.clearAll();
  localStorage.clear();
  await isUserProfileSynced.clear();
  steps.length = 0;
  vi.clearAllMocks();
  provider.logout.mockResolvedValue();
  Object.assign(connections, unconnected);
  connectAuthenticator({ sameUserLogin: async () => ({ isSameUser: true, person: undefined }) });
  vi.spyOn(store, 'dispatch').mockImplementation((action) => {
    if (login.match(action) || logout.match(action)) steps.push(`${action.type} ${JSON.stringify(action.payload)}`);
    return action;
  });
  answerAlert = ([first]) => first;
  vi.spyOn(alerts, 'alert').mockImplementation((title, message, buttons = []) => {
    steps.push(`${title}: ${message}`);
    void answerAlert(buttons)?.onPress?.();
  });
  vi.spyOn(alerts, 'alertAsync').mockImplementation(async ({ message = '' }) => {
    steps.push(message.includes('different user') ? 'different-user alert' : 'concurrent alert');
    return alerts.AlertEvent.POSITIVE;
  });
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});
