import { useEffect, useMemo, useReducer } from 'react';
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
/** The notice outlives the window by this much. */
const AFTER_END_MS = 2000;
/** Longer timers overflow, and would go off at once. */
const LONGEST_TIMER_MS = 24 * 60 * 60 * 1000;

interface Outage {
  noticeStart: ZonedDateTime;
  start: ZonedDateTime;
  end: ZonedDateTime;
}

function readOutage(range: string): Outage | undefined {
  // Nothing is planned.
  if (!range) return undefined;
  const [start, end] = getStartEndDateTimeFromRange(range);
  if (start && end) return { noticeStart: start.minusHours(NOTICE_HOURS), start, end };
  Logger.warn('failed to get paynow maintenance period');
  return undefined;
}

const millisecondsTo = (time: ZonedDateTime) => time.toInstant().toEpochMilli() - Date.now();

/** How long the present answer holds; nothing when it holds for good. */
function timeToNextChange({ noticeStart, start, end }: Outage): number | undefined {
  const waits = [millisecondsTo(noticeStart), millisecondsTo(start), millisecondsTo(end) + AFTER_END_MS];
  return waits.find((wait) => wait > 0);
}

/** Whether a payment rail is down, or about to be; follows the clock while the screen is shown. */
export function usePaymentMaintenance(type: PaymentSystem): PaymentMaintenance {
  const range = useFlag(rangeFlags[type]);
  const outage = useMemo(() => readOutage(range), [range]);
  const [evaluation, evaluateAgain] = useReducer((count: number) => count + 1, 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: every evaluation sets the timer for the next one
  useEffect(() => {
    const wait = outage && timeToNextChange(outage);
    if (wait === undefined) return;
    const timer = setTimeout(evaluateAgain, Math.min(wait, LONGEST_TIMER_MS));
    return () => clearTimeout(timer);
  }, [outage, evaluation]);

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
