import { useRef } from 'react';
import { attempt } from '@/base/attempt';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { rememberPage } from '@/base/page-in-view';
import { getLanguage } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { cutStack } from '@/navigation/helpers/navigation-helpers';
import { benefitsActions } from '../../benefits-actions';
import type { WalletPage } from '../../wallets';
import { isOfPayment } from '../payment-in-hand';

/**
 * Ends a payment. One that began with a link may have no wallet page below it: then that takes the place of the payment's
 * pages. Without a page the benefit is no wallet.
 */
export function returnToWallet(navigation: ScreenNavigation, page: WalletPage | undefined, benefitId: string): void {
  if (!page) {
    navigation.popToTop();
  } else if (navigation.getState().routes.some(({ name }) => name === page)) {
    // The page keeps what a message has opened it with, else it would take that for news, and load once more.
    navigation.popTo(page, { benefitId }, { merge: true });
  } else {
    navigation.push(page, { benefitId });
    cutStack(navigation, (route) => !isOfPayment(route));
  }
}

/**
 * Fetches the wallet anew before its user goes on. They go on however the fetch ends, so that nobody is held on a page by a
 * service that is down or a login that they don't want.
 */
export function useRefreshBefore(benefitId: string): (goOn: () => void) => Promise<void> {
  const dispatch = useAppDispatch();
  const language = useAppSelector(getLanguage);
  const isRunning = useRef(false);
  return async (goOn) => {
    if (isRunning.current) return;
    isRunning.current = true;
    const isWanted = rememberPage();
    await attempt('Loading the wallet', () =>
      dispatch(benefitsActions.getBenefitsDetailsRequest(language, true, [benefitId])),
    );
    isRunning.current = false;
    if (isWanted()) goOn();
  };
}
