import { getFormattedDate } from '@/base/dates/date-formats';
import type { Wallet } from './use-wallet';

/** Tells when a balance expires: on one `date`, or in several `parts` with a date each. */
export function expiryOf({ activated, balance = 0, expiries, expiry }: Wallet) {
  const remaining = (expiries ?? []).filter(({ availableAmount }) => availableAmount !== 0);
  const showViewExpiriesDetails = Boolean(activated) && remaining.length > 1;
  const soonest = remaining[0]?.expires ?? expiry;
  return {
    parts: showViewExpiriesDetails ? remaining : [],
    date: !showViewExpiriesDetails && balance > 0 && soonest ? getFormattedDate(soonest, true) : null,
  };
}
