import { afterEach, describe, expect, it, vi } from 'vitest';
import { ColorUtil } from '../color-util';

type Device = { os: 'ios' | 'android'; width: number; height?: number; density?: number };

/** Imports the design system for one device, because it computes all sizes when it loads. */
async function loadOn({ os, width, height = 667, density = 2 }: Device) {
  vi.resetModules();
  vi.doMock('@/platform/device', () => ({
    os,
    windowSize: () => ({ width, height }),
    pixelDensity: () => density,
  }));
  return import('./index');
}

afterEach(() => {
  vi.doUnmock('@/platform/device');
  vi.resetModules();
});

describe('sizes', () => {
  const phone320 = { os: 'ios', width: 320 } as const;
  const phone360 = { os: 'android', width: 360, density: 3 } as const;
  it.each([
    [{ os: 'ios', width: 375 } as const, 24, 24, 24],
    [{ os: 'ios', width: 414 } as const, 24, 24, 24],
    [{ os: 'android', width: 414 } as const, 24, 24, 24],
    [phone320, 24, 20.5, 22.25],
    [phone320, 32, 27.5, 29.75],
    [phone320, 14, 12, 13],
    [phone320, 0.16, 0, 0.08],
    [phone360, 24, 21, 22.5],
    [phone360, 14, 37 / 3, (14 + 37 / 3) / 2],
  ])('on %o: %d becomes %d, or %d moderately', async (device, size, scaled, moderate) => {
    const { scale, moderateScale } = await loadOn(device);
    expect(scale(size)).toBeCloseTo(scaled, 10);
    expect(moderateScale(size)).toBeCloseTo(moderate, 10);
    expect(moderateScale(size, 0)).toBe(size);
  });

  it('stretches heights on tall windows', async () => {
    const { vScale } = await loadOn({ os: 'ios', width: 375, height: 1334 });
    expect(vScale(10)).toBe(20);
  });
});

describe('style tables', () => {
  it('give seniors larger type in the same colours, and everybody else the standard theme', async () => {
    const { Theme, ThemeSelector } = await loadOn({ os: 'android', width: 414 });
    const standard = ThemeSelector.getThemeStyle(Theme.THEME_1);
    const senior = ThemeSelector.getThemeStyle(Theme.THEME_2);
    expect(ThemeSelector.getThemeStyle()).toEqual(standard);
    expect(senior.ComponentColors).toEqual(standard.ComponentColors);
    expect(standard.TextStyles.h1).toEqual({
      fontSize: 24,
      lineHeight: 32,
      letterSpacing: 0,
      color: '#282828',
      fontFamily: 'OpenSans-Semibold',
    });
    expect(senior.TextStyles.h1.fontSize).toBe(26);
    expect([standard.TextStyles.body, senior.TextStyles.body]).toMatchObject([
      { fontSize: 14, lineHeight: 20, letterSpacing: 0.12, fontFamily: 'OpenSans-Regular' },
      { fontSize: 16, lineHeight: 24, letterSpacing: 0.08, fontFamily: 'OpenSans-Regular' },
    ]);
    expect(standard.TextStyles.utility).not.toHaveProperty('lineHeight');
  });

  it('keep the size of form labels on narrow screens, but not their line height', async () => {
    const { ThemeSelector } = await loadOn({ os: 'ios', width: 320 });
    expect(ThemeSelector.getThemeStyle().TextStyles.formLabel).toMatchObject({
      fontSize: 12,
      lineHeight: 14.75,
      letterSpacing: 0,
    });
  });

  it('can be copied, but not changed', async () => {
    const { ThemeSelector } = await loadOn({ os: 'ios', width: 375 });
    expect(() => Object.assign(ThemeSelector.getThemeStyle().TextStyles.h1, { color: 'red' })).toThrow(TypeError);
    expect({ ...ThemeSelector.getThemeStyle().TextStyles.h1, color: 'red' }.color).toBe('red');
  });
});

it.each([
  [0, '00'],
  [25, '40'],
  [50, '80'],
  [100, 'FF'],
  [150, 'FF'],
  [-5, '00'],
])('converts an opacity of %d per cent to %s', (opacity, alpha) => {
  expect(ColorUtil.getHexColorWithOpacity('#A4A4A4', opacity)).toBe(`#A4A4A4${alpha}`);
});
