import {
  type HTMLAnchorElement,
  type HTMLElement,
  type HTMLFormElement,
  type HTMLInputElement,
  Window,
} from 'happy-dom';
import type { Answer, Device } from './device';
import type { Placed, View, ViewEvent, Views } from './views';

/** The parts of the app that the engines of web views need. */
interface App {
  views: Views;
  call(module: string, name: string, event: unknown): void;
}

type Source = { uri?: string; headers?: { name: string; value: string }[] };
type Kind = 'click' | 'formsubmit' | 'backforward' | 'reload' | 'other';

const sourceOf = ({ props }: View) => (props.newSource ?? {}) as Source;

class ClearTextError extends Error {}

/** Phones refuse pages that aren't encrypted, as long as the app's settings don't allow them. */
function refuseClearText(address: string): void {
  if (address.startsWith('http:')) throw new ClearTextError(address);
}

const withoutFragment = (address: string) => address.split('#')[0];

/** The engine of one web view. It loads pages, runs their scripts, and sends the app the same events as a phone. */
export class WebPage {
  url = '';
  private window?: Window;
  /** Steps with the same window are one document: between them, nothing is loaded. */
  private history: { url: string; window: Window }[] = [];
  private index = -1;
  private isLoading = false;
  private source = '';
  private isLost = false;

  constructor(
    public view: Placed,
    private readonly device: Device,
    private readonly app: App,
    private readonly askApp: (tell: (lock: number) => void) => Promise<boolean>,
  ) {}

  get document() {
    if (!this.window) throw new Error('The web view has no page yet');
    return this.window.document;
  }

  get text(): string {
    return this.window?.document.body?.textContent ?? '';
  }

  /** The value of a field on the page. */
  valueOf = (field: string): string => (this.document.querySelector(`[name=${field}]`) as HTMLInputElement).value;

  /** Presses the link, button or label with this text, as a finger would. */
  press(text: string): void {
    this.app.views.press(this.view);
    this.doubleTap(text);
  }

  /** Does the same with a screen reader. The page gets a click then, but the app's view gets no touch. */
  doubleTap(text: string): void {
    const candidates = [...this.document.querySelectorAll('a, button, label, summary')] as HTMLElement[];
    const found = candidates.find((it) => it.textContent.trim().startsWith(text));
    if (!found) throw new Error(`The page ${this.url} has no "${text}", but: ${this.text.replace(/\s+/g, ' ')}`);
    found.click();
  }

  /** Loads the view's source if it has changed, or is the first one. */
  showSource(view: Placed): void {
    this.view = view;
    const { uri = '', headers = [] } = sourceOf(view);
    if (!uri || uri === this.source) return;
    this.source = uri;
    const sent = Object.fromEntries(headers.map(({ name, value }) => [name, value]));
    // iOS copies the cookies of requests to the web view. It also asks the app whether this page may load.
    if (this.device.system === 'ios')
      for (const cookie of this.device.cookies.all()) this.device.webCookies.set(cookie);
    void this.visit(uri, 'other', this.device.system === 'ios', sent);
  }

  command(name: string, [value]: unknown[]): void {
    if (this.isLost) return;
    if (name === 'injectJavaScript') setTimeout(() => this.run(String(value)));
    else if (name === 'loadUrl') void this.visit(String(value), 'other', false);
    else if (name === 'reload') void this.visit(this.url || this.source, 'reload', this.device.system === 'ios');
    else if (name === 'goBack') this.step(-1);
    else if (name === 'goForward') this.step(1);
  }

  private step(by: number): void {
    const [index, next] = [this.index + by, this.history[this.index + by]];
    if (!next) return;
    if (next.window === this.window) this.changeAddress(next.url, 'backforward', index);
    else void this.visit(next.url, 'backforward', this.device.system === 'ios', {}, index);
  }

