/*
 * Checks what the recommendation requests send and how they fail, with faked answers in place of
 * the server. One request, for three services, is shared by all the tests. Each test starts with a
 * signed-in parent and with the analytics events in the store.
 */
import type { ExperimentApiDomain } from '@contracts/personalise/experiment';
import { beforeEach, expect, it, vi } from 'vitest';
import { authenticator } from '@/auth/authenticator';
import { AnalyticsEventsReducer, addAnalyticsEvent } from '@/base/analytics/analytics-events-slice';
import { injectReducer, store } from '@/base/store';
import { answerRequests } from '@/testing/answer-requests';
import { signInAs } from '@/testing/sign-in';
import { generateRecommendedServicesRequest, getRecommendedServices, getRecommendedSummaries } from './recommendations';

const inVariant = (variantType: ExperimentApiDomain['variantType']): ExperimentApiDomain => ({
  id: 1,
  experimentType: 'RECOMMENDATION_SYSTEM',
  variantType,
});
const request = generateRecommendedServicesRequest('EN', 3, [], ['Health']);

beforeEach(async () => {
  // `getRecommendedServices` reads this slice from the store, so the reducer has to be there
  // before a test dispatches an event or sends a request.
  injectReducer({ analyticsEvents: AnalyticsEventsReducer });
  await signInAs('parent');
});

// No experiment and the variant `NULL` look the same to the server: the address has no query at
// all.
it.each([
  [undefined, ''],
  [inVariant('NULL'), ''],
  [inVariant('CONTROL'), '?variantType=CONTROL'],
])('sends the variant of the experiment %j', async (experiment, query) => {
  const requests = answerRequests(() => ({ data: { content: [] } }));
  await getRecommendedSummaries(request, experiment);
  expect(new URL(requests[0]?.address ?? '').search).toBe(query);
});

it("requests services with the user's taps and impressions", async () => {
  const requests = answerRequests(() => ({ data: { content: [{ id: 's1', type: 'EService', title: 'Passport' }] } }));
  const event = { itemId: 's9', contentType: 'eservices', timestamp: 5 } as const;
  // Dispatched after the request was generated. The event still reaches the body, because the
  // events are read when the request is sent.
  store.dispatch(addAnalyticsEvent('impression', event));
  const answer = await getRecommendedServices(request, undefined);
  expect(answer?.content).toMatchObject([{ title: 'Passport' }]);
  // The date is compared by its pattern only, as it's the current day.
  expect(requests[0]?.body).toEqual({
    language: 'EN',
    type: ['EService'],
    size: 3,
    targetAudiences: [],
    categories: ['Health'],
    dateStart: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    analyticsEvents: { clicks: [], impressions: [event] },
  });
});

it('opens no login for recommended services', async () => {
  const authenticate = vi.spyOn(authenticator, 'authenticate');
  // A 401 is the answer that would normally lead to a login. Here it has to arrive as an error
  // without a call to `authenticate`.
  answerRequests(() => ({ status: 401 }));
  await expect(getRecommendedServices(request, undefined)).rejects.toBeInstanceOf(Error);
  expect(authenticate).not.toHaveBeenCalled();
});
