import { act, screen, within } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { setIsBioAuthValid } from '@/auth/biometric-auth-slice';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { rootNavigation } from '@/base/navigation-ref';
import { store } from '@/base/store';
import { answerRequests, currentPage, press, renderScreen, settled, signInAs } from '@/testing';
import { people } from '../../../dev-backend/data/people';
import { personAttributes, sensitiveAttributes } from '../../../dev-backend/person-data/person-records';
import { isEstavianOrPR } from '../display-helpers';
import { connectProfilePages } from '../page-connections';
import { transformV3ToDomain } from '../person-data/recordia-person';
import { getFullProfileDataStateFromAPI, NO_DETAILS } from '../profile-details';
import { profileScreens } from '../profile-screens';

/** The profile details of a person from the local backend. `changes` replaces attributes of the record. */
function detailsOf(key: string, changes: object = {}) {
  const person = people().find((it) => it.key === key);
  if (!person) throw new Error(key);
  const record = { ...personAttributes(person), ...sensitiveAttributes(person), ...changes };
  return getFullProfileDataStateFromAPI(transformV3ToDomain(record)) ?? NO_DETAILS;
}

const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;
const textsOf = (testId: string) => screen.getByTestId(testId).textContent?.replaceAll('\u00a0', ' ') ?? '';

async function openIdentity(key: string, changes?: object) {
  await signInAs(key);
  store.dispatch(setIsBioAuthValid(true));
  const details = detailsOf(key, changes);
  await renderScreen(profileScreens, 'identityPage', {
    ...details,
    isEstavianOrPR: isEstavianOrPR(details.residentialStatus),
  });
}

async function openFinances(key: string, changes?: object) {
  await signInAs(key);
  store.dispatch(setIsBioAuthValid(true));
  await renderScreen(profileScreens, 'financesPage', detailsOf(key, changes));
}

beforeEach(() => {
  store.dispatch(updateConfigCatKeys(defaultConfigCatKeys));
  connectProfilePages({ isDeveloper: () => false });
});

it.each(['identityPage', 'familyPage', 'financesPage', 'employmentPage', 'rvzContributionHistoryPage'] as const)(
  'opens the summary page for a link to %s, because a link contains no details',
  async (page) => {
    await signInAs('parent');
    store.dispatch(setIsBioAuthValid(true));
    answerRequests(() => new Promise(() => {}));
    await renderScreen(profileScreens, page, JSON.parse('{"childRecords": null, "rvzContributions": "all"}'));
    expect(currentPage()).toBe('profileSummaryPage');
  },
);

it('masks the identity number and the passport separately', async () => {
  const value = { value: 'A1234567Z' };
  await openIdentity('parent', { jwdxqb: value, passportnumber: { value: 'P1234567' } });
  expect([isShown('A1234567Z'), isShown('P1234567')]).toEqual([true, true]);
  act(() => within(screen.getByTestId('passport-card')).getByText('Hide').click());
  expect([isShown('A1234567Z'), isShown('P••••567'), isShown('•• ••• ••••')]).toEqual([true, true, true]);
  expect(isShown('Available for renewal')).toBe(true);
  act(() => within(screen.getByTestId('personal-details-card')).getByText('Hide').click());
  expect([isShown('A••••567Z'), isShown('A1234567Z')]).toEqual([true, false]);
});

it('shows no masked date if there is no date', async () => {
  await openIdentity('parent', { passportexpirydate: undefined });
  act(() => within(screen.getByTestId('passport-card')).getByText('Hide').click());
  expect(textsOf('passport-card')).toContain('No information available.');
});

it('shows no passport to foreigners', async () => {
  await openIdentity('foreigner');
  expect(screen.getAllByTestId(/-card$/).map((card) => card.dataset.testid)).toEqual([
    'personal-details-card',
    'contact-card',
  ]);
});

it.each([
  [true, true, true],
  [true, false, false],
  [false, true, false],
])('shows the button for the developer menu (flag: %s, developer: %s): %s', async (flag, isDeveloper, expected) => {
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, DEV_MENU_ACCESS_TOGGLE: flag }));
  connectProfilePages({ isDeveloper: () => isDeveloper });
  await openIdentity('parent');
  expect(isShown('DEV MENU NAV')).toBe(expected);
});

