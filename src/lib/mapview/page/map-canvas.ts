/*
 * Keeps one camera, a projected centre and a zoom, and paints the whole map from it. Gestures, the
 * app's calls and new markers change the camera, either at once through show or over time through
 * move. Both end in redraw, which gathers requests into one animation frame. That frame advances a
 * running movement, then paints the tiles, the places or their groups, and last the markers whose
 * types are in own. Until isFitted is set, new markers and changes of size fit the camera to the
 * markers.
 */
import { LocationType, type MapMarker } from '../map-marker';
import { type Cluster, clustersAt, type PlacedMarker } from './clusters';
import {
  type Camera,
  fitted,
  type LatLng,
  movedBy,
  type Point,
  project,
  type Size,
  toScreen,
  zoomedAround,
} from './geometry';
import { followGestures } from './gestures';
import { clusterRadius, drawCluster, drawMarker, PIN_HEAD } from './marker-look';
import { TileLayer } from './tile-layer';

const MIN_ZOOM = 10;
const MAX_ZOOM = 18;
/** From this zoom on, markers are no longer grouped. */
const NO_CLUSTERS_ZOOM = 16;
const FIRST_ZOOM = 16;
const EASE_MS = 350;
/** A fling loses a third of its speed in every interval of this length. */
const FLING_MS = 130;
const FINGER = 22;

const limited = (zoom: number) => Math.min(MAX_ZOOM, Math.max(MIN_ZOOM, zoom));

/**
 * Markers of these types are never grouped, and are drawn in front of the others. A marker without
 * a type isn't in the set, so it counts as a place.
 */
const own: ReadonlySet<LocationType | undefined> = new Set([
  LocationType.USER,
  LocationType.QUERY,
  LocationType.FOCUSED,
]);
const isPlace = ({ marker }: PlacedMarker) => !own.has(marker.type);

interface MapListeners {
  onDrag(): void;
  onPress(): void;
  onSelect(id: string): void;
}

/** The camera at a time after the start of an animation. `isLast` ends the animation. */
type Movement = (passed: number) => { camera: Camera; isLast: boolean };

