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

/** The engine of one web view. It loads pages, runs their scripts, and sends the app the same events as a phone. */
export class WebPage {
  url = '';
  private window?: Window;
  private history: string[] = [];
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
    const candidates = [...this.document.querySelectorAll('a, button, label, summary')] as HTMLElement[];
    const found = candidates.find((it) => it.textContent.trim().startsWith(text));
    if (!found) throw new Error(`The page ${this.url} has no "${text}", but: ${this.text.replace(/\s+/g, ' ')}`);
    this.app.views.press(this.view);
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
    if (name === 'injectJavaScript') this.run(String(value));
    else if (name === 'loadUrl') void this.visit(String(value), 'other', false);
    else if (name === 'reload') void this.visit(this.url || this.source, 'reload', this.device.system === 'ios');
    else if (name === 'goBack' && this.history.length > 1) {
      this.history.pop();
      void this.visit(this.history.pop() ?? '', 'backforward', this.device.system === 'ios');
    }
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

  private async visit(address: string, kind: Kind, asksFirst: boolean, headers: Record<string, string> = {}) {
    // Events reach the app only after it has finished its current task.
    await Promise.resolve();
    if (asksFirst && !(await this.mayLoad(address, kind))) return;
    const { device } = this;
    device.isWebKitRunning = true;
    // The link opens another app. WebKit then drops the load without a further event: see `tryInterceptNavigation` in
    // NavigationState.mm.
    if (kind === 'click' && device.appHosts.has(new URL(address).host)) return device.note('link')(address);
    this.isLoading = true;
    try {
      const answer = await device.request(address, { headers }, device.webCookies, (next) =>
        this.mayLoad(next, 'other'),
      );
      // The app has stopped a redirect. Android reports that its target has finished loading, though the page stays.
      if (answer.status >= 300 && answer.status < 400) {
        this.isLoading = false;
        const url = new URL(answer.headers.location ?? '', answer.url).href;
        if (device.system === 'android') this.send('topLoadingFinish', { url });
        return;
      }
      if (/zip|calendar/.test(answer.headers['content-type'] ?? '')) this.keepFile(address);
      else this.show(answer);
    } catch (error) {
      const code = device.system === 'ios' ? -1009 : -2;
      this.isLoading = false;
      if (device.system === 'android') this.send('topLoadingFinish', { url: address });
      this.send('topLoadingError', { url: address, code, description: String(error) });
    }
  }

  /** Android saves a file that it can't display, iOS drops it. Both only report that nothing is loading any more. */
  private keepFile(address: string): void {
    if (this.device.system === 'android') this.device.note('download')(address);
    this.isLoading = false;
    this.send('topLoadingProgress', { progress: 1 });
  }

  /** Asks the app whether a page may load. Android asks through one of the app's modules, iOS through the view. */
  private async mayLoad(url: string, navigationType: Kind): Promise<boolean> {
    const isIos = this.device.system === 'ios';
    const may = await this.askApp((lockIdentifier) => {
      const event = { ...this.state(), url, lockIdentifier };
      if (isIos) this.send('topShouldStartLoadWithRequest', { ...event, navigationType, isTopFrame: true });
      else this.call('onShouldStartLoadWithRequest', event);
    });
    if (may && isIos) this.send('topLoadingStart', { url, navigationType });
    return may;
  }

  private show({ url, body, headers }: Answer): void {
    this.window?.happyDOM.close();
    this.url = url;
    // Reloading a page adds no step to the history.
    if (this.history.at(-1) !== url) this.history.push(url);
    const window = new Window({
      url,
      settings: { enableJavaScriptEvaluation: true, suppressInsecureJavaScriptEnvironmentWarning: true },
    });
    this.window = window;
    if (this.device.system === 'android') this.send('topLoadingStart', { url });
    const { injectedJavaScriptBeforeContentLoaded: before, injectedJavaScript: after } = this.view.props;
    Object.defineProperty(window.document, 'cookie', {
      get: () => this.device.webCookies.header(url),
      set: (line: string) => this.device.webCookies.keep(url, line),
    });
    // A script that sets the address navigates like a link.
    Object.defineProperty(window.location, 'href', {
      get: () => url,
      set: (next: string) => void this.visit(new URL(next, url).href, 'other', true),
    });
    Object.assign(window, { ReactNativeWebView: { postMessage: (data: unknown) => this.post(String(data)) } });
    if (before) this.run(String(before));
    if (headers['content-type']?.includes('text/html')) window.document.write(body.toString());
    window.addEventListener('click', (event) => {
      const link = (event.target as unknown as HTMLElement).closest('a[href]') as HTMLAnchorElement | null;
      if (!link || event.defaultPrevented) return;
      event.preventDefault();
      if (link.target === '_blank' && this.opensWindows) this.openWindow(link.href);
      else void this.visit(link.href, 'click', true);
    });
    window.addEventListener('submit', (event) => {
      if (event.defaultPrevented) return;
      event.preventDefault();
      const form = event.target as unknown as HTMLFormElement;
      const fields = [...new window.FormData(form)].map(([name, value]) => [name, String(value)]);
      void this.visit(`${new URL(form.action, url)}?${new URLSearchParams(fields)}`, 'formsubmit', true);
    });
    if (after) this.run(String(after));
    this.isLoading = false;
    // The package always sends a navigation type here, and always this one.
    this.send('topLoadingFinish', this.device.system === 'ios' ? { navigationType: 'other' } : {});
  }

  /** Android supports several windows by default. */
  private get opensWindows(): boolean {
    return this.device.system === 'android' && this.view.props.setSupportMultipleWindows !== false;
  }

  /**
   * RNCWebChromeClient.java opens a new window in a view that it never shows. It reports the address if the app listens
   * for that.
   */
  private openWindow(targetUrl: string): void {
    if (this.view.props.hasOnOpenWindowEvent) this.app.views.send(this.view, 'topOpenWindow', { targetUrl });
  }

  /** Runs a script in the page. */
  run(script: string): void {
    this.window?.eval(script);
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
      canGoBack: this.history.length > 1,
      canGoForward: false,
    };
  }
}

/** The engines of all web views that the app shows. */
export class WebPages {
  private readonly pages = new Map<number, WebPage>();
  private readonly answers = new Map<number, (may: boolean) => void>();
  private latest = 0;

  constructor(private readonly device: Device) {
    if (device.system === 'android') return;
    // While a web view is open, each change of its cookies copies all of them to the cookies of requests. Cookies that
    // were deleted in the web view stay there.
    device.webCookies.onChange = () => {
      if (this.pages.size > 0) for (const cookie of device.webCookies.all()) device.cookies.set(cookie);
    };
  }

  /** Must be called whenever the app has rendered: opens and closes engines together with their web views. */
  update(app: App): void {
    const views = app.views.all().filter(({ name }) => name === 'RNCWebView');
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
