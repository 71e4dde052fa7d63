import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { isUserProfileSynced } from '@/base/preference-item';
import { navigateBack } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { UserInterestReducer, updateUserSelectedInterest } from '@/profile/preferences/user-interest-slice';
import { UserParentingReducer } from '@/profile/preferences/user-parenting-slice';
import { answerRequests, currentPage, press, renderScreen, settled, signInAs } from '@/testing';
import { interestsScreens } from './interests-screens';

it('saves each choice at once, and sends it when the user leaves the page', async () => {
  injectReducer({ userInterest: UserInterestReducer, userParenting: UserParentingReducer });
  await signInAs('parent');
  await isUserProfileSynced.save(true);
  // The backend may have stored this interest without any stage. It must not appear as selected.
  store.dispatch(updateUserSelectedInterest(['FAMILY_AND_COMMUNITY']));
  const requests = answerRequests(() => ({ data: {} }));
  const sent = () => requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  const family = () => screen.getByRole('button', { name: 'Family and Community' }).getAttribute('aria-pressed');

  await renderScreen(interestsScreens, 'customiseInterestsPage');
  expect(family()).toBe('false');
  await press('Housing');
  expect(screen.getByText('Changes saved')).toBeTruthy();
  expect(sent()).toEqual([]);

  await press('Family and Community');
  expect(currentPage()).toBe('developmentStagesPage');
  expect(sent()).toMatchObject([{ preferences: { interests: ['FAMILY_AND_COMMUNITY', 'HOUSING'] } }]);
  await press('Babies', 'checkbox');
  navigateBack();
  await settled();
  expect(family()).toBe('true');
  expect(sent().at(-1)).toMatchObject({ preferences: { parentingMoments: ['BABIES'] } });
});
