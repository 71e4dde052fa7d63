import { act, fireEvent, render, screen } from '@testing-library/react';
import { useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { WebViewProps } from '@/platform/web-view-types';
import MapView, { type MapMarker, type MapProps } from './map';
import { EVENT_TYPES, type EventType, QelMapEvent } from './map-events';
import { getCurrentLocationMarker } from './map-markers';
import { getZoomLevel } from './zoom-level';

const page = vi.hoisted(() => ({ commands: [] as string[], say: (_text: string) => {} }));

// Frames load no pages in tests. This web view only records the scripts that it gets.
vi.mock('@/platform/web-view', () => ({
  WebView({ ref, onMessage }: WebViewProps) {
    page.say = (data) => onMessage?.({ data, url: '' });
    const ignore = () => {};
    useImperativeHandle(ref, () => ({
      injectJavaScript: (script) => void page.commands.push(script),
      goBack: ignore,
      goForward: ignore,
      reload: ignore,
      stopLoading: ignore,
    }));
    return null;
  },
}));

const here = { lat: 1.5, lng: 103.5 };
const place: MapMarker = { coordinates: { lng: 103.8, lat: 1.3 }, type: 'default', id: '310001' };
const placeText = '{"id":"310001","type":"default","coordinates":{"lat":1.3,"lng":103.8}}';
const userText = '{"id":"__user_location__","type":"user","coordinates":{"lat":1.5,"lng":103.5}}';

function allowPosition(state: PermissionState) {
  const coords = { latitude: here.lat, longitude: here.lng };
  const getCurrentPosition = (found: (position: object) => void, failed: (error: object) => void) =>
    state === 'granted' ? found({ coords, timestamp: 0 }) : failed({ code: 1 });
  Object.defineProperty(navigator, 'geolocation', { value: { getCurrentPosition }, configurable: true });
  Object.defineProperty(navigator, 'permissions', { value: { query: async () => ({ state }) }, configurable: true });
}

async function open(props: Partial<MapProps> = {}) {
  const told = { onLocationSelected: vi.fn(), onMapPress: vi.fn() };
  const view = render(<MapView locations={[place]} radius={500} {...told} {...props} />);
  await act(() => vi.advanceTimersByTimeAsync(50));
  return { ...told, ...view };
}

const post = (type: EventType, id?: string) =>
  act(async () => page.say(new QelMapEvent(type, id).getStringifiedEvent()));
const takeCommands = () => page.commands.splice(0);

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  takeCommands();
});
afterEach(() => {
  vi.useRealTimers();
});

it("sends the markers when the page is ready, then also the user's position", async () => {
  allowPosition('granted');
  await open();
  expect([takeCommands(), screen.queryByRole('button')]).toEqual([[], null]);
  await post(EVENT_TYPES.MAP_READY);
  expect(takeCommands()).toEqual([`updateLocations([${placeText}]);`, `updateLocations([${placeText},${userText}]);`]);
  expect(screen.getByTestId('notCenteredLocationIcon')).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(200));
  expect(takeCommands()).toEqual(['currentLocationInBounds({"lat":1.5,"lng":103.5});']);
});

it('centres the map on the user, and shows whether it is centred', async () => {
  allowPosition('granted');
  await open({ locations: [getCurrentLocationMarker(here)] });
  await post(EVENT_TYPES.MAP_READY);
  expect(screen.getByTestId('filledCenteringIcon')).toBeTruthy();
  expect(takeCommands().at(-1)).toBe(`updateLocations([${userText}]);`);
  await post(EVENT_TYPES.MAP_DRAG);
  expect(screen.getByTestId('notCenteredLocationIcon')).toBeTruthy();
  await act(async () => fireEvent.click(screen.getByRole('button')));
  const zoom = getZoomLevel(here, window.innerWidth, 500);
  expect(takeCommands()).toContain(`setMapCenter({"lat":1.5,"lng":103.5}, ${zoom});`);
  expect(screen.getByTestId('filledCenteringIcon')).toBeTruthy();
});

it("doesn't move without a position", async () => {
  allowPosition('denied');
  const { unmount } = await open({ showCraiNew: true });
  await post(EVENT_TYPES.MAP_READY);
  await act(() => vi.advanceTimersByTimeAsync(200));
  expect(takeCommands().at(-1)).toBe('currentLocationInBounds(undefined);');
  await act(async () => fireEvent.click(screen.getByRole('button')));
  await screen.findByRole('alertdialog', { name: 'Unable to access location' });
  expect(takeCommands().filter((command) => command.startsWith('setMapCenter'))).toEqual([]);
  expect(screen.getByTestId('locationQuestionMarkIcon')).toBeTruthy();
  unmount();
});

it('reports taps on the map, and ignores invalid messages', async () => {
  allowPosition('denied');
  const { onLocationSelected, onMapPress } = await open();
  for (const noise of ['', 'undefined', 'null', '[]', '"mapPress"', '{"type":"mapLocationBounds"}', '{"type":"new"}']) {
    await act(async () => page.say(noise));
  }
  expect([onLocationSelected.mock.calls, onMapPress.mock.calls, takeCommands()]).toEqual([[], [], []]);
  await post(EVENT_TYPES.MAP_LOCATION_SELECTED, '310001');
  await post(EVENT_TYPES.MAP_PRESS);
  expect(onLocationSelected).toHaveBeenCalledExactlyOnceWith('310001');
  expect(onMapPress).toHaveBeenCalledOnce();
});
