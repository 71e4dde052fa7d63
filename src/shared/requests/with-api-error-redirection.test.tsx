import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AuthError, QELApiError } from '@/base/async-errors';
import { openRoutes, pressRetry, renderHome, settle } from '../testing/screens';
import { type ApiErrorRedirectionProps, withApiErrorRedirection } from './with-api-error-redirection';

const http = QELApiError.createHttpError(500);

/** Draws a screen that makes its first call while it is being built, and gives what it makes further calls with. */
function show(firstCall: () => Promise<unknown>) {
  let callApi: ApiErrorRedirectionProps['callApiWithErrorRedirection'] | undefined;
  renderHome(
    withApiErrorRedirection(({ callApiWithErrorRedirection }) => {
      if (!callApi) {
        callApi = callApiWithErrorRedirection;
        void callApi(firstCall);
      }
      return null;
    }),
  );
  return (call: () => Promise<unknown>) => callApi?.(call);
}

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));
afterEach(() => vi.restoreAllMocks());

it('makes the first call once the screen is shown, and repeats it from the error page', async () => {
  const call = vi.fn().mockRejectedValueOnce(http).mockResolvedValue(1);
  show(call);
  await settle();
  expect(openRoutes()).toEqual(['home', 'genericErrorPage']);
  await pressRetry();
  expect(openRoutes()).toEqual(['home']);
  expect(call).toHaveBeenCalledTimes(2);
});

it('drops a call made while another runs, and goes on after a failure without a page', async () => {
  let fail = (_error: unknown) => {};
  const callApi = show(
    () =>
      new Promise((_, reject) => {
        fail = reject;
      }),
  );
  await settle();
  const dropped = vi.fn();
  await callApi(dropped);
  fail(AuthError.createUserCancelledError());
  await settle();
  expect([openRoutes(), dropped.mock.calls.length]).toEqual([['home'], 0]);
  const next = vi.fn(async () => 1);
  await callApi(next);
  expect(next).toHaveBeenCalledOnce();
});
