import { useEffect, useMemo, useReducer } from 'react';
import { followAppState, onAppForeground } from '@/base/app-listeners';
import type { ZonedDateTime } from '@/base/dates/dates';
import { useFlag } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getStartEndDateTimeFromRange, isWithinStartInclusiveEndExclusive } from '@/config/maintenance';

export const PaymentSystem = { DBS_NETS: 'DBS_NETS', OCBC_NETS: 'OCBC_NETS', PAYNOW: 'PayNow' } as const;
export type PaymentSystem = (typeof PaymentSystem)[keyof typeof PaymentSystem];

export type PaymentMaintenance = { type: PaymentSystem } & (
  | { shouldShowMessage: true; isUnderMaintenance: boolean; start: ZonedDateTime; end: ZonedDateTime }
  | { shouldShowMessage: false; isUnderMaintenance: null; start: null; end: null }
);

const rangeFlags = {
  [PaymentSystem.DBS_NETS]: 'DBS_NETS_MAINTENANCE_DATETIME_RANGE',
  [PaymentSystem.OCBC_NETS]: 'OCBC_NETS_MAINTENANCE_DATETIME_RANGE',
  [PaymentSystem.PAYNOW]: 'PAYNOW_MAINTENANCE_DATETIME_RANGE',
} as const;

const NOTICE_HOURS = 72;
/** The notice stays this long after the end of the maintenance. */
const AFTER_END_MS = 2000;
/** `setTimeout` overflows beyond 24 days and then fires at once. So the longest timer is one day. */
const LONGEST_TIMER_MS = 24 * 60 * 60 * 1000;

interface Outage {
  noticeStart: ZonedDateTime;
  start: ZonedDateTime;
  end: ZonedDateTime;
}

function readOutage(range: string): Outage | undefined {
  // No maintenance is planned.
  if (!range) return undefined;
  const [start, end] = getStartEndDateTimeFromRange(range);
  if (start && end) return { noticeStart: start.minusHours(NOTICE_HOURS), start, end };
  Logger.warn('failed to get paynow maintenance period');
  return undefined;
}

const millisecondsTo = (time: ZonedDateTime) => time.toInstant().toEpochMilli() - Date.now();

/** Returns the milliseconds until the state changes next, or undefined if it never will. */
function timeToNextChange({ noticeStart, start, end }: Outage): number | undefined {
  const waits = [millisecondsTo(noticeStart), millisecondsTo(start), millisecondsTo(end) + AFTER_END_MS];
  return waits.find((wait) => wait > 0);
}

/**
 * Tells whether a payment system is down for maintenance, or will be within 72 hours. Updates itself as time passes.
 */
export function usePaymentMaintenance(type: PaymentSystem): PaymentMaintenance {
  const range = useFlag(rangeFlags[type]);
  const outage = useMemo(() => readOutage(range), [range]);
  const [evaluation, evaluateAgain] = useReducer((count: number) => count + 1, 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each evaluation must set the timer for the next one
  useEffect(() => {
    const wait = outage && timeToNextChange(outage);
    if (wait === undefined) return;
    const timer = setTimeout(evaluateAgain, Math.min(wait, LONGEST_TIMER_MS));
    return () => clearTimeout(timer);
  }, [outage, evaluation]);
  // Android's timers stand still while the phone sleeps.
  useEffect(() => followAppState(onAppForeground(evaluateAgain)), []);

  const isShown = outage !== undefined && isWithinStartInclusiveEndExclusive(outage.noticeStart, outage.end);
  const isUnderMaintenance = isShown && isWithinStartInclusiveEndExclusive(outage.start, outage.end);
  return useMemo(
    () =>
      outage && isShown
        ? { shouldShowMessage: true, isUnderMaintenance, start: outage.start, end: outage.end, type }
        : { shouldShowMessage: false, isUnderMaintenance: null, start: null, end: null, type },
    [outage, isShown, isUnderMaintenance, type],
  );
}
