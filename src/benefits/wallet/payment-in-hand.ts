import { navigationRef } from '@/base/navigation-ref';

/** Scanner, amount, confirmation, results; the wallets themselves are called "…Benefits". */
export const isOfPayment = ({ name }: { name: string }): boolean => /^pursavo\w+Page$/.test(name);

interface Route {
  name: string;
  state?: { routes: readonly Route[] };
}
const holdsPayment = (route: Route): boolean => isOfPayment(route) || Boolean(route.state?.routes.some(holdsPayment));

/** From the first page of a payment or transfer until the user is back at the wallet, whatever else lies over it. */
export const isPaymentInHand = (): boolean =>
  navigationRef.isReady() && Boolean(navigationRef.getRootState()?.routes.some(holdsPayment));
