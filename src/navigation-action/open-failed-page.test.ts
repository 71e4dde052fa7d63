import { NavigationAction } from '@contracts/core';
import { act } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { QELApiError } from '@/base/async-errors';
import { commonErrorHandler } from '@/shared/requests/common-error-handler';
import { openRoutes, renderScreen, settled } from '@/testing';
import { handleAction } from './handle-action';

it('repeats the load when a link leads to the page below the error page', async () => {
  await renderScreen({}, 'articles');
  const failure = QELApiError.createHttpError(500);
  const load = vi.fn<() => Promise<string>>().mockRejectedValueOnce(failure).mockRejectedValueOnce(failure);
  const answer = commonErrorHandler(load.mockResolvedValue('articles'));
  await settled();
  const openLink = async () => {
    await act(() => handleAction(new NavigationAction({ route: 'articles' })));
    await settled();
  };
  await openLink();
  expect(openRoutes()).toEqual(['CommonStack', 'genericErrorPage']);
  await openLink();
  expect([await answer, openRoutes()]).toEqual(['articles', ['MainBottomTab', 'articles']]);
});
