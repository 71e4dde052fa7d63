import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import { QELUserAuthCookieKey } from '@contracts/auth/auth-cookie-key';
import { QELUserAuthPlatform } from '@contracts/auth/auth-enumerations';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { attempt } from '@/base/attempt';
import { commonSelectors } from '@/base/common-slice';
import { debounce } from '@/base/debounce';
import { QELCookieDomain, QELDomain } from '@/base/environment';
import { rootNavigation } from '@/base/navigation-ref';
import { rememberPage } from '@/base/page-in-view';
import { dismissAllModals, navigateBack } from '@/base/root-routes';
import { store } from '@/base/store';
import { extractDomainFromHttpURL, getCustomWebviewOptions, getExternalScreenName } from '@/base/url-utilities';
import { appConfig, type CustomWebviewUrlPathSetting } from '@/config/app-config';
import { featureConfig } from '@/config/feature-config';
import * as cookies from '@/platform/cookies';
import { DeviceInfoUtil } from '@/platform/device';
import { fetchWithin } from '@/platform/fetch-within';
import { openUrl } from '@/shared/device/links';
import { coverPage } from '@/shared/requests/loading-overlay';
import { tokenStorage } from '@/shared/storage/token-storage';
import { encryptedAddress, matchesAny, parseAddress } from '@/shared/web-pages/addresses';
import { CONSTANTS } from '@/shared/widgets/app-theme';
import type { BasicModalParams } from './basic-modal';
import { shouldOpenInDeviceBrowser } from './device-browser';
import { ExternalUrlRedirectionModal } from './external-url-redirection-modal';
import { webViewConnections } from './web-view-connections';

export interface WebViewOptions {
  /** The page can be opened outside the app. */
  canLinkOut?: boolean;
  startInLoading?: boolean;
  /** The screen's name for the analytics. Without it, the name is made from the title. */
  screenName?: string;
  /** Runs after the modal has been closed. */
  onDismissModal?: () => unknown;
  backHandler?: () => unknown;
  /** Shows the page's domain below the title. */
  displaySubtitle?: boolean;
  onLoginSuccess?: () => unknown;
  /** Applies to `webViewPage` only, not to the modal. */
  fixedMasthead?: boolean;
}

export interface WebViewPageParams
  extends Pick<CustomWebviewUrlPathSetting, 'hideNavBar' | 'disableBackNavigation' | 'renderBehindMasthead'>,
    Pick<WebViewOptions, 'onLoginSuccess' | 'fixedMasthead' | 'screenName'> {
  url: string;
  title?: string | null;
  /** The page loads again when this counter changes. */
  reloadWebView?: number;
}

const BIRTH_REGISTRATION_TITLE = 'apply for birth registration and cravelle';
const IN_APP_BROWSER_DELAY_MS = 200;
const DOUBLE_TAP_MS = 1000;
/** Without a limit, a server that never answers would keep a short link from opening. */
const LONGEST_CHECK_MS = 15_000;

const withoutToken = (url: string) => url.replace(/([?&]token=)[^&#]*/g, '$1');

function logUnreachable(url: string, statusCode: number): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.WEBVIEW, { url: withoutToken(url), status_code: statusCode });
}

/** Returns the address after all redirects, or the given one if that can't be found out. */
async function checkUrl(url: string): Promise<string> {
  try {
    const response = await fetchWithin(LONGEST_CHECK_MS, url, { method: 'HEAD' });
    if (response.ok) return response.url || url;
    if (response.status >= 400) logUnreachable(url, response.status);
  } catch {
    logUnreachable(url, 500);
  }
  return url;
}

/** The product's web pages recognise the app by these cookies. */
async function setCookiesForWebviewAuth(): Promise<void> {
  await cookies.set({
    domain: QELCookieDomain,
    name: QELUserAuthCookieKey.DEVICE_ID,
    value: DeviceInfoUtil.uniqueDeviceId,
  });
  await cookies.set({
    domain: QELCookieDomain,
    name: QELUserAuthCookieKey.PLATFORM,
    value: QELUserAuthPlatform.MOBILE,
  });
}

async function prepare(url: string, isWanted: () => boolean) {
  const uncover = coverPage(isWanted);
  try {
    // Every address is requested, because failures are logged. But only a short link has to wait for its target.
    const resolvedUrl = checkUrl(encryptedAddress(url));
    const { settings } = await appConfig.getAppConfig();
    const isShortLink = settings.shortLinkUrls.some((part) => url.includes(part));
    // If this fails, the page opens all the same, but doesn't recognise the app.
    await attempt('Setting the cookies of web pages', setCookiesForWebviewAuth);
    return { settings, target: isShortLink ? await resolvedUrl : url };
  } finally {
    uncover();
  }
}

function openInAppBrowserAfterNotice(url: string, isWanted: () => boolean): void {
  void ExternalUrlRedirectionModal.show();
  const stop = store.subscribe(() => {
    if (commonSelectors.externalUrlRedirectionModalSelector(store.getState())) return;
    stop();
    setTimeout(() => {
      if (isWanted()) void webViewConnections.openInIab(url);
    }, IN_APP_BROWSER_DELAY_MS);
  });
}

