import type { WebViewHandle, WebViewNavigation, WebViewProps } from './web-view-types';

type FrameSettings = Pick<
  WebViewProps,
  | 'injectedJavaScriptBeforeContentLoaded'
  | 'injectedJavaScript'
  | 'onMessage'
  | 'onShouldStartLoadWithRequest'
  | 'onLoadStart'
  | 'onLoadEnd'
  | 'onError'
  | 'onNavigationStateChange'
  | 'onScroll'
>;

const LOOK_FOR_PAGE_EVERY = 4;
const CLOSE_LOOKS = 500;
const OFFLINE = -2;
/** A connection that breaks off behind the headers leaves a page that never ends, and no event tells of it. */
const LONGEST_PARSING_MS = 10_000;
/** All that pages do in a frame, but for taking the place of the app around it. */
const FOREIGN_PAGE_MAY =
  'allow-same-origin allow-scripts allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox';

/** Runs a frame as a phone's web view runs: as far as the browser lets one page see another. */
export class WebViewFrame implements WebViewHandle {
  private readonly history: string[] = [];
  private index = -1;
  private loading = false;
  /** The address that is on its way, as far as it is known. */
  private expected = '';
  /** The address that the load filter has already let through. */
  private allowed = '';
  private prepared: Document | undefined;
  /** For the new page, then for its end. */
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
  }

  load(address: string): void {
    const { protocol, href } = new URL(address, window.location.href);
    // In a frame such an address runs with the rights of the app.
    if (protocol === 'javascript:' || !this.mayLoad(href)) return;
    this.show(href);
  }

  injectJavaScript(text: string): void {
    const view = this.ownPage()?.defaultView;
    // The page's own, so that the script runs as one of the page. A script element would need a place in the page, and a
    // page that has only begun has none.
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
    this.show(address);
  }

  private show(address: string): void {
    this.begin(address);
    if (!navigator.onLine) {
      this.fail(address, 'The browser is offline');
      return;
    }
    this.allowed = address;
    const isFirst = !this.frame.getAttribute('src');
    // Replacing keeps the browser's own back key for the app.
    if (isFirst || !this.frame.contentWindow) this.frame.src = address;
    else if (this.ownPage()?.location.href === address) this.frame.contentWindow.location.reload();
    else this.frame.contentWindow.location.replace(address);
  }

  private fail(address: string, description: string): void {
    this.loading = false;
    const { onError, onLoadEnd } = this.settings();
    onError?.({ ...this.state(address), code: OFFLINE, description });
    onLoadEnd?.(this.state(address));
  }

  /** For the load that is about to begin. Pages of our own stay free, because nothing confined can show a document. */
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

  /** The frame's page when it is of our own origin: the browser hides every other. */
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

  /** No event tells that a new page begins. The first look at it comes early, so that its own scripts find ours. */
  private watchForPage(): void {
    clearTimeout(this.watch);
    this.watch = setInterval(this.findPage, LOOK_FOR_PAGE_EVERY);
  }

  /** The old page has just gone, so the new one is there at any moment: timers are too slow for it. */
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

  private readonly findPage = (): boolean => {
    const page = this.ownPage();
    if (!page || page === this.prepared || page.location.href === 'about:blank') return false;
    this.prepare(page);
    this.watch = setTimeout(() => {
      if (page.readyState !== 'loading') return;
      this.stopLoading();
      this.fail(page.location.href, 'The connection has broken off');
    }, LONGEST_PARSING_MS);
    return true;
  };

  private prepare(page: Document): void {
    clearTimeout(this.watch);
    this.prepared = page;
    const view = page.defaultView;
    if (!view) return;
    Object.assign(view, {
      ReactNativeWebView: {
        postMessage: (data: unknown) => this.settings().onMessage?.({ data: String(data), url: view.location.href }),
      },
      // A frame has no place for further windows: what would open one loads here.
      open: (address?: string | URL) => {
        if (address) this.load(new URL(address, page.baseURI).href);
        return null;
      },
    });
    const { injectedJavaScriptBeforeContentLoaded: script } = this.settings();
    if (script) this.injectJavaScript(script);
    this.filterNavigation(page, view);
    view.addEventListener('scroll', () => this.onScroll(page, view), { passive: true });
    view.addEventListener('pagehide', () => this.watchClosely());
    // The key that leads back in the app stays in the page that has the focus.
    view.addEventListener('keyup', ({ key, defaultPrevented }) => {
      if (key !== 'Escape' || defaultPrevented) return;
      this.frame.dispatchEvent(new KeyboardEvent('keyup', { key, bubbles: true, cancelable: true }));
    });
  }

  private filterNavigation(page: Document, view: Window): void {
    page.addEventListener('click', (event) => {
      const link = closestLink(event.target);
      // On a phone there is nothing around the page: it may neither open a window nor take the app's place.
      const leavesFrame = link?.target !== undefined && !['', '_self'].includes(link.target);
      if (event.defaultPrevented || !link?.href || (!leavesFrame && 'navigation' in view)) return;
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
    view.navigation.addEventListener('currententrychange', () => {
      const url = view.location.href;
      if (!this.loading && this.remember(url)) this.settings().onNavigationStateChange?.(this.state(url));
    });
  }

  /** False for the entry that is in view already: after a step back or forward, or a reload. */
  private remember(url: string): boolean {
    if (url === this.history[this.index]) return false;
    this.history.splice(this.index + 1, Number.POSITIVE_INFINITY, url);
    this.index = this.history.length - 1;
    return true;
  }

  private readonly onLoad = (): void => {
    clearTimeout(this.watch);
    const page = this.ownPage();
    const url = page ? page.location.href : this.expected;
    // A redirect of our own may have led to it, and from here on it moves by itself.
    if (!page) this.confine(true);
    if (!url || url === 'about:blank') return;
    // A server's redirect shows only now. What the filter refuses here has loaded, but is taken away unseen.
    if (page && url !== this.allowed && !this.mayLoad(url)) {
      page.documentElement.remove();
      this.loading = false;
      const last = this.history[this.index];
      // Should the last page itself lead here by now, it would go on for ever.
      if (last !== undefined && last !== this.expected) this.show(last);
      return;
    }
    this.allowed = '';
    if (page && page !== this.prepared) this.prepare(page);
    this.loading = false;
    this.remember(url);
    const { injectedJavaScript, onLoadEnd, onNavigationStateChange } = this.settings();
    if (injectedJavaScript) this.injectJavaScript(injectedJavaScript);
    onLoadEnd?.(this.state(url));
    onNavigationStateChange?.(this.state(url));
  };

  /** Pages of other origins reach the app only this way. The browser vouches for their origin, the page for nothing. */
  private readonly onWindowMessage = ({ source, origin, data }: MessageEvent): void => {
    if (source !== this.frame.contentWindow || typeof data !== 'string') return;
    // The frame may have moved on since, even to a page of our own, which must not be taken for the sender.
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

/** Elements of a frame belong to its own window, so `instanceof` says no to them. */
function closestLink(target: EventTarget | null): HTMLAnchorElement | undefined {
  if (!target || !('closest' in target) || typeof target.closest !== 'function') return undefined;
  const found: unknown = target.closest('a[href]');
  return isLink(found) ? found : undefined;
}

const isLink = (value: unknown): value is HTMLAnchorElement =>
  typeof value === 'object' && value !== null && 'href' in value && typeof value.href === 'string' && 'target' in value;
