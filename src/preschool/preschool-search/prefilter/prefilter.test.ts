import { PreschoolChildCitizenship, PreschoolLevel, PreschoolType } from '@contracts/preschool/preschool-enumerations';
import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { injectReducer, store } from '@/base/store';
import { preschoolScreens } from '@/preschool/preschool-screens';
import { currentPage, press, renderScreen, settled } from '@/testing';
import { PreschoolReducer } from '../preschool-slice';
import { prefilterSelector, resetPreschoolSearch, updatePreschoolFilter } from '../search-slice';

/** The user has answered all questions, and has gone back to one of them. */
const answers = {
  level: PreschoolLevel.N1,
  types: [PreschoolType.KINDERGARTEN, PreschoolType.CHILDCARE_CENTRE],
  childCitizenship: PreschoolChildCitizenship.FR,
};
beforeEach(() => {
  injectReducer({ preschool: PreschoolReducer });
  store.dispatch(updatePreschoolFilter(answers));
});

const saved = () => prefilterSelector(store.getState());
const hasNext = () => screen.queryByRole('button', { name: 'Next' }) !== null;

it.each([
  ['the same level', 'Pre-Nursery (N1)', answers, true],
  ['another level', 'Kindergarten (K1)', { level: PreschoolLevel.K1, types: [], childCitizenship: null }, false],
])('keeps the later answers that are still valid for %s', async (_, title, expected, isTypeAnswered) => {
  await renderScreen(preschoolScreens, 'psPrefilterLevelPage');
  expect(hasNext()).toBe(false);
  fireEvent.click(screen.getByTestId('prefilterLevelDropdownSelector'));
  await settled();
  fireEvent.click(screen.getByTestId(`prefilterLevelDropdownItem-${title}`));
  await press('Next');
  expect([currentPage(), saved(), hasNext()]).toEqual(['psPrefilterTypePage', expected, isTypeAnswered]);
});

it.each([
  ['keeps the citizenship when the types were left alone', 0, answers.childCitizenship],
  ['asks for the citizenship again once the types were touched', 2, null],
])('%s', async (_, touches, childCitizenship) => {
  await renderScreen(preschoolScreens, 'psPrefilterTypePage');
  for (let touch = 0; touch < touches; touch += 1) await press(/^Childcare Centre/);
  await press('Next');
  expect([currentPage(), saved()]).toEqual(['psPrefilterCitizenshipPage', { ...answers, childCitizenship }]);
  expect(hasNext()).toBe(childCitizenship !== null);
});

it.each(['psPrefilterTypePage', 'psPrefilterCitizenshipPage', 'psSearchPage'] as const)(
  'opens the first question if a link opens %s',
  async (page) => {
    store.dispatch(resetPreschoolSearch());
    await renderScreen(preschoolScreens, page);
    expect(currentPage()).toBe('psPrefilterLevelPage');
  },
);
