import { expect, test } from 'vitest';
import { calendarFile } from './calendar-file';

const NOW = '2024-04-01T00:00:00.000Z';
const linesOf = (event: Parameters<typeof calendarFile>[0][number]) => calendarFile([event], NOW).split('\r\n');

test('writes an event in UTC, and escapes its texts', () => {
  const lines = linesOf({
    id: '1',
    title: 'Story; songs, and more',
    startDate: '2024-05-01T01:00:00.000Z',
    endDate: '2024-05-01T03:00:00.000Z',
    location: 'Hall\\2',
    notes: 'Bring:\nwater\r\nEND:VEVENT',
  });
  expect(lines).toEqual([
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Kindora//Kindora//EN',
    'BEGIN:VEVENT',
    'UID:1',
    'DTSTAMP:20240401T000000Z',
    'DTSTART:20240501T010000Z',
    'DTEND:20240501T030000Z',
    'SUMMARY:Story\\; songs\\, and more',
    'LOCATION:Hall\\\\2',
    'DESCRIPTION:Bring:\\nwater\\nEND:VEVENT',
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ]);
});

test('ends an all-day event on the day after its last one', () => {
  const lines = linesOf({
    id: '1',
    title: 'Fair',
    allDay: true,
    startDate: '2024-12-31T00:00:00.000Z',
    endDate: '2024-12-31T00:00:00.000Z',
  });
  expect(lines).toContain('DTSTART;VALUE=DATE:20241231');
  expect(lines).toContain('DTEND;VALUE=DATE:20250101');
});

test('writes no end if the event has none', () => {
  expect(linesOf({ id: '1', title: 'Visit', startDate: NOW }).join()).not.toContain('DTEND');
});

test('splits long lines after 75 bytes, but never within a character', () => {
  const title = '家庭日 family day '.repeat(12);
  const file = calendarFile([{ id: '1', title, startDate: NOW }], NOW);
  for (const line of file.split('\r\n')) expect(new TextEncoder().encode(line).length).toBeLessThanOrEqual(75);
  expect(file.replaceAll('\r\n ', '')).toContain(`SUMMARY:${title}`);
});
