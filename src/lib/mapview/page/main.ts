// The page in the app's map view. scripts/map-page.mjs bundles it with its imports into one file.
import { EVENT_TYPES, type EventType, QelMapEvent } from '../map-events';
import { LocationType, type MapMarker } from '../map-marker';
import type { LatLng } from './geometry';
import { MapCanvas } from './map-canvas';

interface PageWindow {
  /** Sends messages from a web view to the app. Without it, the page is in a frame of the app's browser window. */
  ReactNativeWebView?: { postMessage(text: string): void };
  /** The server for the tiles, when the page is packaged with the app. */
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

  // The app calls these functions by name.
  Object.assign(window, {
    setMapCenter: (center: LatLng, zoom: number) => map.setCenter(center, zoom),
    updateLocations(markers: readonly MapMarker[]) {
      // The app sends the whole list after each of its renders, even if nothing has changed.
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

  // In a browser tab of its own, the page shows the place in its address.
  const query = new URLSearchParams(window.location.search);
  const [lat = Number.NaN, lng = Number.NaN] = (query.get('place') ?? '').split(',').map(Number);
  if (Number.isFinite(lat + lng)) {
    document.title = query.get('name') || document.title;
    map.setMarkers([{ id: '', type: LocationType.QUERY, coordinates: { lat, lng } }]);
  }
}
