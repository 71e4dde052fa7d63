import { GetAppointmentList } from '@contracts/appointment/citizen-appointments';
import { expect, it } from 'vitest';
import {
  convertToReadableMonth,
  transformAppointmentDetailsToDisplay,
  transformAppointmentSummaryToAppointmentCardProps,
} from './appointment-texts';

/** Reads an appointment as it arrives from the backend. */
function received(row: object) {
  const { transformGetAppointmentListResponseApiDtoToDomain: read } = GetAppointmentList.Transformers;
  const [appointment] = read({ data: { appointmentList: [{ id: 1, title: 'Eye test', ...row }] } }).data
    .appointmentList;
  if (!appointment) throw new Error('Nothing was read');
  return appointment;
}

it.each([
  [
    { date: '2024-09-05', startTime: '00:05', endTime: '12:00' },
    ['05', 'Sep', '12:05am', '12:00pm'],
    '5 Sep 2024 (Thu)',
  ],
  // The last days of December can belong to the first week of the next year.
  [{ date: '2024-12-31', startTime: '21:05:30' }, ['31', 'Dec', '9:05pm', ''], '31 Dec 2024 (Tue)'],
  [{ date: 'soon', startTime: null }, ['', '', '', ''], ''],
])('formats the date and time of %o as %o', (row, card, day) => {
  const { date, month, startTime, endTime } = transformAppointmentSummaryToAppointmentCardProps(received(row));
  expect([date, month, startTime, endTime]).toEqual(card);
  expect(transformAppointmentDetailsToDisplay(received(row))).toMatchObject({ title: 'Eye test', date: day, endTime });
});

it.each([
  [{ venueName: 'Clinic', venueDescription: 'Room 3' }, 'Clinic'],
  [{ venueName: '', venueDescription: 'Room 3' }, 'Room 3'],
  [{ isVirtual: true, venueDescription: 'By video' }, undefined],
])('shows the place of %o as %o', (row, location) => {
  expect(transformAppointmentSummaryToAppointmentCardProps(received(row)).location).toBe(location);
});

it.each([
  ['SEP', 'September'],
  ['May', 'May'],
  ['Sept', undefined],
  ['', undefined],
])('gives screen readers the month %o as %o', (text, month) => {
  expect(convertToReadableMonth(text)).toBe(month);
});
