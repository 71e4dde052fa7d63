import { QELDomain } from '@/base/environment';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

/** Opens the list of all guides, on the product's website. */
export const openGuidesLandingPage = (): void =>
  void navigateToWebView(undefined, `${QELDomain}/guides`, {
    displaySubtitle: true,
    screenName: 'external@.<content.guides.landingPage>',
  });
