import { useEffect, useRef } from 'react';
import type { WebViewNavigation as NativeNavigation, WebViewProps as NativeProps } from 'react-native-webview';
import { type AppStateListener, qelAppState } from './app-state';
import { os } from './device';
import type { WebViewNavigation, WebViewProps } from './web-view-types';

/** When the progress of a load has reached 1, the end of the load is reported within this time. */
const LOAD_END_MS = 500;

/** What the web view has reported about its page. */
interface PageState {
  url: string;
  /** Whether the user has touched the page since it loaded. */
  isTouched: boolean;
  /** Undefined once a load has succeeded. Only iOS needs this. */
  load?: 'running' | 'failed';
  /** From 0 to 1. */
  progress: number;
  endTimer?: ReturnType<typeof setTimeout>;
  /** The address that the app has just refused. If a redirect led there, Android reports it as a page that has loaded. */
  refusedUrl?: string;
}

const toNavigation = (event: Omit<NativeNavigation, 'navigationType'>): WebViewNavigation => {
  const { url, title, loading, canGoBack, canGoForward } = event;
  return { url, title, loading, canGoBack, canGoForward };
};

/**
 * Follows the page in a phone's web view. Android and iOS report the same things by different events: the returned
 * handlers take those events, and call the app's own handlers in the same way on both systems.
 */
export function usePageEvents(app: WebViewProps) {
  const page = useRef<PageState>({ url: '', isTouched: false, progress: 0 }).current;
  const latest = useRef(app);
  latest.current = app;

  useEffect(() => {
    // If another app opens a link on iOS, the web view reports the start of a load, but neither progress nor an end. The
    // progress is still that of the page before.
    const onAppState: AppStateListener = (_, state) => {
      if (state === 'active' && page.progress === 1) latest.current.onIdle?.();
    };
    qelAppState.addChangeEventListener(onAppState);
    return () => {
      qelAppState.removeChangeEventListener(onAppState);
      clearTimeout(page.endTimer);
    };
  }, [page]);

  const reportAddress = (event: NativeNavigation, isSettled: boolean, isFirstPage = !event.canGoBack) => {
    page.url = event.url;
    app.onNavigationStateChange?.({ ...toNavigation(event), loading: !isSettled, isFirstPage });
  };

  const handlers = {
    onTouchStart() {
      page.isTouched = true;
    },
    onShouldStartLoadWithRequest({ url, isTopFrame, navigationType }) {
      // Frames inside a page aren't filtered: one of the app's own pages may embed a video or a map.
      if (isTopFrame === false) return true;
      // With a screen reader or a keyboard, users follow links without a touch.
      if (navigationType === 'click') page.isTouched = true;
      const by = page.isTouched ? (navigationType === 'formsubmit' ? 'form' : undefined) : 'page';
      const mayLoad = app.onShouldStartLoadWithRequest?.({ url, by }) ?? true;
      page.refusedUrl = mayLoad ? undefined : url;
      return mayLoad;
    },
    onLoadStart({ nativeEvent }) {
      page.load = 'running';
      page.refusedUrl = undefined;
      // Android also reports a start when a page changes its address by script. No end would follow.
      const isByScript = os === 'android' && !nativeEvent.loading;
      if (!isByScript) app.onLoadStart?.(toNavigation(nativeEvent));
      reportAddress(nativeEvent, isByScript);
    },
    onLoadProgress({ nativeEvent: { progress } }) {
      clearTimeout(page.endTimer);
      page.progress = progress;
      // A file that the phone can't show, such as a ZIP archive, has no end. The previous page is still there.
      if (progress === 1) page.endTimer = setTimeout(() => latest.current.onIdle?.(), LOAD_END_MS);
    },
    onLoad({ nativeEvent }) {
      const { url, loading, canGoBack, navigationType } = nativeEvent;
      if (url === page.refusedUrl) return;
      page.isTouched = false;
      app.onLoadEnd?.(toNavigation(nativeEvent));
      // iOS also reports an end when a page changes its address by script. Only a step back or forward counts then: the
      // page itself posts new addresses, and a replaced one is no new page.
      const isByScript = os === 'ios' && page.load !== 'running';
      const isSettled = !loading && (!isByScript || navigationType === 'backforward');
      if (isSettled) page.load = undefined;
      // On Android, a load that fails ends before it starts. `canGoBack` then still belongs to the page before.
      const hasFailed = os === 'android' && url !== page.url;
      reportAddress(nativeEvent, isSettled, !canGoBack && !hasFailed);
    },
    onError({ nativeEvent }) {
      const { domain, code, description } = nativeEvent;
      page.isTouched = false;
      page.load = 'failed';
      app.onError?.({ ...toNavigation(nativeEvent), domain, code, description });
      app.onLoadEnd?.(toNavigation(nativeEvent));
    },
    // The handlers above call the app's own ones. The package must not call them as well.
    onLoadEnd: undefined,
    onNavigationStateChange: undefined,
  } satisfies NativeProps;

  return { page, handlers };
}