  /** Ends the page's process, as the system does when it needs memory. On Android, the view is unusable afterwards. */
  end(): void {
    this.close();
    this.isLost = this.device.system === 'android';
    this.send(this.isLost ? 'topRenderProcessGone' : 'topContentProcessDidTerminate', { didCrash: false });
  }

  close(): void {
    void this.window?.happyDOM.close();
    this.window = undefined;
  }

  /** `index` is the place in the history that a step leads to. */
  private async visit(
    address: string,
    kind: Kind,
    asksFirst: boolean,
    headers: Record<string, string> = {},
    index?: number,
  ) {
    // Events reach the app only after it has finished its current task.
    await Promise.resolve();
    const { device } = this;
    const isIos = device.system === 'ios';
    const isSamePage = address.includes('#') && withoutFragment(address) === withoutFragment(this.url);
    // Android doesn't ask about links to another part of the page.
    if (asksFirst && (isIos || !isSamePage) && !(await this.mayLoad(address, kind))) return;
    if (isSamePage) return this.changeAddress(address, 'backforward');
    device.isWebKitRunning = true;
    // The link opens another app. WebKit then drops the load without a further event: see `tryInterceptNavigation` in
    // NavigationState.mm.
    if (kind === 'click' && device.appHosts.has(new URL(address).host)) return device.note('link')(address);
    this.isLoading = true;
    this.send('topLoadingProgress', { progress: 0.1 });
    try {
      refuseClearText(address);
      const answer = await device.request(address, { headers }, device.webCookies, async (next) => {
        const may = await this.mayLoad(next, kind);
        if (may) refuseClearText(next);
        return may;
      });
      // The app has stopped a redirect. Android reports that its target has finished loading, though the page stays.
      if (answer.status >= 300 && answer.status < 400) {
        this.endLoad();
        const url = new URL(answer.headers.location ?? '', answer.url).href;
        if (!isIos) this.send('topLoadingFinish', { url });
      } else if (/zip|calendar/.test(answer.headers['content-type'] ?? '')) {
        // Android saves a file that it can't display, iOS drops it. Neither reports more than the progress.
        this.endLoad();
        if (!isIos) device.note('download')(address);
      } else this.show(answer, index);
    } catch (error) {
      this.fail(address, error, index);
    }
  }

  private fail(address: string, error: unknown, index?: number): void {
    this.endLoad();
    if (this.device.system === 'android') {
      // Android shows a page of its own, which has the failed address. iOS keeps the page before.
      this.close();
      this.window = new Window({ url: address });
      this.enter(address, this.window, index ?? (address === this.url ? this.index : undefined));
      this.send('topLoadingFinish', {});
    }
    const codes = error instanceof ClearTextError ? { ios: -1022, android: -1 } : { ios: -1009, android: -2 };
    this.send('topLoadingError', { url: address, code: codes[this.device.system], description: String(error) });
  }

  private endLoad(): void {
    this.isLoading = false;
    this.send('topLoadingProgress', { progress: 1 });
  }

  /** Asks the app whether a page may load. Android asks through one of the app's modules, iOS through the view. */
  private async mayLoad(url: string, navigationType: Kind): Promise<boolean> {
    const isIos = this.device.system === 'ios';
    const may = await this.askApp((lockIdentifier) => {
      const event = { ...this.state(), url, lockIdentifier };
      if (isIos) this.send('topShouldStartLoadWithRequest', { ...event, navigationType, isTopFrame: true });
      // Android only reports links because of a correction in `patches/`.
      else
        this.call('onShouldStartLoadWithRequest', { ...event, ...(navigationType === 'click' && { navigationType }) });
    });
    if (may && isIos) this.send('topLoadingStart', { url, navigationType });
    return may;
  }

  /** Shows a new entry of the history, or the one at `index`. */
  private enter(url: string, window: Window, index?: number): void {
    if (index === undefined) this.history.splice(this.index + 1);
    this.index = index ?? this.history.length;
    this.history[this.index] = { url, window };
    this.url = url;
  }

