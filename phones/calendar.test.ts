import { expect } from 'vitest';
import { onPhones, startAs } from './journey';

const DAY_MS = 86_400_000;

/** The first and the last day that the phone's calendar shows for an all-day event. */
function shownDays(system: string, { startDate, endDate }: { startDate: string; endDate: string }) {
  // Android reads the dates in UTC. The end is the midnight after the last day.
  if (system === 'android')
    return [startDate, new Date(Date.parse(endDate) - DAY_MS).toISOString()].map((it) => it.slice(0, 10));
  return [startDate, endDate].map((date) => new Date(date).toLocaleDateString('sv'));
}

onPhones(
  'an all-day event is in the calendar on the right day, whether the app or the user saves it',
  async (phone) => {
    phone.start();
    await phone.find("Let's get started");
    const { calendar } = phone.extras;
    await calendar.requestAccess();
    const day = '2024-05-01T00:00:00.000Z';
    await calendar.saveEvent('Fair', { allDay: true, startDate: day, endDate: day });
    expect(phone.device.calendar.map((event) => shownDays(phone.system, event))).toEqual([
      ['2024-05-01', '2024-05-01'],
    ]);
    expect(phone.device.calendar[0]?.calendarId, 'the calendar that the user has chosen').toBe('1');

    // From 00:01 to 23:59 on 3 May, in the country's time zone.
    const moments = { startDate: '2024-05-02T16:01:00.000Z', endDate: '2024-05-03T15:59:00.000Z' };
    await calendar.presentAddEventDialog({ title: 'Fair', allDay: true, ...moments });
    const [, event] = phone.device.log.find(([what]) => what === 'calendar dialog') ?? [];
    expect(shownDays(phone.system, event as typeof moments)).toEqual(['2024-05-03', '2024-05-03']);
  },
);

onPhones(
  'an iPhone that lets the app only add events shows its dialog for a new one',
  async (phone) => {
    phone.device.permissions.set('calendar', 'denied');
    phone.device.mayAddEvents = true;
    await startAs(phone, 'parent', { link: await phone.linkTo('events') });
    await phone.press(/^Storytime for toddlers/);
    await phone.press('Add to calendar');
    await phone.press('Add');
    await expect.poll(() => phone.device.log.map(([what]) => what)).toContain('calendar dialog');
  },
  ['ios'],
);