/** Draws the map on one canvas, and only when something has changed. */
export class MapCanvas {
  private camera: Camera;
  /** Zero until the page has been laid out. */
  private size: Size = { width: 0, height: 0 };
  private places: readonly PlacedMarker[] = [];
  private ownMarkers: readonly PlacedMarker[] = [];
  private readonly clusters = new Map<number, Cluster[]>();
  /**
   * Once true, new markers no longer change the view, except to bring a focused one back into it.
   */
  private isFitted = false;
  private frame = 0;
  private movement: { run: Movement; start?: number } | undefined;
  private readonly tiles: TileLayer;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    start: LatLng,
    tileAddress: (tile: string) => string,
    private readonly listeners: MapListeners,
  ) {
    this.camera = { centre: project(start), zoom: 12 };
    this.tiles = new TileLayer(tileAddress, () => this.redraw());
    // The tile layer has to exist first, because measure draws at once if the canvas already has a
    // size.
    this.measure();
    new ResizeObserver(() => this.measure()).observe(canvas);
    followGestures(canvas, {
      onTouch: () => {
        this.movement = undefined;
      },
      onMoveStart: () => {
        this.isFitted = true;
        this.listeners.onDrag();
      },
      onMove: (by, spread, around) => {
        // A spread of 2 adds one zoom level, and a spread of 1 none. From zoom 17.5, a spread of 2
        // would give 18.5, which is cut to 18.
        const zoom = limited(this.camera.zoom + Math.log2(spread));
        this.show(zoomedAround(movedBy(this.camera, by), this.size, around, zoom));
      },
      onFling: (speed) => this.fling(speed),
      onTap: (at) => this.tap(at),
      onDoubleTap: (at) => {
        this.listeners.onDrag();
        this.moveTo(zoomedAround(this.camera, this.size, at, limited(this.camera.zoom + 1)));
      },
    });
  }

  setCenter(center: LatLng, zoom: number): void {
    this.isFitted = true;
    this.moveTo({ centre: project(center), zoom: limited(zoom) });
  }

  setMarkers(markers: readonly MapMarker[]): void {
    const placed = markers.map((marker) => ({ marker, at: project(marker.coordinates) }));
    this.places = placed.filter(isPlace);
    this.ownMarkers = placed.filter((marker) => !isPlace(marker));
    this.clusters.clear();
    if (this.isFitted) this.keepFocusInView();
    else this.fit();
    // Still needed after the branch above, since both methods can return without asking for a
    // frame.
    this.redraw();
  }

  isInView(location: LatLng): boolean {
    const { x, y } = toScreen(this.camera, this.size, project(location));
    return x >= 0 && y >= 0 && x <= this.size.width && y <= this.size.height;
  }

  /** Shows all markers, until there have been search results. After that, only the user decides what the map shows. */
  private fit(): void {
    const placed = [...this.places, ...this.ownMarkers];
    if (this.size.width === 0 || placed.length === 0) return;
    // A list with only the user's position is shown but doesn't end the fitting, so that results
    // which come later are still fitted.
    this.isFitted = this.places.length > 0;
    const middle = this.ownMarkers.find(({ marker }) => marker.type !== LocationType.FOCUSED)?.at;
    const points = placed.map(({ at }) => at);
    const { centre, zoom } = fitted(points, this.size, FIRST_ZOOM, middle);
    this.show({ centre, zoom: limited(zoom) });
  }

  /** Centres the map on the focused place, if the list of its results has taken that part of the map. */
  private keepFocusInView(): void {
    const focused = this.ownMarkers.find(({ marker }) => marker.type === LocationType.FOCUSED);
    if (!focused || this.movement) return;
    const { x, y } = toScreen(this.camera, this.size, focused.at);
    const { width, height } = this.size;
    // The margins leave room for the focused pin, which drawPin enlarges by 1.35. Its head reaches
    // (24 + 13) * 1.35, about 50, above the point, and 13 * 1.35, about 18, to each side.
    const isSeen = x > 20 && x < width - 20 && y > 50 && y < height - 10;
    if (!isSeen) this.moveTo({ ...this.camera, centre: focused.at });
  }

  private measure(): void {
    const { clientWidth: width, clientHeight: height } = this.canvas;
    if (width === 0 || height === 0) return;
    this.size = { width, height };
    // The buffer counts device pixels: a width of 400 at a ratio of 2 gives 800. draw scales by
    // the same ratio, so positions elsewhere are in CSS pixels.
    this.canvas.width = Math.round(width * devicePixelRatio);
    this.canvas.height = Math.round(height * devicePixelRatio);
    if (this.isFitted) this.keepFocusInView();
    else this.fit();
    // Draws at once, because a canvas is empty after a change of size, and would flicker.
    this.draw();
  }

  /**
   * Doesn't stop a running movement, whose next frame would overwrite this camera. moveTo
   * therefore clears the movement first.
   */
  private show(camera: Camera): void {
    this.camera = camera;
    this.redraw();
  }

  private move(run: Movement): void {
    this.movement = { run };
    this.redraw();
  }

  private moveTo(target: Camera): void {
    const from = this.camera;
    const way = toScreen(from, this.size, target.centre);
    // On a screen 600 high, a target more than 2400 pixels from the middle is shown directly,
    // without loading the tiles along the way.
    const isFar = Math.hypot(way.x - this.size.width / 2, way.y - this.size.height / 2) > 4 * this.size.height;
    if (isFar || matchMedia('(prefers-reduced-motion: reduce)').matches) {
      this.movement = undefined;
      this.show(target);
      return;
    }
    this.move((passed) => {
      // Starts fast and slows down: after half of the time, part is already 1 - 0.125 = 0.875.
      const part = 1 - (1 - Math.min(1, passed / EASE_MS)) ** 3;
      const between = (a: number, b: number) => a + (b - a) * part;
      const centre = { x: between(from.centre.x, target.centre.x), y: between(from.centre.y, target.centre.y) };
      const isLast = passed >= EASE_MS;
      return { camera: isLast ? target : { centre, zoom: between(from.zoom, target.zoom) }, isLast };
    });
  }

  private fling(speed: Point): void {
    if (Math.hypot(speed.x, speed.y) < 0.1) return;
    const from = this.camera;
    this.move((passed) => {
      // The speed decays by exp(-130 / 325), about 0.67, per FLING_MS, and this is the distance
      // covered so far. A start at 1 pixel per millisecond gets at most 325 pixels far, and less
      // than 1 % of the speed is left after 1560 ms, when the fling ends.
      const way = 2.5 * FLING_MS * (1 - Math.exp(-passed / (2.5 * FLING_MS)));
      return { camera: movedBy(from, { x: speed.x * way, y: speed.y * way }), isLast: passed > 12 * FLING_MS };
    });
  }

  private currentClusters(): Cluster[] {
    // Because of the rounding, groups already dissolve at zoom 15.5, and clustersAt runs once per
    // whole level instead of in each frame of a zoom.
    const zoom = Math.round(this.camera.zoom);
    const known = this.clusters.get(zoom);
    if (known) return known;
    const clusters =
      zoom >= NO_CLUSTERS_ZOOM
        ? this.places.map((place) => ({ members: [place], at: place.at }))
        : clustersAt(this.places, zoom);
    this.clusters.set(zoom, clusters);
    return clusters;
  }

  /** The visible groups in drawing order: those further south are in front. */
  private seenClusters(): { cluster: Cluster; at: Point }[] {
    // The margin is doubled at the bottom, because a pin stands above its point and can be visible
    // while its tip is below the edge.
    const margin = 40;
    return this.currentClusters()
      .map((cluster) => ({ cluster, at: toScreen(this.camera, this.size, cluster.at) }))
      .filter(
        ({ at: { x, y } }) =>
          x > -margin && y > -margin && x < this.size.width + margin && y < this.size.height + 2 * margin,
      )
      .sort((a, b) => a.at.y - b.at.y);
  }

  private tap(at: Point): void {
    // Measures from the middle of the pin's head, 24 above its tip: with the tip at y 100, a tap
    // straight above it at y 76 has distance 0.
    const head = ({ x, y }: Point) => Math.hypot(at.x - x, at.y - y + PIN_HEAD.height);
    const near = this.seenClusters()
      .map(({ cluster, at: place }) => {
        const isCluster = cluster.members.length > 1;
        const distance = isCluster ? Math.hypot(at.x - place.x, at.y - place.y) : head(place);
        return {
          cluster,
          distance,
          reach: isCluster ? Math.max(FINGER, clusterRadius(cluster.members.length)) : FINGER,
        };
      })
      .filter(({ distance, reach }) => distance <= reach)
      .sort((a, b) => a.distance - b.distance)[0];
    if (near) {
      const [first, second] = near.cluster.members;
      if (!first) return;
      if (!second) {
        this.listeners.onSelect(first.marker.id);
        return;
      }
      this.listeners.onDrag();
      const closer = fitted(
        near.cluster.members.map((member) => member.at),
        this.size,
        MAX_ZOOM,
      );
      // Goes at least one level closer, even if the group would fit at a lower zoom: from 13, a
      // fitted zoom of 12.4 gives 14, and one of 15 gives 15.
      this.moveTo({ centre: closer.centre, zoom: limited(Math.max(this.camera.zoom + 1, closer.zoom)) });
      return;
    }
    const ownMarker = this.ownMarkers.find((placed) => {
      const place = toScreen(this.camera, this.size, placed.at);
      const isPin = placed.marker.type !== LocationType.USER;
      return (isPin ? head(place) : Math.hypot(at.x - place.x, at.y - place.y)) <= FINGER;
    });
    if (ownMarker) this.listeners.onSelect(ownMarker.marker.id);
    else this.listeners.onPress();
  }

  private redraw(): void {
    if (this.frame) return;
    this.frame = requestAnimationFrame((now) => {
      // Has to be reset before the redraw below, which would otherwise take this frame for a
      // pending one and end the animation.
      this.frame = 0;
      const { movement } = this;
      if (movement) {
        movement.start ??= now;
        const { camera, isLast } = movement.run(now - movement.start);
        this.camera = camera;
        if (isLast) this.movement = undefined;
      }
      this.draw();
      if (this.movement) this.redraw();
    });
  }

  private draw(): void {
    const context = this.canvas.getContext('2d', { alpha: false });
    if (!context) return;
    context.setTransform(devicePixelRatio, 0, 0, devicePixelRatio, 0, 0);
    this.tiles.draw(context, this.camera, this.size);
    for (const { cluster, at } of this.seenClusters()) {
      const [only, second] = cluster.members;
      if (second) drawCluster(context, cluster.members.length, at);
      else if (only) drawMarker(context, only.marker.type, at);
    }
    for (const { marker, at } of this.ownMarkers) {
      drawMarker(context, marker.type, toScreen(this.camera, this.size, at));
    }
  }
}
