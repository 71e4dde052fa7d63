import { PreschoolServiceType } from '@contracts/preschool/preschool-enumerations';
import { LocalDate } from '@/base/dates/dates';
import { injectReducer, store } from '@/base/store';
import { answerRequests, settled, signInAs, type TestAnswer, type TestRequest } from '@/testing';
import { people } from '../../../../dev-backend/data/people';
import { firstVersionOf } from '../../../../dev-backend/person-data/person-records';
import { addBookmark, removeBookmark } from '../../preschool-search/bookmark-slice';
import { PreschoolReducer } from '../../preschool-search/preschool-slice';
import {
  fetchUserParticulars,
  requestSetEnrolmentInfo,
  requestSetSelectedChildKtwx,
  retrieveRegistrationPrerequisite,
} from '../interest-registration-loading';
import { setSelectedCentres } from '../interest-registration-slice';
import type { EnrolmentInfo } from '../registration-records';

/** The parent's elder child, who is already registered at two centres. */
export const IVA = 'T2100001';
export const OSKAR = 'T2300002';
export const parent = firstVersionOf(people()[0]!, false);

export const fullDay: EnrolmentInfo = {
  childCitizenship: 'SC',
  preschoolServiceType: PreschoolServiceType.FULL_DAY,
  preschoolLevel: 'K1',
  enrolmentDate: LocalDate.of(2027, 1, 1),
};
export const registered = (code: string) => ({ centreCode: code, centreName: `Centre ${code}` });
export const asked = (code: string, eligibility = 'ELIGIBLE') => ({
  ...registered(code),
  centreAddress: '1 Elm Row',
  eligibility,
});

type Answer = TestAnswer | Promise<TestAnswer>;

/**
 * Signs in the parent, with three bookmarked centres. The last segment of a request's path selects the answer. Tests
 * can replace single answers.
 */
export async function startRegistrationBackend() {
  injectReducer({ preschool: PreschoolReducer });
  await signInAs('parent');
  const answers: Record<string, (request: TestRequest) => Answer> = {
    me: () => ({ data: parent }),
    registered_preschools: ({ body }) => ({
      data: JSON.stringify(body).includes(IVA) ? [registered('OLD'), registered('LOST')] : [],
    }),
    searchByCentreCodes: () => ({ data: [{ ...registered('OLD'), address: '9 Oak Lane', serviceModel: 'CC' }] }),
    eligibility_v2: () => ({ data: { centres: [asked('A'), asked('B'), asked('C', 'LEVEL_NOT_OFFERED')] } }),
    interest_registration: () => ({ data: {} }),
  };
  const requests = answerRequests(
    (request) => answers[request.path.split('/').at(-1) ?? '']?.(request) ?? { status: 404 },
  );
  for (const code of ['A', 'B', 'C']) {
    store.dispatch(removeBookmark(code));
    store.dispatch(addBookmark(code));
  }
  return { answers, requests };
}

/** An answer that is delayed until the test calls `release`. */
export function held() {
  let release: (answer: TestAnswer) => void = () => {};
  const promise = new Promise<TestAnswer>((resolve) => {
    release = resolve;
  });
  return { answer: () => promise, release: (answer: TestAnswer) => release(answer) };
}

/** Fills in the registration up to the review page. */
export async function fillIn(child = OSKAR): Promise<void> {
  await store.dispatch(retrieveRegistrationPrerequisite());
  await store.dispatch(requestSetSelectedChildKtwx(child));
  await store.dispatch(requestSetEnrolmentInfo(fullDay, () => {}));
  store.dispatch(setSelectedCentres(['B', 'A']));
  await store.dispatch(fetchUserParticulars());
  // The loading overlay stays for a moment. If a test stopped the clock before that, no alert would open any more.
  await settled();
}
