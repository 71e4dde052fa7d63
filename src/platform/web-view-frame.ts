import { dropFrameEntries } from './back-button.web';
import { ignoreStrayEscapes } from './stray-escapes';
import type { WebViewHandle, WebViewNavigation, WebViewProps } from './web-view-types';
import { emptyWindowScript } from './web-view-windows';

type FrameSettings = Pick<
  WebViewProps,
  | 'injectedJavaScriptBeforeContentLoaded'
  | 'injectedJavaScript'
  | 'onMessage'
  | 'onShouldStartLoadWithRequest'
  | 'onLoadStart'
  | 'onLoadEnd'
  | 'onIdle'
  | 'onError'
  | 'onNavigationStateChange'
  | 'onScroll'
>;

const LOOK_FOR_PAGE_EVERY = 4;
const CLOSE_LOOKS = 500;
const OFFLINE = -2;
/** A page that takes longer has failed: no event tells when the connection breaks after the headers. */
const LONGEST_PARSING_MS = 10_000;
/** After this time, the previous page is shown again. The browser may have saved a file, which causes no event. */
const LONGEST_WAIT_MS = 5000;
/** Pages of other origins may do everything in the frame, except navigate the window around it away from the app. */
const FOREIGN_PAGE_MAY =
  'allow-same-origin allow-scripts allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox';

