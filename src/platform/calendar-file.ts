import type { CalendarEvent } from './calendar-types';

const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r\n|\r|\n/g, '\\n');

/** "2024-05-01T01:00:00.000Z" becomes "20240501T010000Z". */
const moment = (date: string) => `${new Date(date).toISOString().replace(/[-:]/g, '').slice(0, 15)}Z`;

const day = (date: string, later = 0) => {
  const value = new Date(date);
  value.setUTCDate(value.getUTCDate() + later);
  return value.toISOString().slice(0, 10).replaceAll('-', '');
};

const encoder = new TextEncoder();

/** Splits a line after 75 bytes, the format's limit. Each continuation line starts with a space. */
function folded(line: string): string {
  let result = '';
  let length = 0;
  for (const character of line) {
    const size = encoder.encode(character).length;
    if (length + size > 75) {
      result += '\r\n ';
      length = 1;
    }
    result += character;
    length += size;
  }
  return result;
}

function eventLines(
  { id, title, startDate, endDate, allDay, location, description, notes, url }: CalendarEvent,
  now: string,
) {
  const text = [description, notes].filter((part, index, all) => part && all.indexOf(part) === index).join('\n\n');
  return [
    'BEGIN:VEVENT',
    `UID:${id}`,
    `DTSTAMP:${moment(now)}`,
    // In this format, an all-day event ends on the day after its last one.
    ...(allDay
      ? [`DTSTART;VALUE=DATE:${day(startDate)}`, `DTEND;VALUE=DATE:${day(endDate ?? startDate, 1)}`]
      : [`DTSTART:${moment(startDate)}`, ...(endDate ? [`DTEND:${moment(endDate)}`] : [])]),
    `SUMMARY:${escaped(title)}`,
    ...(location ? [`LOCATION:${escaped(location)}`] : []),
    ...(text ? [`DESCRIPTION:${escaped(text)}`] : []),
    ...(url ? [`URL:${url.replace(/\s/g, '')}`] : []),
    'END:VEVENT',
  ];
}

/** Creates the text of an iCalendar file, which every calendar program can open. */
export function calendarFile(events: CalendarEvent[], now = new Date().toISOString()): string {
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Kindora//Kindora//EN',
    ...events.flatMap((event) => eventLines(event, now)),
    'END:VCALENDAR',
  ];
  return lines.map((line) => `${folded(line)}\r\n`).join('');
}
