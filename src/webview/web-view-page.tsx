import { createRef, type RefObject, useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withPageTracker } from '@/analytics/with-page-tracker';
import type { AuthResult } from '@/auth/auth-result';
import type { ScreenRoute } from '@/base/navigation-manager';
import { getCustomWebviewOptions } from '@/base/url-utilities';
import { appConfig, type CustomWebviewUrlPathSetting } from '@/config/app-config';
import { FocusAwareStatusBar } from '@/navigation/helpers/focus-aware-status-bar';
import type { WebViewPageParams as OpenedParams } from '@/navigation/helpers/navigate-to-web-view';
import { type MastheadContentProps, withPageMasthead } from '@/navigation/helpers/page-masthead';
import { type WithScreenNameProps, withScreenName } from '@/navigation/helpers/screen-map';
import { NAVBAR_HEIGHT, STATUSBAR_HEIGHT } from '@/navigation/helpers/sizes';
import { addBackHandler } from '@/platform/back-button';
import { DeviceInfoUtil, os } from '@/platform/device';
import type { Unsubscribe } from '@/platform/types';
import { ScreenComponent, type ScreenProps } from '@/shared/widgets/screen-component';
import { type _WebViewComponent, WebViewComponent } from './web-view-component';
import type { WebViewComponentProps } from './web-view-types';

export interface WebViewPageParams extends Omit<OpenedParams, 'onLoginSuccess'> {
  onLoginSuccess?: (authResult: AuthResult) => unknown;
}

declare module '@/base/route-params' {
  interface RouteParams {
    webViewPage: WebViewPageParams;
  }
}

interface PageLayout {
  showTransparentStatusBar: boolean;
  /** The space that the web page leaves free at its top. */
  contentInsetY: number;
  hideLeftButton: boolean;
}

/** How the masthead and the status bar cover the page at this address. */
export function layoutFor(
  url: string,
  settings: readonly CustomWebviewUrlPathSetting[],
  { hideNavBar, fixedMasthead }: Pick<WebViewPageParams, 'hideNavBar' | 'fixedMasthead'>,
  statusBarHeight = STATUSBAR_HEIGHT,
): PageLayout {
  const options = getCustomWebviewOptions(url, settings);
  if (!options && hideNavBar) {
    return { showTransparentStatusBar: false, contentInsetY: statusBarHeight, hideLeftButton: false };
  }
  const isBehind = options?.renderBehindMasthead ?? false;
  return {
    showTransparentStatusBar: isBehind && !DeviceInfoUtil.isBlacklistAnimatedPhone,
    contentInsetY: fixedMasthead || isBehind ? 0 : NAVBAR_HEIGHT + statusBarHeight,
    hideLeftButton: options?.hideNavBar ?? false,
  };
}

interface PageBodyProps
  extends Pick<
      WebViewComponentProps,
      | 'url'
      | 'title'
      | 'contentInsetY'
      | 'onLoginSuccess'
      | 'displayMasthead'
      | 'disableBackButton'
      | 'enableBackButton'
    >,
    MastheadContentProps {
  webView: RefObject<_WebViewComponent | null>;
  onUrlChange: (url?: string) => void;
}

function PageBody({ webView, onUrlChange, handleScroll, ...props }: PageBodyProps) {
  const hasLoaded = useRef(false);
  return (
    <WebViewComponent
      {...props}
      ref={webView}
      showLoadingIndicator={false}
      startInLoading={false}
      isWebviewPage
      onLoadEnd={(loadedUrl) => {
        hasLoaded.current = true;
        onUrlChange(loadedUrl);
      }}
      // A page jumps while it is loading, so ignore its scrolling until then.
      onScroll={({ nativeEvent }) => {
        if (hasLoaded.current) handleScroll(nativeEvent.contentOffset.y);
      }}
    />
  );
}

const PageBehindMasthead = withPageMasthead<PageBodyProps>(PageBody, { renderBehindMasthead: true });

interface WebViewPageProps extends ScreenProps<WebViewPageParams>, WithScreenNameProps {
  statusBarHeight: number;
}

interface WebViewPageState extends PageLayout {
  webviewSettings: readonly CustomWebviewUrlPathSetting[];
  isShowMasthead: boolean;
}

