import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import * as device from '@/platform/device-authentication';
import * as host from '@/platform/host';
import { AuthLevel } from './auth-level';
import { AuthResult, FailureType } from './auth-result';
import { authenticator } from './authenticator';
import { BiometricAuth } from './biometric-auth';
import { BiometricAuthBackgroundOverlay } from './biometric-auth-background-overlay';

const prompt = vi.spyOn(device, 'authenticate');
const calls: string[] = [];
const callbacks = {
  successCallback: () => calls.push('success'),
  cancelCallback: () => calls.push('cancel'),
  errorPageOnBackCallback: () => calls.push('back'),
};
let isCovered = false;
let errorPage: { refreshPage: () => Promise<void>; onBackCallback: () => void } | undefined;
let gate: BiometricAuth;

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  calls.length = 0;
  isCovered = false;
  errorPage = undefined;
  gate = new BiometricAuth();
  vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
  vi.spyOn(device, 'enrolledLevel').mockResolvedValue(device.SecurityLevel.SECRET);
  vi.spyOn(host, 'afterInteractions').mockImplementation((run) => {
    run();
    return () => {};
  });
  vi.spyOn(BiometricAuthBackgroundOverlay, 'show').mockImplementation(() => {
    isCovered = true;
  });
  vi.spyOn(BiometricAuthBackgroundOverlay, 'hide').mockImplementation(() => {
    isCovered = false;
  });
  vi.spyOn(BiometricAuthBackgroundOverlay, 'showModal').mockImplementation(() => {});
  vi.spyOn(rootNavigation(), 'navigate').mockImplementation((name, params) => {
    if (name === 'genericErrorPage')
      errorPage = Object.assign({ refreshPage: vi.fn(), onBackCallback: vi.fn() }, params);
  });
  prompt.mockReset();
});

afterEach(() => void vi.useRealTimers());

it.each([
  ['app_cancel', 'cancel'],
  ['user_cancel', 'cancel'],
  ['system_cancel', 'cancel'],
  ['lockout', 'cancel'],
  ['timeout', 'cancel'],
  ['user_fallback', 'cancel'],
  ['passcode_not_set', 'cancel'],
  ['authentication_failed', 'cancel'],
  ['not_available', 'error page'],
  ['no_space', 'error page'],
  ['unable_to_process', 'error page'],
  ['unknown', 'error page'],
  ['invalid_context', 'error page'],
  ['not_enrolled', 'error page'],
] as const)('ends the prompt after the error %s with: %s, and always removes the cover', async (error, way) => {
  prompt.mockResolvedValueOnce({ success: false, error }).mockResolvedValueOnce({ success: true });
  await gate.authenticate(callbacks);
  expect({ calls, isCovered, hasErrorPage: Boolean(errorPage), isAuthenticating: gate.isAuthenticating }).toEqual({
    calls: way === 'cancel' ? ['cancel'] : [],
    isCovered: false,
    hasErrorPage: way === 'error page',
    isAuthenticating: false,
  });
  await errorPage?.refreshPage();
  errorPage?.onBackCallback();
  expect(calls).toEqual(way === 'cancel' ? ['cancel'] : ['success', 'back']);
});

it('opens no second prompt during the first one, nor within two seconds of a success', async () => {
  let confirm = () => {};
  prompt.mockImplementation(() => new Promise((resolve) => (confirm = () => resolve({ success: true }))));
  const first = gate.authenticate(callbacks);
  await vi.advanceTimersByTimeAsync(5000);
  await gate.authenticate(callbacks);
  expect(calls).toEqual([]);
  confirm();
  await first;
  await vi.advanceTimersByTimeAsync(1500);
  await gate.authenticate(callbacks);
  expect(calls).toEqual(['success', 'success']);
  expect(prompt).toHaveBeenCalledOnce();
  const putClockBack = () => vi.setSystemTime(Date.now() - 3_600_000);
  for (const pass of [() => vi.advanceTimersByTimeAsync(1000), putClockBack]) {
    await pass();
    const next = gate.authenticate(callbacks);
    await vi.advanceTimersByTimeAsync(0);
    confirm();
    await next;
  }
  expect(prompt).toHaveBeenCalledTimes(3);
});

const success = (isSameUser?: boolean) => Object.assign(new AuthResult(), { isSuccessful: () => true, isSameUser });
const failed = AuthResult.createFailureResult;

it.each([
  ['no login wanted', {}, failed(FailureType.FLOW_CANCELLED), ['success'], false],
  ['during maintenance', { isAuventOnMaintenance: true }, failed(FailureType.FLOW_CANCELLED), ['success'], false],
  ['the same user', {}, success(true), ['success'], false],
  ['another user', {}, success(false), [], false],
  ['an unknown user', { withConsent: true }, success(), [], true],
  ['login closed', {}, failed(FailureType.FLOW_CANCELLED), ['cancel'], false],
  ['consent declined', { withConsent: true }, failed(FailureType.CONSENT_REJECTED), ['cancel'], false],
  ['consent declined in a login without consent', {}, failed(FailureType.CONSENT_REJECTED), [], true],
])('uses a login instead of the prompt on devices without a PIN: %s', async (name, options, result, ends, page) => {
  vi.spyOn(device, 'enrolledLevel').mockResolvedValue(device.SecurityLevel.NONE);
  vi.spyOn(authenticator, 'authenticate').mockResolvedValue(result);
  vi.spyOn(authenticator, 'authenticateWithConsent').mockResolvedValue(result);
  expect(authenticator.currentAuthLevel).toBe(AuthLevel.L0);
  await gate.authenticate(callbacks, { useLoginAsFallback: name !== 'no login wanted', ...options });
  expect({ calls, isCovered, page: Boolean(errorPage) }).toEqual({ calls: ends, isCovered: false, page });
  expect(prompt).not.toHaveBeenCalled();
});
