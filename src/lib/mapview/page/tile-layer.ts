import { type Camera, type Size, TILE_SIZE, type Tile, toScreen, visibleTiles, worldSize } from './geometry';

const LAND = '#F6F5F1';
const KEPT_TILES = 160;
const RETRY_MS = 4000;
/** While a tile is missing, a coarser one may replace it, from up to this many zoom levels above. */
const COARSEST = 4;

const nameOf = ({ zoom, x, y }: Tile) => `${zoom}/${x}/${y}`;

/** Draws the tiles that have loaded, and requests the missing ones. */
export class TileLayer {
  /** The most recently used tiles come last. Null while a tile is loading, or waits for a retry. */
  private readonly pictures = new Map<string, HTMLCanvasElement | null>();

  constructor(
    private readonly addressOf: (tile: string) => string,
    private readonly onArrival: () => void,
  ) {}

  draw(context: CanvasRenderingContext2D, camera: Camera, size: Size): void {
    context.fillStyle = LAND;
    context.fillRect(0, 0, size.width, size.height);
    for (const tile of visibleTiles(camera, size)) {
      const name = nameOf(tile);
      const picture = this.pictures.get(name);
      if (picture === undefined) this.load(tile);
      if (picture) {
        // Moves the tile to the end, so that tiles in view aren't removed.
        this.pictures.delete(name);
        this.pictures.set(name, picture);
        this.place(context, camera, size, tile, picture);
      } else {
        this.drawStandIn(context, camera, size, tile);
      }
    }
    this.forgetOldest();
  }

  /** Fills the place of a missing tile with a part of a coarser one, and with finer ones from the previous zoom. */
  private drawStandIn(context: CanvasRenderingContext2D, camera: Camera, size: Size, tile: Tile): void {
    for (let up = 1; up <= COARSEST; up += 1) {
      const coarser = { zoom: tile.zoom - up, x: tile.x >> up, y: tile.y >> up };
      const picture = this.pictures.get(nameOf(coarser));
      if (!picture) continue;
      const part = picture.width / 2 ** up;
      const from = { x: (tile.x - (coarser.x << up)) * part, y: (tile.y - (coarser.y << up)) * part, size: part };
      this.place(context, camera, size, tile, picture, from);
      break;
    }
    for (const [x, y] of [
      [0, 0],
      [1, 0],
      [0, 1],
      [1, 1],
    ] as const) {
      const finer = { zoom: tile.zoom + 1, x: 2 * tile.x + x, y: 2 * tile.y + y };
      const picture = this.pictures.get(nameOf(finer));
      if (picture) this.place(context, camera, size, finer, picture);
    }
  }

  /** Aligns the edges to whole pixels of the screen. Otherwise the background would be visible between the tiles. */
  private place(
    context: CanvasRenderingContext2D,
    camera: Camera,
    size: Size,
    { zoom, x, y }: Tile,
    picture: HTMLCanvasElement,
    part = { x: 0, y: 0, size: picture.width },
  ): void {
    const count = 2 ** zoom;
    const whole = (value: number) => Math.round(value * devicePixelRatio) / devicePixelRatio;
    const from = toScreen(camera, size, { x: x / count, y: y / count });
    const side = worldSize(camera.zoom) / count;
    const [left, top] = [whole(from.x), whole(from.y)];
    const [width, height] = [whole(from.x + side) - left, whole(from.y + side) - top];
    context.drawImage(picture, part.x, part.y, part.size, part.size, left, top, width, height);
  }

  private load(tile: Tile): void {
    const name = nameOf(tile);
    this.pictures.set(name, null);
    const image = new Image();
    image.onload = () => {
      // Tiles are shown at up to 1.3 times their size. Drawing the SVG only once is faster than in every frame.
      const side = Math.ceil(TILE_SIZE * Math.min(3, devicePixelRatio) * 1.25);
      const picture = document.createElement('canvas');
      picture.width = side;
      picture.height = side;
      picture.getContext('2d')?.drawImage(image, 0, 0, side, side);
      this.pictures.set(name, picture);
      this.onArrival();
    };
    image.onerror = () => {
      setTimeout(() => {
        this.pictures.delete(name);
        this.onArrival();
      }, RETRY_MS);
    };
    image.src = this.addressOf(name);
  }

  private forgetOldest(): void {
    for (const [name, picture] of this.pictures) {
      if (this.pictures.size <= KEPT_TILES) return;
      if (picture) this.pictures.delete(name);
    }
  }
}
