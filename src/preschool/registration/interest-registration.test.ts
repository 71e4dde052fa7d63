import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { LocalDate } from '@/base/dates/dates';
import { injectReducer, store } from '@/base/store';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import {
  answerRequests,
  currentPage,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  type TestAnswer,
  type TestRequest,
} from '@/testing';
import { people } from '../../../dev-backend/data/people';
import { firstVersionOf } from '../../../dev-backend/person-data/person-records';
import { addBookmark, removeBookmark } from '../preschool-search/bookmark-slice';
import { PreschoolReducer } from '../preschool-search/preschool-slice';
import {
  fetchUserParticulars,
  requestSetEnrolmentInfo,
  requestSetSelectedChildKtwx,
  retrieveRegistrationPrerequisite,
  submitInterestRegistration,
} from './interest-registration-loading';
import {
  INITIAL_STATE,
  interestRegistrationSelectors as registration,
  setSelectedCentres,
  setUserParticulars,
} from './interest-registration-slice';
import type { EnrolmentInfo } from './registration-records';

const IVA = 'T2100001';
const OSKAR = 'T2300002';
const page = 'psStartIndicationOfInterestPage';
const person = firstVersionOf(people()[0]!, false);

const fullDay: EnrolmentInfo = {
  childCitizenship: 'SC',
  preschoolServiceType: 'Full Day',
  preschoolLevel: 'K1',
  enrolmentDate: LocalDate.of(2027, 1, 1),
};
const registered = (code: string) => ({ centreCode: code, centreName: `Centre ${code}` });
const asked = (code: string, eligibility = 'ELIGIBLE') => ({
  ...registered(code),
  centreAddress: '1 Elm Row',
  eligibility,
});

type Answer = TestAnswer | Promise<TestAnswer>;
/** By the last step of the path; a test lays its own over them. */
let answers: Record<string, (request: TestRequest) => Answer>;
let requests: TestRequest[];
const askedPaths = () => requests.map(({ path }) => path.split('/').at(-1));

const state = () => store.getState();
const done = vi.fn();

/** An answer that comes when the test says so. */
function held() {
  let release: (answer: TestAnswer) => void = () => {};
  const promise = new Promise<TestAnswer>((resolve) => {
    release = resolve;
  });
  return { answer: () => promise, release: (answer: TestAnswer) => release(answer) };
}

beforeEach(async () => {
  vi.restoreAllMocks();
  done.mockReset();
  vi.spyOn(console, 'error').mockReturnValue();
  injectReducer({ preschool: PreschoolReducer });
  await signInAs('parent');
  answers = {
    me: () => ({ data: person }),
    registered_preschools: ({ body }) => ({
      data: JSON.stringify(body).includes(IVA) ? [registered('OLD'), registered('LOST')] : [],
    }),
    searchByCentreCodes: () => ({ data: [{ ...registered('OLD'), address: '9 Oak Lane', serviceModel: 'CC' }] }),
    eligibility_v2: () => ({ data: { centres: [asked('A'), asked('B'), asked('C', 'LEVEL_NOT_OFFERED')] } }),
    interest_registration: () => ({ data: {} }),
  };
  requests = answerRequests((request) => answers[request.path.split('/').at(-1) ?? '']?.(request) ?? { status: 404 });
  await renderScreen({}, page);
  for (const code of ['A', 'B', 'C']) {
    store.dispatch(removeBookmark(code));
    store.dispatch(addBookmark(code));
  }
});

/** Up to the page that submits. */
async function fillIn(child = OSKAR) {
  await store.dispatch(retrieveRegistrationPrerequisite());
  await store.dispatch(requestSetSelectedChildKtwx(child));
  await store.dispatch(requestSetEnrolmentInfo(fullDay, done));
  store.dispatch(setSelectedCentres(['B', 'A']));
  await store.dispatch(fetchUserParticulars());
  requests.length = 0;
}

it('begins with the children and the centres that they are registered with', async () => {
  await store.dispatch(retrieveRegistrationPrerequisite(true, done));
  expect(askedPaths()).toEqual(['me', 'registered_preschools', 'registered_preschools']);
  expect(registration.getOrderedChildrenList(state()).map(({ birthCertNo }) => birthCertNo)).toEqual([OSKAR, IVA]);
  expect(registration.getPreviouslyRegisteredCentresMap(state())[IVA]).toHaveLength(2);
  expect(registration.getHasEligibileChildren(state())).toBe(true);
  expect(done).toHaveBeenCalledOnce();

  await store.dispatch(requestSetSelectedChildKtwx(IVA));
  expect(registration.getRegisteredCentresDetails(state())).toEqual([
    { ...registered('OLD'), centreAddress: '9 Oak Lane', eligibility: 'REGISTERED', serviceModel: 'CC' },
    { ...registered('LOST'), centreAddress: '-', eligibility: 'REGISTERED', serviceModel: undefined },
  ]);
});

it('tells what the person data lack, and begins nothing', async () => {
  answers.me = () => ({ data: { ...person, name: '' } });
  await store.dispatch(retrieveRegistrationPrerequisite(true, done));
  await settled();
  expect(currentPage()).toBe('basicModal');
  expect(askedPaths()).toEqual(['me']);
  expect(done).not.toHaveBeenCalled();
});

