import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { authenticator } from '@/auth/authenticator';
import { useAppSelector } from '@/base/hooks';
import { navigateBack } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { benefitsActions } from '@/benefits/benefits-actions';
import { BenefitsReducer } from '@/benefits/benefits-slice';
import { maskKtwx } from '@/profile/profile-helpers';
import { userProfileActions, userProfileSelectors } from '@/profile/user-profile-slice';
import { answerRequests, currentPage, press, renderScreen, settled, signInAs, type TestAnswer } from '@/testing';
import { HomePageReducer } from '../../home-page-slice';
import CustomizeInterestCard from './customize-interest-card';
import { ZelmoraGenerationCard } from './generation-benefit-card';
import { generateNameStringWithWrapping } from './name-wrapping';

const words = (length: number) => 'Maren '.repeat(12).slice(0, length);

it.each([
  [null, ''],
  [words(31), words(31)],
  [`${words(28)} abc`, `${words(28)} \nabc`],
  ['x'.repeat(40), `${'x'.repeat(31)}\n${'x'.repeat(9)}`],
  [`${'x'.repeat(31)} y`, `${'x'.repeat(31)} \ny`],
  [words(70), `${words(30)}\n${words(70).slice(30)}`],
])('splits the name %j into at most two lines', (name, expected) => {
  expect(generateNameStringWithWrapping(name)).toBe(expected);
});

const draw = (Widget: () => React.ReactNode) =>
  renderScreen({ citizenHomepage: { component: Widget } }, 'citizenHomepage');
const update = async (profile: Parameters<typeof userProfileActions.updateProfileWithSideEffects>[0]) => {
  store.dispatch(userProfileActions.updateProfileWithSideEffects(profile));
  await settled();
};

beforeEach(async () => {
  injectReducer({ homePage: HomePageReducer, benefits: BenefitsReducer });
  await signInAs('senior');
});

it('asks for interests until the user has some (checked only in English) or dismisses the card', async () => {
  const isShown = () => screen.queryByRole('progressbar') !== null;
  await update({ interests: [], language: 'ZH' });
  await draw(() => <CustomizeInterestCard userProfile={useAppSelector(userProfileSelectors.getUserProfile)} />);
  await update({ interests: ['HEALTH'] });
  expect(isShown()).toBe(true);
  await update({ language: 'EN' });
  expect(isShown()).toBe(false);
  await update({ interests: [] });
  await press(/choose your interests/);
  expect(currentPage()).toBe('customiseInterestsPage');
  act(navigateBack);
  await press('Dismiss profile setup');
  expect(isShown()).toBe(false);
});

it("shows the senior's full number as soon as it is loaded, without asking for a login", async () => {
  const login = vi.spyOn(authenticator, 'authenticate');
  const load = async (benefits: object) => {
    store.dispatch(benefitsActions.updateBenefitsAndHistory(benefits));
    await settled();
  };
  const address = { block: '3', street: 'OLD HARBOUR ROAD', postal: '090003', country: 'QZ', type: 'LOCAL' };
  const person = { name: 'BENEDEK TARN', jwdxqb: 'S5123456X', dob: '1955-01-02', sex: 'MALE', address };
  const answers: TestAnswer[] = [{ status: 401 }, { data: person }];
  const requests = answerRequests(() => answers.shift() ?? {});
  await draw(() => <ZelmoraGenerationCard />);
  await load({ jorvaneGenerationPackage: {} });
  expect([screen.queryByText('Your cards'), requests]).toEqual([null, []]);

  await load({ zelmoraGenerationPackage: { message: 'Collect your card' } });
  expect(screen.queryByText(maskKtwx(person.jwdxqb))).not.toBeNull();
  expect(login).not.toHaveBeenCalled();
  await load({ zelmoraGenerationPackage: {} });
  expect(screen.queryByText(person.jwdxqb)).not.toBeNull();
  await press('Zelmora Generation card belonging to BENEDEK TARN');
  expect(currentPage()).toBe('zgpBenefits');
});
