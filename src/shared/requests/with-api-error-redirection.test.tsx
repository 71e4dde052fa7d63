import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AuthError, QELApiError } from '@/base/async-errors';
import { openRoutes, pressRetry, renderScreen } from '@/testing/render-screen';
import { settled } from '@/testing/settled';
import { type ApiErrorRedirectionProps, withApiErrorRedirection } from './with-api-error-redirection';

const http = QELApiError.createHttpError(500);

/** Renders a screen that makes its first call during the first render. Returns a function for further calls. */
async function show(firstCall: () => Promise<unknown>) {
  let callApi: ApiErrorRedirectionProps['callApiWithErrorRedirection'] | undefined;
  const Page = withApiErrorRedirection(({ callApiWithErrorRedirection }) => {
    if (!callApi) {
      callApi = callApiWithErrorRedirection;
      void callApi(firstCall);
    }
    return null;
  });
  await renderScreen({ appStart: { component: Page } }, 'appStart');
  return (call: () => Promise<unknown>) => callApi?.(call);
}

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));
afterEach(() => vi.restoreAllMocks());

it('makes the first call when the screen is shown, and repeats it from the error page', async () => {
  const call = vi.fn().mockRejectedValueOnce(http).mockResolvedValue(1);
  await show(call);
  expect(openRoutes()).toEqual(['appStart', 'genericErrorPage']);
  await pressRetry();
  expect(openRoutes()).toEqual(['appStart']);
  expect(call).toHaveBeenCalledTimes(2);
});

it('ignores a call during another one, and accepts new calls after a failure without an error page', async () => {
  let fail = (_error: unknown) => {};
  const callApi = await show(
    () =>
      new Promise((_, reject) => {
        fail = reject;
      }),
  );
  const dropped = vi.fn();
  await callApi(dropped);
  fail(AuthError.createUserCancelledError());
  await settled();
  expect([openRoutes(), dropped.mock.calls.length]).toEqual([['appStart'], 0]);
  const next = vi.fn(async () => 1);
  await callApi(next);
  expect(next).toHaveBeenCalledOnce();
});
