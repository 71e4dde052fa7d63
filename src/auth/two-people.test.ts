import { PersonDataApiDomain } from '@contracts/login/person-data-api-domain';
import { expect, it, vi } from 'vitest';
import { QELCookieDomain } from '@/base/environment';
import { Logger } from '@/base/logger';
import * as rootRoutes from '@/base/root-routes';
import { StartPageReducer, toggleAnimationFinish } from '@/base/start-page-slice';
import { injectReducer, store } from '@/base/store';
import * as alerts from '@/platform/alerts';
import * as cookies from '@/platform/cookies';
import * as keyValueStorage from '@/platform/key-value-storage';
import * as secureStore from '@/platform/secure-store';
import { loginConnections } from '@/profile/login-connections';
import { getPersonName } from '@/profile/person-data/recordia-client';
import { ProfileReducer } from '@/profile/profile-slice';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { Token, tokenStorage } from '@/shared/storage/token-storage';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import { answerRequests, type TestAnswer, type TestRequest } from '@/testing/answer-requests';
import { pass } from '@/testing/settled';
import { AsyncAuth } from './async-auth';
import { AuthLevel } from './auth-level';
import { AuthResult, FailureType } from './auth-result';
import { authenticator } from './authenticator';
import { connectAuthenticator } from './authenticator-connections';
import type { LoginFailure, LoginSuccess } from './auvent-authentication-provider';
import { ownUserItem } from './own-session';
import { UserAuthField, userAuthStorage } from './user-auth-field';

const ROUNDS = 200;
const STEPS = 8;

let seed = 7;
/** The same sequence of numbers from 0 to 1 in every run, so that a failure can be repeated. */
function random(): number {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed / 2_147_483_647;
}
const oneOf = <T>(things: readonly T[]) => things[Math.floor(random() * things.length)] as T;
/** Mostly much shorter than `longest`, so that many operations overlap. */
const someTime = (longest: number) => longest * random() ** 4;
const pause = (longest: number) => new Promise((resolve) => setTimeout(resolve, someTime(longest)));

/** The longest time that a call of the storage takes. Zero: the call ends at once. */
let storageTime = 0;
let latestCall: Promise<unknown> = Promise.resolve();

/** As on phones, each call takes some time, and waits for the earlier ones. */
function slowDown(storage: object, ...names: string[]): void {
  const calls = storage as Record<string, (...args: unknown[]) => Promise<unknown>>;
  for (const name of names) {
    const call = calls[name] as (typeof calls)[string];
    vi.spyOn(calls, name).mockImplementation((...args) => {
      if (storageTime === 0) return call(...args);
      latestCall = latestCall.then(() => pause(storageTime)).then(() => call(...args));
      return latestCall;
    });
  }
}

type Person = 'Maren' | 'Dario';
let sessions = 0;
const endedSessions = new Set<string>();
const ownerOf = (token = '') => token.split('-')[0] as Person;

const storeCookie = cookies.set;
/** As in the app, the backend's answer stores the new token before the app knows whose it is. */
function openSession(person: Person): Token {
  sessions += 1;
  const token = new Token(`${person}-${sessions}`);
  void storeCookie({ domain: QELCookieDomain, name: 'QELToken', value: token.value });
  return token;
}

async function answer({ path, headers }: TestRequest): Promise<TestAnswer> {
  await pause(1000);
  if (random() < 0.03) throw new Error('No connection');
  const token = String(headers.Authorization).replace('QELToken ', '');
  const person = ownerOf(token);
  if (random() < 0.05) endedSessions.add(token);
  const hasEnded = endedSessions.has(token);
  if (path.includes('check-token')) return { data: { authLevel: hasEnded ? 1 : 2, qelUserId: person } };
  if (hasEnded) return { status: 401 };
  if (path.includes('refresh')) {
    const { value } = openSession(person);
    await pause(100);
    return { data: value };
  }
  return { data: { name: person, jwdxqb: person } };
}

const shownName = () => userProfileSelectors.getUserProfile(store.getState()).recordiaName;
const mixUps: string[] = [];

/** Loads personal data, as many pages do, and checks that it belongs to the person whose name the app shows. */
async function openPage(): Promise<void> {
  const name = await AsyncAuth.create(getPersonName).execute();
  if (name && shownName() && name !== shownName()) mixUps.push(`${shownName()} sees the data of ${name}`);
}

function logInOnWebPage(person: Person): Promise<void> {
  const authResult = AuthResult.createSuccessResult(openSession(person), random() < 0.5);
  return authenticator.onAuthSuccess({ authResult, qelUserId: person, withConsent: false });
}

let isRoundOver = false;
/** Counts how often the app has returned to its start, which closes an open login modal. */
let returnsToStart = 0;

