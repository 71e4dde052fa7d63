import { calendarFile } from './calendar-file';
import type {
  CalendarAccess,
  CalendarEvent,
  CalendarEventDetails,
  DeviceCalendar,
  NewCalendarEvent,
} from './calendar-types';
import { uuid } from './secure-random';
import { withWholeDays } from './whole-days';

export type * from './calendar-types';

const FILE_CALENDAR: DeviceCalendar = {
  id: 'file',
  title: 'Calendar file',
  isPrimary: true,
  allowsModifications: true,
};

const saved = new Map<string, CalendarEvent>();
let unwritten: CalendarEvent[] = [];

function offerFile(events: CalendarEvent[]): void {
  const address = URL.createObjectURL(new Blob([calendarFile(events)], { type: 'text/calendar' }));
  const link = document.createElement('a');
  link.href = address;
  link.download = 'kindora.ics';
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}

export const requestAccess = async (): Promise<CalendarAccess> => 'authorized';

export const listCalendars = async (): Promise<DeviceCalendar[]> => [FILE_CALENDAR];

/** Browsers can't write to a calendar, so this offers a file. Events that are saved at once share one file. */
export async function saveEvent(title: string, details: CalendarEventDetails): Promise<string> {
  const event: CalendarEvent = { ...details, calendarId: FILE_CALENDAR.id, id: uuid(), title };
  saved.set(event.id, event);
  if (unwritten.length === 0) {
    setTimeout(() => {
      const events = unwritten;
      unwritten = [];
      offerFile(events);
    });
  }
  unwritten.push(event);
  return event.id;
}

export async function findEvents(startDate: string, endDate: string, calendarIds: string[]): Promise<CalendarEvent[]> {
  if (calendarIds.length > 0 && !calendarIds.includes(FILE_CALENDAR.id)) return [];
  const [from, to] = [Date.parse(startDate), Date.parse(endDate)];
  return [...saved.values()].filter(
    (event) => Date.parse(event.startDate) <= to && Date.parse(event.endDate ?? event.startDate) >= from,
  );
}

export async function removeEvent(id: string): Promise<void> {
  saved.delete(id);
}

export async function presentAddEventDialog(event: NewCalendarEvent): Promise<void> {
  offerFile([{ ...withWholeDays(event), id: uuid() }]);
}
