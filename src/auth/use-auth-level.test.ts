import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { AuthLevel } from './auth-level';
import { authenticator } from './authenticator';
import { TEMP_SUBSCRIPTION_KEYS } from './subscription-keys';
import { useAuthLevel, useAuthLevelChange } from './use-auth-level';

const { HOME_PAGE } = TEMP_SUBSCRIPTION_KEYS;

it('follows the auth level in every component, even if several have the same key', () => {
  const heard: string[] = [];
  const component = (name: string) =>
    renderHook(() => {
      useAuthLevelChange(HOME_PAGE, (level) => heard.push(`${name} ${level.value}`));
      return useAuthLevel(HOME_PAGE);
    });
  const change = (level: AuthLevel) => act(() => authenticator.notifyAuthLevelSubscribersWhenChanged(level));
  const [first, second] = [component('first'), component('second')];

  change(AuthLevel.L2);
  expect([first.result.current, second.result.current]).toEqual([AuthLevel.L2, AuthLevel.L2]);
  second.unmount();
  change(AuthLevel.L1);
  expect(first.result.current).toBe(AuthLevel.L1);
  expect(heard).toEqual(['first 2', 'second 2', 'first 1']);
});
