import { getExternalScreenName } from '@/base/url-utilities';
import { translateContext } from '@/i18n/translate';
import { GovernmentBenefitsKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { JORVANE_GENERATION_PACKAGE_URL } from './web-addresses';

/** Opens benefits that have no page in the app. They are shown as web pages. */
export const benefitNavigator = {
  benefitsJgp: () =>
    navigateToWebView(translateContext(GovernmentBenefitsKeys.labelJgp), JORVANE_GENERATION_PACKAGE_URL, {
      canLinkOut: true,
      startInLoading: true,
      screenName: getExternalScreenName('jorvaneGenerationPackage'),
    }),
};
