import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { AuthResult, FailureType } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { setIsBioAuthValid } from '@/auth/biometric-auth-slice';
import { ZonedDateTime } from '@/base/dates/dates';
import { store } from '@/base/store';
import * as device from '@/platform/device-authentication';
import { Token } from '@/shared/storage/token-storage';
import { answerRequests, currentPage, press, pressRetry, renderScreen, settled, signInAs } from '@/testing';
import { people } from '../../../dev-backend/data/people';
import { personAttributes, sensitiveAttributes } from '../../../dev-backend/person-data/person-records';
import { profileScreens } from '../profile-screens';
import { resetIsShow, setRecordiaMaintenanceEndDateTimeDisplay } from '../profile-summary-slice';
import { updateProfileWithSideEffects } from '../user-profile-slice';

const persons = new Map(people().map((person) => [person.key, person]));

let user = '';
/** The status codes of the next answers. When the list is empty, requests succeed. */
let troubles: number[] = [];

const requests = answerRequests(({ path }) => {
  const status = troubles.shift();
  const person = persons.get(user);
  if (status || !person) return { status: status ?? 404 };
  if (path.endsWith('info-sensitive')) return { data: { info: sensitiveAttributes(person) } };
  return { data: { personData: personAttributes(person), lastUpdated: '2024-12-31T07:07:00Z' } };
});

const openLogin = vi.spyOn(authenticator, 'authenticateWithConsent');

function loginOf(isSameUser: boolean) {
  const result = AuthResult.createSuccessResult(new Token('new session'));
  result.setIsSameUser(isSameUser);
  return result;
}

async function open(key: string) {
  user = key;
  await signInAs(key);
  await renderScreen(profileScreens, 'profileSummaryPage');
}

const cards = () => screen.queryAllByTestId(/-card$/).map(({ dataset }) => dataset.testid);
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;

beforeEach(() => {
  troubles = [];
  requests.length = 0;
  openLogin.mockReset();
  store.dispatch(setIsBioAuthValid(false));
});

it.each([
  ['parent', ['identity-card', 'lock-card', 'family-card', 'benefits-card']],
  ['foreigner', ['identity-card', 'employment-card', 'family-card']],
])('shows the right cards to the %s', async (key, expected) => {
  await open(key);
  expect(cards()).toEqual(expected);
});

it('reveals the identity number after the biometric prompt, and masks it again', async () => {
  const prompt = vi.spyOn(device, 'authenticate').mockResolvedValue({ success: false, error: 'user_cancel' });
  await open('foreigner');
  const number = personAttributes(persons.get('foreigner')!).jwdxqb.value;
  await press('Show');
  expect(isShown(number)).toBe(false);
  prompt.mockResolvedValue({ success: true });
  await press('Show');
  expect(isShown(number)).toBe(true);
  act(() => void store.dispatch(resetIsShow()));
  expect(isShown(number)).toBe(false);
});

it('loads again from the error page, even after a second failure', async () => {
  troubles = [500, 500];
  await open('foreigner');
  await pressRetry();
  expect(currentPage()).toBe('genericErrorPage');
  await pressRetry();
  expect([currentPage(), cards().length]).toEqual(['profileSummaryPage', 3]);
});

it('opens one login, and the account page if the user declines it', async () => {
  const login = vi
    .spyOn(authenticator, 'authenticate')
    .mockResolvedValue(AuthResult.createFailureResult(FailureType.FLOW_CANCELLED));
  user = 'parent';
  await signInAs('parent', AuthLevel.L1);
  troubles = [401, 401, 401];
  await renderScreen(profileScreens, 'profileSummaryPage');
  expect([currentPage(), login.mock.calls.length]).toEqual(['accountPage', 1]);
});

it('opens the finances after a login with consent, and translates them when the language changes', async () => {
  openLogin.mockResolvedValue(loginOf(true));
  await open('parent');
  await press('Verify');
  expect(currentPage()).toBe('financesPage');
  const card = screen.getByTestId('finances-card');
  expect(card.textContent).toMatch(/\$\s•+.*Ordinary Account/);
  act(() => void store.dispatch(updateProfileWithSideEffects({ language: 'MS' })));
  expect(card.textContent).not.toContain('Ordinary Account');
});

it("shows no data after another user's login", async () => {
  openLogin.mockResolvedValue(loginOf(false));
  await open('parent');
  user = 'senior';
  await press('Verify');
  expect([currentPage(), cards()]).toEqual(['profileSummaryPage', []]);
});

it('keeps its data if the user declines consent, and opens no login during an outage', async () => {
  openLogin.mockResolvedValue(AuthResult.createFailureResult(FailureType.CONSENT_REJECTED));
  await open('parent');
  await press('Refresh');
  expect([openLogin.mock.calls.length, cards().length]).toEqual([1, 4]);

  const now = ZonedDateTime.now();
  const range = `${now.minusHours(1).toOffsetDateTime()},${now.plusHours(1).toOffsetDateTime()}`;
  act(() => void store.dispatch(setRecordiaMaintenanceEndDateTimeDisplay(range, now)));
  await settled();
  expect(cards()).toContain('finances-maintenance-card');
  await press('Refresh');
  expect(openLogin).toHaveBeenCalledOnce();
});
