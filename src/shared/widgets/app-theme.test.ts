import { afterEach, expect, it, vi } from 'vitest';

afterEach(() => {
  vi.doUnmock('@/platform/device');
  vi.resetModules();
});

/** Imports the module for one device, because it computes all sizes when it loads. */
async function stylesOn(device: { os: 'ios' | 'android'; width: number; density: number }) {
  vi.resetModules();
  vi.doMock('@/platform/device', () => ({
    os: device.os,
    windowSize: () => ({ width: device.width, height: 680 }),
    pixelDensity: () => device.density,
    DeviceInfoUtil: { isIPhoneXSeries: false },
  }));
  return import('./app-theme');
}

it('shrinks type on narrow windows and never enlarges it', async () => {
  const wide = await stylesOn({ os: 'ios', width: 375, density: 3 });
  expect([wide.FontSizes.BODY, wide.FontSizes.NAVBAR, wide.LineHeights.BODY]).toEqual([16, 16.5, 24]);

  const narrow = await stylesOn({ os: 'android', width: 360, density: 2 });
  // 16 x 360 / 414 is 13.91, and 24 x 360 / 414 is 20.87. Both are rounded to the nearest half.
  expect([narrow.FontSizes.BODY, narrow.LineHeights.H4]).toEqual([14, 21]);
  expect(narrow.LineHeights.BODY).toBe(24 - 3 * 1.5);
});

it('enlarges spaces on wide windows', async () => {
  const { moderateScale, scale } = await stylesOn({ os: 'android', width: 700, density: 2 });
  expect([scale(10), moderateScale(10)]).toEqual([20, 14]);
});

it('makes small windows of medium density denser', async () => {
  expect((await stylesOn({ os: 'android', width: 340, density: 2 })).normalize(20)).toBe(18);
  expect((await stylesOn({ os: 'android', width: 340, density: 3 })).normalize(20)).toBe(20);
});
