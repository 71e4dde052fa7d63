import { useEffect } from 'react';
import { configCatSelector } from '@/base/config-cat-slice';
import { useAppSelector } from '@/base/hooks';
import { DeviceInfoUtil } from '@/platform/device';

const ANDROID_VERSION_TO_CHECK = '12';

/**
 * Whether this phone runs no navigation animations, as it stood when the component was drawn. A remote flag lists the
 * models; the answer for this one is recorded whenever the list has loaded or changed.
 */
export function useSetBlackListedAnimatedPhone(): boolean {
  // One by one: a navigator is not drawn anew for every other flag that comes.
  const loaded = useAppSelector((state) => configCatSelector.getConfigCatKeys(state).loaded);
  const models = useAppSelector((state) => configCatSelector.getConfigCatKeys(state).ANDROID_BLACKLISTED_MODEL);
  useEffect(() => {
    if (!loaded) return;
    DeviceInfoUtil.isBlacklistAnimatedPhone = DeviceInfoUtil.checkBlacklistedAnimatedPhone(
      ANDROID_VERSION_TO_CHECK,
      models,
    );
  }, [loaded, models]);
  return DeviceInfoUtil.isBlacklistAnimatedPhone;
}
