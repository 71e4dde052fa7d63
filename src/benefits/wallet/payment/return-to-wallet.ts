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
 * Ends a payment and shows its wallet. If the payment began with a deep link, no wallet page is open. Then a new one
 * replaces the payment's pages. `page` is undefined if the benefit isn't a wallet.
 */
export function returnToWallet(navigation: ScreenNavigation, page: WalletPage | undefined, benefitId: string): void {
  if (!page) {
    navigation.popToTop();
  } else if (navigation.getState().routes.some(({ name }) => name === page)) {
    // `merge` keeps the page's other parameters. A change of `navActionTimestamp` would reload the wallet once more.
    navigation.popTo(page, { benefitId }, { merge: true });
  } else {
    navigation.push(page, { benefitId });
    cutStack(navigation, (route) => !isOfPayment(route));
  }
}

/**
 * Returns a function that reloads the wallet and then calls `goOn`, unless the user has left the page. It does so even
 * if the load fails. Otherwise an outage or a cancelled login would trap the user on the page.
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
