import { useRef, useState } from 'react';
import { AsyncAuth } from '@/auth/async-auth';
import { useAppDispatch } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateBack, navigateToNoConnectionPage } from '@/base/root-routes';
import type { ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import { vibrate } from '@/platform/vibration';
import { RetryCondition } from '@/shared/requests/async-action';
import { zkPaymentActions } from '../../../benefits-actions';
import { BenefitsApiClient } from '../../../benefits-client';
import { benefitsSelectors } from '../../../benefits-selectors';
import type { WalletPage } from '../../../wallets';
import { getBenefitsApiCampaign } from '../../campaign-codes';
import { returnToWallet } from '../return-to-wallet';
import { type AlertType, type ScanOutcome, validateCodes } from './scan-outcome';
import { type HandleQrcode, QrCodeSource } from './use-qr-reader';

const VIBRATION_MS = 100;

const walletOf = (benefitId: string) => benefitsSelectors.getPursavoViewModal(store.getState(), benefitId);

const validateZkQzqr = (campaign: string) => (qrText: string) =>
  AsyncAuth.create((token) => BenefitsApiClient.validateZkQzqr(token, campaign, qrText))
    .options({ showLoadingModal: false, retry: RetryCondition.NONE })
    .executeOrFail();

/** Validates scanned QR codes, and opens the page that follows. */
export function useQrScan(navigation: ScreenNavigation, benefitId: string, onCancelPage: WalletPage | undefined) {
  const dispatch = useAppDispatch();
  const [alertType, setAlertType] = useState<AlertType | 'NONE'>('NONE');
  const isHandlingScan = useRef(false);

  function startPayment(payee: Extract<ScanOutcome, { kind: 'payee' }>) {
    if (!onCancelPage) return;
    const { data, selected, qrString, correlationId, fixedAmount } = payee;
    dispatch(zkPaymentActions.setRecipient(data, selected, benefitId, qrString, correlationId));
    // If the balance is unknown, the backend decides whether it is sufficient.
    const available = walletOf(benefitId)?.balance ?? Number.POSITIVE_INFINITY;
    if (fixedAmount === undefined) {
      navigation.replace('pursavoPaymentAmountPage', { benefitId, onCancelPage });
    } else if (available < fixedAmount) {
      setAlertType('INSUFFICIENT_BALANCE');
    } else {
      dispatch(zkPaymentActions.setPaymentAmount({ benefitId, amount: fixedAmount }));
      navigation.replace('pursavoPaymentConfirmationPage', { benefitId, isFixedAmount: true, onCancelPage });
    }
  }

  /** Shows the result of a scan. Error pages lead back to the scanner, which then scans again. */
  function showResult(outcome: ScanOutcome) {
    switch (outcome.kind) {
      case 'payee':
        startPayment(outcome);
        return;
      case 'alert':
        setAlertType(outcome.type);
        return;
      case 'refused':
        navigation.navigate('pursavoQrFailedPage', {
          errorCode: outcome.errorCode,
          benefitId,
          onScanAgain: () => navigation.goBack(),
          onCancel: () => returnToWallet(navigation, onCancelPage, benefitId),
        });
        return;
      case 'no connection':
        navigateToNoConnectionPage(false, false, true, navigateBack);
        return;
      case 'failure':
        Logger.error(String(outcome.error));
        rootNavigation().navigate('genericErrorPage', { refreshPage: navigateBack });
    }
  }

  const handleQrcode: HandleQrcode = async (texts, source) => {
    const wallet = walletOf(benefitId);
    const campaign = wallet && getBenefitsApiCampaign(benefitId, wallet);
    if (!campaign || isHandlingScan.current || alertType !== 'NONE') return false;
    isHandlingScan.current = true;
    if (source === QrCodeSource.CAMERA) vibrate(VIBRATION_MS);
    // If the user has left the scanner, a late answer must not open a page.
    const isWanted = () => navigation.isFocused();
    const outcome = await validateCodes(texts, validateZkQzqr(campaign), isWanted);
    isHandlingScan.current = false;
    if (outcome.kind === 'nothing' || !isWanted()) return false;
    showResult(outcome);
    return true;
  };

  return { handleQrcode, alertType, dismissAlert: () => setAlertType('NONE') };
}
