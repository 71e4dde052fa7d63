import { beforeEach, describe, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { logout } from '@/base/global-actions';
import { injectReducer, store } from '@/base/store';
import { LoadState } from '@/shared/loads/load-state';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { settled } from '@/testing/settled';
import { signInAs, signOut } from '@/testing/sign-in';
import { DigitalServicesReducer, digitalServicesActions, digitalServicesSelectors } from './digital-services-slice';

vi.mock(import('@/base/environment'), async (importOriginal) => ({
  ...(await importOriginal()),
  digitalServicesContentUrl: 'https://documents.example/families',
  digitalServicesAAContentUrl: 'https://documents.example/seniors',
}));

const { fetchAndSetDigitalServicesContent, fetchAndSetRecentAccesses, saveAndFetchRecentAccess } =
  digitalServicesActions;
const recents = () => digitalServicesSelectors.getDigitalServicesRecentAccesses(store.getState()).map((it) => it.title);
const recentState = () => digitalServicesSelectors.getRecentAccessLoadState(store.getState());
const recentAccesses = (title: string) => ({ data: { eserviceRecentAccess: [{ title }] } });

/** Holds all requests back. Returns the functions that answer them, in the order of the requests. */
function holdAnswers() {
  const answers: ((answer: TestAnswer) => void)[] = [];
  answerRequests(() => new Promise((resolve) => answers.push(resolve)));
  return answers;
}

beforeEach(() => injectReducer({ digitalServices: DigitalServicesReducer }));

describe('the directory document', () => {
  const load = (ageGroup: 'SENIOR' | 'OTHERS' | null) => store.dispatch(fetchAndSetDigitalServicesContent(ageGroup));
  const titles = () => digitalServicesSelectors.getKeyMoments(store.getState()).content?.map(({ title }) => title);
  const document = (title: string) => ({ body: { keyMoments: { content: [{ title }] } } });

  it("is loaded for the user's age group, and kept after a failed load", async () => {
    const requests = answerRequests(({ path }) => document(path.endsWith('seniors') ? 'Pension' : 'School'));
    await load('SENIOR');
    expect(titles()).toEqual(['Pension']);
    await load(null);
    expect(titles()).toEqual(['School']);
    expect(digitalServicesSelectors.getDailyLife(store.getState())).toEqual({ loadState: LoadState.DONE });
    expect(requests).toHaveLength(2);

    for (const answer of [{ status: 500 }, { body: '<html>Log in to this network</html>' }]) {
      answerRequests(() => answer);
      await load('OTHERS');
      expect([titles(), digitalServicesSelectors.getContentLoadState(store.getState())]).toEqual([
        ['School'],
        LoadState.ERROR,
      ]);
    }
  });

  it.each([
    ['invalid sections', { keyMoments: null, dailyLife: 'soon' }, undefined],
    ['no cards', { keyMoments: { content: null } }, []],
    ['invalid cards', { keyMoments: { content: [null, { title: {} }, { title: 'School', subTitle: 3 }] } }, ['School']],
  ])('keeps its valid cards if it has %s', async (_, body, expected) => {
    answerRequests(() => ({ body }));
    await load('OTHERS');
    expect(titles()).toEqual(expected);
  });

  it('is not replaced by a late answer to an older request', async () => {
    const answers = holdAnswers();
    const loads = [load('OTHERS'), load('SENIOR')];
    await settled();
    answers[1]?.(document('Pension'));
    answers[0]?.(document('School'));
    await Promise.all(loads);
    expect(titles()).toEqual(['Pension']);
  });
});

describe('the recently used services', () => {
  beforeEach(() => signInAs('parent'));

  it('are reloaded after a service was opened, even if saving it has failed', async () => {
    const requests = answerRequests(({ method }) => (method === 'POST' ? { status: 500 } : recentAccesses('Passport')));
    await store.dispatch(saveAndFetchRecentAccess('u1'));
    await settled();
    expect(requests.map(({ method, body }) => [method, body])).toEqual([
      ['POST', { uuid: 'u1' }],
      ['GET', undefined],
    ]);
    expect([recents(), recentState()]).toEqual([['Passport'], LoadState.DONE]);
  });

  it('open no login above the service if the session has ended', async () => {
    const authenticate = vi.spyOn(authenticator, 'authenticate');
    answerRequests(() => ({ status: 401 }));
    await store.dispatch(saveAndFetchRecentAccess('u1'));
    await settled();
    expect([authenticate.mock.calls.length, recentState()]).toEqual([0, LoadState.ERROR]);
  });

  it('are not requested for guests', async () => {
    await signOut();
    const requests = answerRequests(() => recentAccesses('Passport'));
    await store.dispatch(saveAndFetchRecentAccess('u1'));
    await settled();
    expect([requests, recentState()]).toEqual([[], LoadState.ERROR]);
  });

  it('are never shown to the next user, even if they arrive late', async () => {
    answerRequests(() => recentAccesses('Passport'));
    await store.dispatch(fetchAndSetRecentAccesses());
    const answers = holdAnswers();
    const late = store.dispatch(fetchAndSetRecentAccesses());
    await settled();
    store.dispatch(logout());
    expect(recents()).toEqual([]);
    await signInAs('senior', AuthLevel.L2);
    answers[0]?.(recentAccesses('Family grant'));
    await late;
    expect([recents(), recentState()]).toEqual([[], LoadState.LOADING]);
  });
});
