import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthError, QELApiError } from '@/base/async-errors';
import { commonSelectors } from '@/base/common-slice';
import { store } from '@/base/store';
import { AsyncAction, RetryCondition } from './async-action';

const network = QELApiError.createNetworkError();
const unknownNetwork = QELApiError.createUnknownNetworkError();
const http = QELApiError.createHttpError(500);
const cancelled = QELApiError.createCancelledError();
const notAuthenticated = AuthError.createUserNotAuthorizedError();
const plain = new Error('plain');

const { NONE, ON_CONNECTIVITY_ERRORS, ON_ALL_ERRORS } = RetryCondition;
const NO_CONNECTION = 'No connection found';
const SERVER = 'Server error';

const seesOverlay = () => commonSelectors.loadingOverlay(store.getState());

async function answerAlert(name: string, button: string) {
  await vi.waitFor(() => screen.getByRole('alertdialog', { name }));
  await vi.waitFor(() => expect(seesOverlay()).toBeFalsy());
  fireEvent.click(screen.getByRole('button', { name: button }));
}

beforeEach(() => document.body.replaceChildren());

it.each([
  { error: network, retry: ON_ALL_ERRORS, alert: NO_CONNECTION },
  { error: unknownNetwork, retry: ON_CONNECTIVITY_ERRORS, alert: SERVER },
  { error: http, retry: ON_ALL_ERRORS, alert: SERVER },
  { error: http, retry: undefined, alert: SERVER },
  { error: http, retry: ON_CONNECTIVITY_ERRORS, end: http },
  { error: network, retry: NONE, end: network },
  { error: cancelled, retry: ON_ALL_ERRORS, end: null },
  { error: cancelled, retry: ON_CONNECTIVITY_ERRORS, end: cancelled },
  { error: notAuthenticated, retry: ON_ALL_ERRORS, end: notAuthenticated },
  { error: QELApiError.createHttpError(401), retry: ON_ALL_ERRORS, end: notAuthenticated },
  { error: plain, retry: ON_ALL_ERRORS, end: plain },
])('$error.type under the retry condition $retry', async ({ error, retry, alert, end }) => {
  const outcome = AsyncAction.create(() => Promise.reject(error))
    .options({ retry })
    .execute()
    .catch((failure) => failure);
  if (alert) await answerAlert(alert, 'Cancel');
  expect(await outcome).toEqual(alert ? error : end);
});

it('`executeOrFail` throws an error if a newer request has replaced this one', async () => {
  const overtaken = AsyncAction.create(() => Promise.reject(cancelled));
  await expect(overtaken.executeOrFail()).rejects.toEqual(cancelled);
});

it('returns the result of the retry, and hides the loading overlay during the alerts', async () => {
  const seen: unknown[] = [];
  const results = [network, http];
  const action = AsyncAction.create(async () => {
    seen.push(seesOverlay());
    const error = results.shift();
    if (error) throw error;
    return 'done';
  });
  const outcome = action.options({ showLoadingModal: true }).options({ retry: ON_ALL_ERRORS }).execute();
  for (const alert of [NO_CONNECTION, SERVER]) await answerAlert(alert, 'Try again');
  expect(await outcome).toBe('done');
  expect(seen).toEqual([true, true, true]);
});

it('returns the value for a page only to the last press', async () => {
  const press = (value: string) =>
    AsyncAction.create(async () => value)
      .options({ opensPage: true })
      .execute();
  expect(await Promise.all([press('first'), press('last')])).toEqual([null, 'last']);
});
