import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, it, vi } from 'vitest';
import { biometricAuth } from '@/auth/biometric-auth';
import { setIsBioAuthValid } from '@/auth/biometric-auth-slice';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { injectReducer, store } from '@/base/store';
import { ProfileReducer } from './profile-slice';
import { ShowOrHideButton } from './show-or-hide-button';

beforeAll(() => injectReducer({ profile: ProfileReducer }));

it.each([
  { isShow: true, isValid: false, asks: false },
  { isShow: false, isValid: true, asks: false },
  { isShow: false, isValid: false, asks: true },
])('opens the biometric prompt only to reveal values behind a closed gate: %j', async ({ isShow, isValid, asks }) => {
  store.dispatch(setIsBioAuthValid(isValid));
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');
  const authenticate = vi.spyOn(biometricAuth, 'authenticate').mockResolvedValue();
  const onClick = vi.fn();
  render(
    <Provider store={store}>
      <ShowOrHideButton isShow={isShow} onClick={onClick} calledIn="PASSPORT" />
    </Provider>,
  );
  fireEvent.click(screen.getByRole('button', { name: isShow ? 'Hide' : 'Show' }));

  const item = { item_id: `PASSPORT_${isShow ? 'HIDE' : 'SHOW'}`, section: 'PASSPORT' };
  expect(logEvent).toHaveBeenCalledWith('select_content', { content_type: 'show_hide_button', ...item });
  expect(authenticate).toHaveBeenCalledTimes(asks ? 1 : 0);
  expect(onClick).toHaveBeenCalledTimes(asks ? 0 : 1);
  if (!asks) return;
  await authenticate.mock.calls[0]?.[0]?.successCallback?.();
  expect(onClick).toHaveBeenCalled();
  expect(store.getState().profile?.biometricAuth.isBioAuthValid).toBe(true);
});
