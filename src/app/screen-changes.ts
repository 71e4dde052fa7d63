import { NavigationManager } from '@/base/navigation-manager';
import { navigationRef } from '@/base/navigation-ref';
import { readFlag } from '@/base/read-flag';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { segmentationManager } from '@/segmentation/segmentation-manager';

let shownRoute = '';

export function rememberFirstScreen(): void {
  shownRoute = navigationRef.getCurrentRoute()?.name ?? '';
}

/** For some users a web page is configured that opens between two certain screens. */
function openLinkBetween(previous: string, current: string): void {
  if (!readFlag('NAV_WEBVIEW_TOGGLE')) return;
  const link = segmentationManager.getNavWebviewLink(previous, current);
  if (link?.webviewLink) void navigateToWebView(link.webviewTitle || null, link.webviewLink);
}

/** Runs on every change of the navigation state, also when the same screen only gets other parameters. */
export function reportScreenChange(): void {
  const current = navigationRef.getCurrentRoute();
  if (!current) return;
  const previous = shownRoute;
  shownRoute = current.name;
  openLinkBetween(previous, current.name);
  NavigationManager.setPreviousScreen(previous);
  // The content of a basic modal, and with it its screen name, changes with its parameters.
  if (current.name === previous && current.name !== 'basicModal') return;
  NavigationManager.updateScreenChange(previous, current.name);
  NavigationManager.logScreenName(current);
}
