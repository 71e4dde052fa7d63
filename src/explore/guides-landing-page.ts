import { QELDomain } from '@/base/environment';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

/** All guides, on the product's own pages. */
export const openGuidesLandingPage = (): void =>
  void navigateToWebView(undefined, `${QELDomain}/guides`, {
    displaySubtitle: true,
    screenName: 'external@.<content.guides.landingPage>',
  });