it("lists the user's own children and the sponsored ones separately", async () => {
  await signInAs('parent');
  store.dispatch(setIsBioAuthValid(true));
  const own = detailsOf('parent').children;
  const sponsored = detailsOf('newcomer').children;
  await renderScreen(profileScreens, 'familyPage', { childRecords: [...sponsored, ...own], isEstavianOrPR: true });
  const [first, second] = screen.getAllByTestId('child-records').map(({ textContent }) => textContent);
  expect(first).toMatch(/^Children's birth records.*OSKAR SOLVIK.*Time of birth.*9:45pm.*IVA SOLVIK/);
  expect(second).toMatch(/^Sponsored children.*NameLUMI VASKKTWX/);
  expect(second).not.toContain('Time of birth');

  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');
  await press('Sponsored children');
  expect(isShown(/granted under your sponsorship/)).toBe(true);
  const event = { content_type: 'tooltip', item_id: 'TOOLTIP_SPONSORED_CHILDREN', section: 'SPONSORED_CHILDREN' };
  expect(logEvent).toHaveBeenCalledWith('select_content', event);
  await press('OK');
  expect(isShown(/granted under your sponsorship/)).toBe(false);
});

it('masks the balances and the latest contribution, but not the income', async () => {
  await openFinances('parent');
  expect(textsOf('rvz-balances-card')).toMatch(/\$ 135,671\.15.*\$ 64,120\.75.*\$ 41,300.*\$ 2,220\.50/);
  act(() => within(screen.getByTestId('rvz-balances-card')).getByText('Hide').click());
  expect(textsOf('rvz-balances-card')).not.toMatch(/\$ \d/);
  expect(textsOf('rvz-balances-card')).toContain('LANTERN SOFTWARE WORKS');
  expect(textsOf('income-card')).toContain('$ 72,000');
});

it.each([
  ['a year', { amount: { value: 100 } }],
  ['an amount above zero', { amount: { value: 0 }, yearofassessment: { value: '2024' } }],
])('shows no income without %s', async (_, income) => {
  await openFinances('parent', { 'noa-basic': income });
  expect(screen.queryByTestId('income-card')).toBeNull();
});

it('lists the contributions on a page of their own, and masks them', async () => {
  const history = [
    { month: { value: '2024-02' }, date: { value: '2024-03-03' }, employer: { value: 'A' }, amount: { value: 0.5 } },
    {
      month: { value: '2024-01' },
      date: { value: '2024-02-14' },
      employer: { value: 'B' },
      amount: { value: 1234567 },
    },
  ];
  await openFinances('parent', { rvzcontributions: { history } });
  await press('View contribution history', 'link');
  expect(currentPage()).toBe('rvzContributionHistoryPage');
  const card = () => textsOf('contribution-history-card');
  expect(card()).toContain('For Feb 2024A$ 0.50Credited on 3 Mar 2024For Jan 2024B$ 1,234,567Credited on 14 Feb 2024');
  act(() => within(screen.getByTestId('contribution-history-card')).getByText('Hide').click());
  expect(card()).toContain('A$ •••••••••Credited');
  expect(card()).not.toMatch(/\$ \d/);
});

it('shows an empty history without contributions', async () => {
  await openFinances('senior');
  expect(isShown('Latest contribution')).toBe(false);
  await press('View contribution history', 'link');
  expect(isShown('No contributions found')).toBe(true);
});

it.each([
  ['at once', false],
  ['as soon as the page above them has closed', true],
])('closes the finances after the end of the session: %s', async (_, isCovered) => {
  await openFinances('parent');
  if (isCovered) act(() => rootNavigation().navigate('genericErrorPage'));
  act(() => authenticator.notifyAuthLevelSubscribersWhenChanged(AuthLevel.L1));
  await settled();
  if (isCovered) {
    expect(currentPage()).toBe('genericErrorPage');
    act(() => rootNavigation().goBack());
    await settled();
  }
  expect(currentPage()).toBe('accountPage');
});
