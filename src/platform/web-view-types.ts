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
  /** iOS only, while a navigation is under way. */
  navigationType?: 'click' | 'formsubmit' | 'backforward' | 'reload' | 'formresubmit' | 'other';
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
  onLoadEnd?: (event: WebViewNavigation) => void;
  /** Gets a number from 0 to 1. Phones also report 1 after a file that they can't show, which has no `onLoadEnd`. */
  onLoadProgress?: (progress: number) => void;
  onError?: (event: WebViewLoadError) => void;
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
