import { expect, it } from 'vitest';
import type { MapMarker } from '../map-marker';
import { getZoomLevel } from '../zoom-level';
import { clustersAt } from './clusters';
import { type Camera, fitted, fromScreen, movedBy, project, toScreen, visibleTiles, zoomedAround } from './geometry';

const size = { width: 390, height: 600 };
const middle = { lat: 1.35, lng: 103.8 };
const camera: Camera = { centre: project(middle), zoom: 14.3 };
const finger = { x: 50, y: 420 };
const close = ({ x, y }: { x: number; y: number }) => ({ x: expect.closeTo(x, 6), y: expect.closeTo(y, 6) });

it('keeps the place under the finger during a zoom or a drag', () => {
  const touched = fromScreen(camera, size, finger);
  expect(toScreen(zoomedAround(camera, size, finger, 17), size, touched)).toEqual(close(finger));
  expect(toScreen(movedBy(camera, { x: 30, y: -12 }), size, touched)).toEqual(close({ x: 80, y: 408 }));
});

it('uses the same zoom levels as the app', () => {
  const zoom = getZoomLevel(middle, size.width, 1000);
  const metresADegree = 40_075_017 / 360;
  const east = project({ lat: middle.lat, lng: middle.lng + 1000 / metresADegree / Math.cos((1.35 * Math.PI) / 180) });
  expect(toScreen({ ...camera, zoom }, size, east).x).toBeCloseTo(size.width, 3);
});

it('covers the view with tiles, centre first', () => {
  const tiles = visibleTiles(camera, size);
  const corners = [
    { x: 0, y: 0 },
    { x: size.width - 1, y: size.height - 1 },
  ].map((corner) => fromScreen(camera, size, corner));
  for (const { x, y } of [camera.centre, ...corners]) {
    expect(tiles).toContainEqual({ zoom: 14, x: Math.floor(x * 2 ** 14), y: Math.floor(y * 2 ** 14) });
  }
  expect(tiles.length).toBeLessThanOrEqual(12);
});

it('fits all places around the searched one', () => {
  const places = [middle, { lat: 1.36, lng: 103.81 }, { lat: 1.349, lng: 103.795 }].map(project);
  const view = fitted(places, size, 16, places[0]);
  expect(view.centre).toEqual(places[0]);
  for (const place of places) {
    const { x, y } = toScreen(view, size, place);
    expect(x >= 40 && x <= size.width - 40 && y >= 40 && y <= size.height - 40).toBe(true);
  }
  expect(fitted([camera.centre], size, 16).zoom).toBe(16);
});

it('groups markers that would cover each other', () => {
  const places = Array.from({ length: 1000 }, (_, index) => {
    const coordinates = { lat: 1.3 + (index % 37) / 400, lng: 103.75 + (index % 41) / 400 };
    const marker: MapMarker = { id: String(index), type: 'default', coordinates };
    return { marker, at: project(coordinates) };
  });
  for (const zoom of [10, 13, 16]) {
    const groups = clustersAt(places, zoom);
    expect(new Set(groups.flatMap(({ members }) => members)).size).toBe(1000);
    const onScreen = groups.map(({ at }) => toScreen({ ...camera, zoom }, size, at));
    const isCrowded = onScreen.some((a, index) =>
      onScreen.slice(index + 1).some((b) => Math.hypot(a.x - b.x, a.y - b.y) < 60),
    );
    expect(isCrowded).toBe(false);
  }
});