async function _navigateToWebView(
  givenTitle: string | null | undefined,
  url: string,
  options: WebViewOptions = {},
): Promise<void> {
  // A login page always opens: if the user has gone to another page, that page may be waiting for the same login.
  const isWanted = options.onLoginSuccess ? () => true : rememberPage();
  const { settings, target } = await prepare(url, isWanted);
  if (!isWanted()) return;
  // Normalises the final address, so that it matches the configured lists however it is written.
  const address = parseAddress(target)?.href ?? target;
  const isInternal = matchesAny(address, settings.internalUrlPaths);
  const addressWithoutPort = address.replace(/:\d+/, '');
  const isExternal =
    !isInternal && !settings.externalUrlPathExclusionList.some((part) => addressWithoutPort.includes(part));
  const custom = getCustomWebviewOptions(address, settings.customWebviewUrlPathSettings);
  const title = givenTitle?.toLowerCase().includes(BIRTH_REGISTRATION_TITLE)
    ? CONSTANTS.BIRTH_REGISTRATION_V2_TITLE
    : givenTitle;

  if (isExternal && featureConfig.isInAppBrowserEnabled) {
    openInAppBrowserAfterNotice(target, isWanted);
    return;
  }
  if (isExternal) await ExternalUrlRedirectionModal.show();
  if (!isWanted()) return;

  const page = encryptedAddress(target);
  if (custom) {
    const { hideNavBar, disableBackNavigation, renderBehindMasthead } = custom;
    const { onLoginSuccess, fixedMasthead, screenName } = options;
    navigateToWebViewPage({
      url: page,
      title,
      hideNavBar,
      disableBackNavigation,
      renderBehindMasthead,
      onLoginSuccess,
      fixedMasthead,
      screenName,
    });
  } else if (shouldOpenInDeviceBrowser(url)) {
    await openUrl(url);
  } else {
    navigateToWebviewModal(title, page, options, isInternal);
  }
}

/**
 * Opens a web address. The app opens all of them through this function. A second call within a second is ignored as a
 * double tap. Nothing opens if the user has gone to another page meanwhile. Never throws.
 */
export const navigateToWebView = debounce(_navigateToWebView, DOUBLE_TAP_MS, { leading: true, trailing: false });

function navigateToWebViewPage(params: WebViewPageParams): void {
  const route = rootNavigation().getRoute();
  const current: Partial<WebViewPageParams> = route?.params ?? {};
  if (!current.url || current.url !== params.url) {
    // `webViewPage` belongs to the common stack, so an open modal would hide it.
    if (route?.name === 'basicModal') dismissAllModals();
    rootNavigation().push('webViewPage', params);
    return;
  }
  const reload = route?.name === 'webViewPage' ? { reloadWebView: (current.reloadWebView ?? 0) + 1 } : {};
  rootNavigation().navigate('webViewPage', { ...params, ...reload });
}

function modalContentsForWebView(
  title: string | undefined,
  url: string,
  { onDismissModal, backHandler, onLoginSuccess, ...options }: WebViewOptions,
  isInternal: boolean,
): BasicModalParams {
  const { canLinkOut = true, startInLoading = true, displaySubtitle = false } = options;
  const { PdfViewModal, pdfHeader, WebViewModal } = webViewConnections;
  if (url.includes('.pdf')) {
    return {
      ...pdfHeader(title),
      modalContents: <PdfViewModal title={title} url={url} canLinkOut={!isInternal && canLinkOut} />,
    };
  }
  return {
    modalContents: (
      <WebViewModal
        title={isInternal ? undefined : title}
        url={url}
        onDismissModal={async () => {
          navigateBack();
          await onDismissModal?.();
        }}
        showCrossDismissButton={isInternal}
        showNavigationArrows={isInternal}
        canLinkOut={!isInternal && canLinkOut}
        startInLoading={isInternal || startInLoading}
        displaySubtitle={displaySubtitle}
        backHandler={backHandler}
        onLoginSuccess={onLoginSuccess}
      />
    ),
  };
}

/** `isInternal`: the address is one of the product's own pages. */
export function navigateToWebviewModal(
  title: string | null | undefined,
  url: string,
  options: WebViewOptions = {},
  isInternal = false,
): void {
  const screenName = options.screenName ?? getExternalScreenName(title || extractDomainFromHttpURL(url));
  const contents = modalContentsForWebView(title ?? undefined, url, options, isInternal);
  rootNavigation().push('basicModal', { ...contents, screenName });
}

/** Opens a partner's web page and signs the user in there. */
export async function navigateToWebViewWithSso(
  title: string | null | undefined,
  callbackUrl: string,
  screenName?: string,
): Promise<void> {
  const token = await tokenStorage.getToken();
  const query = `callback=${encodeURIComponent(callbackUrl)}&token=${encodeURIComponent(token?.value ?? '')}`;
  await navigateToWebView(title, `${QELDomain}/login/api/v1/web-sso?${query}`, { screenName });
}
