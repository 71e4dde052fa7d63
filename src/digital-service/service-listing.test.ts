import { beforeEach, expect, it, vi } from 'vitest';
import { navigateBack } from '@/base/root-routes';
import { answerRequests } from '@/testing/answer-requests';
import { currentPage, pressRetry, renderScreen } from '@/testing/render-screen';
import { settled } from '@/testing/settled';
import { getServiceBirthReg } from './directory-client';
import { DigitalServiceNavigator, getServiceListing } from './service-listing';

const service = { id: 's1', title: 'Passport' };
const group = {
  id: 'category-4',
  name: 'Travel',
  subGroups: [
    { name: 'Abroad', services: [service] },
    { name: 'Here', services: null },
  ],
};

beforeEach(() => renderScreen({}, 'digitalServiceLandingPage'));

it("opens a category with its sections, in the user's language", async () => {
  const requests = answerRequests(() => ({ data: { eserviceGroup: group } }));
  expect(await getServiceListing('../me')).toEqual({
    id: 'category-4',
    name: 'Travel',
    subGroups: [
      { name: 'Abroad', data: [service] },
      { name: 'Here', data: [] },
    ],
  });
  expect(requests[0]?.address).toMatch(/queryEServiceGroupDetail\/..%2Fme\?languageCode=EN$/);
  await DigitalServiceNavigator.digitalServiceListingPage('category-4', 'Travel', 's1');
  await settled();
  expect(currentPage()).toBe('digitalServiceListingPage');
});

it('opens nothing for an empty category', async () => {
  answerRequests(() => ({ data: { eserviceGroup: { id: '' } } }));
  await DigitalServiceNavigator.digitalServiceListingPage('category-4', 'Travel');
  await settled();
  expect(currentPage()).toBe('digitalServiceLandingPage');
});

it('shows an error page after a failure, and resolves when the user leaves it', async () => {
  answerRequests(() => ({ status: 500 }));
  const ended = vi.fn();
  void DigitalServiceNavigator.digitalServiceListingPage('category-4', 'Travel').then(ended);
  await settled();
  await pressRetry();
  expect([currentPage(), ended.mock.calls.length]).toEqual(['genericErrorPage', 0]);
  navigateBack();
  await settled();
  expect([currentPage(), ended.mock.calls.length]).toEqual(['digitalServiceLandingPage', 1]);
});

it.each([
  [{ data: { eserviceGroup: group } }, { ...service, groupId: 'category-4', groupName: 'Travel' }],
  [{ data: { eserviceGroup: { id: 'category-4' } } }, null],
  [{ status: 500 }, null],
])('reads the birth registration from %j', async (answer, expected) => {
  answerRequests(() => answer);
  expect(await getServiceBirthReg('home')).toEqual(expected);
});
