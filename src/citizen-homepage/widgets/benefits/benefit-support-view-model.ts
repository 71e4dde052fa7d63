import type { ImageSourcePropType } from 'react-native';
import qj55Logo from '@/assets/citizen-homepage/qj55-logo.png';
import { formatCurrency } from '@/base/format-currency';
import { navigateToRoute } from '@/base/root-routes';
import { BenefitId, type WalletId } from '@/benefits/benefit-id';
import { benefitNavigator } from '@/benefits/benefit-navigator';
import type { benefitsSelectors, WalletRecord } from '@/benefits/benefits-selectors';
import type { WalletPage } from '@/benefits/wallet/wallet-routes';
import {
  getTransferableBenefitDetails,
  granivoTitle,
  mvzMvfTitle,
  qjCelebratoryGiftsAccessibilityLabel,
  qjCelebratoryGiftsTitleWrapped,
  qjExcellenceAwardTitle,
  qjHomeTitle,
  xqwHcpTitle,
} from '@/benefits/wallet/wallet-texts';
import { translateContext } from '@/i18n/translate';
import { GovernmentBenefitsKeys, JGPKeys, TQXVKeys, TWRXBCTBenefitsDetailsKeys } from '@/i18n/translation-keys';
import { type BenefitExpiry, getExpiry, getGranivoExpiry, getMvzExpiry } from './benefit-expiry';

type BenefitsViewModel = ReturnType<typeof benefitsSelectors.getBenefitsViewModel>;

/** A benefit's card on the home page. */
export interface BenefitSupportItem extends BenefitExpiry {
  id: BenefitId;
  dataTitle: string;
  /** Above the amount. */
  subTitle: string;
  amountLabel: string;
  /** What a press does. */
  navigateFn: () => unknown;
  /** The figures could not be had. */
  error?: boolean;
  /** The wallet is suspended. */
  deactivated?: boolean;
  logoImageSource?: ImageSourcePropType;
  /** Of the title, where it isn't read out well. */
  accessibilityLabel?: string;
}

export interface BenefitSupportViewModel {
  items: BenefitSupportItem[];
}

export const formatBenefitAmount = (value: number | null | undefined): string => formatCurrency(value) || '$ -';

/** Gives nothing for a benefit that the user doesn't have. */
type CardMaker = (benefits: BenefitsViewModel) => BenefitSupportItem | null;

type WalletTexts = Pick<BenefitSupportItem, 'dataTitle' | 'accessibilityLabel' | 'logoImageSource'>;

interface WalletOptions {
  /** Says of a suspended wallet that it is. */
  tellsDeactivation?: boolean;
  expiryOf?: (wallet: Pick<WalletRecord, 'expiries' | 'expiry'>) => BenefitExpiry;
}

const balanceLabel = () => translateContext(GovernmentBenefitsKeys.balance);

const wallet =
  (id: WalletId, page: WalletPage, textsOf: () => WalletTexts, options: WalletOptions = {}): CardMaker =>
  (benefits) => {
    const record: Omit<WalletRecord, 'lastUpdated'> | null = benefits[id];
    if (!record) return null;
    const { tellsDeactivation, expiryOf = ({ expiries }) => getExpiry(expiries) } = options;
    return {
      id,
      ...textsOf(),
      subTitle: balanceLabel(),
      amountLabel: formatBenefitAmount(record.balance),
      error: record.error,
      ...(tellsDeactivation && { deactivated: !record.activated }),
      ...expiryOf(record),
      navigateFn: () => navigateToRoute(page, { benefitId: id }),
    };
  };

const withDeactivation = { tellsDeactivation: true };

/** Credits that can be handed to somebody else. */
function qj55TextsOf(id: WalletId): WalletTexts {
  const { title = '', accessibilityLabel } = getTransferableBenefitDetails(id) ?? {};
  return { dataTitle: title, accessibilityLabel, logoImageSource: qj55Logo };
}
const qj55 = (id: WalletId) => wallet(id, 'pursavoQjBenefits', () => qj55TextsOf(id), withDeactivation);

