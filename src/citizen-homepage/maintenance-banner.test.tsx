import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys } from '@/base/config-cat-slice';
import { featureConfig } from '@/config/feature-config';
import { MaintenanceBanner } from './maintenance-banner';
import { MaintenanceBannerController, maintenanceBannerController } from './maintenance-banner-controller';
import { spokenMessage } from './spoken-message';

const isDecidedByFlags = vi.spyOn(featureConfig, 'isConfigCatEnabled', 'get');
beforeEach(() => void isDecidedByFlags.mockReturnValue(true));

it.each([
  ['Down {{10pm||10 p m}} tonight', 'Down 10pm tonight', 'Down 10 p m tonight'],
  ['A {{x || ex}} B {{y||why}}', 'A x B y', 'A ex B why'],
  ['{{only||}} $& {{||this}}', 'only $& this', 'only $& this'],
  ['{{a\n||b}} or {{c}}', '{{a\n||b}} or {{c}}', '{{a\n||b}} or {{c}}'],
])('shows %o as %o, and gives screen readers %o', (message, shown, spoken) => {
  expect(spokenMessage(message)).toEqual({ shown, spoken });
});

const HOUR = 3_600_000;
it.each([
  [{ MAINTENANCE_BANNER_SHOW: true }, undefined, true],
  [{}, 71, false],
  [{ MAINTENANCE_UNDER_MAINTENANCE: true }, 71, true],
  [{ MAINTENANCE_UNDER_MAINTENANCE: true }, 73, false],
  [{ MAINTENANCE_UNDER_MAINTENANCE: true }, -1, false],
  [{ MAINTENANCE_UNDER_MAINTENANCE: true }, undefined, false],
])('with the flags %o and a start in %s hours, the banner is shown: %s', (flags, hours, isShown) => {
  const start = hours === undefined ? '' : new Date(Date.now() + hours * HOUR).toISOString();
  const keys = { ...defaultConfigCatKeys, ...flags, MAINTENANCE_START_TIME: start };
  const { rerender } = render(<MaintenanceBanner configCatKeys={keys} />);
  expect(screen.queryByTestId('bannerMessage') !== null).toBe(isShown);
  if (!isShown) return;
  fireEvent.click(screen.getByRole('button', { name: 'Dismiss alert banner' }));
  rerender(<MaintenanceBanner configCatKeys={{ ...keys }} />);
  expect(screen.queryByTestId('bannerMessage')).toBeNull();
});

it('without the flag service, shows each pushed message until it is dismissed', () => {
  isDecidedByFlags.mockReturnValue(false);
  render(<MaintenanceBanner configCatKeys={{ ...defaultConfigCatKeys, MAINTENANCE_BANNER_SHOW: true }} />);
  const push = (message: string) => {
    act(() => maintenanceBannerController.triggerChange({ shouldShow: true, message }));
    return screen.queryByTestId('bannerMessage')?.textContent;
  };
  expect(push('M')).toBe('M');
  fireEvent.click(screen.getByRole('button', { name: 'Dismiss alert banner' }));
  expect([push('M'), push('N'), push('M')]).toEqual([undefined, 'N', undefined]);
});

it('calls the callback only for changes', () => {
  const controller = new MaintenanceBannerController();
  const callback = vi.fn();
  controller.setCallback(callback);
  const shown = { shouldShow: true, message: 'M' } as const;
  controller.triggerChange({ shouldShow: false });
  controller.triggerChange(shown);
  controller.triggerChange({ ...shown });
  controller.triggerChange({ shouldShow: false });
  controller.removeCallback(() => {});
  controller.triggerChange(shown);
  expect(callback.mock.calls.map(([{ message }]) => message)).toEqual(['M', undefined, 'M']);
});
