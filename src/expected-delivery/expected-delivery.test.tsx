import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { LocalDate } from '@/base/dates/dates';
import { isUserProfileSynced } from '@/base/preference-item';
import { store } from '@/base/store';
import { updateProfileWithSideEffects, userProfileSelectors } from '@/profile/user-profile-slice';
import {
  answerRequests,
  currentPage,
  press,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  type TestAnswer,
  TestFrame,
} from '@/testing';
import { EddScreens } from './edd-screens';
import { ExpectedDeliveryCard } from './expected-delivery-card';

const webView = vi.hoisted(() => vi.fn());
vi.mock('@/navigation/helpers/navigate-to-web-view', () => ({ navigateToWebView: webView }));

const due = LocalDate.now().plusMonths(4).toString();
const profile = () => userProfileSelectors.getUserProfile(store.getState());

let bundles: TestAnswer[];
let requests: ReturnType<typeof answerRequests>;
const sent = () => requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);

beforeEach(async () => {
  webView.mockReset();
  await signInAs('parent');
  await isUserProfileSynced.save(true);
  requests = answerRequests(({ path }) =>
    path.endsWith('service-bundle') ? (bundles.shift() ?? { status: 500 }) : { data: {} },
  );
});

it.each([
  [{}, ['Expecting a baby?', 'Let us know when your baby is due\nand receive timely information.']],
  [{ expectedDateString: '05 Mar 2025' }, ['I’m expecting a baby', 'EDD: 05 Mar 2025']],
  [{ title: 'Twins', subtitle: 'Soon', expectedDateString: '05 Mar 2025' }, ['Twins', 'Soon']],
  [{ expectedDateString: '05 Mar 2025', hideTitle: true, hideSubtitle: true }, []],
])('the card shows for %j: %j', (props, texts) => {
  const { container } = render(<ExpectedDeliveryCard hideCaret {...props} />, { wrapper: TestFrame });
  expect(container.textContent).toBe(texts.join(''));
});

it('saves and sends the selected date, and removes it only after a confirmation', async () => {
  store.dispatch(updateProfileWithSideEffects({ expecting: false, expectedDeliveryDate: null }));
  await renderScreen(EddScreens, 'expectedDeliveryPage');
  expect(screen.queryByText('Find out more')).toBeNull();
  await press('When is your baby due?');
  fireEvent.change(screen.getByTestId('datePicker'), { target: { value: due } });
  await press('OK');
  expect(profile()).toMatchObject({ expecting: true, expectedDeliveryDate: due });
  expect(sent().at(-1)).toMatchObject({ preferences: { expecting: true, expectedDeliveryDate: due } });
  expect(screen.getByText('Changes saved')).toBeTruthy();

  await press('clear When is your baby due?');
  await press('Cancel');
  expect(profile().expectedDeliveryDate).toBe(due);
  await press('clear When is your baby due?');
  await press('Ok');
  expect(sent().at(-1)).toMatchObject({ preferences: { expecting: false, expectedDeliveryDate: null } });
  expect(screen.queryByText('Find out more')).toBeNull();
});

const bundle = { id: 'b 1', contentId: 'bundle-1', title: 'Expecting', serviceBundleUrl: 'https://kindora.es/b' };
const failure = { status: 500 };

it.each([
  ['opens the bundle for parents-to-be', [{ data: [{ contentId: 'bundle-0' }, bundle] }], 1],
  ['opens the bundle after a retry', [failure, { data: [bundle] }], 1],
  ['opens nothing without an address', [{ data: [{ ...bundle, serviceBundleUrl: '' }] }], 0],
  ['opens nothing without such a bundle', [{ data: [] }], 0],
])('the banner %s', async (_, answers: TestAnswer[], times) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  bundles = [...answers];
  await renderScreen(EddScreens, 'expectedDeliveryPage');
  await press('Find out more');
  if (currentPage() === 'genericErrorPage') await pressRetry();
  expect(currentPage()).toBe('expectedDeliveryPage');
  expect(webView).toHaveBeenCalledTimes(times);
  if (times > 0) {
    const options = { displaySubtitle: true, screenName: 'external@.service_bundles.b_1' };
    expect(webView).toHaveBeenCalledWith(bundle.title, bundle.serviceBundleUrl, options);
  }
  await settled();
});
