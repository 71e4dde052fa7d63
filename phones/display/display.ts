import { join } from 'node:path';
import { build } from 'esbuild';
import type { Browser, Page } from 'playwright-core';
import { ADDRESS } from '../address';
import type { Phone } from '../phone';
import { isDetached, scrolls, type View } from '../system/views';

/** Longer than a transition between pages. */
const QUIET_MS = 700;
const PATIENCE_MS = 30_000;
/** Longer pages are cut off in a long picture. */
const MAX_EXTRA_HEIGHT = 6000;

const pause = (milliseconds: number) => new Promise((ready) => setTimeout(ready, milliseconds));

let script: Promise<string> | undefined;

async function buildScript(): Promise<string> {
  const entryPoints = [join(import.meta.dirname, 'page.ts')];
  const { outputFiles } = await build({ entryPoints, bundle: true, write: false, format: 'esm' });
  return outputFiles.map(({ text }) => text).join('');
}

/** A browser page that draws the app's views, and tells the app where each of them is. */
export class Display {
  private seen?: View[];
  private fonts = 0;
  /** For how long no view has moved. */
  private stillMs = 0;
  /** By how much the page is higher than the screen, for a long picture. The app isn't told. */
  private extraHeight = 0;

  private constructor(
    private readonly phone: Phone,
    private readonly page: Page,
  ) {
    this.follow().catch((error) => {
      if (!page.isClosed()) throw error;
    });
  }

  /** Must be called before the phone starts the app. */
  static async open(browser: Browser, phone: Phone): Promise<Display> {
    const { device, system } = phone;
    device.hasDisplay = true;
    const page = await browser.newPage({ viewport: device.screen, deviceScaleFactor: 2 });
    await page.route('**/*', async (route) => {
      const address = route.request().url();
      const { pathname } = new URL(address);
      if (pathname === '/') return route.fulfill({ contentType: 'text/html', body: '<!doctype html><body>' });
      const [, file] = decodeURIComponent(pathname).split('/file/');
      const body = device.files.get(`file://${file}`);
      if (body) return route.fulfill({ body });
      // The app's own pictures and fonts.
      if (file) return route.fulfill({ path: join('.cache', 'phones', system, file) });
      const answer = await device.request(address).catch(() => undefined);
      return answer ? route.fulfill(answer) : route.abort();
    });
    await page.goto(ADDRESS);
    script ??= buildScript();
    await page.addScriptTag({ type: 'module', content: await script });
    await page.waitForFunction(() => window.display);
    return new Display(phone, page);
  }

  private get isBehind() {
    const { views, device } = this.phone;
    return views !== undefined && (views.root !== this.seen || device.fonts.size !== this.fonts);
  }

  /** Lays out the views whenever the app has changed them, until the page is closed. */
  private async follow() {
    while (!this.page.isClosed()) {
      const start = Date.now();
      const hasMoved = this.isBehind && (await this.layOut());
      await pause(10);
      // On a busy machine, a single step may take long. That alone must not count as a quiet time.
      this.stillMs = hasMoved ? 0 : this.stillMs + Math.min(Date.now() - start, QUIET_MS / 3);
    }
  }

  /** Lays out the views in the browser. Returns whether any of them has moved. */
  private async layOut(): Promise<boolean> {
    const { views, device } = this.phone;
    if (!views) return false;
    this.seen = views.root;
    if (device.fonts.size !== this.fonts) {
      this.fonts = device.fonts.size;
      await this.page.evaluate((fonts) => window.display.loadFonts(fonts), [...device.fonts]);
    }
    const drawn = JSON.stringify(views.root, (key, value) => {
      if (key === 'handle') return undefined;
      return value && isDetached(value) ? { ...value, children: [] } : value;
    });
    const screen = { ...device.screen, height: device.screen.height + this.extraHeight };
    const places = await this.page.evaluate((given) => window.display.layOut(...given), [
      drawn,
      screen,
      Object.fromEntries(views.scrolled),
    ] as const);
    const frames = new Map(places);
    return this.extraHeight === 0 && views.place(({ tag }) => frames.get(tag));
  }

  /** Waits until nothing has moved for a moment. Animations may go on. */
  async settle(): Promise<void> {
    const end = Date.now() + PATIENCE_MS;
    this.stillMs = 0;
    while (this.stillMs < QUIET_MS && Date.now() < end) await pause(20);
  }

  async scrollTo(text: string | RegExp): Promise<void> {
    const { views } = this.phone;
    const view = await this.phone.find(text);
    let outer = view.parent;
    while (outer && !scrolls(outer, 'column')) outer = outer.parent;
    if (!views || !outer) return;
    const { y = 0 } = views.scrolled.get(outer.tag) ?? {};
    views.scroll(outer, { x: 0, y: y + views.frame(view).pageY - views.frame(outer).pageY - 100 });
  }

  private async show() {
    const { screen } = this.phone.device;
    await this.page.setViewportSize({ width: screen.width, height: screen.height + this.extraHeight });
    return this.page.evaluate((given) => window.display.show(given), screen);
  }

  /** Returns the layout problems of the page, such as covered buttons and cut texts. */
  async findings(): Promise<string[]> {
    await this.settle();
    return (await this.show()).findings;
  }

  /** Takes a picture of the page, and returns the page's layout problems. */
  async save(path: string, isLong = false): Promise<string[]> {
    await this.settle();
    const { findings, missingHeight } = await this.show();
    if (isLong) {
      this.extraHeight = Math.min(Math.ceil(missingHeight), MAX_EXTRA_HEIGHT);
      await this.layOut();
      await this.show();
    }
    await this.page.screenshot({ path });
    return findings;
  }
}
