import { type Instant, parseDate, ZonedDateTime, ZoneId } from '@/base/dates/dates';
import { Logger } from '@/base/logger';

const SWITCH_NOTICE_MS = 72 * 60 * 60 * 1000;

/** Matches a time of day with an offset, which the zone's name may follow. */
const WITH_OFFSET = /^(.*\d:\d{2}.*?)\s*(Z|[+-]\d{2}(?::?\d{2})?)(?:\[[^\]]*\])?$/i;

/**
 * Reads what operators type into the flag service and the remote documents: an ISO 8601 date-time, or the 12-hour form
 * "2024/03/09 10:00:00 PM". Without an offset the time is in the device's own zone.
 */
export function readDateTime(text: unknown): Instant | undefined {
  if (typeof text !== 'string' || !/^\s*\d{4}\D/.test(text)) return undefined;
  const [, withoutOffset = text, offset] = WITH_OFFSET.exec(text.trim()) ?? [];
  try {
    const zone = offset ? ZoneId.of(offset.toUpperCase()) : ZoneId.systemDefault();
    return parseDate(withoutOffset, 'YYYY/MM/DD hh:mm:ss a')?.atZone(zone).toInstant();
  } catch {
    return undefined;
  }
}

/** Whether the outage of the whole app begins within the next 72 hours. */
export function isMaintenanceWithin72Hours(startTime: string): boolean {
  const start = readDateTime(startTime);
  if (!start) return false;
  const wait = start.toEpochMilli() - Date.now();
  return wait > 0 && wait < SWITCH_NOTICE_MS;
}

/** True only when the switch is on and its start time has passed. */
export function showMaintenancePage(startTime: string, underMaintenance: boolean): boolean {
  const start = readDateTime(startTime);
  return start !== undefined && start.toEpochMilli() < Date.now() && underMaintenance;
}

/** Reads an ISO 8601 date-time with its zone. The date may be written with "/". A "/" in the zone's name stays. */
export function readZonedDateTime(text: string | undefined): ZonedDateTime | undefined {
  try {
    return ZonedDateTime.parse((text ?? '').replace(/^[^T]*/, (date) => date.replaceAll('/', '-')));
  } catch {
    return undefined;
  }
}

/** Returns the start and the end of a date-time range, or an empty list for an invalid text. */
export function getStartEndDateTimeFromRange(range: string): ZonedDateTime[] {
  const parts = range.split(',');
  if (parts.length !== 2) {
    Logger.warn('[Maintenance Util] dateTimeRange in wrong format');
    return [];
  }
  const window = parts.flatMap((part) => readZonedDateTime(part) ?? []);
  if (window.length === parts.length) return window;
  Logger.warn('[Maintenance Util] failed to parse ZDT');
  return [];
}

export const isOnOrAfterEnd = (end: ZonedDateTime): boolean => Date.now() >= end.toInstant().toEpochMilli();

export const isWithinStartInclusiveEndExclusive = (start: ZonedDateTime, end: ZonedDateTime): boolean =>
  Date.now() >= start.toInstant().toEpochMilli() && !isOnOrAfterEnd(end);

export const isWithinTenMins = (seconds: number): boolean => seconds > 0 && seconds <= 600;

export function checkIfUnderMaintenanceFromRange(range: string): boolean {
  const [start, end] = getStartEndDateTimeFromRange(range);
  return start !== undefined && end !== undefined && isWithinStartInclusiveEndExclusive(start, end);
}
