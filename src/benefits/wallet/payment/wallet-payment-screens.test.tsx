import { expect, it } from 'vitest';
import { answerRequests, currentPage, renderScreen, settled, signInAs } from '@/testing';
import { walletPaymentScreens } from './wallet-payment-screens';

const BROKEN = { benefitId: 'vkrz', transaction: 'x', creditTransfer: 'x', transferAmount: 'y' };
const pages = [
  'pursavoQrCodeScannerPage',
  'pursavoQrFailedPage',
  'pursavoPaymentAmountPage',
  'pursavoPaymentConfirmationPage',
  'pursavoTransferConfirmationPage',
  // These pages need a payment that was made or has failed.
  'pursavoPaymentSuccessPage',
  'pursavoPaymentFailedPage',
  'pursavoCreditTransferPage',
  'pursavoCreditTransferAmountPage',
] as const;

it.each(pages.flatMap((page) => [[page, undefined] as const, [page, BROKEN] as const]))(
  '%s shows "page not found" for a link with the parameters %o',
  async (page, params) => {
    const requests = answerRequests(() => ({}));
    await signInAs('parent');
    await renderScreen(walletPaymentScreens, page, params);
    await settled();
    expect(currentPage()).toBe('pageNotFound');
    expect(requests).toEqual([]);
  },
);