  /** Changes the page's address without a load. */
  private changeAddress(url: string, navigationType: Kind, index?: number): void {
    const { window } = this;
    if (!window) return;
    const isFragment = withoutFragment(url) === withoutFragment(this.url);
    this.enter(url, window, index);
    window.happyDOM.setURL(url);
    setTimeout(() => {
      if (this.window !== window) return;
      // A script of the package (RNCWebViewImpl.m) reports the end of a load. Android reports the start of one, and for
      // another part of the page also its end.
      if (this.device.system === 'ios') return this.send('topLoadingFinish', { navigationType });
      this.send('topLoadingStart', {});
      if (isFragment) this.finish();
    });
  }

  private show({ url, body, headers }: Answer, index?: number): void {
    this.close();
    const window = this.createWindow(url);
    this.window = window;
    // Reloading a page adds no entry to the history.
    this.enter(url, window, index ?? (url === this.url ? this.index : undefined));
    if (this.device.system === 'android') this.send('topLoadingStart', {});
    const { injectedJavaScriptBeforeContentLoaded: before } = this.view.props;
    if (before) this.run(String(before));
    if (headers['content-type']?.includes('text/html')) window.document.write(body.toString());
    this.endLoad();
    this.finish();
  }

  private finish(): void {
    const { injectedJavaScript: after } = this.view.props;
    if (after) this.run(String(after));
    // On iOS, the package always sends a navigation type here, and always this one.
    this.send('topLoadingFinish', this.device.system === 'ios' ? { navigationType: 'other' } : {});
  }

  private createWindow(url: string): Window {
    const window = new Window({
      url,
      settings: { enableJavaScriptEvaluation: true, suppressInsecureJavaScriptEnvironmentWarning: true },
    });
    const absolute = (address: string) => new URL(address, url).href;
    Object.defineProperty(window.document, 'cookie', {
      get: () => this.device.webCookies.header(url),
      set: (line: string) => this.device.webCookies.keep(url, line),
    });
    // A script that sets the address navigates like a link.
    Object.defineProperty(window.location, 'href', {
      get: () => this.url,
      set: (next: string) => void this.visit(absolute(next), 'other', true),
    });
    const { history } = window;
    const pushState = history.pushState.bind(history);
    Object.assign(history, {
      back: () => this.step(-1),
      pushState: (state: unknown, title: string, address: string) => {
        pushState(state, title, address);
        this.changeAddress(absolute(address), 'other');
      },
    });
    Object.assign(window, {
      ReactNativeWebView: { postMessage: (data: unknown) => this.post(String(data)) },
      open: (address = '') => this.openWindow(address && absolute(address), window),
    });
    window.addEventListener('click', (event) => {
      const link = (event.target as unknown as HTMLElement).closest('a[href]') as HTMLAnchorElement | null;
      if (!link || event.defaultPrevented) return;
      event.preventDefault();
      if (link.target === '_blank') void this.openLink(link.href, window);
      else void this.visit(link.href, 'click', true);
    });
    window.addEventListener('submit', (event) => {
      if (event.defaultPrevented) return;
      event.preventDefault();
      const form = event.target as unknown as HTMLFormElement;
      const fields = [...new window.FormData(form)].map(([name, value]) => [name, String(value)]);
      void this.visit(`${absolute(form.action)}?${new URLSearchParams(fields)}`, 'formsubmit', true);
    });
    return window;
  }

  /** iOS also asks the app whether a link may open a window. */
  private async openLink(address: string, window: Window): Promise<void> {
    if (this.device.system === 'android' || (await this.mayLoad(address, 'click'))) this.openWindow(address, window);
  }

