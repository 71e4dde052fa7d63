/*
 * Follows the user from the rating card to the store page or the feedback form, with the real
 * Redux store and prepared answers to requests. `toggles` answers the request for the pages that
 * may show the card, and `feedback` is a queue of answers to submissions. Both are read when a
 * request arrives, so a test can replace them after the common set-up. The outcome is judged by
 * the current page, the stored time, the thanks and whether the card is still there.
 */
import { UserRatingsPages } from '@contracts/analytics/vocabulary';
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { ZonedDateTime } from '@/base/dates/dates';
import { injectReducer, store } from '@/base/store';
import * as storePage from '@/platform/store-page';
import { commonSnackbarRef } from '@/shared/widgets/common-snackbar';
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
import { UserRatingSection } from './user-rating-section';
import {
  setDidSendFeedbackAtAction,
  UserRatingReducer,
  userRatingSelectors,
  ZonedDateTimeTransform,
} from './user-rating-slice';

const page = UserRatingsPages.eventSummaryPage;
const CUT_OFF = '2026-03-05';
/**
 * Gives null instead of throwing, so tests can also check that the card is gone.
 */
const question = () => screen.queryByText('How was your experience using Kindora?');
const sentAt = () => userRatingSelectors.didSendFeedbackAt(store.getState());

let toggles: TestAnswer;
/**
 * Used up in order. Once the queue is empty, submissions succeed.
 */
let feedback: TestAnswer[];
let requests: ReturnType<typeof answerRequests>;
const thanks = vi.fn();

beforeEach(async () => {
  injectReducer({ userRating: UserRatingReducer });
  const flags = { USER_RATINGS_TOGGLE: true, USER_FEEDBACK_IGNORE_BEFORE_DATE: CUT_OFF };
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, ...flags }));
  // The tests share one store, and a time left by an earlier test could hide the card.
  store.dispatch(setDidSendFeedbackAtAction(null));
  toggles = { body: { [page]: true } };
  feedback = [];
  requests = answerRequests(({ path }) => (path.includes('app-rating') ? (feedback.shift() ?? { data: {} }) : toggles));
  // A mock replaces the snackbar, so the tests can count the thanks.
  Object.assign(commonSnackbarRef, { current: { show: thanks } });
  thanks.mockClear();
});
afterEach(() => {
  Object.assign(commonSnackbarRef, { current: null });
});

/** Renders the section on a page of the app, for tests that navigate to other pages. */
async function openHost() {
  await signInAs('parent');
  await renderScreen({ webViewPage: { component: () => <UserRatingSection page={page} /> } }, 'webViewPage');
}

/**
 * Stars are found by their accessibility label, hence '1 star' but '2 stars'.
 */
async function rate(stars: string) {
  await press(stars, 'radio');
  await press('Submit');
}

// The last two cases fall on the same day in UTC, 16:30 and 15:30 on 4 March, yet expect different
// results: the cut-off goes by the date at +08:00.
it.each([
  ['on a page that the document allows', {}, true],
  ['on no page while the flag is off', { isOff: true }, false],
  ['not on other pages', { document: {} }, false],
  ['not if the document is invalid', { document: 'maintenance' }, false],
  ['not without a page name', { page: undefined }, false],
  ['not after feedback on the cut-off day', { feedback: `${CUT_OFF}T00:30+08:00` }, false],
  ['again after feedback on the day before', { feedback: '2026-03-04T23:30+08:00' }, true],
])('shows the card %s', async (_, given: Record<string, unknown>, isShown) => {
  if (given.isOff) store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, USER_RATINGS_TOGGLE: false }));
  if ('document' in given) toggles = { body: given.document };
  if (typeof given.feedback === 'string') {
    store.dispatch(setDidSendFeedbackAtAction(ZonedDateTime.parse(given.feedback)));
  }
  // `in` tells the case that sets `page` to undefined from those that don't mention it.
  render(<UserRatingSection page={'page' in given ? undefined : page} />, { wrapper: TestFrame });
  await settled();
  expect(question() !== null).toBe(isShown);
});

it('opens the store after a good rating, and thanks the user even if that fails', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const open = vi.spyOn(storePage, 'openStorePage').mockRejectedValue(new Error('No store'));
  await openHost();
  await rate('4 stars');
  await press('Rate Us');
  expect([open.mock.calls.length, thanks.mock.calls.length, question()]).toEqual([1, 1, null]);
  // The time is stored although the store page failed to open, so the attempt counts.
  expect(sentAt()).toBeInstanceOf(ZonedDateTime);
});

it('stores nothing after "Not Now"', async () => {
  await openHost();
  await rate('5 stars');
  await press('Not Now');
  // The card is gone even though no time was stored, so it can't depend on the stored time alone.
  expect([thanks.mock.calls.length, sentAt(), question()]).toEqual([1, null, null]);
});

const write = (value: string) =>
  fireEvent.change(screen.getByLabelText('Your opinion matters to us'), { target: { value } });

it('keeps a text that the service rejects, and explains why', async () => {
  await openHost();
  // Status 400 counts as a refusal only together with the "<" in the text below.
  feedback = [{ status: 400 }];
  await rate('1 star');
  write('Too <slow>');
  await press('Submit');
  expect([currentPage(), sentAt()]).toEqual(['basicModalWithMasthead', null]);
  screen.getByText('Remove “<” from your message and send it again.');
  // Any change of the text removes the explanation, even before it is sent again.
  write('Too slow');
  expect(screen.queryByText(/^Remove/)).toBeNull();
});

it('asks for comments after a bad rating, and stores the time only when they have been sent', async () => {
  await openHost();
  // A single failure: the retry finds the queue empty and succeeds.
  feedback = [{ status: 500 }];
  await rate('2 stars');
  expect(currentPage()).toBe('basicModalWithMasthead');
  write('Too slow');
  await press('Submit');
  // Unlike a refused text, a server error leads to the general error page, and nothing is stored
  // or thanked for yet.
  expect([currentPage(), sentAt(), thanks.mock.calls.length]).toEqual(['genericErrorPage', null, 0]);
  await pressRetry();
  expect([currentPage(), thanks.mock.calls.length]).toEqual(['webViewPage', 1]);
  expect(sentAt()).toBeInstanceOf(ZonedDateTime);
  // The last request is the retry, which must still carry the text and score from before the
  // error.
  expect(requests.at(-1)?.body).toMatchObject({
    subject: 'APP_RATING',
    message: 'Too slow',
    name: 'MAREN SOLVIK',
    serviceType: 'QEL_FAMILIES',
    rating: 2,
  });
});

it('restores the time after a restart, and drops an invalid one', () => {
  const time = ZonedDateTime.parse('2026-03-05T10:00+08:00');
  // `in` is a reserved word and needs another name here. Within this test, `write` hides the
  // helper above.
  const { in: write, out: read } = ZonedDateTimeTransform;
  expect(read(write(time, 'didSendFeedbackAt', {}), 'didSendFeedbackAt', {})).toEqual(time);
  // An unreadable time becomes null, the same value as for a user who has sent nothing.
  expect(read('lately', 'didSendFeedbackAt', {})).toBeNull();
});
