// The part of a `Display` that runs in the browser.
import type { Screen } from '../system/device';
import type { Frame } from '../system/views';
import { draw, type Shown } from './drawing';
import { findings, roomIn } from './findings';
import { type Box, layOut, type Scrolled } from './layout';
import { measureAnew } from './texts';

const stage = document.createElement('div');
document.body.append(stage);

/** The app's window and those of its modals. */
let windows: Box[] = [];
const shown: Shown = new Map();

const withInner = (box: Box): Box[] => [box, ...box.children.flatMap(withInner)];

const display = {
  async loadFonts(fonts: [name: string, address: string][]) {
    const load = ([name, address]: (typeof fonts)[number]) =>
      new FontFace(name, `url("${address.replace('file://', '/file/')}")`).load();
    for (const font of await Promise.all(fonts.map(load))) document.fonts.add(font);
    measureAnew();
  },

  /** Returns the position and size of each view, by its tag. */
  layOut(views: string, screen: Screen, scrolled: Scrolled): [tag: number, frame: Frame][] {
    windows = layOut(JSON.parse(views), screen, scrolled);
    return windows.flatMap(withInner).map(({ view, frame }) => [view.tag, frame]);
  },

  /** Draws the views as they were last laid out. */
  async show({ insets }: Screen) {
    shown.clear();
    stage.replaceChildren();
    for (const window of windows) {
      const layer = document.createElement('div');
      layer.style.cssText = 'position:absolute;inset:0;isolation:isolate;overflow:hidden';
      stage.append(layer);
      draw(window, layer, shown);
    }
    for (const edge of ['top', 'bottom'] as const) {
      const bar = document.createElement('div');
      bar.style.cssText = `position:absolute;left:0;right:0;${edge}:0;height:${insets[edge]}px;background:#8883;pointer-events:none`;
      stage.append(bar);
    }
    await Promise.all([...document.images].map((it) => it.decode().catch(() => {})));
    const pages = [...shown].filter(([it]) => it.checkVisibility() && it.offsetWidth > innerWidth * 0.75);
    return {
      findings: findings(shown, insets.bottom),
      /** How much higher the screen would have to be to show the whole page. */
      missingHeight: Math.max(0, ...pages.map(([, box]) => roomIn(box))),
    };
  },
};

declare global {
  interface Window {
    display: typeof display;
  }
}
window.display = display;
