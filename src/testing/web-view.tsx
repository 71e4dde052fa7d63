/*
 * Mounts the app's web view component over a fake platform view, and gives the test functions that
 * play the part of the browser. The fake keeps the props it was last rendered with, and those
 * functions call the handlers found there, so the component reacts as if a real page had loaded,
 * moved or posted a message. In the other direction, injected scripts and history commands from
 * the component end up in two arrays that the test can read. Mounting has to settle before the
 * functions are handed out.
 */
import { act, render } from '@testing-library/react';
import { createRef, useImperativeHandle } from 'react';
import { vi } from 'vitest';
import { defaultConfigCatKeys } from '@/base/config-cat-slice';
import { appConfig } from '@/config/app-config';
import * as platform from '@/platform/web-view';
import { _WebViewComponent } from '@/webview/web-view-component';
import type { WebViewComponentProps } from '@/webview/web-view-types';

import { settled } from './settled';
import { TestFrame } from './test-frame';

/**
 * `kindora.es/partners` lies within the internal `kindora.es` but is also on the exclusion list,
 * so a test can reach both outcomes on one host.
 */
const settings = {
  pushNotifications: { homePagePromptFrequencyInDays: 10 },
  openInSpecialWebviewModalIfUrlPathIncludes: [],
  internalUrlPaths: ['kindora.es'],
  internalUrlPathExclusionList: ['kindora.es/partners'],
  externalUrlPathExclusionList: ['friendly.example'],
  doNotRequireAppLoginUrlPaths: [],
  customWebviewUrlPathSettings: [],
  webviewTitleOverride: [{ url: 'https://kindora.es/a/fees_2026.pdf', title: 'Fees' }],
  shortLinkUrls: [],
};

type Reported = Partial<platform.WebViewNavigation>;

/**
 * A finished page without title or history, unless `more` overrides a field, as `{ canGoBack: true
 * }` does.
 */
const eventOf = (url: string, more?: Reported): platform.WebViewNavigation => ({
  url,
  title: '',
  loading: false,
  canGoBack: false,
  canGoForward: false,
  ...more,
});

/**
 * Renders the app's web view component with a fake platform web view: the test decides when pages load, change their
 * address and post messages.
 */
export async function openWebView(props: Partial<WebViewComponentProps> = {}, flags: { AV_IAB_LOGIN?: boolean } = {}) {
  vi.spyOn(appConfig, 'getAppConfig').mockResolvedValue({ settings, hospitalCollectionInfo: {} });
  const scripts: string[] = [];
  const steps: string[] = [];
  // Replaced whenever the fake renders, so that later events reach the handlers of the latest
  // render, not outdated closures.
  let page: platform.WebViewProps | undefined;
  vi.spyOn(platform, 'WebView').mockImplementation((given) => {
    page = given;
    // Commands are only noted down: after `goBack`, `steps` ends with 'back', but the address
    // stays until the test reports a new one.
    useImperativeHandle(given.ref, () => ({
      injectJavaScript: (script) => void scripts.push(script),
      goBack: () => void steps.push('back'),
      goForward: () => void steps.push('forward'),
      reload: () => void steps.push('reload'),
      stopLoading: () => {},
    }));
    return <p>{given.source.uri}</p>;
  });
  const ref = createRef<_WebViewComponent>();
  const { unmount } = render(
    <_WebViewComponent
      ref={ref}
      url="https://kindora.es/start"
      configCatKeys={{ ...defaultConfigCatKeys, ...flags }}
      isFocused={() => true}
      {...props}
    />,
    { wrapper: TestFrame },
  );
  await settled();
  const view = ref.current;
  if (!view || !page) throw new Error('The web view did not open');

  // Doesn't wait for the app to settle, so a test can inspect the component in the middle of a
  // load.
  const beginLoad = async (url: string) => {
    await act(async () => {
      page?.onLoadStart?.(eventOf(url, { loading: true }));
      page?.onNavigationStateChange?.(eventOf(url, { loading: true }));
    });
  };
  const endLoad = async (url: string, more?: Reported) => {
    await act(async () => {
      page?.onLoadEnd?.(eventOf(url, more));
      page?.onNavigationStateChange?.(eventOf(url, more));
    });
    await settled();
  };
  return {
    view,
    scripts,
    steps,
    unmount,
    beginLoad,
    endLoad,
    /** Loads the pages one after the other. */
    async visit(...urls: string[]): Promise<void> {
      for (const url of urls) {
        await beginLoad(url);
        await endLoad(url);
      }
    },
    /** Reports a new address without a page load. */
    changeAddress: (url: string, more?: Reported) =>
      act(async () => page?.onNavigationStateChange?.(eventOf(url, more))),
    async post(data: string, url: string): Promise<void> {
      await act(async () => page?.onMessage?.({ data, url }));
      await settled();
    },
    /** Returns whether the component allows the page to load the address. */
    async mayLoad(url: string): Promise<boolean | undefined> {
      // Undefined if the component has passed no such handler.
      const answer = await act(async () => page?.onShouldStartLoadWithRequest?.({ url }));
      await settled();
      return answer;
    },
    /** The address that the web view was told to show: the start address, unless another one has replaced it. */
    shown: () => page?.source.uri,
  };
}