  /** Opens an address in a new window, and returns what the page's script gets for it. */
  private openWindow(address: string, window: Window): Window | null {
    const { setSupportMultipleWindows, hasOnOpenWindowEvent } = this.view.props;
    if (this.device.system === 'android' && setSupportMultipleWindows !== false) {
      // RNCWebChromeClient.java opens a view that it never shows. It reports each address if the app listens for that.
      const hidden = new Window();
      const report = (targetUrl: string) =>
        hasOnOpenWindowEvent && this.app.views.send(this.view, 'topOpenWindow', { targetUrl });
      Object.defineProperty(hidden.location, 'href', { set: report });
      if (address) report(address);
      return hidden;
    }
    if (address) void this.visit(address, 'other', true);
    if (this.device.system === 'android') return window;
    // RNCWebViewImpl.m (`createWebViewWithConfiguration`) also loads an empty page in place. WebKit doesn't ask about it.
    if (!address) this.show({ url: 'about:blank', status: 200, headers: {}, body: Buffer.alloc(0) });
    return null;
  }

  /** Runs a script in the page. Before the first load, the page is empty. */
  run(script: string): void {
    this.window ??= this.createWindow('about:blank');
    this.window.eval(script);
  }

  /** Sends a message of the page to the app. Android reports only the origin of the page's address. */
  private post(data: string): void {
    if (this.device.system === 'ios') this.send('topMessage', { data });
    else this.call('onMessage', { ...this.state(), data, url: new URL(this.url).origin });
  }

  private call(name: string, nativeEvent: ViewEvent): void {
    this.app.call('RNCWebViewMessagingModule', name, {
      nativeEvent,
      messagingModuleName: this.view.props.messagingModuleName,
    });
  }

  private send(type: string, event: ViewEvent): void {
    this.app.views.send(this.view, type, { ...this.state(), ...event });
  }

  private state() {
    return {
      url: this.url,
      title: this.window?.document.title ?? '',
      loading: this.isLoading,
      canGoBack: this.index > 0,
      canGoForward: this.index < this.history.length - 1,
    };
  }
}

/** The engines of all web views that the app shows. */
export class WebPages {
  private readonly pages = new Map<number, WebPage>();
  private readonly answers = new Map<number, (may: boolean) => void>();
  private latest = 0;
  private hasOpened = false;

  constructor(private readonly device: Device) {
    if (device.system === 'android') return;
    // Web views copy all their cookies to the cookies of requests at each change, but don't delete any there. They still
    // do so after they have closed: React Native keeps them for later (RCTComponentViewRegistry.mm).
    device.webCookies.onChange = () => {
      if (this.hasOpened) for (const cookie of device.webCookies.all()) device.cookies.set(cookie);
    };
  }

  /** Must be called whenever the app has rendered: opens and closes engines together with their web views. */
  update(app: App): void {
    const views = app.views.all().filter(({ name }) => name === 'RNCWebView');
    this.hasOpened ||= views.length > 0;
    for (const [tag, page] of this.pages) {
      if (views.some((view) => view.tag === tag)) continue;
      page.close();
      this.pages.delete(tag);
    }
    for (const view of views) {
      const page = this.pages.get(view.tag) ?? new WebPage(view, this.device, app, this.ask);
      this.pages.set(view.tag, page);
      page.showSource(view);
    }
  }

  closeAll(): void {
    for (const page of this.pages.values()) page.close();
    this.pages.clear();
    this.hasOpened = false;
  }

  /** The page of the web view in front. */
  get front(): WebPage | undefined {
    return [...this.pages.values()].at(-1);
  }

  command = ({ tag }: View, name: string, values: unknown[]): void => this.pages.get(tag)?.command(name, values);

  decide = (may: boolean, lock: number): void => this.answers.get(lock)?.(may);

  /** Asks the app whether a page may load. The app answers later, by calling `decide` with the same lock number. */
  private readonly ask = (tell: (lock: number) => void): Promise<boolean> => {
    this.latest += 1;
    const lock = this.latest;
    const answer = new Promise<boolean>((resolve) => this.answers.set(lock, resolve));
    tell(lock);
    return answer;
  };
}
