import { SECONDARY_GROUND } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { BenefitType } from '../../benefit-id';
import { nameAs } from '../../screen-names';
import type { WalletPage } from '../../wallets';
import { PursavoGranivoPage } from './pursavo-granivo-page';
import { PursavoQjPage } from './pursavo-qj-page';
import { PursavoRvzbPage } from './pursavo-rvzb-page';
import { TransactionHistoryPage } from './transaction-history-page';
import { PursavoMVZPage, PursavoXQWPage } from './voucher-pages';

const details = {
  titleOptions: { title: 'Government Benefits' },
  setScreenName: nameAs(BenefitType.DETAILS),
};

/** The pages of the government wallets, and their transaction history. */
export const walletPageScreens = {
  benefitsTransactionHistory: {
    get component() {
      return TransactionHistoryPage;
    },
    titleOptions: { title: 'Transaction History' },
    options: SECONDARY_GROUND,
    setScreenName: nameAs(BenefitType.TRANSACTION_HISTORY),
  },
  pursavoRvzbBenefits: {
    get component() {
      return PursavoRvzbPage;
    },
    ...details,
  },
  pursavoQjBenefits: {
    get component() {
      return PursavoQjPage;
    },
    ...details,
    // The wallet may already be in view when the user opens a message about it. Then the page must load it again.
    isOnNavActionTargetPage: () => false,
  },
  pursavoGranivoBenefits: {
    get component() {
      return PursavoGranivoPage;
    },
    ...details,
  },
  pursavoMVZBenefits: {
    get component() {
      return PursavoMVZPage;
    },
    ...details,
  },
  pursavoXQWBenefits: {
    get component() {
      return PursavoXQWPage;
    },
    ...details,
  },
} satisfies ScreenMap & Record<WalletPage, unknown>;
