import type { MentavoCreditApiDomain } from '@contracts/benefits/scheme-records';
import type { PursavoQjExpiry } from '@contracts/benefits/wallet-records';
import { DateUtils } from '@contracts/core/date-utils';
import { lastUpdatedDateTimeFormatter } from '@/base/dates/date-formats';
import { ZonedDateTime } from '@/base/dates/dates';

/** Both are absent where nothing expires. */
export interface BenefitExpiry {
  expiry?: string;
  isExpiringInOneMonth?: boolean;
}

/** What has expired already counts too. */
export const isExpiringInOneMonth = (date: ZonedDateTime): boolean => ZonedDateTime.now().isAfter(date.minusMonths(1));

/** A date that came unreadable is none. */
function expiryOn(date: ZonedDateTime | undefined, words: 'Expiring' | 'Expiring from' = 'Expiring'): BenefitExpiry {
  const day = DateUtils.toZonedDateTime(date);
  if (!day) return {};
  return {
    expiry: `${words} ${lastUpdatedDateTimeFormatter.format(day)}`,
    isExpiringInOneMonth: isExpiringInOneMonth(day),
  };
}

/** Of food credits, which all expire together. */
export const getGranivoExpiry = ({ expiry }: { expiry?: ZonedDateTime }): BenefitExpiry => expiryOn(expiry);

/** Of a balance in portions, in the backend's order. Spent ones count only when nothing else is left. */
export function getExpiry(expiries: readonly PursavoQjExpiry[] = []): BenefitExpiry {
  const left = expiries.filter(({ availableAmount }) => availableAmount !== 0);
  const [next = expiries[0]] = left;
  const isOnlyOne = expiries.length === 1 || left.length === 1;
  return expiryOn(next?.expires, isOnlyOne ? 'Expiring' : 'Expiring from');
}

const toCents = (dollars: number) => Math.round(dollars * 100);

/** Of skills credits, a part of which may never expire. */
export function getMvzExpiry(
  record: Pick<MentavoCreditApiDomain, 'availableCredits' | 'groupedSchemes' | 'error'>,
): BenefitExpiry {
  if (record.error) return {};
  const groups = record.groupedSchemes.flatMap(({ expiry, schemes }) => {
    const date = DateUtils.toZonedDateTime(expiry);
    return date ? [{ date, schemes }] : [];
  });
  const [first, ...others] = groups.map(({ date }) => date);
  const cents = groups
    .flatMap(({ schemes }) => schemes)
    .reduce((sum, { availableCredits }) => sum + toCents(availableCredits), 0);
  if (!first || cents === 0) return {};
  const earliest = others.reduce((soonest, date) => (date.isBefore(soonest) ? date : soonest), first);
  return expiryOn(earliest, cents < toCents(record.availableCredits) ? 'Expiring from' : 'Expiring');
}
