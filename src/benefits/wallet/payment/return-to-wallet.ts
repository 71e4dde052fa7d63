import { useEffect, useRef } from 'react';
import { attempt } from '@/base/attempt';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { benefitsActions } from '../../benefits-actions';
import type { WalletPage } from '../wallet-routes';

/**
 * Ends a payment. A page that was opened by a link may have no wallet page below it: then that takes its place. Without a
 * page the benefit is no wallet.
 */
export function returnToWallet(navigation: ScreenNavigation, page: WalletPage | undefined, benefitId: string): void {
  if (page) navigation.popTo(page, { benefitId });
  else navigation.popToTop();
}

/**
 * Fetches the wallet anew before its user goes on. They go on however the fetch ends, so that nobody is held on a page by a
 * service that is down or a login that they don't want.
 */
export function useRefreshBefore(benefitId: string): (goOn: () => void) => Promise<void> {
  const dispatch = useAppDispatch();
  const language = useAppSelector(getLanguage);
  const isRunning = useRef(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return async (goOn) => {
    if (isRunning.current) return;
    isRunning.current = true;
    await attempt('Loading the wallet', () =>
      dispatch(benefitsActions.getBenefitsDetailsRequest(language, true, [benefitId])),
    );
    isRunning.current = false;
    if (isOpen.current) goOn();
  };
}
