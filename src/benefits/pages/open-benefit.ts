import { CommonAnalyticsEvent, GeneralContentType, ProfileNewContentType } from '@contracts/analytics/vocabulary';
import { contructItemIdByTitle } from '@/analytics/item-id';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import type { ScreenNavigation } from '@/base/route-params';
import { BenefitId } from '../benefit-id';
import { benefitNavigator } from '../benefit-navigator';
import { walletGroupOf } from '../wallet/payment/wallet-groups';
import { getTitleByBenefitId } from './benefits-list';

const schemePages = {
  [BenefitId.ZGP]: 'zgpBenefits',
  [BenefitId.VKRZ]: 'vkrzBenefits',
  [BenefitId.TQX]: 'tqxBenefits',
  [BenefitId.XBW]: 'xbwBenefits',
  [BenefitId.MENTAVO]: 'mvzBenefits',
} as const;

const hasSchemePage = (id: BenefitId): id is keyof typeof schemePages => id in schemePages;

/** Opens what the app or the web has about a benefit. */
export function navigateToBenefitPage(navigation: ScreenNavigation, benefitId: BenefitId): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: GeneralContentType.TEXT_LINK,
    item_id: contructItemIdByTitle(getTitleByBenefitId(benefitId, true)),
    section: ProfileNewContentType.GOVERNMENT_BENEFITS_SECTION,
  });
  const walletPage = walletGroupOf(benefitId)?.page;
  if (benefitId === BenefitId.JGP) void benefitNavigator.benefitsJgp();
  else if (hasSchemePage(benefitId)) navigation.navigate(schemePages[benefitId]);
  else if (walletPage) navigation.navigate(walletPage, { benefitId });
}
