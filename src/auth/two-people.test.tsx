import { useEffect } from 'react';
import { expect, it, vi } from 'vitest';
import { ConfigCatKeysReducer, defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { QELDomain } from '@/base/environment';
import { onboardedKindoraItem } from '@/base/preference-item';
import { navigateBack, resetToMainBottomTabs } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { navigateToWebviewModal } from '@/navigation/helpers/navigate-to-web-view';
import { connectWebViews } from '@/navigation/helpers/web-view-connections';
import * as alerts from '@/platform/alerts';
import * as cookies from '@/platform/cookies';
import type { WebViewProps } from '@/platform/web-view';
import { loginConnections } from '@/profile/login-connections';
import { getPersonName } from '@/profile/person-data/recordia-client';
import { ProfileReducer } from '@/profile/profile-slice';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { tokenStorage } from '@/shared/storage/token-storage';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import { answerRequests, type TestAnswer, type TestRequest } from '@/testing/answer-requests';
import { renderScreen } from '@/testing/render-screen';
import { pass } from '@/testing/settled';
import { WebViewModal } from '@/webview/web-view-modal';
import { AsyncAuth } from './async-auth';
import { authenticator } from './authenticator';
import { connectAuthenticator } from './authenticator-connections';
import { openLoginModal } from './login-modal';
import { ownUserItem } from './own-session';
import { UserAuthField, userAuthStorage } from './user-auth-field';

const SESSIONS = 15;
const STEPS = 50;

type Person = 'Maren' | 'Dario';
const identityNumbers = { Maren: 'S1111111D', Dario: 'S2222222F' };

let seed = 7;
/** The same sequence of numbers from 0 to 1 in every run, so that a failure can be repeated. */
function random(): number {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed / 2_147_483_647;
}
const oneOf = <T,>(things: readonly T[]) => things[Math.floor(random() * things.length)] as T;
const pause = (longest: number) => new Promise((resolve) => setTimeout(resolve, random() * longest));

/** The backend's sessions by token. */
const sessions = new Map<string, { person: Person; hasEnded?: boolean }>();

async function openSession(person: Person): Promise<string> {
  const token = `${person}-${sessions.size}`;
  sessions.set(token, { person });
  await cookies.set({ domain: 'localhost', name: 'QELToken', value: token });
  return token;
}

let isNetworkGood = false;

async function answer({ path, headers, body }: TestRequest): Promise<TestAnswer> {
  await pause(2000);
  if (!isNetworkGood && random() < 0.05) throw new Error('No connection');
  if (path.includes('resume-consent')) {
    const { authCode: person } = body as { authCode: Person };
    return { data: { encryptedQELToken: await openSession(person), uuid: person } };
  }
  const session = sessions.get(String(headers.Authorization).replace('QELToken ', ''));
  if (path.includes('check-token')) {
    return { data: { authLevel: session?.hasEnded ? 1 : 2, qelUserId: session?.person } };
  }
  if (!session || session.hasEnded) return { status: 401 };
  if (path.includes('refresh')) return { data: await openSession(session.person) };
  return { data: { name: session.person, jwdxqb: identityNumbers[session.person] } };
}

/** The open web views. */
const pages = new Set<WebViewProps>();
vi.mock('@/platform/web-view', async (original) => ({
  ...(await original<object>()),
  WebView: function WebPage(props: WebViewProps) {
    useEffect(() => {
      pages.add(props);
      return () => void pages.delete(props);
    });
    return null;
  },
}));

/** The pages on which somebody has logged in. */
const usedPages = new WeakSet<object>();

/** Logs in on the page in view. The login modal completes that itself, a web page reports it when it has loaded. */
function logInAs(person: Person): unknown {
  const load = [...pages].at(-1)?.onShouldStartLoadWithRequest;
  if (!load || usedPages.has(load)) return false;
  usedPages.add(load);
  const endOnPage = async () => {
    await pause(1000);
    await openSession(person);
    const event = { url: `${QELDomain}/done`, title: '', loading: false, canGoBack: false, canGoForward: false };
    [...pages].find((page) => page.onShouldStartLoadWithRequest === load)?.onLoadEnd?.(event);
  };
  return load({ url: `${QELDomain}/av/callback?code=${person}` }) && start(endOnPage());
}

/** Presses a button of each open alert. */
const openAlerts: (() => unknown)[] = [];

let running = 0;
function start(operation: Promise<unknown>): void {
  running += 1;
  void operation.catch(() => {}).finally(() => (running -= 1));
}

const isUncovered = () => pages.size + openAlerts.length === 0 && !LoadingModal.getTargetState();

/** Each step returns false if it isn't possible at the moment. */
type Step = () => unknown;

const loginSteps: readonly Step[] = [
  () => isUncovered() && start(authenticator.authenticate()),
  () => isUncovered() && navigateToWebviewModal('Services', `${QELDomain}/services`),
  () => logInAs('Maren'),
  () => logInAs('Dario'),
];

const otherSteps: readonly Step[] = [
  () => start(AsyncAuth.create(getPersonName).options({ showLoadingModal: true }).execute()),
  () => start(AsyncAuth.create(getPersonName).executeInBackground()),
  () => start(authenticator.refreshUserSession()),
  () => isUncovered() && start(authenticator.logout()),
  () => pages.size > 0 && navigateBack(),
  () => openAlerts.length > 0 && openAlerts.pop()?.(),
  () => {
    for (const session of sessions.values()) session.hasEnded = true;
  },
];

const isAtRest = () => isUncovered() && running === 0 && !authenticator.isUserInQuestion;

/** Closes everything that is open, until nothing happens any more. */
async function comeToRest(): Promise<void> {
  for (let turn = 0; turn < 20; turn += 1) {
    await pass(5000);
    if (isAtRest()) return;
    const close = openAlerts.pop() ?? (pages.size > 0 ? navigateBack : undefined);
    close?.();
  }
}

async function peopleKnown(): Promise<unknown[]> {
  const token = await tokenStorage.getToken();
  const people = [
    token && sessions.get(token.value)?.person,
    await userAuthStorage.getField(UserAuthField.NAME),
    await ownUserItem.load(),
    userProfileSelectors.getUserProfile(store.getState()).recordiaName,
  ];
  return [...new Set(people.filter(Boolean))];
}

it('holds the data of one person at most, and never waits forever, when two people use the phone in any order', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(alerts, 'alert').mockImplementation((_title, _message, buttons = []) => {
    openAlerts.push(() => oneOf(buttons).onPress?.());
  });
  vi.spyOn(alerts, 'alertAsync').mockImplementation(
    () => new Promise((resolve) => openAlerts.push(() => resolve(alerts.AlertEvent.POSITIVE))),
  );
  answerRequests(answer);
  injectReducer({ configCatKeys: ConfigCatKeysReducer, profile: ProfileReducer });
  connectAuthenticator({ ...loginConnections, openLoginModal });
  connectWebViews({ WebViewModal });
  authenticator.subscribeToAuthLevel('profile', authenticator.updateUserProfile);
  await renderScreen({}, 'citizenHomepage');

  for (let session = 1; session <= SESSIONS; session += 1) {
    const NEW_CUSTOM_WEBVIEW_LOGIN = session % 2 === 0;
    store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, NEW_CUSTOM_WEBVIEW_LOGIN }));
    resetToMainBottomTabs();
    for (let step = 0; step < STEPS; step += 1) {
      while (oneOf(oneOf([loginSteps, otherSteps]))() === false);
      // A logout clears it. Here, people always finish the onboarding at once.
      await onboardedKindoraItem.save(true);
      await pass(oneOf([0, 10, 300, 1000, 3000]));
    }
    await comeToRest();
    // Notices a login on a web page that was closed before it had loaded.
    isNetworkGood = true;
    start(authenticator.fetchAndSaveAuthLevel());
    await comeToRest();
    isNetworkGood = false;
    const people = await peopleKnown();
    expect({ session, running, isLoading: LoadingModal.getTargetState(), people }).toEqual({
      session,
      running: 0,
      isLoading: false,
      people: people.slice(0, 1),
    });
  }
});
