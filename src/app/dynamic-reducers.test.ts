import { combineReducers, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { expect, it } from 'vitest';
import { login, logout } from '@/base/global-actions';
import { slicesOfDevice, slicesOfUser } from './dynamic-reducers';

const someonesValue = (_key: string, value: unknown) => (typeof value === 'object' && value ? value : 'of Maren');

/** Returns the members of the slices that still contain Maren's data after the action. */
function keptBy(action: UnknownAction, slices: Record<string, Reducer>): string[] {
  const reducer = combineReducers(slices);
  const left = JSON.parse(JSON.stringify(reducer(undefined, { type: 'start' }), someonesValue));
  return Object.entries(reducer(left, action)).flatMap(([slice, members]) =>
    Object.keys(members)
      .filter((member) => members[member] === left[slice][member])
      .map((member) => `${slice}.${member}`),
  );
}

it.each([logout(), login(false)])('keeps only shared data for the next user: %o', (action) => {
  // The login itself resets these three: see login-connections.test.ts.
  const { profile, userInterest, userParenting, ...slices } = slicesOfUser;
  expect(keptBy(action, slices)).toEqual([
    'digitalServices.content',
    'events.summaries',
    'events.totalSummaries',
    'events.eventDetail',
    'events.bookingStatus',
    'events.selectedVenueIndex',
    'notificationInbox.generalNotifications',
    'notificationInbox.fetchAfterDate',
    'preschool.bookmark',
  ]);
  expect(keptBy(action, slicesOfDevice)).toEqual(keptBy({ type: 'anything else' }, slicesOfDevice));
});

it('keeps all data when the same user logs in again', () => {
  expect(keptBy(login(true), slicesOfUser)).toEqual(keptBy({ type: 'anything else' }, slicesOfUser));
});
