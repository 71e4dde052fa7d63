import { createSelector } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { configCatSelector } from '@/base/config-cat-slice';
import { useAppSelector } from '@/base/hooks';
import type { AppState } from '@/base/store';
import { DeviceInfoUtil } from '@/platform/device';

const ANDROID_VERSION_TO_CHECK = '12';

const isModelListed = createSelector(
  [(state: AppState) => configCatSelector.getConfigCatKeys(state).ANDROID_BLACKLISTED_MODEL],
  (models) => DeviceInfoUtil.checkBlacklistedAnimatedPhone(ANDROID_VERSION_TO_CHECK, models),
);

const isBlackListed = (state: AppState) =>
  configCatSelector.getConfigCatKeys(state).loaded ? isModelListed(state) : DeviceInfoUtil.isBlacklistAnimatedPhone;

/**
 * Whether this phone plays no navigation animations. A remote flag lists the models, and the result is stored when the
 * flag has loaded. Navigators use this hook: they render with all their pages again, but only when the result changes.
 */
export function useSetBlackListedAnimatedPhone(): boolean {
  const isStill = useAppSelector(isBlackListed);
  useEffect(() => {
    DeviceInfoUtil.isBlacklistAnimatedPhone = isStill;
  }, [isStill]);
  return isStill;
}
