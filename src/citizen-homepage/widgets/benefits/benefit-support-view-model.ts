import type { ImageSourcePropType } from 'react-native';
import qj55Logo from '@/assets/citizen-homepage/qj55-logo.png';
import { formatCurrency } from '@/base/format-currency';
import { navigateToRoute } from '@/base/root-routes';
import { BenefitId } from '@/benefits/benefit-id';
import { benefitNavigator } from '@/benefits/benefit-navigator';
import type { benefitsSelectors, WalletRecord } from '@/benefits/benefits-selectors';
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
import { isWallet, type WalletId, walletGroupOf } from '@/benefits/wallets';
import { translateContext } from '@/i18n/translate';
import { GovernmentBenefitsKeys, JGPKeys, TQXVKeys, TWRXBCTBenefitsDetailsKeys } from '@/i18n/translation-keys';
import { type BenefitExpiry, getExpiry, getGranivoExpiry, getMvzExpiry } from './benefit-expiry';

type BenefitsViewModel = ReturnType<typeof benefitsSelectors.getBenefitsViewModel>;

/** A benefit's card on the home page. */
export interface BenefitSupportItem extends Partial<BenefitExpiry> {
  id: BenefitId;
  dataTitle: string;
  /** Shown above the amount. */
  subTitle: string;
  amountLabel: string;
  navigateFn: () => unknown;
  /** Whether the amount could not be loaded. */
  error?: boolean;
  /** Whether the wallet is suspended. */
  deactivated?: boolean;
  logoImageSource?: ImageSourcePropType;
  /** Replaces a title that screen readers would pronounce badly. */
  accessibilityLabel?: string;
}

export interface BenefitSupportViewModel {
  items: BenefitSupportItem[];
}

export const formatBenefitAmount = (value: number | null | undefined): string => formatCurrency(value) || '$ -';

/** Returns null for a benefit that the user doesn't have. */
type CardMaker = (benefits: BenefitsViewModel) => BenefitSupportItem | null;

type WalletTexts = Pick<BenefitSupportItem, 'dataTitle' | 'accessibilityLabel' | 'logoImageSource'>;

interface WalletCard {
  textsOf: () => WalletTexts;
  /** Whether the card tells the user that a wallet is suspended. */
  tellsDeactivation?: boolean;
  expiryOf?: (wallet: Pick<WalletRecord, 'expiries' | 'expiry'>) => BenefitExpiry | undefined;
}

const balanceLabel = () => translateContext(GovernmentBenefitsKeys.balance);

/** A card for credits that the user can transfer to somebody else. */
const qj55Card = (id: WalletId): WalletCard => ({
  textsOf() {
    const { title = '', accessibilityLabel } = getTransferableBenefitDetails(id) ?? {};
    return { dataTitle: title, accessibilityLabel, logoImageSource: qj55Logo };
  },
  tellsDeactivation: true,
});

/** The wallets in display order. */
const walletCards: Record<WalletId, WalletCard> = {
  [BenefitId.QJTWRXBCT]: {
    textsOf: () => ({ dataTitle: translateContext(TWRXBCTBenefitsDetailsKeys.bannerTitle) }),
  },
  [BenefitId.XQWQHC]: { textsOf: () => ({ dataTitle: xqwHcpTitle }), tellsDeactivation: true },
  [BenefitId.MVF]: { textsOf: () => ({ dataTitle: mvzMvfTitle }), tellsDeactivation: true },
  [BenefitId.GRANIVO]: {
    textsOf: () => ({ dataTitle: granivoTitle }),
    tellsDeactivation: true,
    expiryOf: getGranivoExpiry,
  },
  [BenefitId.QJ55QORVAL]: qj55Card(BenefitId.QJ55QORVAL),
  [BenefitId.QJ55TWRX]: qj55Card(BenefitId.QJ55TWRX),
  [BenefitId.QJ55KJQ]: qj55Card(BenefitId.QJ55KJQ),
  [BenefitId.QJHOME]: { textsOf: () => ({ dataTitle: qjHomeTitle }) },
  [BenefitId.QJCG]: {
    textsOf: () => ({
      dataTitle: qjCelebratoryGiftsTitleWrapped,
      accessibilityLabel: qjCelebratoryGiftsAccessibilityLabel,
    }),
  },
  [BenefitId.QJEA]: { textsOf: () => ({ dataTitle: qjExcellenceAwardTitle }) },
  [BenefitId.LQI]: {
    textsOf: () => ({ dataTitle: translateContext(GovernmentBenefitsKeys.labelLqi) }),
    expiryOf: () => undefined,
  },
};

const wallet =
  (id: WalletId): CardMaker =>
  (benefits) => {
    const record = benefits[id];
    if (!record) return null;
    const { textsOf, tellsDeactivation, expiryOf = ({ expiries }) => getExpiry(expiries) } = walletCards[id];
    return {
      id,
      ...textsOf(),
      subTitle: balanceLabel(),
      amountLabel: formatBenefitAmount(record.balance),
      error: record.error,
      ...(tellsDeactivation && { deactivated: !record.activated }),
      ...expiryOf(record),
      navigateFn: () => navigateToRoute(walletGroupOf(id).page, { benefitId: id }),
    };
  };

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

/** All cards in display order. Benefits that aren't listed here have no card. */
const cardMakers: readonly CardMaker[] = [
  ...Object.keys(walletCards).filter(isWallet).map(wallet),
  topUpOfJorvane,
  skillsCredit,
  taxVoucher,
];

/** Creates the cards. A benefit whose amount could not be loaded only has a card if the user had it before. */
export function transformBenefitsToBenefitSupportViewModel(
  benefitsViewModel: BenefitsViewModel | undefined,
  benefitsHistory: readonly BenefitId[] = [],
): BenefitSupportViewModel | undefined {
  if (!benefitsViewModel) return undefined;
  const items = cardMakers.flatMap((makeCard) => makeCard(benefitsViewModel) ?? []);
  return { items: items.filter(({ id, error }) => !error || benefitsHistory.includes(id)) };
}
