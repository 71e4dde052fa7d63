import { vi } from 'vitest';
import { defaultConfigCatKeys } from '@/base/config-cat-slice';
import { _WebViewComponent } from '../web-view-component';
import type { WebViewComponentProps } from '../web-view-types';

export const settings = {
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

/** A web view without a screen: its state can be read, and the scripts for its page are kept. */
export function createWebView(props: Partial<WebViewComponentProps> = {}, flags: { AV_IAB_LOGIN?: boolean } = {}) {
  const view = new _WebViewComponent({
    url: 'https://kindora.es/start',
    configCatKeys: { ...defaultConfigCatKeys, ...flags },
    isFocused: () => true,
    ...props,
  });
  vi.spyOn(view, 'setState').mockImplementation((change, done) => {
    view.state = { ...view.state, ...(typeof change === 'function' ? change(view.state, view.props) : change) };
    done?.();
  });
  const scripts: string[] = [];
  vi.spyOn(view, 'injectJavaScript').mockImplementation((script) => void scripts.push(script));
  view.appConfig = { settings, hospitalCollectionInfo: {} };
  return { view, scripts };
}

/** The web view has shown these pages, the last one now. */
export function visit(view: _WebViewComponent, ...addresses: string[]): void {
  for (const address of addresses) {
    view.saveUrl(address);
    view.previousUrl = address;
  }
  view.setNavigationState();
}
