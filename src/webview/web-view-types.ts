import type { AuthResult } from '@/auth/auth-result';
import type { ConfigCatKeys } from '@/base/config-cat-slice';
import type { AppConfig } from '@/config/app-config';
import type { WebViewNavigation, WebViewScrollEvent } from '@/platform/web-view';
import type { PageHistory } from './page-history';
import type { PageSession } from './page-session';

interface NavigationState {
  canGoBack: boolean;
  canGoForward: boolean;
  /** The address to open outside the app. */
  linkOutUrl?: string;
}

export interface WebViewComponentProps {
  url: string;
  /** A fixed title. `onUpdateTitle` doesn't get the titles of pages then. */
  title?: string;
  startInLoading?: boolean;
  showLoadingIndicator?: boolean;
  /** Space in pixels that every page leaves free at its top. */
  contentInsetY?: number;
  showToolBar?: boolean;
  canLinkOut?: boolean;
  disableNavigation?: boolean;
  /** Whether `onUpdateTitle` gets the page's domain as the subtitle. */
  displaySubtitle?: boolean;
  /** Also makes documents load in this web view instead of a new one. */
  reloadAfterFirstLoad?: boolean;
  /** The page lies behind the masthead, and gets the masthead's height. */
  isWebviewPage?: boolean;
  headers?: Record<string, string>;
  onUpdateTitle?: (texts: { title: string; subtitle?: string }) => void;
  getNavState?: (state: NavigationState) => void;
  /** Called without an address after a step back or forward. */
  onLoadEnd?: (url?: string) => void;
  onWebViewLoadStart?: (event: WebViewNavigation) => void;
  /** Decides about addresses that no earlier load rule has handled. */
  onShouldStartLoadWithRequest?: (request: { url: string }) => boolean;
  onScroll?: (event: WebViewScrollEvent) => void;
  onLoginSuccess?: (authResult: AuthResult) => unknown;
  /** Called after the back key has closed the screen. */
  backHandler?: () => unknown;
  onDismissModal?: () => unknown;
  displayMasthead?: (shown: boolean) => void;
  disableBackButton?: () => void;
  enableBackButton?: () => void;
}

export interface ConnectedProps {
  configCatKeys: ConfigCatKeys;
  statusBarHeight?: number;
  /** Whether the screen that contains the web view is in front. */
  isFocused: () => boolean;
}

/** The part of the web view that the load rules and the page bridge may use. */
export interface WebViewAccess {
  readonly props: Readonly<WebViewComponentProps & ConnectedProps>;
  /** Undefined until it has loaded. */
  readonly appConfig: AppConfig | undefined;
  readonly history: Readonly<PageHistory>;
  readonly session: PageSession;
  /** The current address, as reported by the platform. */
  readonly previousUrl: string | undefined;

  injectJavaScript(script: string): void;
  goBackInPage(): void;
  onToolbarBackHandler(): void;
  onToolbarForwardHandler(): void;
  /** Loads this address instead of the start address. Undefined goes back to the start address. */
  showInstead(address: string | undefined): void;
  /**
   * Makes the page continue at this address. Returns false if it has already done so since the last load: the address
   * then redirects back, and would do so forever.
   */
  redirectOnce(address: string): boolean;
  /** Covers the page with an error until the next reload, or step back or forward. */
  showPageNotFound(): void;
  /** Opens a new web view above this one. Calls in quick succession open only one. */
  navigationPushWithDebounce(title: string | undefined, url: string, displaySubtitle: boolean): void;
  /** Closes the screen. If a page is loading, this waits until the load has ended. */
  dismiss(): void;
  /** To be called when an address opens elsewhere. Closes the screen if no page has loaded yet: it would stay empty. */
  closeIfEmpty(): void;

  /** Shows the page's title, unless the title is fixed. */
  setHTMLTitle(title: string, url: string): void;
  fixTitle(title: string): void;
  setConsentPage(isConsentPage: boolean): void;
  setContentHeight(height: number): void;
  /** To be called when the page's address has changed, even without a load. */
  triggerNavigationStateChange(url: string): void;
  /** Disables the back button on the next page only. */
  disableCanGoBackOnce(): void;
}

export interface WebViewComponentState {
  canGoBack: boolean;
  canGoForward: boolean;
  linkOutUrl?: string;
  loading: boolean;
  customRenderError: boolean;
  setSupportMultipleWindows: boolean;
  isConsentPage: boolean;
  webviewContentHeight: number;
  /** The address that is loaded instead of the start address. */
  sourceOverrideUrl?: string;
}
