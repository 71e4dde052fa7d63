import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { hasShownQnvModal } from '@/base/preference-item';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { currentPage, openRoutes, pass, press, renderScreen, settled, signInAs } from '@/testing';
import { preschoolScreens } from '../preschool-screens';
import { interestRegistrationSelectors as registration } from './interest-registration-slice';
import { interestRegistrationScreens } from './registration-screens';
import {
  asked,
  fillIn,
  fullDay,
  held,
  IVA,
  OSKAR,
  parent,
  registered,
  startRegistrationBackend,
} from './testing/registration-backend';

type Backend = Awaited<ReturnType<typeof startRegistrationBackend>>;
let answers: Backend['answers'];
let requests: Backend['requests'];

beforeEach(async () => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.spyOn(console, 'error').mockReturnValue();
  await hasShownQnvModal.save(true);
  ({ answers, requests } = await startRegistrationBackend());
});

const open = (page: 'psStartIndicationOfInterestPage' | 'psReviewPage' | 'psChildSelectionPage') =>
  renderScreen(interestRegistrationScreens, page);
const START = 'psStartIndicationOfInterestPage';
const begin = () => press('Proceed to indicate interest');

it('shows an alert at every attempt if no child is eligible', async () => {
  const ten = Array.from({ length: 10 }, (_, index) => registered(String(index)));
  answers.registered_preschools = () => ({ data: ten });
  await open(START);
  vi.useFakeTimers();
  for (let times = 0; times < 2; times += 1) {
    // Within a second, another press would count as a double tap.
    await pass(1000);
    await begin();
    screen.getByText('You do not have a child who is eligible to indicate interest for.');
    await press('OK');
    expect(screen.queryByText(/You do not have a child/)).toBeNull();
  }
  expect(currentPage()).toBe(START);
});

it('accepts another press after a failed load', async () => {
  answers.me = () => ({ status: 500 });
  await open(START);
  vi.useFakeTimers();
  await begin();
  expect(currentPage()).toBe('genericErrorPage');
  act(navigateBack);
  answers.me = () => ({ data: parent });
  await begin();
  expect(currentPage()).toBe('psChildSelectionPage');
});

it('refuses a child with ten centres, and keeps the other child selected', async () => {
  const ten = Array.from({ length: 10 }, (_, index) => registered(String(index)));
  answers.registered_preschools = ({ body }) => ({ data: JSON.stringify(body).includes(IVA) ? ten : [] });
  await open(START);
  await begin();
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  await press(/OSKAR/);
  await press(/IVA/);
  screen.getByText('You have already indicated interest in a maximum of 10 centres for this child.');
  await press('OK');
  await press('Next');
  expect(currentPage()).toBe('psEnrolmentInfoPage');
  expect(registration.getSelectedChildKtwx(store.getState())).toBe(OSKAR);
});

it.each([
  'psChildSelectionPage',
  'psEnrolmentInfoPage',
  'psCentresSelectionPage',
  'psPreviousSubmissionPage',
  'psUserParticularsPage',
  'psReviewPage',
  'psSuccessfulSubmissionPage',
] as const)('opens the first page if a link opens %s', async (page) => {
  await renderScreen(interestRegistrationScreens, page);
  expect(currentPage()).toBe(START);
});

it('clears an open page when another user logs in', async () => {
  await fillIn();
  await open('psReviewPage');
  screen.getByText('Submit interest');
  await act(() => signInAs('senior'));
  expect(screen.queryByText(/SOLVIK/)).toBeNull();
});

