import type { GroupedScheme, MentavoCreditApiDomain } from '@contracts/benefits/scheme-records';
import type { PursavoQjExpiry } from '@contracts/benefits/wallet-records';
import { DateUtils } from '@contracts/core/date-utils';
import { lastUpdatedDateTimeFormatter } from '@/base/dates/date-formats';
import { ZonedDateTime } from '@/base/dates/dates';

export interface BenefitExpiry {
  expiry: string;
  isExpiringInOneMonth: boolean;
}

/** Also true if the date has already passed. */
export const isExpiringInOneMonth = (date: ZonedDateTime): boolean => ZonedDateTime.now().isAfter(date.minusMonths(1));

/** An invalid date counts as none. */
function expiryOn(
  date: ZonedDateTime | undefined,
  words: 'Expiring' | 'Expiring from' = 'Expiring',
): BenefitExpiry | undefined {
  const day = DateUtils.toZonedDateTime(date);
  if (!day) return undefined;
  return {
    expiry: `${words} ${lastUpdatedDateTimeFormatter.format(day)}`,
    isExpiringInOneMonth: isExpiringInOneMonth(day),
  };
}

/** The expiry date of food credits, which all expire together. */
export const getGranivoExpiry = ({ expiry }: { expiry?: ZonedDateTime }): BenefitExpiry | undefined => expiryOn(expiry);

/** The expiry date of a balance in portions, in the backend's order. Used ones only count if no other is left. */
export function getExpiry(expiries: readonly PursavoQjExpiry[] = []): BenefitExpiry | undefined {
  const left = expiries.filter(({ availableAmount }) => availableAmount !== 0);
  const [next = expiries[0]] = left;
  const isOnlyOne = expiries.length === 1 || left.length === 1;
  return expiryOn(next?.expires, isOnlyOne ? 'Expiring' : 'Expiring from');
}

const toCents = (dollars: number) => Math.round(dollars * 100);

/** The earliest expiry date of skills credits. A part of them may never expire. */
export function getMvzExpiry(
  record: Pick<MentavoCreditApiDomain, 'availableCredits' | 'error'> & { groupedSchemes?: GroupedScheme[] },
): BenefitExpiry | undefined {
  if (record.error) return undefined;
  const groups = (record.groupedSchemes ?? []).flatMap(({ expiry, schemes }) => {
    const date = DateUtils.toZonedDateTime(expiry);
    return date ? [{ date, schemes }] : [];
  });
  const [first, ...others] = groups.map(({ date }) => date);
  const cents = groups
    .flatMap(({ schemes }) => schemes)
    .reduce((sum, { availableCredits }) => sum + toCents(availableCredits), 0);
  if (!first || cents === 0) return undefined;
  const earliest = others.reduce((soonest, date) => (date.isBefore(soonest) ? date : soonest), first);
  return expiryOn(earliest, cents < toCents(record.availableCredits) ? 'Expiring from' : 'Expiring');
}