it('keeps what it has when a load fails, and repeats the load from the error page', async () => {
  await fillIn();
  const before = registration.getInterestRegistration(state());
  const failing = [{ status: 500 }];
  const answer = answers.registered_preschools!;
  answers.registered_preschools = (request) => failing.pop() ?? answer(request);
  void store.dispatch(retrieveRegistrationPrerequisite(false, done));
  void store.dispatch(retrieveRegistrationPrerequisite(false, done));
  await settled();
  expect([currentPage(), askedPaths()]).toEqual(['genericErrorPage', ['registered_preschools']]);
  expect(registration.getInterestRegistration(state())).toBe(before);
  expect(LoadingModal._counter).toBe(0);
  await pressRetry();
  expect(currentPage()).toBe(page);
  expect(done).toHaveBeenCalledTimes(2);
  expect(registration.getSelectedChild(state())).toBeUndefined();
});

it('keeps what was chosen for a child until another one is chosen', async () => {
  await fillIn();
  await store.dispatch(requestSetSelectedChildKtwx(OSKAR, done));
  expect(registration.getSelectedCentres(state())).toEqual(['B', 'A']);
  await store.dispatch(requestSetSelectedChildKtwx(IVA, done));
  expect(registration.getInterestRegistration(state())).toMatchObject({
    selectedChildKtwx: IVA,
    selectedCentres: [],
    bookmarkedCentres: [],
    enrolmentInfo: INITIAL_STATE.enrolmentInfo,
    userParticulars: INITIAL_STATE.userParticulars,
  });
});

it('keeps of the selected centres those that take the child at the new date', async () => {
  await fillIn();
  await store.dispatch(requestSetEnrolmentInfo({ ...fullDay, enrolmentDate: LocalDate.of(2027, 1, 1) }, done));
  expect(requests).toEqual([]);
  answers.eligibility_v2 = () => ({ data: { centres: [asked('A'), asked('C')] } });
  const later = { ...fullDay, enrolmentDate: LocalDate.of(2027, 2, 1) };
  await store.dispatch(requestSetEnrolmentInfo(later, done));
  expect(requests[0]?.body).toMatchObject({ child: { enrolPeriod: 'Feb 2027', centreCodes: ['A', 'B', 'C'] } });
  expect(registration.getSelectedCentresDetails(state())).toEqual([asked('A')]);
  expect(registration.getBookmarkedCentresDetails(state())).toHaveLength(2);
});

it('drops the eligibility of a child that was left meanwhile', async () => {
  await fillIn();
  const late = held();
  answers.eligibility_v2 = late.answer;
  void store.dispatch(requestSetEnrolmentInfo({ ...fullDay, childCitizenship: 'PR' }, done));
  await settled();
  done.mockReset();
  await store.dispatch(requestSetSelectedChildKtwx(IVA));
  late.release({ data: { centres: [asked('A')] } });
  await settled();
  expect(done).not.toHaveBeenCalled();
  expect(registration.getEnrolmentInfo(state())).toBe(INITIAL_STATE.enrolmentInfo);
});

it('keeps what the user has typed over the person data', async () => {
  await fillIn();
  const fresh = registration.getUserParticulars(state());
  expect(fresh).toMatchObject({
    email: 'MAREN.SOLVIK@POST.EXAMPLE',
    mobileNo: '81234567',
    relationshipToChild: 'Mother',
  });
  store.dispatch(setUserParticulars({ ...fresh, email: 'M@POST.EXAMPLE', mobileNo: '' }));
  await store.dispatch(fetchUserParticulars(done));
  expect(registration.getUserParticulars(state())).toEqual({ ...fresh, email: 'M@POST.EXAMPLE' });
});

it('registers once, also when the answer to the first attempt is lost', async () => {
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();
  await fillIn();
  answers.interest_registration = () => {
    throw new Error('lost');
  };
  void store.dispatch(submitInterestRegistration(done));
  void store.dispatch(submitInterestRegistration(done));
  await settled();
  expect([currentPage(), requests.length]).toEqual(['genericErrorPage', 1]);
  expect(requests[0]?.body).toMatchObject({ children: [{ jwdxqb: OSKAR, centreCodes: ['B', 'A'] }] });
  done.mockReset();

  answers.registered_preschools = () => ({ data: [registered('B')] });
  answers.interest_registration = () => ({ data: {} });
  await pressRetry();
  expect(requests.at(-1)?.body).toMatchObject({ children: [{ centreCodes: ['A'] }] });
  expect(done).toHaveBeenCalledOnce();
  expect(logEvent.mock.calls.filter(([name]) => name === 'select_content')).toEqual([
    ['select_content', { content_type: 'preschool_interest_registration_successful', item_id: 'COUNT_2/10' }],
  ]);
});

it('leaves nothing of a user for the next', async () => {
  await fillIn();
  const late = held();
  answers.registered_preschools = late.answer;
  void store.dispatch(retrieveRegistrationPrerequisite(false, done));
  await settled();
  done.mockReset();
  await signInAs('senior');
  late.release({ data: [] });
  await settled();
  expect(registration.getInterestRegistration(state())).toBe(INITIAL_STATE);
  expect(done).not.toHaveBeenCalled();
});