it('shows invalid person data, and no "Next" button', async () => {
  answers.me = () => ({ data: { ...parent, email: null, address: { ...parent.address, postal: '31' } } });
  await fillIn();
  await renderScreen(interestRegistrationScreens, 'psUserParticularsPage');
  screen.getByText('Email is required.');
  screen.getByText('Enter a valid postal code');
  expect(screen.queryByLabelText('Postal Code')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
});

it.each([
  ['CITIZEN', 'ESTAVIA CITIZEN', true],
  ['ALIEN', '—', false],
])('lists the person data of a %s', async (residentialStatus, nationality, hasPostalCode) => {
  answers.me = () => ({
    data: { ...parent, residentialStatus, nationality: hasPostalCode ? parent.nationality : 'MOON' },
  });
  await fillIn();
  await renderScreen(preschoolScreens, 'psUserParticularsPage');
  expect(Boolean(screen.queryByLabelText('Postal Code'))).toBe(!hasPostalCode);
  await press(/MAREN SOLVIK/);
  expect(currentPage()).toBe('psRecordiaDetailsPage');
  screen.getByText(nationality);
  expect(Boolean(screen.queryByText('310012'))).toBe(hasPostalCode);
});

it('keeps the input of each step for a user who goes back a step and returns', async () => {
  await fillIn();
  await open('psChildSelectionPage');
  vi.useFakeTimers();
  const returnToStep = async () => {
    act(navigateBack);
    // Within a second, another press would count as a double tap.
    await pass(1000);
    await press('Next');
  };
  await press(/OSKAR/);
  await press('Next');
  await press('Preschool Service Type', 'combobox');
  fireEvent.click(screen.getByText('Half Day (Morning)'));
  await returnToStep();
  screen.getByText('HALF DAY (MORNING)');
  expect(registration.getEnrolmentInfo(store.getState())).toEqual(fullDay);
  requests.length = 0;
  await press('Next');
  expect(requests[0]?.body).toMatchObject({ child: { serviceType: 'HALF_DAY_AM' } });

  await press('Centre A', 'checkbox');
  await returnToStep();
  screen.getByText('1 selected');
  expect(requests).toHaveLength(1);

  await press('Next');
  fireEvent.change(screen.getByLabelText('Mobile No.'), { target: { value: '91234567' } });
  await returnToStep();
  screen.getByDisplayValue('91234567');
});

it('saves a corrected address in capitals, and closes the modal', async () => {
  await fillIn();
  await open('psReviewPage');
  await press('Edit your details', 'link');
  const field = screen.getByLabelText('Email');
  fireEvent.change(field, { target: { value: 'maren' } });
  await settled();
  expect(screen.queryByRole('button', { name: 'Save changes' })).toBeNull();
  fireEvent.change(field, { target: { value: 'maren@new.example' } });
  await press('Save changes');
  expect(currentPage()).toBe('psReviewPage');
  screen.getByText('MAREN@NEW.EXAMPLE');
});

it('stays on the review page if the modal is closed before the answer arrives', async () => {
  await fillIn();
  await open('psReviewPage');
  await press("Edit child's information", 'link');
  await press('OK');
  await press('Preschool Service Type', 'combobox');
  fireEvent.click(screen.getByText('Half Day (Morning)'));
  const late = held();
  answers.eligibility_v2 = late.answer;
  await press('Save changes');
  act(navigateBack);
  late.release({ data: { centres: [asked('C')] } });
  await settled();
  expect(currentPage()).toBe('psReviewPage');
  screen.getByText('HALF DAY (MORNING)');
  screen.getByText(/no longer applicable/);
  expect(screen.queryByText('Submit interest')).toBeNull();
});

it('opens the choice of a child from the modal with the centres', async () => {
  await fillIn();
  await open('psChildSelectionPage');
  act(() => navigateToRoute('psReviewPage'));
  await press('Edit selected preschool centres', 'link');
  await press('Change', 'link');
  await press('OK');
  expect(openRoutes()).toEqual(['MainBottomTab', 'psChildSelectionPage']);
});

it('stays open while the registration is sent, and is then replaced by the confirmation', async () => {
  await fillIn();
  await open(START);
  act(() => navigateToRoute('psReviewPage'));
  const late = held();
  answers.interest_registration = late.answer;
  await press('Submit interest');
  act(navigateBack);
  expect(currentPage()).toBe('psReviewPage');
  late.release({ data: {} });
  await settled();
  expect(openRoutes()).toEqual(['MainBottomTab', START, 'psSuccessfulSubmissionPage']);
  const sent = requests.filter(({ path }) => path.endsWith('interest_registration'));
  expect(sent.map(({ body }) => body)).toMatchObject([{ children: [{ jwdxqb: OSKAR, centreCodes: ['B', 'A'] }] }]);

  await press('Indicate interest for another child');
  expect(openRoutes()).toEqual(['MainBottomTab', START, 'psChildSelectionPage']);
});

it('shows the confirmation below a page that the user has opened meanwhile', async () => {
  await fillIn();
  await open(START);
  act(() => navigateToRoute('psReviewPage'));
  const late = held();
  answers.interest_registration = late.answer;
  await press('Submit interest');
  act(() => navigateToRoute('languagePreferencePage'));
  late.release({ data: {} });
  await settled();
  expect(openRoutes()).toEqual(['MainBottomTab', START, 'psSuccessfulSubmissionPage', 'languagePreferencePage']);
});

it.each([
  [['psDisclaimerPage', 'psResultDetailsPage', START], ['citizenHomepage']],
  [
    ['psBookmarkPage', 'psResultDetailsPage', START],
    ['MainBottomTab', 'psBookmarkPage', 'psResultDetailsPage'],
  ],
  [[START], ['citizenHomepage']],
] as const)('"Done" leads from %j back to %j', async (before, after) => {
  await fillIn();
  await renderScreen(interestRegistrationScreens, before[0]);
  for (const page of [...before.slice(1), 'psSuccessfulSubmissionPage'] as const) act(() => navigateToRoute(page));
  await press('Done');
  expect(openRoutes()).toEqual(after);
});

it('removes the pages of the registration before it opens the search', async () => {
  await fillIn();
  await open(START);
  act(() => navigateToRoute('psSuccessfulSubmissionPage'));
  await press('Back to Preschool Search');
  expect(openRoutes()).toEqual(['MainBottomTab', 'psDisclaimerPage']);
});

it('recommends the parenting programme once, if the user stays on the page', async () => {
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();
  await hasShownQnvModal.clear();
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, NESTORA_MODAL: true }));
  await fillIn();
  vi.useFakeTimers();
  await renderScreen(interestRegistrationScreens, 'psSuccessfulSubmissionPage');
  await pass(3000);
  act(() => navigateToRoute('psPreviousSubmissionPage'));
  await pass(6000);
  act(navigateBack);
  await pass(6000);
  expect([screen.queryByText('Visit Nestora'), await hasShownQnvModal.load()]).toEqual([null, undefined]);

  cleanup();
  await renderScreen(interestRegistrationScreens, 'psSuccessfulSubmissionPage');
  await pass(5000);
  expect(await hasShownQnvModal.load()).toBe(true);
  await press('Close modal');
  expect(screen.queryByText('Visit Nestora')).toBeNull();
  expect(logEvent).toHaveBeenLastCalledWith('select_content', {
    content_type: 'nestora_modal',
    item_id: 'close_button',
  });
});
