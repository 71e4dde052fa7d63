const EQUATOR_METRES = 40_075_017;
/** At zoom 0 the map is one tile of 256 points, which is 2 to the power of 8. */
const TILE_ZOOM = 8;

/** The zoom at which a circle of this radius, in metres, spans the screen. */
export const getZoomLevel = ({ lat }: { lat: number }, screenWidth: number, radius: number): number =>
  Math.log2(Math.cos((lat * Math.PI) / 180)) +
  Math.log2(screenWidth) -
  Math.log2(2 * radius) +
  Math.log2(EQUATOR_METRES) -
  TILE_ZOOM;
