import { Logger } from '@/base/logger';
import { findEvents, listCalendars, removeEvent, requestAccess, saveEvent } from '@/platform/calendar';
import { obtainPermission, PermissionType } from '@/platform/permissions';
import { OpenAppSetting } from '@/shared/device/settings';
import { showUnableToAccessCalendarAlert } from '@/shared/requests/error-alerts';
import type { CalendarEntry } from './calendar-entries';

/**
 * Runs the callback if the user allows access to the calendar. Otherwise offers to open the settings, where an iPhone
 * only lists the calendar after the app has asked for it. Never throws.
 */
export async function requestCalendarAccess(callback: () => unknown): Promise<null | undefined> {
  const start = Date.now();
  try {
    const { permissionGranted, permissionDetails } = await obtainPermission(PermissionType.CALENDAR);
    Logger.info('requestCalendarAccess: permissionGranted', permissionGranted);
    Logger.info('requestCalendarAccess: permissionDetails', permissionDetails);
    // The callback has to choose a calendar, so adding events isn't enough.
    if (!permissionGranted || permissionDetails[PermissionType.CALENDAR] === 'limited') {
      showUnableToAccessCalendarAlert(OpenAppSetting);
      return undefined;
    }
    void callback();
    Logger.info(`requestCalendarAccess callback called: timing ${(Date.now() - start) / 1000} second.`);
    return null;
  } catch (error) {
    Logger.info('calendar access failed', error);
    return undefined;
  }
}

/**
 * Saves an event for each day of the entries, and returns the new events' ids. Returns null if there is no writable
 * calendar. If one event can't be saved, the others still are, and the call rejects at the end.
 */
export async function addEventsToCalendar(entries: readonly CalendarEntry[]): Promise<string[] | null> {
  Logger.info('Calendar access', await requestAccess());
  const calendar = (await listCalendars()).find(
    ({ isPrimary, allowsModifications }) => isPrimary && allowsModifications,
  );
  Logger.info('Calendar found', calendar);
  if (!calendar) {
    Logger.info('No calendar can be modified');
    return null;
  }
  Logger.info('eventConfigs ', entries);
  const saves = entries.flatMap(({ title, allDay, location, description, notes, computedDateTime }) =>
    computedDateTime.map(async (day) => {
      const details = { calendarId: calendar.id, ...day, allDay, location, description, notes };
      const id = await saveEvent(title, details);
      Logger.info(`Event ${id} saved`, details);
      return id;
    }),
  );
  await Promise.allSettled(saves);
  return Promise.all(saves);
}

interface CalendarRange {
  /** In ISO format, like the dates of the events. */
  startDate: string;
  endDate: string;
  /** Without it, all calendars are searched. */
  calendarId?: string | null;
}

export async function getCalendarEvents({ startDate, endDate, calendarId }: CalendarRange) {
  const events = await findEvents(startDate, endDate, calendarId ? [calendarId] : []);
  Logger.info(`Events from ${startDate} to ${endDate}`, events);
  return events;
}

export async function cleanCalendarEvents(ids: readonly string[]): Promise<void> {
  await Promise.all(
    ids.map(async (id) => {
      await removeEvent(id);
      Logger.info(`Event ${id} removed`);
    }),
  );
}

export async function removeCalendarEventsByTiming(range: CalendarRange): Promise<void> {
  const events = await getCalendarEvents(range);
  await cleanCalendarEvents(events.map(({ id }) => id));
}
