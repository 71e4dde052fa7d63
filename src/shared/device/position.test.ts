import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { LOCATION_OFF_ERROR, PERMISSION_ERROR } from '@/base/async-errors';
import { getCurrentLocation, getLocation } from './position';

const [REFUSED, OFF, TIMED_OUT] = [1, 2, 3];
const coords = {
  latitude: 1.5,
  longitude: 103.5,
  accuracy: 1,
  altitude: null,
  altitudeAccuracy: null,
  heading: null,
  speed: null,
};

/** Fakes the browser's location services. Each request gets the next answer: coordinates or an error code. */
function setUp(permission: PermissionState, ...answers: (typeof coords | number)[]) {
  const timeouts: unknown[] = [];
  const getCurrentPosition: Geolocation['getCurrentPosition'] = (onSuccess, onError, options) => {
    timeouts.push(options?.timeout);
    const answer = answers.shift() ?? OFF;
    const toJSON = () => ({});
    if (typeof answer === 'object') onSuccess({ coords: { ...answer, toJSON }, timestamp: 0, toJSON });
    else onError?.({ code: answer, message: '', PERMISSION_DENIED: 1, POSITION_UNAVAILABLE: 2, TIMEOUT: 3 });
  };
  const facilities = {
    geolocation: { getCurrentPosition },
    permissions: { query: async () => ({ state: permission }) },
  };
  for (const [name, value] of Object.entries(facilities)) {
    Object.defineProperty(navigator, name, { value, configurable: true });
  }
  return timeouts;
}

async function answerAlert(name: string, button: string) {
  await vi.waitFor(() => screen.getByRole('alertdialog', { name }));
  fireEvent.click(screen.getByRole('button', { name: button }));
}

beforeEach(() => {
  document.body.replaceChildren();
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

it('falls back to a coarse position if the precise one takes too long', async () => {
  const timeouts = setUp('granted', TIMED_OUT, coords);
  expect(await getCurrentLocation()).toEqual({ lat: 1.5, lng: 103.5 });
  expect(timeouts).toEqual([2000, 28_000]);
});

it('offers a retry if no position is found', async () => {
  setUp('granted', OFF, coords);
  const location = getCurrentLocation({ showLoadingModal: false });
  await answerAlert('Current location not found', 'Try again');
  expect(await location).toEqual({ lat: 1.5, lng: 103.5 });
});

it('offers the system settings if the permission is missing', async () => {
  setUp('denied');
  const location = getCurrentLocation();
  await answerAlert('Unable to access location', 'Cancel');
  expect(await location).toBeNull();
});

it.each([
  ['denied', { permissionErrorAlert: false }],
  ['granted', { unableToGetLocationErrorAlert: false }],
] as const)('shows no alert if that is switched off, permission %s', async (permission, options) => {
  setUp(permission);
  expect(await getCurrentLocation(options)).toBeNull();
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

it('throws different errors for a missing permission and a missing position', async () => {
  setUp('denied');
  await expect(getLocation()).rejects.toBe(PERMISSION_ERROR);
  setUp('granted', REFUSED);
  await expect(getLocation({})).rejects.toBe(PERMISSION_ERROR);
  setUp('granted', OFF);
  await expect(getLocation({})).rejects.toBe(LOCATION_OFF_ERROR);
});
