import { NavigationContext } from '@react-navigation/native';
import { Component, type Ref, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { IDENTITY_APP_PACKAGE } from '@/auth/intent-addresses';
import { configCatSelector } from '@/base/config-cat-slice';
import { debounce } from '@/base/debounce';
import { useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { navigateBack } from '@/base/root-routes';
import { type AppConfig, appConfig } from '@/config/app-config';
import { Scrollview } from '@/design-system';
import { NoConnectionComponent } from '@/error-pages/no-connection-page';
import { PageNotFoundModal } from '@/error-pages/page-not-found-page';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { MASTHEAD_HEIGHT, STATUSBAR_HEIGHT } from '@/navigation/helpers/sizes';
import { addBackHandler } from '@/platform/back-button';
import { os } from '@/platform/device';
import { onAppLink } from '@/platform/links';
import { isAppInstalled } from '@/platform/other-apps';
import type { Unsubscribe } from '@/platform/types';
import { getUserAgent, WebView, type WebViewHandle, type WebViewNavigation } from '@/platform/web-view';
import { openUrl } from '@/shared/device/links';
import { tokenStorage } from '@/shared/storage/token-storage';
import { Colors } from '@/shared/widgets/kit-styles';
import {
  checkIsAuvent,
  isLoginPage,
  isMeetingLink,
  isSameOrigin,
  isScriptAddress,
  withEmptyParameter,
} from './addresses';
import { compareChrome } from './chrome-version';
import { ConsentDisclaimer } from './consent-disclaimer';
import { LinearLoadingIndicator } from './linear-loading-indicator';
import { handleWebviewDeepLink, mayLoad, openInDeviceBrowserAndDismissWebView } from './load-rules';
import { LoadingIndicator } from './loading-indicator';
import { handleMessage } from './page-bridge';
import { contextScript, observerScript, paddingScript } from './page-scripts';
import { pageTexts } from './page-titles';
import { syncSession } from './session-sync';
import { WebViewToolBar } from './web-view-tool-bar';
import type { ConnectedProps, WebViewComponentProps, WebViewComponentState } from './web-view-types';

const NEW_WEB_VIEW_MS = 1000;

/** Older engines of Android lose what a page opens in a further window. */
export const needsMultipleWindows = (userAgent: string): boolean => compareChrome(userAgent) < 0;

/** One trailing "/" or "#", and whether the connection is safe, make no other page. */
const comparable = (url: string) => url.replace(/[/#]$/, '').replace('https', 'http');

const isNoConnection = (code: number) => code === (os === 'ios' ? -1009 : -2);

/**
 * The app's one embedded web view. It keeps a history of its own, because pages that change their address without a load
 * are steps for the user too.
 */
export class _WebViewComponent extends Component<WebViewComponentProps & ConnectedProps, WebViewComponentState> {
  override state: WebViewComponentState = {
    canGoBack: false,
    canGoForward: false,
    linkOutUrl: this.props.url,
    loading: true,
    isAuventMobileInstalledOnAndroid: false,
    customRenderError: false,
    setSupportMultipleWindows: false,
    isConsentPage: false,
    webviewContentHeight: 0,
  };

  /** No state: a page may report its title before the next drawing. Never off again. */
  isHardcodedTitle = Boolean(this.props.title);
  history: string[] = [];
  currentHistoryIndex = -1;
  /** A login has passed its callback page, and is to be reported once the session is there. */
  shouldUpdateAuth = false;
  /** Only then a link from outside may end a login. */
  isInAppBrowserLoginOpen = false;
  reloaded = false;
  /** A page asked to be closed while it was loading. */
  manualDismiss = false;
  manualDisableCanGoBack = false;
  qelTokenCookie: string | undefined;
  /** Where the web view stands by its own report. */
  previousUrl: string | undefined;
  appConfig: AppConfig | undefined;

  private webView: WebViewHandle | null = null;
  private subscriptions: Unsubscribe[] = [];

  readonly navigationPushWithDebounce = debounce(
    (title: string | undefined, url: string, displaySubtitle: boolean) => {
      void navigateToWebView(title, url, { canLinkOut: true, startInLoading: false, displaySubtitle });
    },
    NEW_WEB_VIEW_MS,
    { leading: true, trailing: false },
  );

  override componentDidMount(): void {
    tokenStorage.getToken().then(
      (token) => {
        this.qelTokenCookie = token?.value;
      },
      (error) => Logger.info('The session token could not be read', error),
    );
    this.subscriptions = [addBackHandler(this.onBackKey), onAppLink(({ url }) => handleWebviewDeepLink(this, url))];
    void this.prepare();
  }

  override componentDidUpdate({ contentInsetY }: WebViewComponentProps): void {
    if (contentInsetY !== this.props.contentInsetY) this.injectPaddingTop(this.props.contentInsetY);
  }

  override componentWillUnmount(): void {
    for (const unsubscribe of this.subscriptions.splice(0)) unsubscribe();
    void this.props.onDismissModal?.();
  }

  private async prepare(): Promise<void> {
    const { url } = this.props;
    this.setState({ setSupportMultipleWindows: await this.shouldSupportMultipleWindows() });
    this.appConfig = await appConfig.getAppConfig();
    this.setHTMLTitle(url, url);
    if (isMeetingLink(url)) {
      await openUrl(url);
      this.close();
    }
  }

  async shouldSupportMultipleWindows(): Promise<boolean> {
    return os !== 'ios' && needsMultipleWindows(await getUserAgent().catch(() => ''));
  }

  /** Screens above it are not the web view's to close. */
  close(): void {
    if (this.props.isFocused()) navigateBack();
  }

  private readonly onBackKey = (): boolean => {
    if (!this.props.isFocused()) return false;
    if (os === 'android') {
      navigateBack();
      void this.props.backHandler?.();
    }
    return true;
  };

  injectJavaScript(script: string): void {
    this.webView?.injectJavaScript(script);
  }

  injectPaddingTop(inset?: number): void {
    this.injectJavaScript(paddingScript(inset));
  }

  /** In place of the start address; without one that comes back. */
  showInstead(address: string | undefined): void {
    // To the web view the same source is no news, though the user may have left its page and be asking for it again.
    const isRepeated = address === this.state.sourceOverrideUrl;
    this.setState({ sourceOverrideUrl: address && isRepeated ? withEmptyParameter(address) : address });
  }

  goBackInPage(): void {
    this.webView?.goBack();
  }

  readonly reload = (): void => {
    this.leaveErrorView();
    this.webView?.reload();
  };

  getCurrentUrl(): string | undefined {
    return this.state.linkOutUrl;
  }

  isUrlLastSaved(url: string): boolean {
    const current = this.history[Math.max(this.currentHistoryIndex, 0)];
    return current !== undefined && comparable(url) === comparable(current);
  }

  /** A new page after steps back takes the place of the pages ahead. */
  saveUrl(url: string): void {
    this.history = [...this.history.slice(0, this.currentHistoryIndex + 1), url];
    this.currentHistoryIndex += 1;
  }

  setNavigationState(): void {
    const { disableNavigation, getNavState } = this.props;
    const { history, currentHistoryIndex: index, manualDisableCanGoBack } = this;
    const current = history[index];
    this.manualDisableCanGoBack = false;
    this.setState(
      ({ customRenderError, linkOutUrl }) => ({
        canGoBack: !manualDisableCanGoBack && ((index > 0 && !disableNavigation) || customRenderError),
        canGoForward: index < history.length - 1 && !disableNavigation,
        // The identity service's pages make no sense outside of the login.
        linkOutUrl: checkIsAuvent(current) ? linkOutUrl : current,
      }),
      () => {
        const { canGoBack, canGoForward, linkOutUrl } = this.state;
        getNavState?.({ canGoBack, canGoForward, linkOutUrl });
      },
    );
  }

  triggerNavigationStateChange(url?: string): void {
    this.setNavigationState();
    this.props.onLoadEnd?.(url);
    if (url) openInDeviceBrowserAndDismissWebView(url);
  }

  private leaveErrorView(): void {
    this.setState({ customRenderError: false });
    this.setNavigationState();
  }

  private stepTo(index: number): void {
    this.leaveErrorView();
    if (index === this.currentHistoryIndex) return;
    this.currentHistoryIndex = index;
    this.triggerNavigationStateChange();
  }

  readonly onToolbarBackHandler = (): void => {
    this.webView?.goBack();
    const index = this.currentHistoryIndex;
    // The login page itself only sends the user on, so it counts as no step.
    const steps = os !== 'ios' && isLoginPage(this.history[index] ?? '') ? 2 : 1;
    this.stepTo(index > 0 ? Math.max(0, index - steps) : index);
  };

  readonly onToolbarForwardHandler = (): void => {
    this.webView?.goForward();
    this.stepTo(Math.min(this.currentHistoryIndex + 1, this.history.length - 1));
  };

  setHTMLTitle(title: string, url: string): void {
    const texts = this.isHardcodedTitle ? undefined : pageTexts(title, url, this.props.displaySubtitle);
    if (texts) this.props.onUpdateTitle?.(texts);
  }

  private readonly onLoadStart = async (event: WebViewNavigation): Promise<void> => {
    this.setState({ loading: true });
    if (os === 'android') {
      this.setState({ isAuventMobileInstalledOnAndroid: await isAppInstalled(IDENTITY_APP_PACKAGE) });
    }
    this.props.onWebViewLoadStart?.(event);
  };

  readonly onLoadEnd = ({ title, url, loading }: WebViewNavigation): void => {
    const { reloadAfterFirstLoad, onLoadEnd, contentInsetY } = this.props;
    this.setHTMLTitle(title, url);
    this.setState({ loading: false });
    if (reloadAfterFirstLoad && !this.reloaded) {
      this.reloaded = true;
      this.reload();
    }
    onLoadEnd?.(url);
    if (contentInsetY) this.injectPaddingTop(contentInsetY);
    if (!loading) void syncSession(this, url);
    if (this.manualDismiss) {
      this.manualDismiss = false;
      this.close();
    }
  };

  private readonly onNavigationStateChange = (event: WebViewNavigation): void => {
    const { url, canGoForward, loading, navigationType } = event;
    this.previousUrl = url;
    const isSettled = os === 'ios' ? !navigationType : !loading;
    if (!isSettled || canGoForward || this.isUrlLastSaved(url)) return;
    this.saveUrl(url);
    this.setNavigationState();
  };

  readonly onShouldStartLoadWithRequest = ({ url }: { url: string }): boolean => {
    const isLoading = mayLoad(this, url);
    // No load end will come for what goes elsewhere.
    if (!isLoading) this.setState({ loading: false });
    return isLoading;
  };

  private readonly renderError = (_domain: string | undefined, code: number) => (
    <View style={styles.cover}>
      {isNoConnection(code) ? <NoConnectionComponent handleButtonPress={this.reload} /> : <PageNotFoundModal />}
    </View>
  );

  private renderToolbar() {
    const { showToolBar, canLinkOut } = this.props;
    const { canGoBack, canGoForward } = this.state;
    if (!showToolBar) return null;
    return (
      <WebViewToolBar
        onBack={canGoBack ? this.onToolbarBackHandler : undefined}
        onForward={canGoForward ? this.onToolbarForwardHandler : undefined}
        onReload={this.reload}
        linkOutUrl={canLinkOut ? this.getCurrentUrl() : undefined}
      />
    );
  }

  private renderWebView() {
    const { url, headers, startInLoading = true, isWebviewPage, onScroll } = this.props;
    const { loading, isConsentPage, webviewContentHeight, setSupportMultipleWindows, sourceOverrideUrl } = this.state;
    const uri = sourceOverrideUrl ?? url;
    const context = contextScript({
      mastheadHeight: isWebviewPage ? MASTHEAD_HEIGHT : 0,
      statusBarHeight: isWebviewPage ? STATUSBAR_HEIGHT : 0,
    });
    return (
      <View style={isConsentPage ? { height: webviewContentHeight, marginTop: -10 } : styles.fill}>
        <WebView
          ref={(handle) => {
            this.webView = handle;
          }}
          // What the host sends along is meant for its own page, not for one that took its place.
          source={{ uri: isScriptAddress(uri) ? '' : uri, headers: isSameOrigin(uri, url) ? headers : undefined }}
          allowsInlineMediaPlayback
          mediaPlaybackRequiresUserAction
          startInLoadingState={startInLoading}
          renderLoading={() => (loading ? <LoadingIndicator /> : <View />)}
          renderError={this.renderError}
          decelerationRate={1}
          setSupportMultipleWindows={setSupportMultipleWindows}
          textZoom={100}
          sharedCookiesEnabled
          originWhitelist={['*']}
          scrollEnabled={!isConsentPage}
          injectedJavaScriptBeforeContentLoaded={context}
          injectedJavaScript={`${context}\n${observerScript}`}
          onNavigationStateChange={this.onNavigationStateChange}
          onLoadStart={this.onLoadStart}
          onLoadEnd={this.onLoadEnd}
          onShouldStartLoadWithRequest={this.onShouldStartLoadWithRequest}
          onMessage={(message) => void handleMessage(this, message)}
          onScroll={onScroll}
        />
      </View>
    );
  }

  override render() {
    const { url, showLoadingIndicator = true } = this.props;
    const { loading, isConsentPage, customRenderError } = this.state;
    return (
      <View style={styles.page}>
        {showLoadingIndicator && <LinearLoadingIndicator animating={loading || !url} />}
        <Scrollview
          contentContainerStyle={[styles.content, isConsentPage && styles.grow]}
          scrollEnabled={isConsentPage}
          enableAutomaticScroll={false}
        >
          {isConsentPage && <ConsentDisclaimer />}
          {this.renderWebView()}
          {customRenderError && (
            <View style={styles.cover}>
              <PageNotFoundModal />
            </View>
          )}
          {loading && <LoadingIndicator />}
        </Scrollview>
        {this.renderToolbar()}
      </View>
    );
  }
}

/** A ref reaches the instance, for steps in the history and reloads. */
export function WebViewComponent({ ref, ...props }: WebViewComponentProps & { ref?: Ref<_WebViewComponent> }) {
  const configCatKeys = useAppSelector(configCatSelector.getConfigCatKeys);
  const navigation = useContext(NavigationContext);
  return (
    <_WebViewComponent
      {...props}
      ref={ref}
      configCatKeys={configCatKeys}
      isFocused={() => navigation?.isFocused() ?? true}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.WHITE },
  fill: { flex: 1 },
  content: { paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0, backgroundColor: Colors.WHITE },
  grow: { flexGrow: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.WHITE },
});
