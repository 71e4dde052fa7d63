import type { PreschoolServiceModel } from '@contracts/preschool/preschool-enumerations';
import { screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { rootNavigation } from '@/base/navigation-ref';
import { injectReducer, store } from '@/base/store';
import { preschoolScreens } from '@/preschool/preschool-screens';
import { answerRequests, currentPage, leaveAndReturn, press, pressRetry, renderScreen, signInAs } from '@/testing';
import { addBookmark, PreschoolBookmarkSelectors, removeBookmark } from '../bookmark-slice';
import { PreschoolReducer } from '../preschool-slice';
import { BookmarkButton } from './bookmark-button';

const codes = () => PreschoolBookmarkSelectors.getBookmarkCentreCodes(store.getState());
const names = () => screen.queryAllByTestId('place-name').map(({ textContent }) => textContent);
const bookmark = (...centres: string[]) => {
  for (const code of centres) store.dispatch(addBookmark(code));
};
const centre = (centreCode: string, serviceModel: PreschoolServiceModel = 'CC') => ({
  centreCode,
  centreName: `Centre ${centreCode}`,
  address: '5 Lantern Walk,000000',
  serviceModel,
});

beforeEach(async () => {
  injectReducer({ preschool: PreschoolReducer });
  for (const code of codes()) store.dispatch(removeBookmark(code));
  await signInAs('parent');
});

it('restores a removed centre at its old position, even if the list was empty', async () => {
  bookmark('A', 'B');
  await renderScreen(preschoolScreens, 'psBookmarkPage', { initialBookmarkedCentres: [centre('A'), centre('B')] });
  const [first] = screen.getAllByRole('button', { name: 'Delete' });
  first?.click();
  await press('Undo');
  expect([codes(), names()]).toEqual([
    ['B', 'A'],
    ['Centre A', 'Centre B'],
  ]);
  for (const button of screen.getAllByRole('button', { name: 'Delete' })) button.click();
  expect(await vi.waitFor(() => screen.getByText('No centres bookmarked'))).toBeTruthy();
  await press('Undo');
  expect(names()).toEqual(['Centre B']);
});

it.each<[string, [PreschoolServiceModel, PreschoolServiceModel], [boolean, boolean]]>([
  ['kindergartens', ['KN', 'KN'], [true, false]],
  ['centres that take registrations', ['CC', 'DS'], [false, true]],
  ['both', ['KN', 'CC'], [true, true]],
])('offers the right next step for a list of %s', async (_, [one, other], shown) => {
  bookmark('A', 'B');
  await renderScreen(preschoolScreens, 'psBookmarkPage', {
    initialBookmarkedCentres: [centre('A', one), centre('B', other)],
  });
  expect([/register\s+for kindergarten/, 'Proceed to indicate interest'].map((it) => !!screen.queryByText(it))).toEqual(
    shown,
  );
});

it('offers the registration again when the user returns after an outage', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2030-01-01T20:00:00Z') });
  const outage = '2030-01-01T19:00:00Z,2030-01-01T22:00:00Z';
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, PRESCHOOL_INDICATION_OF_INTEREST_DOWNTIME: outage }));
  bookmark('A');
  await renderScreen(preschoolScreens, 'psBookmarkPage', { initialBookmarkedCentres: [centre('A')] });
  const notice = /temporarily unavailable/;
  expect(screen.queryByText(notice)).not.toBeNull();
  vi.setSystemTime(new Date('2030-01-01T23:00:00Z'));
  await leaveAndReturn();
  expect(screen.queryByText(notice)).toBeNull();
  vi.useRealTimers();
});

it('loads the list if a link has opened the page, and offers a retry in two places', async () => {
  bookmark('A', 'gone');
  const answers = [{ status: 500 }, { status: 500 }, { data: [centre('A')] }];
  answerRequests(() => answers.shift() ?? {});
  await renderScreen(preschoolScreens, 'psBookmarkPage');
  expect(currentPage()).toBe('genericErrorPage');
  await pressRetry();
  expect(currentPage()).toBe('genericErrorPage');
  rootNavigation().goBack();
  await press(/Refresh|Retry/);
  expect([currentPage(), names()]).toEqual(['psBookmarkPage', ['Centre A']]);
  expect(screen.getByText('1/10 Centres Bookmarked')).toBeTruthy();
});

it('refuses an eleventh bookmark', async () => {
  bookmark(...'ABCDEFGHIJ');
  await renderScreen({ psResultPage: { component: () => <BookmarkButton centreCode="K" /> } }, 'psResultPage');
  await press('Bookmark');
  expect(screen.getByText('You have reached the maximum number of 10 bookmarked centres.')).toBeTruthy();
  await press('OK');
  expect([codes().length, screen.queryByText(/maximum number/)]).toEqual([10, null]);
});