/** Plays the login modal: it opens a session, closes, and then reports the session. */
async function openModal(succeed: LoginSuccess, fail: LoginFailure): Promise<void> {
  const returnsBefore = returnsToStart;
  const isClosed = () => isRoundOver || returnsToStart > returnsBefore;
  let token: Token | undefined;
  const person = oneOf(['Maren', 'Dario', undefined] as const);
  await pause(10_000);
  if (person && !isClosed()) {
    await authenticator.ownSession.openNew(async () => {
      await pause(5000);
      const opened = openSession(person);
      await pause(100);
      if (isClosed()) await authenticator.ownSession.bringBack();
      else token = opened;
    });
  }
  await pause(300);
  // Only a login with consent reads the person data.
  const data = { name: { value: person }, jwdxqb: { value: person } };
  if (token) succeed(token, person, random() < 0.5, new PersonDataApiDomain({ data }));
  else fail(FailureType.FLOW_CANCELLED);
}

/** As in the app, one refresh runs at a time: another one would abort the first. */
let refresh = Promise.resolve();
const refreshSession = () => {
  refresh = refresh.then(() => authenticator.refreshUserSession());
  return refresh;
};

const logins = [
  () => logInOnWebPage('Maren'),
  () => logInOnWebPage('Dario'),
  () => authenticator.authenticate(),
  () => authenticator.authenticateWithConsent(),
];
const otherSteps = [
  openPage,
  refreshSession,
  () => authenticator.fetchAndSaveAuthLevel(),
  () => authenticator.logout(),
];

let unfinished = 0;
function start(step: () => Promise<unknown>): void {
  unfinished += 1;
  void step()
    .catch(() => {})
    .finally(() => (unfinished -= 1));
}

/** The people whose data or session the app holds. */
async function findPeople(): Promise<unknown[]> {
  const traces = [
    ownerOf((await tokenStorage.getToken())?.value),
    await userAuthStorage.getField(UserAuthField.NAME),
    await userAuthStorage.getField(UserAuthField.KTWX),
    await ownUserItem.load(),
    shownName(),
  ];
  return [...new Set(traces.filter(Boolean))];
}

it('never mixes up two people who log in and out on one phone, and never waits forever', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  for (const level of ['debug', 'info', 'warn', 'error'] as const) vi.spyOn(Logger, level).mockReturnValue();
  vi.spyOn(alerts, 'alert').mockImplementation(async (_title, _message, buttons = []) => {
    await pause(10_000);
    oneOf(buttons).onPress?.();
  });
  vi.spyOn(alerts, 'alertAsync').mockImplementation(async () => {
    await pause(10_000);
    return alerts.AlertEvent.POSITIVE;
  });
  for (const reset of ['resetToOnboarding', 'resetToMainBottomTabs'] as const) {
    vi.spyOn(rootRoutes, reset).mockImplementation(() => {
      returnsToStart += 1;
    });
  }
  vi.spyOn(authenticator.authenticationProvider, 'launchLoginFlow').mockImplementation(openModal);
  answerRequests(answer);
  slowDown(cookies, 'set', 'getCookie', 'remove', 'clearAll');
  slowDown(secureStore, 'set', 'get', 'remove');
  slowDown(keyValueStorage, 'setItem', 'getItem', 'removeItem');
  injectReducer({ profile: ProfileReducer, startPage: StartPageReducer });
  store.dispatch(toggleAnimationFinish(true));
  connectAuthenticator({
    ...loginConnections,
    updateUserState: async (person) => {
      await loginConnections.updateUserState(person);
      // If the session has ended again, this page opens another login before the first one is complete.
      await openPage();
    },
  });
  authenticator.subscribeToAuthLevel('profile', authenticator.updateUserProfile);

  for (let round = 1; round <= ROUNDS; round += 1) {
    isRoundOver = false;
    storageTime = oneOf([0, 30, 300]);
    for (let step = 0; step < STEPS; step += 1) {
      start(oneOf(oneOf([logins, otherSteps])));
      await pass(someTime(3000));
    }
    // From here on, nobody logs in any more. Everything that still runs has a minute to end.
    isRoundOver = true;
    const endsWithLogout = random() < 0.5;
    if (endsWithLogout) start(() => authenticator.logout());
    await pass(60_000);
    storageTime = 0;
    const people = await findPeople();
    const { currentAuthLevel: level } = authenticator;
    expect({ round, mixUps, unfinished, isLoading: LoadingModal.getTargetState(), people, level }).toEqual({
      round,
      mixUps: [],
      unfinished: 0,
      isLoading: false,
      people: endsWithLogout ? [] : people.slice(0, 1),
      level: endsWithLogout ? AuthLevel.L0 : level,
    });
  }
});
