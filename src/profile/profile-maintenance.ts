import { ZonedDateTime } from '@/base/dates/dates';
import { Logger } from '@/base/logger';
import { readFlag } from '@/base/read-flag';
import { store } from '@/base/store';
import { getStartEndDateTimeFromRange } from '@/config/maintenance';
import { afterInteractions } from '@/platform/host';
import {
  setAuventMaintenanceEndDateTimeDisplay,
  setRecordiaMaintenanceEndDateTimeDisplay,
} from './profile-summary-slice';

const CHECK_EVERY_MS = 600_000;
const SOON_MINUTES = 10;
/** Checks run shortly after an outage begins or ends, never just before. */
const DELAY_MS = 50;
const PERSON_DATA_SERVICE = 'recordia';

/** The announced outage of a service. Any `system` but the person-data service means the identity service. */
const rangeOf = (system?: string): string =>
  readFlag(
    system === PERSON_DATA_SERVICE
      ? 'RECORDIA_MAINTENANCE_DATETIME_RANGE_AT_PROFILE'
      : 'AUVENT_MAINTENANCE_DATETIME_RANGE_AT_PROFILE',
  );

function dispatchBasedOnSystem(system: string | undefined, range: string, now: ZonedDateTime): void {
  const show =
    system === PERSON_DATA_SERVICE ? setRecordiaMaintenanceEndDateTimeDisplay : setAuventMaintenanceEndDateTimeDisplay;
  store.dispatch(show(range, now));
}

const millisecondsBetween = (from: ZonedDateTime, to: ZonedDateTime) =>
  to.toInstant().toEpochMilli() - from.toInstant().toEpochMilli();

/** Updates the notice when an outage begins or ends. The flag is read again then, because it may have changed. */
export function setTimeoutToDispatch(now: ZonedDateTime, boundary: ZonedDateTime, system?: string): void {
  setTimeout(
    () => afterInteractions(() => dispatchBasedOnSystem(system, rangeOf(system), ZonedDateTime.now())),
    millisecondsBetween(now, boundary) + DELAY_MS,
  );
}

function checkShouldShowMaintenanceAtProfile(range: string, now: ZonedDateTime, system?: string): void {
  try {
    const soon = now.plusMinutes(SOON_MINUTES);
    const [start, end] = range ? getStartEndDateTimeFromRange(range) : [];
    if (!start || !end) {
      // The outage has been called off: remove its notice.
      if (!range) dispatchBasedOnSystem(system, range, now);
      return;
    }
    if (now.isBefore(start) && start.isBefore(soon)) {
      setTimeoutToDispatch(now, start, system);
      return;
    }
    dispatchBasedOnSystem(system, range, now);
    if (now.isBefore(end) && end.isBefore(soon)) setTimeoutToDispatch(now, end, system);
  } catch (error) {
    Logger.warn('Failed to checkShouldShowAuventMaintenanceAtProfile', error);
  }
}

function checkShowMaintenanceAtProfile(): void {
  const now = ZonedDateTime.now();
  checkShouldShowMaintenanceAtProfile(rangeOf(), now);
  checkShouldShowMaintenanceAtProfile(rangeOf(PERSON_DATA_SERVICE), now, PERSON_DATA_SERVICE);
}

let repeatingCheck: ReturnType<typeof setInterval> | undefined;

function setMaintenanceCheckInterval(): void {
  clearInterval(repeatingCheck);
  repeatingCheck = setInterval(() => afterInteractions(checkShowMaintenanceAtProfile), CHECK_EVERY_MS);
}

/** Keeps the profile pages' notices of outages at the identity service and the person-data service up to date. */
export const ProfileMaintenance = {
  dispatchBasedOnSystem,
  checkShouldShowMaintenanceAtProfile,
  checkShowMaintenanceAtProfile,
  setMaintenanceCheckInterval,
};