/** Makes an iframe behave like a phone's web view, as far as the browser lets the app access the page inside. */
export class WebViewFrame implements WebViewHandle {
  private readonly history: string[] = [];
  private index = -1;
  private loading = false;
  /** The address that is loading, as far as it is known. */
  private expected = '';
  /** The address that the load filter has already accepted. */
  private allowed = '';
  private prepared: Document | undefined;
  /** The timer that polls for the new page, and then the one that limits its loading time. */
  private watch: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly frame: HTMLIFrameElement,
    private readonly settings: () => FrameSettings,
  ) {
    frame.addEventListener('load', this.onLoad);
    window.addEventListener('message', this.onWindowMessage);
  }

  dispose(): void {
    clearTimeout(this.watch);
    this.frame.removeEventListener('load', this.onLoad);
    window.removeEventListener('message', this.onWindowMessage);
    dropFrameEntries();
  }

  load(address: string): void {
    const { protocol, href } = new URL(address, window.location.href);
    // In a frame, a "javascript:" address would run with the app's rights.
    if (protocol === 'javascript:' || !this.mayLoad(href)) return;
    this.show(href);
  }

  injectJavaScript(text: string): void {
    const view = this.ownPage()?.defaultView;
    // The page's own `eval` runs the script in the page. A script element would have to be inserted into the document,
    // which is still empty when a page has only just begun.
    const run: unknown = view && Reflect.get(view, 'eval');
    if (typeof run !== 'function') return;
    try {
      run.call(view, text);
    } catch (error) {
      console.warn('A script failed in the web view', error);
    }
  }

  goBack(): void {
    this.step(-1);
  }

  goForward(): void {
    this.step(1);
  }

  reload(): void {
    const address = this.history[this.index] ?? this.expected;
    if (address) this.show(address);
  }

  stopLoading(): void {
    clearTimeout(this.watch);
    if (this.ownPage()) this.frame.contentWindow?.stop();
    this.loading = false;
  }

  private step(by: number): void {
    const address = this.history[this.index + by];
    if (address === undefined) return;
    this.index += by;
    const { navigation } = this.ownPage()?.defaultView ?? {};
    const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + by];
    // If the browser's history contains the page, go there in that history, too. Otherwise the browser's back button would
    // lead to the same page once more.
    if (entry?.url !== address) this.show(address);
    else if (entry.sameDocument || this.beginOnline(address)) navigation?.traverseTo(entry.key);
  }

  private show(address: string): void {
    if (!this.beginOnline(address)) return;
    const isFirst = !this.frame.getAttribute('src');
    // `replace` adds no entry to the browser's history, so that the browser's back button keeps working for the app.
    if (isFirst || !this.frame.contentWindow) this.frame.src = address;
    else if (this.ownPage()?.location.href === address) this.frame.contentWindow.location.reload();
    else this.frame.contentWindow.location.replace(address);
  }

  /** Announces a load that the app itself starts. Returns false if the browser is offline: the load has then failed. */
  private beginOnline(address: string): boolean {
    this.begin(address);
    if (navigator.onLine) this.allowed = address;
    else this.fail(address, 'The browser is offline');
    return navigator.onLine;
  }

  private fail(address: string, description: string): void {
    this.loading = false;
    const { onError, onLoadEnd } = this.settings();
    onError?.({ ...this.state(address), code: OFFLINE, description });
    onLoadEnd?.(this.state(address));
  }

  /** Sets the sandbox for the next load. The app's own pages get none, since browsers show no PDF in a sandbox. */
  private confine(isForeign: boolean): void {
    if (isForeign) this.frame.setAttribute('sandbox', FOREIGN_PAGE_MAY);
    else this.frame.removeAttribute('sandbox');
  }

  private begin(address: string): void {
    this.confine(new URL(address).origin !== window.location.origin);
    this.expected = address;
    this.loading = true;
    const { onLoadStart, onNavigationStateChange } = this.settings();
    onLoadStart?.(this.state(address));
    onNavigationStateChange?.(this.state(address));
    this.watchForPage();
  }

  private mayLoad(url: string): boolean {
    return this.settings().onShouldStartLoadWithRequest?.({ url }) ?? true;
  }

  /** The frame's page, if it has the app's own origin. The browser gives no access to other pages. */
  private ownPage(): Document | undefined {
    try {
      return this.frame.contentDocument ?? undefined;
    } catch {
      return undefined;
    }
  }

  private state(url: string): WebViewNavigation {
    return {
      url,
      title: this.loading ? '' : (this.ownPage()?.title ?? ''),
      loading: this.loading,
      canGoBack: this.index > 0,
      canGoForward: this.index < this.history.length - 1,
    };
  }

  /** No event tells that a new page begins. Polls often, so that the injected script runs before the page's own. */
  private watchForPage(): void {
    clearTimeout(this.watch);
    const start = Date.now();
    this.watch = setInterval(() => {
      const hasPreviousPage = this.index >= 0;
      if (this.findPage() || !hasPreviousPage || Date.now() - start < LONGEST_WAIT_MS) return;
      clearTimeout(this.watch);
      this.loading = false;
      this.settings().onIdle?.();
    }, LOOK_FOR_PAGE_EVERY);
  }

  /** Polls faster than timers can: the old page has just been unloaded, so the new one may begin at any moment. */
  private watchClosely(): void {
    this.watchForPage();
    const { port1, port2 } = new MessageChannel();
    let looks = 0;
    port1.onmessage = () => {
      looks += 1;
      if (this.findPage() || looks === CLOSE_LOOKS) port1.close();
      else port2.postMessage(undefined);
    };
    port2.postMessage(undefined);
  }

  private findPage(): boolean {
    const page = this.ownPage();
    if (!page || page === this.prepared || page.location.href === 'about:blank') return false;
    this.prepare(page);
    this.watch = setTimeout(() => {
      if (page.readyState !== 'loading') return;
      this.stopLoading();
      this.fail(page.location.href, 'The connection has broken off');
    }, LONGEST_PARSING_MS);
    return true;
  }

  private prepare(page: Document): void {
    clearTimeout(this.watch);
    this.prepared = page;
    const view = page.defaultView;
    if (!view) return;
    Object.assign(view, {
      ReactNativeWebView: {
        postMessage: (data: unknown) => this.settings().onMessage?.({ data: String(data), url: view.location.href }),
      },
      // The web view has no further windows, so a page for a new window loads here.
      open: (address?: string | URL) => {
        if (address) this.load(new URL(address, page.baseURI).href);
        return null;
      },
    });
    this.injectJavaScript(emptyWindowScript);
    const { injectedJavaScriptBeforeContentLoaded: script } = this.settings();
    if (script) this.injectJavaScript(script);
    this.filterNavigation(page, view);
    view.addEventListener('scroll', () => this.onScroll(page, view), { passive: true });
    view.addEventListener('pagehide', () => this.watchClosely());
    ignoreStrayEscapes(view);
    // Escape goes back in the app, but only the page with the focus gets the key press. Pass it on to the app.
    view.addEventListener('keyup', ({ key, defaultPrevented }) => {
      if (key !== 'Escape' || defaultPrevented) return;
      this.frame.dispatchEvent(new KeyboardEvent('keyup', { key, bubbles: true, cancelable: true }));
    });
  }

  private filterNavigation(page: Document, view: Window): void {
    page.addEventListener('click', (event) => {
      const link = closestLink(event.target);
      if (event.defaultPrevented || !link) return;
      // Links to a new window or to the window around the frame load here, too: on a phone, neither exists.
      const leavesFrame = !['', '_self'].includes(link.target);
      // The listener below checks all other links. Without the Navigation API, this one has to load them.
      if (!leavesFrame && ('navigation' in view || isWithin(page, link.href))) return;
      event.preventDefault();
      this.load(link.href);
    });
    if (!('navigation' in view)) return;
    view.navigation.addEventListener('navigate', (event) => {
      const { url, sameDocument } = event.destination;
      if (sameDocument || event.downloadRequest !== null || url === this.allowed) return;
      if (!this.mayLoad(url)) {
        event.preventDefault();
        return;
      }
      this.allowed = url;
      this.begin(url);
    });
    view.navigation.addEventListener('currententrychange', ({ navigationType }) => {
      const url = view.location.href;
      const hasChanged = !this.loading && this.remember(url, navigationType === 'traverse');
      if (hasChanged) this.settings().onNavigationStateChange?.(this.state(url));
    });
  }

  /**
   * Returns false for the entry that is already in view: after a reload, or a step back or forward. `isByBrowser` tells
   * that the browser's own back or forward button has opened the page.
   */
  private remember(url: string, isByBrowser: boolean): boolean {
    if (url === this.history[this.index]) return false;
    const earlier = isByBrowser ? this.history.slice(0, this.index).lastIndexOf(url) : -1;
    if (earlier >= 0) {
      this.index = earlier;
      return true;
    }
    this.history.splice(this.index + 1, Number.POSITIVE_INFINITY, url);
    this.index = this.history.length - 1;
    return true;
  }

  private readonly onLoad = (): void => {
    clearTimeout(this.watch);
    const page = this.ownPage();
    const url = page ? page.location.href : this.expected;
    // One of the app's own pages may have redirected to this foreign one, whose links need the sandbox from now on.
    if (!page) this.confine(true);
    if (!url || url === 'about:blank') return;
    // A redirect by the server is only visible now. If the filter rejects it, the page is removed before it is seen.
    if (page && url !== this.allowed && !this.mayLoad(url)) {
      page.documentElement.remove();
      this.loading = false;
      const last = this.history[this.index];
      // If the previous page itself redirects here by now, showing it would cause an endless loop.
      if (last !== undefined && last !== this.expected) this.show(last);
      return;
    }
    this.allowed = '';
    if (page && page !== this.prepared) this.prepare(page);
    this.loading = false;
    this.remember(url, isFromHistory(page));
    const { injectedJavaScript, onLoadEnd, onNavigationStateChange } = this.settings();
    if (injectedJavaScript) this.injectJavaScript(injectedJavaScript);
    onLoadEnd?.(this.state(url));
    onNavigationStateChange?.(this.state(url));
  };

  /** The only way for pages of other origins to reach the app. The browser guarantees the origin, not the data. */
  private readonly onWindowMessage = ({ source, origin, data }: MessageEvent): void => {
    if (source !== this.frame.contentWindow || typeof data !== 'string') return;
    // The frame may already show another page. Its full address only counts if the sender has the app's own origin.
    const url = origin === window.location.origin ? this.ownPage()?.location.href : undefined;
    this.settings().onMessage?.({ data, url: url ?? origin });
  };

  private onScroll(page: Document, view: Window): void {
    const { scrollWidth, scrollHeight, clientWidth, clientHeight } = page.documentElement;
    this.settings().onScroll?.({
      nativeEvent: {
        contentOffset: { x: view.scrollX, y: view.scrollY },
        contentSize: { width: scrollWidth, height: scrollHeight },
        layoutMeasurement: { width: clientWidth, height: clientHeight },
      },
    });
  }
}

/** Whether the browser's own back or forward button has loaded this page. */
function isFromHistory(page: Document | undefined): boolean {
  const visits = page?.defaultView?.performance.getEntriesByType('navigation') ?? [];
  return (visits as PerformanceNavigationTiming[])[0]?.type === 'back_forward';
}

/** Whether the address is a part of this page. The browser jumps there without a load, so `load` never fires. */
const isWithin = (page: Document, address: string) =>
  address.includes('#') && address.split('#', 1)[0] === page.location.href.split('#', 1)[0];

/** `instanceof` fails here, because elements in a frame belong to the classes of the frame's own window. */
function closestLink(target: EventTarget | null): HTMLAnchorElement | undefined {
  if (!target || !('closest' in target) || typeof target.closest !== 'function') return undefined;
  const found: unknown = target.closest('a[href]:not([download])');
  return isLink(found) ? found : undefined;
}

const isLink = (value: unknown): value is HTMLAnchorElement =>
  typeof value === 'object' && value !== null && 'href' in value && typeof value.href === 'string' && 'target' in value;
