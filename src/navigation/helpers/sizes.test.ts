import { afterEach, expect, it } from 'vitest';
import { DeviceInfoUtil, setOs } from '@/platform/device';
import { StatusBarUtil } from './sizes';

afterEach(() => {
  Object.assign(DeviceInfoUtil, { isIPhoneXSeries: false, hasDynamicIsland: false });
  setOs('android');
});

it.each([
  ['a Dynamic Island, which counts as X series, too', { isIPhoneXSeries: true, hasDynamicIsland: true }, 54],
  ['a notch', { isIPhoneXSeries: true, hasDynamicIsland: false }, 44],
  ['a home button', { isIPhoneXSeries: false, hasDynamicIsland: false }, 20],
])('returns the height of the status bar of an iPhone with %s', (_, model, height) => {
  setOs('ios');
  Object.assign(DeviceInfoUtil, model);
  expect(StatusBarUtil.getStatusBarHeight()).toBe(height);
});
