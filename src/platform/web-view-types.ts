import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebViewNavigation = {
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
  /** Phones only: whether the web view's history begins with this page. The page may have replaced an earlier one. */
  isFirstPage?: boolean;
};

/** `url` is the address of the page that has sent the message, as the platform knows it. The page can't fake it. */
export type WebViewMessage = { data: string; url: string };

export type WebViewLoadError = WebViewNavigation & { domain?: string; code: number; description: string };

/** Has the shape of a scroll view's event, so that one handler works for both. */
export type WebViewScrollEvent = {
  nativeEvent: {
    contentOffset: { x: number; y: number };
    contentSize: { width: number; height: number };
    layoutMeasurement: { width: number; height: number };
  };
};

export type WebViewHandle = {
  injectJavaScript(script: string): void;
  goBack(): void;
  goForward(): void;
  reload(): void;
  stopLoading(): void;
};

export type WebViewRequest = {
  url: string;
  /** Undefined for a link. "page" is a navigation by the page itself, without a touch. Only iOS reports forms. */
  by?: 'page' | 'form';
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  source: { uri: string; headers?: Record<string, string> };
  injectedJavaScriptBeforeContentLoaded?: string;
  injectedJavaScript?: string;
  onMessage?: (message: WebViewMessage) => void;
  /** Return false to keep the page from loading. */
  onShouldStartLoadWithRequest?: (request: WebViewRequest) => boolean;
  onLoadStart?: (event: WebViewNavigation) => void;
  /** iOS also calls this when a page changes its address by script. `loading` is true if the page hasn't loaded yet. */
  onLoadEnd?: (event: WebViewNavigation) => void;
  /** Nothing is loading any more. A load that has led to a file or to another app has no `onLoadEnd`. */
  onIdle?: () => void;
  onError?: (event: WebViewLoadError) => void;
  /** Called for each new address, even without a load. `loading` is false as soon as the page has settled there. */
  onNavigationStateChange?: (event: WebViewNavigation) => void;
  onScroll?: (event: WebViewScrollEvent) => void;
  renderLoading?: () => ReactElement;
  renderError?: (domain: string | undefined, code: number) => ReactElement;
  startInLoadingState?: boolean;
  setSupportMultipleWindows?: boolean;
  sharedCookiesEnabled?: boolean;
  originWhitelist?: string[];
  scrollEnabled?: boolean;
  textZoom?: number;
  allowsInlineMediaPlayback?: boolean;
  mediaPlaybackRequiresUserAction?: boolean;
  decelerationRate?: number | 'normal' | 'fast';
  bounces?: boolean;
  allowFileAccess?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};
