import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { navigateBack } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { userProfileActions } from '@/profile/user-profile-slice';
import { answerRequests, currentPage, pressRetry, renderScreen, settled, signInAs, type TestAnswer } from '@/testing';
import { UserBoundEventsReducer } from '../events-slice';
import { eventRegistrationScreens } from './registration-screens';

injectReducer({ events: UserBoundEventsReducer });

const session = (sessionId: string, startDate: string) => ({
  sessionId,
  time: { startDate, startTime: '09:00' },
  language: ['EN'],
});
const [first, second] = [session('a', '2024-05-01'), session('b', '2024-05-08')];
const eventWith = (title: string, ...eventVenues: object[]) => ({ id: 'fair', type: 'Event', title, eventVenues });

const booking = {
  summary: eventWith('Fair', { postal: '310012', venueName: 'Hall', eventSessions: [second] }),
  user: { mobile: '91234567', email: 'other@post.example' },
};
const inMalay = [
  { postal: '460001', venueName: 'Dewan lain', eventSessions: [second] },
  { postal: '310012', venueName: 'Dewan', eventSessions: [first, second] },
];

let transactions: TestAnswer[] = [];
let translated: object | null = null;
let areOthersDown = false;
answerRequests(({ path }) => {
  if (path.endsWith('/booking-transaction')) return transactions.shift() ?? { data: booking };
  if (areOthersDown) return { status: 500 };
  if (path.endsWith('/queryDetail')) return { data: translated };
  return { data: { name: 'MAREN SOLVIK', jwdxqb: 'S9012345T', mobileNo: { nbr: '81234567' } } };
});

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  transactions = [];
  areOthersDown = false;
  await signInAs('parent');
});

const open = () => renderScreen(eventRegistrationScreens, 'eventRegistration/successSummary', { id: '7' });

it.each([
  ['EN', null, 'Fair', 'Hall'],
  ['MS', eventWith('Pesta', ...inMalay), 'Pesta', 'Dewan'],
  ['MS', eventWith('Pesta', { ...inMalay[1], eventSessions: [first] }), 'Fair', 'Hall'],
  ['MS', null, 'Fair', 'Hall'],
] as const)('shows the booked session and the contact data in %s', async (language, event, title, venue) => {
  store.dispatch(userProfileActions.updateProfileWithSideEffects({ language }));
  translated = event;
  await open();
  for (const text of [title, venue, '8 May 2024', '+68 91234567', 'other@post.example']) screen.getByText(text);
  expect(screen.queryByText('1 May 2024')).toBeNull();
});

it('works without the translation and the person data', async () => {
  store.dispatch(userProfileActions.updateProfileWithSideEffects({ language: 'MS' }));
  areOthersDown = true;
  await open();
  for (const text of ['Fair', 'Hall', '8 May 2024', '+68 91234567']) screen.getByText(text);
});

it('offers a retry after each failure', async () => {
  transactions = [{ status: 500 }, { status: 500 }];
  await open();
  expect(currentPage()).toBe('genericErrorPage');
  await pressRetry();
  expect(currentPage()).toBe('genericErrorPage');
  await pressRetry();
  screen.getByText('Fair');
});

it('leaves no empty page behind if the user gives up', async () => {
  transactions = [{ status: 500 }];
  await open();
  act(navigateBack);
  await settled();
  expect(currentPage()).toBe('citizenHomepage');
});

it.each([
  'eventRegistration',
  'eventRegistrationUserParticulars',
  'eventRegistrationRecordiaDetails',
  'eventRegistrationSuccessPage',
  'eventRegistration/successSummary',
] as const)('a link to %s without parameters opens the list of events', async (route) => {
  await renderScreen(eventRegistrationScreens, route);
  expect(currentPage()).toBe('events');
});
