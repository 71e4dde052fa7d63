import { CreditTransfer } from '@contracts/benefits/credit-transfers';
import { DateUtils } from '@contracts/core/date-utils';
import { transferMessageDateTimeFormatter } from '@/base/dates/date-formats';
import type { ZonedDateTime } from '@/base/dates/dates';
import { isRecord } from '@/base/unknown-values';

/** Reads an open transfer from a backend answer or from route parameters. A deep link can put anything into those. */
export function toCreditTransfer(value: unknown): CreditTransfer | undefined {
  if (!isRecord(value) || typeof value.url !== 'string' || typeof value.amount !== 'number') return undefined;
  const { url, amount, expiredAt } = value;
  return new CreditTransfer({ url, amount, expiredAt: DateUtils.toZonedDateTime(expiredAt) ?? undefined });
}

/** Returns a negative number after the expiry, and 0 without an expiry date. */
export const getRemainingTimeInSeconds = (expiredAt?: ZonedDateTime): number =>
  expiredAt ? Math.trunc((expiredAt.toInstant().toEpochMilli() - Date.now()) / 1000) : 0;

const counted = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'}`;

export function getExpiryCountdown(seconds: number): string {
  const left = Math.max(0, seconds);
  return `${counted(Math.floor(left / 60), 'min')} ${counted(left % 60, 'sec')}`;
}

/** The message that the user sends with the link. */
export const getTransferLinkMessage = ({ url, expiredAt }: CreditTransfer): string =>
  [
    'To accept my QJ55 credit transfer, use this link:',
    url,
    `Link expires at ${transferMessageDateTimeFormatter.format(expiredAt)}`,
  ].join('\n');
