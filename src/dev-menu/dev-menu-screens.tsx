/*
 * Maps the route names of the developer menu to their screens, some with a title or navigation
 * options. Each component sits behind a getter, so the imported binding is read when someone asks
 * for the screen and not while this object is being built. `satisfies` checks the entries against
 * `ScreenMap` but keeps the exact keys, so the type still knows each route name.
 */
import { TO_LOWER_EDGE } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { DeveloperOptions } from './developer-options';
import { AccessibilityPage } from './diagnostics/accessibility-page';
import { AnalyticsEventsPage } from './diagnostics/analytics-events-page';
import { DeveloperMenu } from './menu/developer-menu';
import { QzqrParserPage } from './payment-qr/qzqr-parser-page';
import { ChartPage } from './test-pages/charts/chart-page';
import { DeviceInfoPage } from './test-pages/device-info-page';
import { AppNotificationBadges } from './test-pages/notification-badges/app-notification-badges';
import { QrCodeScannerDetailPage } from './test-pages/qr-codes/qr-code-scanner-detail-page';
import { QrCodeScannerPage } from './test-pages/qr-codes/qr-code-scanner-page';
import { QrGalleryPage } from './test-pages/qr-codes/qr-gallery-page';
import { SsoWebView } from './test-pages/sso-web-view';
import { SwipeVerifyPage } from './test-pages/swipe-verify/swipe-verify-page';

/**
 * The keys are the route names. The overlay navigates to `developerMenu` by that string, and the
 * tests open pages by their keys, so a renamed key must be changed there too.
 */
export const devMenuScreens = {
  developerMenu: {
    // With a plain property, an import cycle between a page and this map could read the component
    // before its module has finished loading. The getter puts that off until first use, so new
    // entries should follow the same form.
    get component() {
      return DeveloperMenu;
    },
    titleOptions: { title: '🐥 Developer Menu 🐥' },
  },
  developerOptions: {
    get component() {
      return DeveloperOptions;
    },
    titleOptions: { title: 'Developer Options' },
  },
  chartPage: {
    // From here on the entries set no title of their own.
    get component() {
      return ChartPage;
    },
  },
  qrGalleryPage: {
    get component() {
      return QrGalleryPage;
    },
  },
  qzqrParserPage: {
    get component() {
      return QzqrParserPage;
    },
  },
  ssoWebview: {
    get component() {
      return SsoWebView;
    },
  },
  deviceInfoPage: {
    get component() {
      return DeviceInfoPage;
    },
  },
  appNotificationBadges: {
    get component() {
      return AppNotificationBadges;
    },
  },
  qrCodeDetailsPage: {
    get component() {
      return QrCodeScannerDetailPage;
    },
  },
  qrCodeScannerPage: {
    // The only entry with `options`; the two titled screens above use `titleOptions` instead.
    get component() {
      return QrCodeScannerPage;
    },
    options: TO_LOWER_EDGE,
  },
  swipeVerifyPage: {
    get component() {
      return SwipeVerifyPage;
    },
  },
  analyticsEventsPage: {
    get component() {
      return AnalyticsEventsPage;
    },
  },
  accessibilityPage: {
    get component() {
      return AccessibilityPage;
    },
  },
} satisfies ScreenMap;
