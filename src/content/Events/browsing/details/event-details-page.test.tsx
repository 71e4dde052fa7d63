import { EventSessionApiDomain, EventTimeApiDomain } from '@contracts/content/content-records';
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { LocalDate, LocalTime } from '@/base/dates/dates';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import * as calendar from '@/platform/calendar';
import {
  answerRequests,
  currentPage,
  pass,
  press,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  signOut,
} from '@/testing';
import { eventsPagesScreens } from '../../events-pages-screens';
import { type EventDetail, Events, UserBoundEventsReducer } from '../../events-slice';
import { openEvent } from '../../open-event';

const session = (sessionId: string, date: LocalDate) =>
  new EventSessionApiDomain({
    sessionId,
    bookingType: 'QEL',
    language: ['EN'],
    time: new EventTimeApiDomain({ startDate: date, startTime: LocalTime.of(9, 0) }),
  });
const sessions = [session('a', LocalDate.of(2030, 5, 1)), session('b', LocalDate.of(2030, 5, 2))];

const eventWith = (id: string, eventSessions: EventSessionApiDomain[]): EventDetail => ({
  id,
  type: 'Event',
  title: `Event ${id}`,
  eventVenues: [{ eventSessions, dateLabel: '', timeLabel: '' }],
});
const status = (sessionId: string, vacancy: number) => ({ sessionId, vacancy, bookingStatus: 'BOOKING_OPEN' as const });

const answers: Record<string, () => Promise<{ data?: unknown; status?: number }>> = {};
let requests: ReturnType<typeof answerRequests>;

beforeEach(async () => {
  vi.spyOn(featureConfig, 'isEventRegisterEnabled', 'get').mockReturnValue(true);
  injectReducer({ events: UserBoundEventsReducer });
  await signInAs('parent');
  for (const path of Object.keys(answers)) delete answers[path];
  requests = answerRequests(({ path }) => answers[path.split('/').at(-1) ?? '']?.() ?? { data: [] });
  store.dispatch(Events.detail.set(eventWith('1', sessions), 0));
  store.dispatch(Events.sessionBookingStatus.set([status('a', 0), status('b', 3)]));
});

const open = () => renderScreen({ eventDetails: eventsPagesScreens.eventDetails }, 'eventDetails');
const person = { name: 'M', jwdxqb: 'S1', sex: 'FEMALE', dob: '1990-01-01', address: { postal: '310012' } };

it('shows how many places are left, and hides "Register" if there are none', async () => {
  await open();
  expect(screen.getByText('Full')).toBeTruthy();
  expect(screen.getByText('3 places left')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Register' })).toBeTruthy();
  await act(async () => store.dispatch(Events.sessionBookingStatus.set([status('a', 0), status('b', 0)])));
  expect(screen.queryByRole('button', { name: 'Register' })).toBeNull();
});

it.each([
  ['the registration for a complete person record', person, 'eventRegistration'],
  ['a list of the missing data for an incomplete person record', { ...person, address: null }, 'basicModal'],
])('"Register" opens %s', async (_, data, page) => {
  answers.me = async () => ({ data });
  await open();
  await press('Register');
  expect(currentPage()).toBe(page);
});

it('offers the registration if the availability fails to load, but not without any bookable session', async () => {
  const eventSessions = [{ sessionId: 'a', bookingType: 'QEL' }, { sessionId: 'b' }];
  answers.queryDetail = async () => ({ data: { id: '1', type: 'Event', eventVenues: [{ eventSessions }] } });
  answers['event-session-status'] = async () => ({ status: 500 });
  answers.me = async () => ({ data: person });
  await open();
  const openAnew = () => act(() => openEvent({ id: '1', isMultiLocation: false }, { getFilter: () => ({}) }));
  await openAnew();
  await press('Register');
  expect(currentPage()).toBe('genericErrorPage');
  answers['event-session-status'] = async () => ({ data: [status('a', 3)] });
  await pressRetry();
  expect(currentPage()).toBe('eventRegistration');

  answers['event-session-status'] = async () => ({ data: [] });
  await openAnew();
  expect([currentPage(), screen.queryByRole('button', { name: 'Register' })]).toEqual(['eventDetails', null]);
});

it('stays as the user left it during a look at another event, and starts at its top once that one is opened', async () => {
  await renderScreen(eventsPagesScreens, 'eventDetails');
  const page = () => screen.getByTestId('event-details');
  page().scrollTop = 300;
  answers.queryDetail = async () => ({ data: eventWith('2', [session('c', LocalDate.of(2030, 5, 3))]) });
  const openFromList = async (isMultiLocation: boolean) => {
    act(() => navigateToRoute('events'));
    await act(() => openEvent({ id: '2', isMultiLocation }, { getFilter: () => ({}) }));
  };
  await openFromList(true);
  screen.getByRole('heading', { name: 'Event 2' });
  act(navigateBack);
  act(navigateBack);
  screen.getByRole('heading', { name: 'Event 1' });
  screen.getByText('3 places left');
  expect(page().scrollTop).toBe(300);

  await openFromList(false);
  expect(currentPage()).toBe('eventDetails');
  screen.getByRole('heading', { name: 'Event 2' });
  expect(page().scrollTop).toBe(0);
});

it('opens no registration for guests, or if the user has opened another event meanwhile', async () => {
  let answer = (_: object) => {};
  answers.me = () => new Promise((resolve) => (answer = resolve));
  await open();
  await press('Register');
  const other = eventWith('2', sessions);
  store.dispatch(Events.detail.set(other, 0));
  answer({ data: person });
  await settled();
  expect([currentPage(), store.getState().events?.userParticulars]).toEqual(['eventDetails', null]);

  await signOut();
  requests.splice(0);
  await press('Register');
  expect([currentPage(), requests]).toEqual(['eventDetails', []]);
});

it('adds the selected session to the calendar, even if another one has the same time of day', async () => {
  const openDialog = vi.spyOn(calendar, 'presentAddEventDialog').mockResolvedValue();
  await open();
  await press('Add to calendar');
  vi.useFakeTimers();
  await press(/^English, 2 May 2030, 9:00am/);
  await pass(500);
  vi.useRealTimers();
  expect(openDialog.mock.calls).toMatchObject([
    [{ title: 'Event 1 (English)', startDate: '2030-05-02T01:00:00.000Z' }],
  ]);
});

it.each([
  ['nothing is stored', undefined],
  ['the venue has no sessions', []],
])('shows that the event is no longer available if %s', async (_, eventSessions) => {
  injectReducer({ events: undefined });
  injectReducer({ events: UserBoundEventsReducer });
  if (eventSessions) store.dispatch(Events.detail.set(eventWith('3', eventSessions), 0));
  await open();
  await press('Back to events listing');
  expect(currentPage()).toBe('events');
});
