export type CalendarAccess = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export type DeviceCalendar = { id: string; title: string; isPrimary: boolean; allowsModifications: boolean };

/** Dates are UTC texts that end in "Z". Those of an all-day event that is saved name its first and last day. */
export type CalendarEventDetails = {
  calendarId?: string;
  startDate: string;
  endDate?: string;
  allDay?: boolean;
  location?: string;
  /** What Android shows under the event; iOS calls the same thing `notes`. */
  description?: string;
  notes?: string;
  url?: string;
};

export type CalendarEvent = CalendarEventDetails & { id: string; title: string };
export type NewCalendarEvent = CalendarEventDetails & { title: string };
