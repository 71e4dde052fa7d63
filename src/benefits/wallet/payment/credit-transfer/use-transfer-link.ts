import type { CreditTransfer } from '@contracts/benefits/credit-transfers';
import { useEffect, useRef, useState } from 'react';
import { AsyncAuth } from '@/auth/async-auth';
import { isConnectivityError } from '@/base/async-errors';
import { originOf } from '@/base/page-in-view';
import { store } from '@/base/store';
import { RetryCondition } from '@/shared/requests/async-action';
import { redirectToRetry } from '@/shared/requests/redirect-on-api-error';
import { waitOnPage } from '@/shared/requests/shared-error-page';
import type { Token } from '@/shared/storage/token-storage';
import { BenefitsApiClient } from '../../../benefits-client';
import { benefitsSelectors } from '../../../benefits-selectors';
import { getRemainingTimeInSeconds, toCreditTransfer } from './transfer-link';

/** Counts down the seconds until a link expires. */
export function useRemainingSeconds(link: CreditTransfer | undefined): number {
  const [seconds, setSeconds] = useState(() => getRemainingTimeInSeconds(link?.expiredAt));
  useEffect(() => {
    const count = () => {
      const left = getRemainingTimeInSeconds(link?.expiredAt);
      setSeconds(left);
      if (left <= 0) clearInterval(timer);
    };
    const timer = setInterval(count, 1000);
    count();
    return () => clearInterval(timer);
  }, [link]);
  return seconds;
}

const withOverlay = <T>(action: (token: Token) => Promise<T>) =>
  AsyncAuth.create(action).options({ showLoadingModal: true, retry: RetryCondition.NONE });

/**
 * The wallets for which the app has requested a link since its start. If the answer was lost, the link may exist all
 * the same. A second one would give the credits away twice, even if the user has changed the amount meanwhile.
 */
const askedFor = new Set<string>();

/** The user's open transfer link, or a new one for the amount. Never generates a second link while one is open. */
export function useTransferLink(benefitId: string, opened: unknown, amount: unknown, onGenerated: () => void) {
  const [link, setLink] = useState(() => toCreditTransfer(opened));
  const isGenerating = useRef(false);

  async function fetchLink(): Promise<CreditTransfer | undefined> {
    const campaign = benefitsSelectors.getPursavoViewModal(store.getState(), benefitId)?.agencyWithCampaign;
    if (!campaign || typeof amount !== 'number') return undefined;
    if (askedFor.has(benefitId)) {
      const open = await withOverlay((token) =>
        BenefitsApiClient.getZkCreditTransferByUserId(token, { campaign }),
      ).execute();
      if (open) return toCreditTransfer(open);
    }
    askedFor.add(benefitId);
    return toCreditTransfer(
      await withOverlay((token) =>
        BenefitsApiClient.generateZkCreditTransfer(token, { campaign, amount }),
      ).executeOrFail(),
    );
  }

  async function generate(): Promise<void> {
    if (isGenerating.current || link) return;
    isGenerating.current = true;
    try {
      const fetched = await fetchLink();
      if (!fetched) return;
      setLink(fetched);
      onGenerated();
    } catch (error) {
      // The error page's button only goes back. The user decides whether to request a link again.
      if (isConnectivityError(error)) {
        waitOnPage({ page: 'noConnectionPage', isWanted: originOf(error), disableBackPress: false });
      } else {
        await redirectToRetry(error);
      }
    } finally {
      isGenerating.current = false;
    }
  }
  return { link, generate };
}
