import type { NavigationAction } from '@contracts/core/navigation-action';
import { isRecord } from '@/base/unknown-values';
import type { ScreenInNavigator, ScreenMap } from '@/navigation/helpers/screen-map';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { BenefitType } from '../../benefit-id';
import { nameAs, paramsOf } from '../../screen-names';
import { TransferOrPayment } from '../transfer-or-payment';
import { PaymentConfirmationPage } from './confirm/payment-confirmation-page';
import { TransferConfirmationPage } from './confirm/transfer-confirmation-page';
import { CreditTransferAmountPage } from './credit-transfer/credit-transfer-amount-page';
import { CreditTransferPage } from './credit-transfer/credit-transfer-page';
import { PaymentAmountPage } from './payment-amount-page';
import { PursavoRvzbSelectTransactionPage } from './pursavo-rvzb-select-transaction-page';
import { PaymentFailedPage } from './result/payment-failed-page';
import { PaymentSuccessPage } from './result/payment-success-page';
import { QrCodeScannerFailedPage } from './scan/qr-code-scanner-failed-page';
import { QrCodeScannerPage } from './scan/qr-code-scanner-page';

const FLAT_HEADER = { elevation: 0, shadowOpacity: 0, borderBottomWidth: 0 };
const PAYMENT = { title: 'Kindora QR Pay' };
const NO_WAY_BACK = { hideDefaultBackBtn: true };

const referenceOf = (params: unknown): unknown => {
  const transaction = isRecord(params) ? params.transaction : undefined;
  return isRecord(transaction) && isRecord(transaction.refID) ? transaction.refID.value : undefined;
};

/** Pages for payments by QR code, for transfers to the user's own account, and for credit transfers to other people. */
export const walletPaymentScreens = {
  pursavoQrCodeScannerPage: {
    get component() {
      return QrCodeScannerPage;
    },
    titleOptions: { title: 'Scan QR code' },
    setScreenName: nameAs(BenefitType.QR),
  },
  pursavoQrFailedPage: {
    get component() {
      return QrCodeScannerFailedPage;
    },
    titleOptions: PAYMENT,
    options: { gestureEnabled: false },
    setScreenName: nameAs(BenefitType.FAILED_QR),
  },
  pursavoPaymentAmountPage: {
    get component() {
      return PaymentAmountPage;
    },
    titleOptions: PAYMENT,
    options: { gestureEnabled: false },
    setScreenName: nameAs(BenefitType.PAYMENT_AMOUNT),
  },
  pursavoPaymentConfirmationPage: {
    get component() {
      return PaymentConfirmationPage;
    },
    titleOptions: PAYMENT,
    // The user confirms by dragging a knob from the left edge. With a wider area, iOS would take that for a swipe back.
    options: { gestureResponseDistance: 20 },
    setScreenName: nameAs(BenefitType.CONFIRMATION),
  },
  pursavoTransferConfirmationPage: {
    get component() {
      return TransferConfirmationPage;
    },
    titleOptions: { title: '' },
    options: { headerStyle: FLAT_HEADER, gestureEnabled: false },
    setScreenName: nameAs(BenefitType.CONFIRMATION),
  },
  pursavoPaymentSuccessPage: {
    get component() {
      return PaymentSuccessPage;
    },
    titleOptions: { title: 'Credit Transfer' },
    navBarOptions: NO_WAY_BACK,
    options: ({ route }: ScreenInNavigator) => ({
      headerShown: paramsOf(route).isTransferCampaign === true,
      gestureEnabled: false,
    }),
    setScreenName: nameAs(({ isTransferCampaign }) =>
      isTransferCampaign === true ? BenefitType.TRANSFER_SUCCESS : BenefitType.SUCCESS,
    ),
    // Push messages about credit transfers open this page, too. They must not replace the result of a payment that the
    // user has just made.
    isOnNavActionTargetPage: ({ payload }: NavigationAction, route, sameName) => {
      if (!sameName) return false;
      if (paramsOf(route).isTransferCampaign !== true) return true;
      const reference = referenceOf(route.params);
      return reference !== undefined && reference === referenceOf(payload);
    },
  },
  pursavoPaymentFailedPage: {
    get component() {
      return PaymentFailedPage;
    },
    navBarOptions: NO_WAY_BACK,
    options: ({ route }: ScreenInNavigator) => ({
      headerTitle: () => (
        <NavBarTitle
          title={paramsOf(route).transferOrPayment === TransferOrPayment.PAYMENT ? PAYMENT.title : 'Transfer Payment'}
        />
      ),
      gestureEnabled: false,
    }),
    setScreenName: nameAs(BenefitType.FAILED),
  },
  pursavoCreditTransferPage: {
    get component() {
      return CreditTransferPage;
    },
    titleOptions: { title: '' },
    options: { headerStyle: FLAT_HEADER },
    setScreenName: nameAs(BenefitType.CREDIT_TRANSFER),
  },
  pursavoCreditTransferAmountPage: {
    get component() {
      return CreditTransferAmountPage;
    },
    titleOptions: { title: '' },
    options: { headerStyle: FLAT_HEADER },
    setScreenName: nameAs(BenefitType.CREDIT_TRANSFER_AMOUNT),
  },
  pursavoRvzbSelectTransactionPage: {
    get component() {
      return PursavoRvzbSelectTransactionPage;
    },
    options: { headerShown: false },
    setScreenName: nameAs(BenefitType.SELECT_TRANSACTION),
  },
} satisfies ScreenMap;
