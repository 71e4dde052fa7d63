import type { AuthResult } from '@/auth/auth-result';
import type { ConfigCatKeys } from '@/base/config-cat-slice';
import type { WebViewNavigation, WebViewScrollEvent } from '@/platform/web-view';

export interface NavigationState {
  canGoBack: boolean;
  canGoForward: boolean;
  /** The page to open outside the app. */
  linkOutUrl?: string;
}

/** What a host may set. It gets no call for a callback that it leaves out. */
export interface WebViewComponentProps {
  url: string;
  /** A fixed title: the host hears of no page titles. */
  title?: string;
  startInLoading?: boolean;
  showLoadingIndicator?: boolean;
  /** Space, in pixels, that every page leaves free at its top. */
  contentInsetY?: number;
  showToolBar?: boolean;
  canLinkOut?: boolean;
  disableNavigation?: boolean;
  /** Reports the page's domain as subtitle. */
  displaySubtitle?: boolean;
  /** Also lets documents load in place. */
  reloadAfterFirstLoad?: boolean;
  /** The page lies behind the masthead, and is told how tall that is. */
  isWebviewPage?: boolean;
  headers?: Record<string, string>;
  onUpdateTitle?: (texts: { title: string; subtitle?: string }) => void;
  getNavState?: (state: NavigationState) => void;
  /** After a step in the page's own history without an address. */
  onLoadEnd?: (url?: string) => void;
  onWebViewLoadStart?: (event: WebViewNavigation) => void;
  /** Decides for every address that no rule of the app has taken before. */
  onShouldStartLoadWithRequest?: (request: { url: string }) => boolean;
  onScroll?: (event: WebViewScrollEvent) => void;
  onLoginSuccess?: (authResult: AuthResult) => unknown;
  /** Runs after the back key has closed the screen. */
  backHandler?: () => unknown;
  onDismissModal?: () => unknown;
  displayMasthead?: (shown: boolean) => void;
  disableBackButton?: () => void;
  enableBackButton?: () => void;
}

export interface ConnectedProps {
  configCatKeys: ConfigCatKeys;
  /** Whether the screen around the web view is the one that the user sees. */
  isFocused: () => boolean;
}

export interface WebViewComponentState {
  canGoBack: boolean;
  canGoForward: boolean;
  linkOutUrl?: string;
  loading: boolean;
  isAuventMobileInstalledOnAndroid: boolean;
  customRenderError: boolean;
  setSupportMultipleWindows: boolean;
  isConsentPage: boolean;
  webviewContentHeight: number;
  /** Loads in place of the start address. */
  sourceOverrideUrl?: string;
}
