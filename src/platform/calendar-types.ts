export type CalendarAccess = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export type DeviceCalendar = { id: string; title: string; isPrimary: boolean; allowsModifications: boolean };

/** Dates are UTC texts that end in "Z". For an all-day event, `saveEvent` only reads the first and the last day. */
export type CalendarEventDetails = {
  calendarId?: string;
  startDate: string;
  endDate?: string;
  allDay?: boolean;
  location?: string;
  /** The text below the event. Android prefers this one, iOS prefers `notes`. */
  description?: string;
  notes?: string;
  url?: string;
};

export type CalendarEvent = CalendarEventDetails & { id: string; title: string };
export type NewCalendarEvent = CalendarEventDetails & { title: string };
