/*
 * Checks that the floating button starts hidden, that two taps open the menu only when they are
 * close together, and that the feature toggle decides whether the menu is available. The first
 * test uses the real store and a rendered screen; the second replaces nothing but the
 * configuration getter.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { injectReducer, store } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import { defaultConfigs, FeatureStatus } from '@/config/feature-toggles';
import { currentPage, renderScreen, settled } from '@/testing';
import { DevMenuOverlay } from './dev-menu-overlay';
import { DevMenuReducer, showDevMenu, toggleDevMenu } from './dev-menu-slice';

// Without this slice the selector returns undefined, which the overlay doesn't count as off, so
// the button would show from the start.
injectReducer({ devMenu: DevMenuReducer });
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const button = () => screen.queryByTestId('dev-overlay-tapgesture');

it('shows the floating button only if it is switched on, and opens the menu on a double tap', async () => {
  await renderScreen({ citizenHomepage: { component: DevMenuOverlay } }, 'citizenHomepage');
  expect(button()).toBeNull();
  act(() => void store.dispatch(toggleDevMenu(false)));
  const tap = async () => {
    // If the button is missing, the click lands on the body and the check of the page fails.
    fireEvent.click(button() ?? document.body);
    await settled();
    return currentPage();
  };
  // Only the clock is faked, and it stands still between the steps. The second tap comes 1000 ms
  // after the first, beyond the limit of 500, so it counts as a new first tap. The third follows
  // after 0 ms and opens the menu.
  vi.useFakeTimers({ toFake: ['Date'] });
  expect(await tap()).toBe('citizenHomepage');
  vi.setSystemTime(Date.now() + 1000);
  expect(await tap()).toBe('citizenHomepage');
  expect(await tap()).toBe('developerMenu');
});

const { SHOW, HIDE, MAINTENANCE } = FeatureStatus;
it.each([
  [{ status: HIDE }, false],
  [{ status: SHOW }, true],
  [{ status: MAINTENANCE }, false],
  [{ status: MAINTENANCE, maintenanceStartTime: '2999-01-01T00:00:00Z' }, true],
])('makes the menu available for the feature toggle %o: %s', (toggle, isOpen) => {
  // Maintenance hides the menu, unless its start time is still to come, as with the year 2999.
  vi.spyOn(featureConfig, 'config', 'get').mockReturnValue({ ...defaultConfigs, DEVELOPER_MENU: toggle });
  expect(showDevMenu()).toBe(isOpen);
});
