/*
 * Builds the static configuration documents, keyed by path, for the origin of the current request.
 * The configuration router calls this for each document request, lays the changed documents on top
 * and looks up the requested path. A changed document replaces the built-in one as a whole; its
 * fields are not merged, so a changed toggle file must list every toggle it should keep. Removing
 * the change brings the built-in document back.
 */
import { announcementDocument } from '../announcements/announcements';
import { remoteItemDocuments } from '../citizen-homepage/remote-item-documents';
import { directoryDocuments } from '../content/directory-document';
import { homeOrderDocuments } from './home-documents';

/** The static documents by path: without "/mobile/" on the configuration host, complete on the asset host. */
export type Documents = Record<string, unknown>;

/**
 * One object shared by many toggles, so changing a field on it would change them all.
 */
const shown = { status: 'SHOW' };

/** Texts that replace the built-in ones while the flag REMOTE_STATIC_VERSION is "1.0.0/discover". */
const overridesOf = (exploreTab: string) => ({ data: { BottomTabs: { 'tab-explore': exploreTab } } });

/**
 * Latest and minimum are equal, and both platforms use them. The configuration test expects that
 * the version in app.json needs no upgrade against these values.
 */
const upgradeOf = (url: string) => ({ latest: '1.0.0', minimum: '1.0.0', unsupported: [], url });

/**
 * Keys must match the request path after its leading slash and an optional mobile/ are cut off:
 * /mobile/upgrade/prod.json finds upgrade/prod.json, while remote-static paths stay whole. Among
 * the spread groups and literals below, a later duplicate key wins.
 */
export const documents = (origin: string): Documents => {
  const { host, hostname } = new URL(origin);
  return {
    'feature-toggle/prod.json': {
      CONFIG_CAT_TOGGLE: shown,
      EVENT_REGISTRATION: shown,
      CHP_CAROUSEL: shown,
      TRACK_IMPRESSIONS: shown,
      DIGITAL_SERVICES: shown,
      ESERVICE_FEEDBACK_ALERT: shown,
      DEVELOPER_MENU: { status: 'HIDE' },
      SCREEN_NAME_REFRESH: shown,
      APPOINTMENTS: shown,
    },
    'app-config/prod.json': {
      settings: {
        pushNotifications: { homePagePromptFrequencyInDays: 10 },
        openInSpecialWebviewModalIfUrlPathIncludes: [],
        internalUrlPaths: [hostname],
        internalUrlPathExclusionList: [`${hostname}/outside`],
        externalUrlPathExclusionList: [],
        doNotRequireAppLoginUrlPaths: [`${hostname}/services/open-day`],
        customWebviewUrlPathSettings: [
          { urlPath: `${hostname}/services/full-page`, includeSubPaths: true, renderBehindMasthead: false },
        ],
        webviewTitleOverride: [{ url: `${origin}/services/leaflet.pdf`, title: 'Family leaflet' }],
        shortLinkUrls: [`${host}/go/`],
      },
      hospitalCollectionInfo: {},
    },
    'upgrade/prod.json': {
      platform: { android: upgradeOf(`${origin}/store/android`), ios: upgradeOf(`${origin}/store/ios`) },
      optional: { title: 'A new version is here', message: 'Update Kindora to get the latest improvements.' },
      required: { title: 'Please update Kindora', message: 'This version no longer works. Update to carry on.' },
    },
    'beta/early-bird.json': { status: 'ACTIVE', featureToggle: { DEVELOPER_MENU: shown } },
    'beta/last-summer.json': { status: 'EXPIRED', featureToggle: { DEVELOPER_MENU: shown } },
    'beta/withdrawn.json': { status: 'REVOKED' },
    'remote-static/1.0.0/discover/en.json': overridesOf('Discover'),
    'remote-static/1.0.0/discover/zh.json': overridesOf('发现'),
    'remote-static/1.0.0/discover/ms.json': overridesOf('Terokai'),
    'remote-static/1.0.0/discover/ta.json': overridesOf('கண்டறி'),
    'feature-announcement/prod.json': announcementDocument(origin),
    ...directoryDocuments(origin),
    ...remoteItemDocuments(origin),
    ...homeOrderDocuments,
    'campaign/prod.json': [],
    'alert-box/prod.json': [],
    'user-ratings/prod.json': {
      EVENT_SUMMARY_PAGE: true,
      EVENT_REGISTRATION_SUCCESS_PAGE: true,
      FAMILY_CALCULATOR_RESULT_PAGE: true,
      PRE_SCHOOL_INTEREST_REGISTRATION_SUCCESSFUL_PAGE: true,
      PURSAVO_RVZB_PAYMENT_SUCCESS_PAGE: true,
      PURSAVO_QJ_PAYMENT_SUCCESS_PAGE: true,
      PURSAVO_GRANIVO_PAYMENT_SUCCESS_PAGE: true,
      PURSAVO_MVZ_PAYMENT_SUCCESS_PAGE: true,
      PURSAVO_XQW_PAYMENT_SUCCESS_PAGE: true,
    },
  };
};
