import { PostMessage } from '@contracts/app-webview';
import { Logger } from '@/base/logger';
import { navigateToRoute } from '@/base/root-routes';
import { ownMember } from '@/base/unknown-values';
import { translateContext } from '@/i18n/translate';
import { AlertsAndPermissionsKeys, ProfileKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { navigateAfterLaunchingExternally } from '@/onboarding/navigate-after-launching-externally';
import { DeviceInfoUtil, os } from '@/platform/device';
import { obtainPermissions, PermissionType } from '@/platform/permissions';
import { openStorePage } from '@/platform/store-page';
import type { WebViewMessage } from '@/platform/web-view';
import { getCurrentLocation } from '@/shared/device/position';
import { offerAppSettings } from '@/shared/device/settings';
import { isConsentPage, isInternalPage, isLoginPage, isSameOrigin } from '@/shared/web-pages/addresses';
import { deviceInfoScript, PageReport, positionScript } from '@/shared/web-pages/page-scripts';
import { connections } from './page-bridge-connections';
import type { WebViewAccess } from './web-view-types';

const { Navigate, Masthead, DeviceActions } = PostMessage;

interface Message {
  view: WebViewAccess;
  /** The address of the page that has sent the message. It comes from the platform, so the page can't fake it. */
  sender: string;
  /** Parses the text after the message's name. Throws when that isn't JSON. */
  json: () => unknown;
}

interface Kind {
  name: string;
  /** Whether more text may follow the name. */
  isPrefix?: boolean;
  /** Only the product's own pages may send this message. */
  isInternalOnly?: boolean;
  act: (message: Message) => unknown;
}

/** Reads a required text of a message. Throws when it is missing, and the message is dropped. */
function textOf(value: unknown, name: string): string {
  const member = ownMember(value, name);
  if (typeof member !== 'string') throw new TypeError(`no text "${name}"`);
  return member;
}

/** Pages may only report addresses of their own site, because the title and the consent notice depend on them. */
const claimedAddress = (claimed: string, sender: string) => (isSameOrigin(claimed, sender) ? claimed : sender);

function reportReadyPage({ view, sender, json }: Message): void {
  const report = json();
  const title = textOf(report, 'title');
  const url = claimedAddress(textOf(report, 'url'), sender);
  const isConsent = isConsentPage({ title, url });
  if (isConsent) view.fixTitle(translateContext(ProfileKeys.titleConsentRequired));
  view.setConsentPage(isConsent);
  if (isLoginPage(url)) view.fixTitle(translateContext(ProfileKeys.titleLogin));
}

function reportContentHeight({ view, json }: Message): void {
  const height = ownMember(json(), 'height');
  if (typeof height === 'number' && Number.isFinite(height) && height >= 0) view.setContentHeight(height);
}

function reportTitle({ view, sender, json }: Message): void {
  const report = json();
  view.setHTMLTitle(textOf(report, 'title'), claimedAddress(textOf(report, 'url'), sender));
}

/** The toolbar opens addresses from the history, so a page or a frame in it may only add pages of its own site. */
function reportNavigation({ view, sender, json }: Message): void {
  const url = textOf(json(), 'url');
  if (isSameOrigin(url, sender) && isSameOrigin(url, view.previousUrl)) view.triggerNavigationStateChange(url);
}

async function openServiceCategory({ json }: Message): Promise<void> {
  const id = ownMember(json(), 'id');
  // The id becomes part of a backend address, and any page can send one. So only allow harmless characters.
  if ((typeof id !== 'string' && typeof id !== 'number') || !/^[\w-]+$/.test(String(id))) return;
  const serviceListing = await connections.getServiceListingAndTransform(`category-${id}`);
  if (!serviceListing?.id) return;
  await navigateAfterLaunchingExternally(() =>
    navigateToRoute('digitalServiceListingPage', { serviceListing, serviceCategoryName: serviceListing.name }),
  );
}

const answerPosition =
  (unableToGetLocationErrorAlert: boolean) =>
  async ({ view, sender }: Message): Promise<void> => {
    const options = { permissionErrorAlert: true, unableToGetLocationErrorAlert };
    const position = await getCurrentLocation(options).catch(() => null);
    // The user may have opened another page meanwhile, which must not get the position.
    if (!isSameOrigin(view.previousUrl, sender) || !isInternalPage(view.previousUrl, view.appConfig?.settings)) return;
    view.injectJavaScript(positionScript(sender, position));
  };

async function askForCamera({ json }: Message): Promise<void> {
  const platform = ownMember(json(), 'platform');
  if (platform && platform !== os) return;
  if ((await obtainPermissions([PermissionType.CAMERA])).permissionGranted) return;
  await offerAppSettings({
    title: translateContext(AlertsAndPermissionsKeys.titleUnableAccessCamera),
    message: translateContext(AlertsAndPermissionsKeys.messageUnableAccessCamera),
  });
}

/** For screens that would show nothing but errors to a guest. Guests see the onboarding first. */
const afterOnboarding = (open: () => void) => () => navigateAfterLaunchingExternally(open);

/** The first entry that matches a message handles it. Other messages are ignored. */
const kinds: readonly Kind[] = [
  { name: PageReport.Title, isPrefix: true, act: reportReadyPage },
  { name: PageReport.SizeChange, isPrefix: true, act: reportContentHeight },
  { name: Navigate.DISMISS_WEBVIEW, act: ({ view }) => view.dismiss() },
  { name: Navigate.BACK_TO_HOME, act: afterOnboarding(() => navigateToRoute('HomeStack')) },
  { name: Navigate.DISABLE_WEBVIEW_CAN_GO_BACK, act: ({ view }) => view.disableCanGoBackOnce() },
  { name: Navigate.USER_INBOX, act: afterOnboarding(() => navigateToRoute('inboxListingPage_New')) },
  {
    name: Navigate.FILTERED_INBOX_NEIGHBOURHOOD_ISSUES,
    act: afterOnboarding(() =>
      navigateToRoute('inboxFilteredPage', { type: 'Neighbourhood issues', fromWebView: true }),
    ),
  },
  { name: Navigate.RATING_STORE, act: openStorePage },
  {
    name: Navigate.SAVE_RECENT_ACCESS,
    isPrefix: true,
    act: ({ json }) => connections.saveAndFetchRecentAccess(textOf(json(), 'uuid')),
  },
  {
    name: DeviceActions.GET_DEVICE_INFO,
    isPrefix: true,
    act: ({ view }) => {
      const { appVersion, deviceModel, os: system } = DeviceInfoUtil.deviceInfo;
      view.injectJavaScript(deviceInfoScript({ appVersion, deviceModel, os: system }));
    },
  },
  { name: PageReport.DocumentTitle, isPrefix: true, act: reportTitle },
  { name: PageReport.NavigationState, isPrefix: true, act: reportNavigation },
  { name: Masthead.HIDE, isPrefix: true, act: ({ view }) => view.props.displayMasthead?.(false) },
  { name: Masthead.SHOW, isPrefix: true, act: ({ view }) => view.props.displayMasthead?.(true) },
  { name: Masthead.DISABLE_BACK_BUTTON, isPrefix: true, act: ({ view }) => view.props.disableBackButton?.() },
  { name: Masthead.ENABLE_BACK_BUTTON, isPrefix: true, act: ({ view }) => view.props.enableBackButton?.() },
  { name: Navigate.SERVICE_CATEGORY, isPrefix: true, act: openServiceCategory },
  {
    name: Navigate.OPEN_WEBVIEW,
    isPrefix: true,
    isInternalOnly: true,
    act: ({ json }) => {
      const page = json();
      const title = ownMember(page, 'title');
      return navigateToWebView(typeof title === 'string' ? title : undefined, textOf(page, 'url'));
    },
  },
  {
    name: DeviceActions.GET_CURRENT_POSITION_DISABLE_PROMPT,
    isPrefix: true,
    isInternalOnly: true,
    act: answerPosition(false),
  },
  { name: DeviceActions.GET_CURRENT_POSITION, isPrefix: true, isInternalOnly: true, act: answerPosition(true) },
  { name: DeviceActions.TRIGGER_CAMERA_PERMISSION, isPrefix: true, isInternalOnly: true, act: askForCamera },
  { name: Navigate.BACK, isInternalOnly: true, act: ({ view }) => view.onToolbarBackHandler() },
  { name: Navigate.FORWARD, isInternalOnly: true, act: ({ view }) => view.onToolbarForwardHandler() },
];

/** Handles a message of the form `name` or `name{json}`. Any page can send anything, so this never throws. */
export async function handleMessage(view: WebViewAccess, { data, url: sender }: WebViewMessage): Promise<void> {
  const kind = kinds.find(({ name, isPrefix }) => (isPrefix ? data.startsWith(name) : data === name));
  if (!kind) return;
  const isInternal = view.history.current !== undefined && isInternalPage(sender, view.appConfig?.settings);
  if (kind.isInternalOnly && !isInternal) return;
  try {
    await kind.act({ view, sender, json: () => JSON.parse(data.slice(kind.name.length)) });
  } catch (error) {
    Logger.info(`The message ${kind.name} of a page was dropped:`, String(error));
  }
}
