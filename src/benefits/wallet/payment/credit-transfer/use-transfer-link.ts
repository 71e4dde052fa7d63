import type { CreditTransfer } from '@contracts/benefits/credit-transfers';
import { useEffect, useRef, useState } from 'react';
import { AsyncAuth } from '@/auth/async-auth';
import { store } from '@/base/store';
import { RetryCondition } from '@/shared/requests/async-action';
import { redirectOnError } from '@/shared/requests/redirect-on-api-error';
import type { Token } from '@/shared/storage/token-storage';
import { BenefitsApiClient } from '../../../benefits-client';
import { benefitsSelectors } from '../../../benefits-selectors';
import { getRemainingTimeInSeconds, toCreditTransfer } from './transfer-link';

/** The seconds until a link expires, counted down while the page is open. */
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
 * The wallets for which a link was asked for since the app has started. A request whose answer was lost may have made it, and
 * a second one would give the credits away twice, also when the user has gone back for another amount meanwhile.
 */
const askedFor = new Set<string>();

/** The user's open link, or one that is generated for the amount. There is never a second one. */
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
      // Its button only leads back: the next link is the user's decision.
      await redirectOnError(error, () => {}, true);
    } finally {
      isGenerating.current = false;
    }
  }
  return { link, generate };
}
