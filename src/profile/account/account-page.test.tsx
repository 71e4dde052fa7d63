/*
 * Tests the account page on a rendered screen, with a backend that answers every request with
 * empty data. `open` shows the page and clears the recorded requests, and `sentNames` then tells
 * which display names went out. The cases cover the ways to end an edit, the sending of
 * preferences on leaving, the logout, and guests.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { authenticator } from '@/auth/authenticator';
import { rootNavigation } from '@/base/navigation-ref';
import { store } from '@/base/store';
import * as accessibility from '@/platform/accessibility';
import { answerRequests, press, renderScreen, settled, signInAs, signOut } from '@/testing';
import { accountScreens } from '../account-screens';
import { updateProfileWithSideEffects, userProfileSelectors } from '../user-profile-slice';

const requests = answerRequests(() => ({ data: {} }));
/**
 * Looks at PUT requests alone, so that other traffic of the page doesn't disturb the comparisons.
 */
const sentNames = () =>
  requests
    .filter(({ method }) => method === 'PUT')
    .map(({ body }) => (body as { preferences: { displayName: string } }).preferences.displayName);

const nameOnShow = () => screen.getByTestId('display-name-text').textContent;
const field = () => screen.getByRole<HTMLInputElement>('textbox', { name: 'Display name' });
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const pressEnter = () => fireEvent.keyDown(field(), { key: 'Enter' });

async function open() {
  await renderScreen(accountScreens, 'accountPage');
  // Empties the existing array instead of replacing it, since this is the one that `sentNames`
  // reads. Requests from the sign-in and the first rendering are dropped.
  requests.length = 0;
}

beforeEach(() => signInAs('parent'));

// Each row holds a title, the typed text, the action that ends the edit, and the name that should
// be saved. Undefined means that nothing is saved.
it.each([
  ['the button saves the text without surrounding blanks', '  Ann ', () => press('Save display name'), 'Ann'],
  ['the return key saves the text', 'Ann', pressEnter, 'Ann'],
  ['an empty name is rejected, and the button restores the old one', ' ', () => press('Cancel edit'), undefined],
  ['the return key restores the old name, too', ' ', pressEnter, undefined],
  ['leaving the field discards the text', 'Ann', () => fireEvent.blur(field()), undefined],
  ['an unchanged name is not sent', 'MAREN SOLVIK', () => press('Save display name'), undefined],
])('display name: %s', async (_, typed, end, saved) => {
  await open();
  await press('Edit display name');
  type(typed);
  await end();
  await settled();
  // For '  Ann ' this expects 'Ann' on show and ['Ann'] sent. For ' ' it expects the old name on
  // show and an empty list.
  expect([nameOnShow(), sentNames()]).toEqual([saved ?? 'MAREN SOLVIK', saved ? [saved] : []]);
});

it('shows an error for an empty name, and announces it to screen readers', async () => {
  const announce = vi.spyOn(accessibility, 'announce');
  await open();
  await press('Edit display name');
  type('');
  expect(screen.getByRole('alert').textContent).toBe('Enter your preferred display name');
  expect(announce).toHaveBeenCalledExactlyOnceWith('Alert, Enter your preferred display name');
});

it('sends changed preferences when the user leaves the page, but not after a logout', async () => {
  // Replaced by a mock that does nothing, so the page stays open after the confirmation and can be
  // left once more.
  const logout = vi.spyOn(authenticator, 'logout').mockResolvedValue();
  await open();
  const leave = () => act(async () => rootNavigation().navigate('languagePreferencePage'));
  await leave();
  await settled();
  expect(sentNames()).toEqual(['MAREN SOLVIK']);

  await act(async () => rootNavigation().goBack());
  await press('Log out');
  await press('Cancel');
  expect(logout).not.toHaveBeenCalled();
  await press('Log out');
  await press('Yes');
  expect(logout).toHaveBeenCalledOnce();
  // Changes a preference so that there is something to send. Otherwise the last check would pass
  // even if leaving after a logout still sent changes.
  store.dispatch(updateProfileWithSideEffects({ expecting: false }));
  await leave();
  await settled();
  expect(sentNames()).toHaveLength(1);
});

it('opens for guests, who have no name', async () => {
  await signOut();
  await open();
  expect([nameOnShow(), userProfileSelectors.getName(store.getState())]).toEqual(['', null]);
  await press('Edit display name');
  // The draft starts as '' and equals the shown name, so saving changes nothing and the stored
  // name stays null instead of becoming ''.
  await press('Save display name');
  expect(userProfileSelectors.getName(store.getState())).toBeNull();
});
