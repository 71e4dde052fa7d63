import { CommonAnalyticsEvent, GeneralContentType, ProfileNewContentType } from '@contracts/analytics/vocabulary';
import { contructItemIdByTitle } from '@/analytics/item-id';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import type { ScreenNavigation } from '@/base/route-params';
import type { RouteName } from '@/base/route-table';
import { BenefitId } from '../benefit-id';
import { benefitNavigator } from '../benefit-navigator';
import { isWallet, type WalletId, walletGroupOf } from '../wallets';
import { getTitleByBenefitId } from './benefits-list';

const schemePages = {
  [BenefitId.ZGP]: 'zgpBenefits',
  [BenefitId.VKRZ]: 'vkrzBenefits',
  [BenefitId.TQX]: 'tqxBenefits',
  [BenefitId.XBW]: 'xbwBenefits',
  [BenefitId.MENTAVO]: 'mvzBenefits',
} as const satisfies Record<Exclude<BenefitId, WalletId | typeof BenefitId.JGP>, RouteName>;

/** Opens a benefit's page in the app or on the web. */
export function navigateToBenefitPage(navigation: ScreenNavigation, benefitId: BenefitId): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: GeneralContentType.TEXT_LINK,
    item_id: contructItemIdByTitle(getTitleByBenefitId(benefitId, true)),
    section: ProfileNewContentType.GOVERNMENT_BENEFITS_SECTION,
  });
  if (isWallet(benefitId)) navigation.navigate(walletGroupOf(benefitId).page, { benefitId });
  else if (benefitId === BenefitId.JGP) void benefitNavigator.benefitsJgp();
  else navigation.navigate(schemePages[benefitId]);
}
