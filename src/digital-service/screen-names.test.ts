import { afterEach, expect, it, vi } from 'vitest';
import { featureConfig } from '@/config/feature-config';
import { answerRequests } from '@/testing/answer-requests';
import { fetchAndStoreEServiceUuid, getEServiceUUIdStorage, getServiceByContentId } from './eservice-ids';
import { constructEServiceScreenNameId, constructEServiceWebViewScreenName } from './screen-names';

afterEach(() => vi.restoreAllMocks());

function show(directory: boolean, refreshedNames: boolean) {
  const status = directory ? 'SHOW' : 'HIDE';
  const { config } = featureConfig;
  vi.spyOn(featureConfig, 'config', 'get').mockReturnValue({ ...config, DIGITAL_SERVICES: { status } });
  vi.spyOn(featureConfig, 'isScreenNameRefreshEnabled', 'get').mockReturnValue(refreshedNames);
}

const names = (contentId: string) => [
  constructEServiceScreenNameId(contentId),
  constructEServiceWebViewScreenName(contentId, 'Vaccinations'),
];

it("names screens by the service's uuid, or by other names until it is known", async () => {
  show(true, true);
  expect(names('service-29')).toEqual(['.<content.eservices.service-29>', 'service@.Vaccinations']);

  answerRequests(({ path }) =>
    path.endsWith('-28') ? { status: 500 } : { data: { id: `uuid of ${path.slice(-10)}` } },
  );
  await fetchAndStoreEServiceUuid();
  await vi.waitFor(() => expect(Object.keys(getEServiceUUIdStorage())).toHaveLength(9));

  expect(getEServiceUUIdStorage()['service-28']).toBeNull();
  expect(names('service-28')).toEqual(['.<content.eservices.service-28>', 'service@.Vaccinations']);
  const uuid = 'uuid of service-29';
  expect(names('service-29')).toEqual([`.<content.eservices.${uuid}>`, `external@.<content.eservices.${uuid}>`]);
  show(true, false);
  expect(names('service-29')).toEqual(['', `content@.eservices.${uuid}`]);
  show(false, true);
  expect(names('service-29')).toEqual(['', 'service@.Vaccinations']);
});

it('looks up the uuids again after a week, but not at every start', async () => {
  vi.useFakeTimers();
  const requests = answerRequests(({ path }) => ({ data: { id: path } }));
  const startAfter = async (days: number) => {
    vi.setSystemTime(Date.now() + days * 86_400_000);
    await fetchAndStoreEServiceUuid();
    await vi.advanceTimersByTimeAsync(0);
    return requests.length;
  };
  expect([await startAfter(0), await startAfter(6), await startAfter(2)]).toEqual([9, 9, 18]);
  vi.useRealTimers();
});

it("encodes the content id in the request's path", async () => {
  const requests = answerRequests(() => ({ data: {} }));
  await getServiceByContentId('../me?x=1');
  expect(requests[0]?.path).toBe('content/api/v2/queryESeriveByContentID/..%2Fme%3Fx%3D1');
});
