import { CreditTransfer } from '@contracts/benefits/credit-transfers';
import { DateUtils } from '@contracts/core/date-utils';
import { transferMessageDateTimeFormatter } from '@/base/dates/date-formats';
import type { ZonedDateTime } from '@/base/dates/dates';
import { isRecord } from '@/base/unknown-values';

/** An open link, as the backend tells of it or as a page is handed it: links and messages may bring anything. */
export function toCreditTransfer(value: unknown): CreditTransfer | undefined {
  if (!isRecord(value) || typeof value.url !== 'string' || typeof value.amount !== 'number') return undefined;
  const { url, amount, expiredAt } = value;
  return new CreditTransfer({ url, amount, expiredAt: DateUtils.toZonedDateTime(expiredAt) ?? undefined });
}

/** Negative once the time has come; 0 without one. */
export const getRemainingTimeInSeconds = (expiredAt?: ZonedDateTime): number =>
  expiredAt ? Math.trunc((expiredAt.toInstant().toEpochMilli() - Date.now()) / 1000) : 0;

const counted = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'}`;

export function getExpiryCountdown(seconds: number): string {
  const left = Math.max(0, seconds);
  return `${counted(Math.floor(left / 60), 'min')} ${counted(left % 60, 'sec')}`;
}

/** What the user sends to the person whom the credits are for. */
export const getTransferLinkMessage = ({ url, expiredAt }: CreditTransfer): string =>
  [
    'To accept my QJ55 credit transfer, use this link:',
    url,
    `Link expires at ${transferMessageDateTimeFormatter.format(expiredAt)}`,
  ].join('\n');
