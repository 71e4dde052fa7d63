import { localDateFromDto, localTimeFromDto, type NavigationAction } from '@contracts/core';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { attempt } from '@/base/attempt';
import { QELDomain } from '@/base/environment';
import { rememberOpenings } from '@/base/latest-opening';
import { logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import { pageInView, rememberPage } from '@/base/page-in-view';
import { dismissAllModals, navigateFromOutside } from '@/base/root-routes';
import { isRecord } from '@/base/unknown-values';
import { featureConfig } from '@/config/feature-config';
import { openInboxTimeline } from '@/navigation/helpers/inbox-pages';
import { navigateToWebView, navigateToWebViewWithSso } from '@/navigation/helpers/navigate-to-web-view';
import { connections } from './handle-action-connections';

type Payload = NonNullable<NavigationAction['payload']>;

const WEB_VIEW_ROUTES: readonly string[] = ['webViewModal', 'pdfModal', 'webViewPage'];
/** Gives a modal time to close before the next screen opens. */
const MODAL_DISMISSAL_MS = 100;

function openInWebView({ pageTitle, payload, webViewScreenName }: NavigationAction): void {
  const url = payload?.url;
  if (typeof url !== 'string' || !url) return;
  void navigateToWebView(pageTitle ?? null, url, {
    canLinkOut: true,
    startInLoading: true,
    screenName: webViewScreenName,
  });
}

async function openActionItem(action: NavigationAction, payload: Payload): Promise<void> {
  if (isRecord(payload.data) && payload.data.actionItemType === 'CIVLANE') {
    openInWebView(action);
    return;
  }
  const actionItem = await connections.getActionItem(payload.refId, payload.agency);
  if (actionItem) openInboxTimeline(actionItem);
}

/** The consent page of the birth registration needs the session of a fully signed-in user. */
async function openBirthRegistrationConsent(applicationId: string): Promise<void> {
  const isWanted = rememberPage();
  await authenticator.fetchAndSaveAuthLevel();
  if (!isWanted()) return;
  if (authenticator.currentAuthLevel.value < AuthLevel.L2.value) {
    const result = await attempt('Login', () => authenticator.authenticate());
    if (!result || result.isCancelled()) return;
  }
  const id = encodeURIComponent(applicationId);
  const callback = `${QELDomain}/birth-registration/api/v1/accept-consent?applicationId=${id}`;
  await navigateToWebViewWithSso('Birth registration', callback);
}

/** Converts dates and times from texts, as the appointment page expects. A text that can't be parsed stays a text. */
function withAppointmentTimes(payload: Payload): Payload {
  const { appointmentDetails: details } = payload;
  if (!isRecord(details)) return payload;
  const times = {
    date: localDateFromDto(details.date),
    startTime: localTimeFromDto(details.startTime),
    endTime: localTimeFromDto(details.endTime),
  };
  return { ...payload, appointmentDetails: { ...details, ...times } };
}

/** Pages with the user's own records. Only the profile may pass these in, so a link's parameters are dropped. */
const OWN_RECORDS: readonly string[] = [
  'identityPage',
  'familyPage',
  'financesPage',
  'employmentPage',
  'rvzContributionHistoryPage',
];

/** Adds what the screen needs to a copy: an action from a card is part of the store, and thus frozen. */
function completed(action: NavigationAction): NavigationAction {
  const { route, pageTitle, payload } = action;
  if (OWN_RECORDS.includes(route)) return { ...action, payload: undefined };
  if (route === 'appointmentDetailsPage' && payload) return { ...action, payload: withAppointmentTimes(payload) };
  if (route === 'inboxListingPage_New' && pageTitle?.includes('neighbourhood')) {
    const navigateToFilter = { filterType: 'Neighbourhood issues', shouldNavigate: true };
    return { ...action, payload: { ...payload, navigateToFilter } };
  }
  return action;
}

/** Whether the target is in view already. A screen may decide this itself with `isOnNavActionTargetPage`. */
function alreadyOnTargetPage(action: NavigationAction, route: ReturnType<typeof pageInView>): boolean {
  if (!route?.name) return false;
  const sameName = route.name === action.route;
  const isOnTarget = isRecord(route.params) ? route.params.isOnNavActionTargetPage : undefined;
  return typeof isOnTarget === 'function' ? isOnTarget(action, route, sameName) === true : sameName;
}

/**
 * Presses the retry button of an error page that lies above the target: closing the error page would leave the target
 * without its data. Returns false if there is none.
 */
function retryOnTargetPage(action: NavigationAction): boolean {
  const shown = rootNavigation().getRoute();
  const page = pageInView();
  if (!isRecord(shown?.params) || page?.key === shown.key || !alreadyOnTargetPage(action, page)) return false;
  const { refreshPage, goBackBeforeRetry } = shown.params;
  if (typeof refreshPage !== 'function') return false;
  if (goBackBeforeRetry) rootNavigation().goBack();
  refreshPage();
  return true;
}

async function openScreen(action: NavigationAction): Promise<void> {
  if (alreadyOnTargetPage(action, rootNavigation().getRoute()) || retryOnTargetPage(action)) return;
  const isLatest = rememberOpenings();
  let { payload, type } = action;
  if (action.route === 'digitalServiceListingPage' && payload?.serviceCategoryId) {
    const serviceListing = await connections.getServiceListing(String(payload.serviceCategoryId));
    if (!serviceListing.id) return;
    payload = { ...payload, serviceListing };
    type = 'push';
  }
  dismissAllModals();
  const doNavigate = () => {
    if (!isLatest()) return;
    navigateFromOutside(action.route, {
      ...payload,
      title: action.pageTitle,
      isPushed: type === 'push',
      navActionTimestamp: Date.now(),
    });
  };
  setTimeout(doNavigate, MODAL_DISMISSAL_MS);
}

/** Opens the target of a push message, a link, an inbox message or a card. */
export async function handleAction(action?: NavigationAction | null): Promise<void> {
  if (!action) return;
  const { route, viewType, payload } = action;
  if (featureConfig.isActionItemsEnabled && payload?.type === 'actionItem') return openActionItem(action, payload);
  if (!route) return;
  if (viewType && viewType !== 'mobile') {
    logger.warn('HandleAction is only able to render action for viewtype of mobile');
    return;
  }
  if (payload?.useSSO && payload.applicationId) return openBirthRegistrationConsent(String(payload.applicationId));
  if (WEB_VIEW_ROUTES.includes(route)) openInWebView(action);
  else await openScreen(completed(action));
}
