import { PreschoolChildCitizenship, PreschoolLevel, PreschoolType } from '@contracts/preschool/preschool-enumerations';
import { fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import { injectReducer, store } from '@/base/store';
import { preschoolScreens } from '@/preschool/preschool-screens';
import { currentPage, pass, press, renderScreen, settled } from '@/testing';
import { PreschoolReducer } from '../preschool-slice';
import { prefilterSelector, resetPreschoolSearch } from '../search-slice';

const { CHILDCARE_CENTRE, KINDERGARTEN } = PreschoolType;
const saved = () => prefilterSelector(store.getState());
/** After a while: buttons take a second press at once for the same. */
const back = async () => {
  rootNavigation().goBack();
  await pass(1000);
};
async function chooseLevel(title: string) {
  fireEvent.click(screen.getByTestId('prefilterLevelDropdownSelector'));
  await settled();
  fireEvent.click(screen.getByTestId(`prefilterLevelDropdownItem-${title}`));
  await press('Next');
}

/** All three questions are answered, and the user is back at the first one. */
beforeEach(async () => {
  vi.useFakeTimers();
  injectReducer({ preschool: PreschoolReducer });
  store.dispatch(resetPreschoolSearch());
  await renderScreen(preschoolScreens, 'psPrefilterLevelPage');
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  await chooseLevel('Pre-Nursery (N1)');
  for (const choice of ['Kindergarten', 'Childcare Centre', 'Next', 'Foreigner', 'Next']) await press(choice);
  expect(currentPage()).toBe('psSearchPage');
  for (let page = 0; page < 3; page += 1) await back();
});

afterEach(() => vi.useRealTimers());

const answers = {
  level: PreschoolLevel.N1,
  types: [KINDERGARTEN, CHILDCARE_CENTRE],
  childCitizenship: PreschoolChildCitizenship.FR,
};

it('keeps later answers when an earlier one stays as it was', async () => {
  await press('Next');
  await press('Next');
  expect([currentPage(), saved()]).toEqual(['psPrefilterCitizenshipPage', answers]);
});

it('forgets the citizenship once the types were touched, and everything for another level', async () => {
  await press('Next');
  await press(/^Childcare Centre/);
  await press(/^Childcare Centre/);
  await press('Next');
  expect(saved()).toEqual({ ...answers, childCitizenship: null });
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  await back();
  await back();
  await chooseLevel('Kindergarten (K1)');
  expect(saved()).toEqual({ level: PreschoolLevel.K1, types: [], childCitizenship: null });
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
});