const topUpOfJorvane: CardMaker = ({ jorvaneGenerationPackage: topUp }) =>
  topUp && {
    id: BenefitId.JGP,
    dataTitle: translateContext(JGPKeys.titleBanner),
    subTitle: translateContext(JGPKeys.balance, undefined, { year: topUp.lastUpdated?.slice(-4) ?? '' }),
    amountLabel: formatBenefitAmount(topUp.quantum),
    navigateFn: benefitNavigator.benefitsJgp,
  };

const skillsCredit: CardMaker = ({ mentavoCredit: credit }) =>
  credit && {
    id: BenefitId.MENTAVO,
    dataTitle: translateContext(GovernmentBenefitsKeys.labelMvx),
    subTitle: balanceLabel(),
    amountLabel: formatBenefitAmount(credit.availableCredits),
    error: credit.error,
    ...getMvzExpiry(credit),
    navigateFn: () => navigateToRoute('mvzBenefits'),
  };

const taxVoucher: CardMaker = ({ tollvane: voucher }) =>
  voucher && {
    id: BenefitId.TQX,
    dataTitle: translateContext(GovernmentBenefitsKeys.labelTqxV),
    subTitle: translateContext(TQXVKeys.labelTollvane, undefined, { '20XX': voucher.year ?? '' }),
    amountLabel: formatBenefitAmount(voucher.tqxRegular),
    navigateFn: () => navigateToRoute('tqxBenefits'),
  };

const campTrainingTexts = () => ({ dataTitle: translateContext(TWRXBCTBenefitsDetailsKeys.bannerTitle) });
const giftTexts = () => ({
  dataTitle: qjCelebratoryGiftsTitleWrapped,
  accessibilityLabel: qjCelebratoryGiftsAccessibilityLabel,
});
const cashTexts = () => ({ dataTitle: translateContext(GovernmentBenefitsKeys.labelLqi) });

/** In the order of the cards. The other benefits have none. */
const cardMakers: readonly CardMaker[] = [
  wallet(BenefitId.QJTWRXBCT, 'pursavoQjBenefits', campTrainingTexts),
  wallet(BenefitId.XQWQHC, 'pursavoXQWBenefits', () => ({ dataTitle: xqwHcpTitle }), withDeactivation),
  wallet(BenefitId.MVF, 'pursavoMVZBenefits', () => ({ dataTitle: mvzMvfTitle }), withDeactivation),
  wallet(BenefitId.GRANIVO, 'pursavoGranivoBenefits', () => ({ dataTitle: granivoTitle }), {
    tellsDeactivation: true,
    expiryOf: getGranivoExpiry,
  }),
  qj55(BenefitId.QJ55QORVAL),
  qj55(BenefitId.QJ55TWRX),
  qj55(BenefitId.QJ55KJQ),
  wallet(BenefitId.QJHOME, 'pursavoQjBenefits', () => ({ dataTitle: qjHomeTitle })),
  wallet(BenefitId.QJCG, 'pursavoQjBenefits', giftTexts),
  wallet(BenefitId.QJEA, 'pursavoQjBenefits', () => ({ dataTitle: qjExcellenceAwardTitle })),
  wallet(BenefitId.LQI, 'pursavoRvzbBenefits', cashTexts, { expiryOf: () => ({}) }),
  topUpOfJorvane,
  skillsCredit,
  taxVoucher,
];

/** A benefit whose figures could not be had is shown to those only who had it before. */
export function transformBenefitsToBenefitSupportViewModel(
  benefitsViewModel: BenefitsViewModel | undefined,
  benefitsHistory: readonly BenefitId[] = [],
): BenefitSupportViewModel | undefined {
  if (!benefitsViewModel) return undefined;
  const items = cardMakers.flatMap((makeCard) => makeCard(benefitsViewModel) ?? []);
  return { items: items.filter(({ id, error }) => !error || benefitsHistory.includes(id)) };
}
