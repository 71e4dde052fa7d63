import { screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import { injectReducer, store } from '@/base/store';
import { answerRequests, currentPage, press, renderScreen, settled, signInAs } from '@/testing';
import { craiScreens } from './crai-screens';
import {
  filterSelector,
  prefilterSelector,
  resetCraiSearch,
  searchCraiSuccess,
  updatePrefilter,
} from './crai-search-slice';
import { CraiReducer } from './crai-slice';

const place = { lat: 1.3, lng: 103.8 };
const prefilter = () => prefilterSelector(store.getState()).serviceTypeCodes;

beforeEach(async () => {
  injectReducer({ crai: CraiReducer });
  store.dispatch(resetCraiSearch());
  await signInAs('parent');
});

it('searches within the categories in the order of the taps, until the user leaves', async () => {
  await renderScreen(craiScreens, 'craiCategoriesPage');
  expect(screen.queryByTestId('nextButton')).toBeNull();
  for (const name of ['Pharmacy', 'Healthcare Institution', 'Optical Shop', 'Pharmacy']) await press(name);
  await press('Next');
  expect([currentPage(), prefilter(), filterSelector(store.getState()).serviceTypeCodes]).toEqual([
    'craiSearchPage',
    ['HC', 'OS'],
    ['HC', 'OS'],
  ]);
  rootNavigation().goBack();
  await settled();
  expect(prefilter()).toEqual(['HC', 'OS']);
  rootNavigation().goBack();
  await settled();
  expect(prefilter()).toEqual([]);
});

it.each(['craiResultsPage', 'craiResultsMapViewPage'] as const)(
  '%s opens "page not found" if a link opens it',
  async (route) => {
    await renderScreen(craiScreens, route);
    expect(currentPage()).toBe('pageNotFound');
  },
);

const results = { craiList: [{ institutionCode: 'HC1' }], metadata: { totalResultSize: 1 } };
it.each([
  ['the institutions nearby', 'granted', results, 'craiResultsPage'],
  ['that there is no institution nearby', 'granted', { ...results, craiList: [] }, 'craiNoResultsPage'],
  ['no results without the permission', 'denied', results, 'craiSearchPage'],
])('shows %s after a search around the user', async (_, state, data, page) => {
  const geolocation = {
    getCurrentPosition: (onSuccess: (position: unknown) => void) =>
      onSuccess({ coords: { latitude: place.lat, longitude: place.lng } }),
  };
  for (const [name, value] of Object.entries({ geolocation, permissions: { query: async () => ({ state }) } })) {
    Object.defineProperty(navigator, name, { value, configurable: true });
  }
  const requests = answerRequests(() => ({ data }));
  await renderScreen(craiScreens, 'craiSearchPage');
  await press('Use my current location');
  expect([currentPage(), requests.map(({ body }) => Object(body).location)]).toEqual([
    page,
    state === 'granted' ? [place] : [],
  ]);
});

it('offers the filter again if it leaves no results', async () => {
  const requests = answerRequests(() => ({ data: { craiList: [], metadata: { totalResultSize: 0 } } }));
  store.dispatch(updatePrefilter({ serviceTypeCodes: ['HC'] }));
  const clinic = { institutionCode: 'HC1', institutionName: 'Clinic', institutionAddress: '', postalCode: '310001' };
  store.dispatch(searchCraiSuccess([{ ...clinic, latitude: 1, longitude: 103, serviceTypeCode: 'HC' }], 1, 1, true));
  await renderScreen(craiScreens, 'craiResultsPage', { coordinates: place });
  await press('Filter');
  await press('Pharmacy', 'checkbox');
  await press('Learn more', 'link');
  expect(screen.getAllByText('Category Descriptions')).toHaveLength(1);
  rootNavigation().goBack();
  await press('Apply');
  expect(requests[0]?.body).toMatchObject({ filters: { serviceTypeCodes: ['PH'] }, radius: 2000 });
  await press('Edit filter');
  expect(screen.getByRole('checkbox', { name: 'Pharmacy', checked: true })).toBeTruthy();
  await press('Reset');
  expect(screen.getByRole('checkbox', { name: 'Healthcare Institution', checked: true })).toBeTruthy();
  expect(screen.getByRole('checkbox', { name: 'Pharmacy', checked: false })).toBeTruthy();
  expect(filterSelector(store.getState()).serviceTypeCodes).toEqual(['PH']);
});
