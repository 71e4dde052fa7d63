// The page in the app's map view. scripts/map-page.mjs makes one file of it and of what it imports.
import { EVENT_TYPES, type EventType, QelMapEvent } from '../map-events';
import { LocationType, type MapMarker } from '../map-marker';
import type { LatLng } from './geometry';
import { MapCanvas } from './map-canvas';

interface PageWindow {
  /** The web view's own way to the app. In the browser the page is a frame of the app's window instead. */
  ReactNativeWebView?: { postMessage(text: string): void };
  /** Where a page from the app's package finds its tiles. */
  mapServiceUrl?: string;
}

const surroundings: PageWindow & Window = window;

function post(type: EventType, id?: string): void {
  const text = new QelMapEvent(type, id).getStringifiedEvent();
  if (surroundings.ReactNativeWebView) surroundings.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, window.location.origin);
}

window.addEventListener('error', ({ message }) => post(EVENT_TYPES.LOG, `Map page: ${message}`));

const ESTAVIA = { lat: 1.35, lng: 103.835 };

const canvas = document.querySelector('canvas');
if (canvas) {
  const tileAddress = (tile: string) =>
    new URL(`maps/tiles/${tile}.svg`, surroundings.mapServiceUrl ?? `${window.location.origin}/`).href;
  const map = new MapCanvas(canvas, ESTAVIA, tileAddress, {
    onDrag: () => post(EVENT_TYPES.MAP_DRAG),
    onPress: () => post(EVENT_TYPES.MAP_PRESS),
    onSelect: (id) => post(EVENT_TYPES.MAP_LOCATION_SELECTED, id),
  });
  let shown = '';

  // The app calls these by name.
  Object.assign(window, {
    setMapCenter: (center: LatLng, zoom: number) => map.setCenter(center, zoom),
    updateLocations(markers: readonly MapMarker[]) {
      // The app sends the whole list after each of its own changes.
      const text = JSON.stringify(markers);
      if (text === shown) return;
      shown = text;
      map.setMarkers(markers);
    },
    currentLocationInBounds(location?: LatLng) {
      if (location) post(EVENT_TYPES.MAP_LOCATION_BOUNDS, map.isInView(location) ? 'inside' : 'outside');
    },
  });
  post(EVENT_TYPES.MAP_READY);

  // In a window of its own the page shows the place that its address names.
  const query = new URLSearchParams(window.location.search);
  const [lat = Number.NaN, lng = Number.NaN] = (query.get('place') ?? '').split(',').map(Number);
  if (Number.isFinite(lat + lng)) {
    document.title = query.get('name') || document.title;
    map.setMarkers([{ id: '', type: LocationType.QUERY, coordinates: { lat, lng } }]);
  }
}
