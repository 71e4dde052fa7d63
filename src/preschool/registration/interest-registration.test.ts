import { act } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { LocalDate } from '@/base/dates/dates';
import { navigateToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import { currentPage, pressRetry, renderScreen, settled, signInAs } from '@/testing';
import {
  fetchUserParticulars,
  requestSetEnrolmentInfo,
  requestSetSelectedChildKtwx,
  retrieveRegistrationPrerequisite,
} from './interest-registration-loading';
import {
  INITIAL_STATE,
  keepEnrolmentInput,
  interestRegistrationSelectors as registration,
  setUserParticulars,
} from './interest-registration-slice';
import { submitInterestRegistration } from './review/interest-submission';
import {
  asked,
  fillIn,
  fullDay,
  held,
  IVA,
  OSKAR,
  parent,
  registered,
  startRegistrationBackend,
} from './testing/registration-backend';

const page = 'psStartIndicationOfInterestPage';

type Backend = Awaited<ReturnType<typeof startRegistrationBackend>>;
let answers: Backend['answers'];
let requests: Backend['requests'];
const askedPaths = () => requests.map(({ path }) => path.split('/').at(-1));

const state = () => store.getState();
const done = vi.fn();

beforeEach(async () => {
  vi.restoreAllMocks();
  done.mockReset();
  vi.spyOn(console, 'error').mockReturnValue();
  ({ answers, requests } = await startRegistrationBackend());
  await renderScreen({}, page);
});

async function begin(child = OSKAR) {
  await fillIn(child);
  requests.length = 0;
}

it('loads the children, and the centres where they are registered', async () => {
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

  answers.searchByCentreCodes = () => ({ status: 503 });
  await store.dispatch(requestSetSelectedChildKtwx(OSKAR));
  await store.dispatch(requestSetSelectedChildKtwx(IVA));
  const known = registration.getRegisteredCentresDetails(state());
  expect(known.map(({ centreName, centreAddress }) => `${centreName} ${centreAddress}`)).toEqual([
    'Centre OLD -',
    'Centre LOST -',
  ]);
});

it('lists missing person data, and starts no registration', async () => {
  answers.me = () => ({ data: { ...parent, name: '' } });
  await store.dispatch(retrieveRegistrationPrerequisite(true, done));
  await settled();
  expect(currentPage()).toBe('basicModal');
  expect(askedPaths()).toEqual(['me']);
  expect(done).not.toHaveBeenCalled();
});

it.each([
  ['incomplete', { data: { ...parent, name: '' } }],
  ['complete', { data: parent }],
  ['no', { status: 500 }],
])('does nothing on the next page when %s person data arrive late', async (_, answer) => {
  const late = held();
  answers.me = late.answer;
  void store.dispatch(retrieveRegistrationPrerequisite(true, done));
  await settled();
  act(() => navigateToRoute('psBookmarkPage'));
  late.release(answer);
  await settled();
  expect([currentPage(), askedPaths()]).toEqual(['psBookmarkPage', ['me']]);
});

it('keeps the stored data when a load fails, and repeats the load from the error page', async () => {
  await begin();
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
  expect(done).toHaveBeenCalledOnce();
  expect(registration.getSelectedChild(state())).toBeUndefined();
});

it('loads again if the user has left during a slow load, whose late answer then changes nothing', async () => {
  const late = held();
  const answer = answers.registered_preschools!;
  answers.registered_preschools = late.answer;
  void store.dispatch(retrieveRegistrationPrerequisite(false, done));
  await settled();
  act(() => navigateToRoute('psBookmarkPage'));
  await settled();
  answers.registered_preschools = answer;
  await store.dispatch(retrieveRegistrationPrerequisite(false, done));
  expect(done).toHaveBeenCalledOnce();
  await store.dispatch(requestSetSelectedChildKtwx(IVA));
  late.release({ data: [] });
  await settled();
  expect(registration.getSelectedChildKtwx(state())).toBe(IVA);
});

it("keeps a child's answers until another child is selected", async () => {
  await begin();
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

it('deselects the centres that do not accept the child on the new date', async () => {
  await begin();
  await store.dispatch(requestSetEnrolmentInfo({ ...fullDay, enrolmentDate: LocalDate.of(2027, 1, 1) }, done));
  expect(requests).toEqual([]);
  answers.eligibility_v2 = () => ({ data: { centres: [asked('A'), asked('C')] } });
  const later = { ...fullDay, enrolmentDate: LocalDate.of(2027, 2, 1) };
  await store.dispatch(requestSetEnrolmentInfo(later, done));
  expect(requests[0]?.body).toMatchObject({ child: { enrolPeriod: 'Feb 2027', centreCodes: ['A', 'B', 'C'] } });
  expect(registration.getSelectedCentresDetails(state())).toEqual([asked('A')]);
  expect(registration.getBookmarkedCentresDetails(state())).toHaveLength(2);
});

it('drops the kept input of the form once the user goes on with the stored enrolment', async () => {
  await begin();
  store.dispatch(keepEnrolmentInput({ ...fullDay, childCitizenship: 'PR' }));
  await store.dispatch(requestSetEnrolmentInfo(fullDay, done));
  expect(registration.getEnrolmentInput(state())).toEqual(fullDay);
});

it('ignores a late answer about a child who is no longer selected', async () => {
  await begin();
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

it("doesn't replace contact details that the user has typed", async () => {
  await begin();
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

it('registers a child only once, even if the answer to the first attempt is lost', async () => {
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();
  await begin();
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

it('drops the data of the previous user, and their late answers', async () => {
  await begin();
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