class WebViewPageScreen extends ScreenComponent<WebViewPageProps, WebViewPageState> {
  private readonly webView = createRef<_WebViewComponent>();
  private removeBackHandler: Unsubscribe = () => {};

  constructor(props: WebViewPageProps) {
    super(props);
    const { fixedMasthead, renderBehindMasthead = false } = this.params;
    this.state = {
      showTransparentStatusBar: renderBehindMasthead,
      contentInsetY: fixedMasthead || renderBehindMasthead ? 0 : NAVBAR_HEIGHT + props.statusBarHeight,
      webviewSettings: [],
      isShowMasthead: true,
      hideLeftButton: false,
    };
    props.setScreenNameFn(
      ({ params }: ScreenRoute & { params?: WebViewPageParams }) => params?.screenName || params?.title,
    );
  }

  private get params(): WebViewPageParams {
    return this.props.route.params ?? { url: '' };
  }

  override componentDidMount(): void {
    super.componentDidMount();
    const { disableBackNavigation } = this.params;
    if (disableBackNavigation) this.props.navigation.setOptions({ gestureEnabled: false });
    this.answerBackKey(disableBackNavigation ? this.preventBack : this.goBack);
    void this.loadSettings();
  }

  override componentDidUpdate({ route }: WebViewPageProps): void {
    const { reloadWebView } = this.params;
    if (reloadWebView && reloadWebView !== route.params?.reloadWebView) this.webView.current?.reload();
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.removeBackHandler();
  }

  private async loadSettings(): Promise<void> {
    const { settings } = await appConfig.getAppConfig();
    this.setState({ webviewSettings: settings.customWebviewUrlPathSettings });
  }

  /** Replaces the handler for the back key. It ignores presses that are meant for a screen above. */
  private answerBackKey(answer: () => boolean): void {
    this.removeBackHandler();
    this.removeBackHandler = addBackHandler(() => this.isVisible() && answer());
  }

  readonly goBack = (): boolean => {
    const webView = this.webView.current;
    if (webView?.state.canGoBack) webView.onToolbarBackHandler();
    else this.props.navigation.goBack();
    return true;
  };

  readonly preventBack = (): boolean => true;

  readonly onUrlChange = (url?: string): void => {
    if (!url) return;
    this.setState(({ webviewSettings }, { statusBarHeight }) =>
      layoutFor(url, webviewSettings, this.params, statusBarHeight),
    );
  };

  readonly displayMasthead = (isShowMasthead: boolean): void => this.setState({ isShowMasthead });

  readonly disableBackButton = (): void => {
    this.setState({ hideLeftButton: true });
    this.props.navigation.setOptions({ gestureEnabled: false });
    this.answerBackKey(this.preventBack);
  };

  readonly enableBackButton = (): void => {
    this.setState({ hideLeftButton: false });
    // The screen was opened without a way back. A web page can't change that.
    if (this.params.disableBackNavigation) return;
    this.props.navigation.setOptions({ gestureEnabled: os === 'ios' });
    this.answerBackKey(this.goBack);
  };

  override render() {
    const { url, title, hideNavBar, fixedMasthead, onLoginSuccess } = this.params;
    const { showTransparentStatusBar, contentInsetY, isShowMasthead, hideLeftButton } = this.state;
    return (
      <PageBehindMasthead
        webView={this.webView}
        url={url}
        title={title ?? undefined}
        hideLeftButton={hideNavBar || hideLeftButton}
        leftButtonOnPress={this.goBack}
        statusBar={showTransparentStatusBar ? <FocusAwareStatusBar barStyle="dark-content" /> : undefined}
        contentInsetY={contentInsetY}
        isShowMasthead={isShowMasthead}
        fixedMasthead={fixedMasthead}
        onLoginSuccess={onLoginSuccess}
        onUrlChange={this.onUrlChange}
        displayMasthead={this.displayMasthead}
        disableBackButton={this.disableBackButton}
        enableBackButton={this.enableBackButton}
      />
    );
  }
}

const ScreenWithInsets = (props: Omit<WebViewPageProps, 'statusBarHeight'>) => (
  <WebViewPageScreen {...props} statusBarHeight={useSafeAreaInsets().top} />
);

/** A full-screen web page below a floating masthead. */
const WebViewPage = withPageTracker()(withScreenName<ScreenProps<WebViewPageParams>>(ScreenWithInsets));

export default WebViewPage;
