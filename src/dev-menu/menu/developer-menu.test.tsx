import { fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { auventSessionStorage } from '@/auth/auvent-session-storage';
import { redirectedInboxRefId } from '@/base/preference-item';
import { injectReducer } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import * as alerts from '@/platform/alerts';
import { PreschoolReducer } from '@/preschool/preschool-search/preschool-slice';
import { interestRegistrationScreens } from '@/preschool/registration/registration-screens';
import { SecureStorageKey, secureStorage } from '@/shared/storage/secure-storage';
import { tokenStorage } from '@/shared/storage/token-storage';
import { answerRequests, currentPage, pass, press, renderScreen, settled, signInAs } from '@/testing';
import { devMenuScreens } from '../dev-menu-screens';

const openMenu = () => renderScreen(devMenuScreens, 'developerMenu');
const pageText = () => document.body.textContent;

beforeEach(async () => {
  answerRequests(() => ({ status: 500 }));
  await secureStorage.clear(SecureStorageKey.TOKEN);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it("shows only the ends of secrets, and the reason if one can't be read", async () => {
  const { value } = await signInAs('parent');
  const token = `${value}-0123456789`;
  await tokenStorage.clearToken();
  await secureStorage.put(SecureStorageKey.TOKEN, token);
  vi.spyOn(auventSessionStorage, 'get').mockRejectedValue(Object.assign(new Error('locked'), { config: token }));
  await openMenu();
  const valueBelow = (label: string) => screen.getByText(label).nextSibling?.textContent;
  expect(valueBelow('QEL Token:')).toBe('No value');
  expect(valueBelow('Secure Storage QELToken:')).toBe('****6789');
  expect(valueBelow('AV session ID (Secure Storage):')).toBe('Error: "locked"');
  expect(pageText()).not.toContain(token);
});

it('reads the session values every two seconds, even below other pages, and when the user returns', async () => {
  vi.useFakeTimers();
  await openMenu();
  const calls = () => Number(/getTokens calls: (\d+)/.exec(pageText() ?? '')?.[1]);
  expect(calls()).toBe(1);
  await press('Options');
  await pass(4000);
  expect(calls()).toBe(3);
  await press(/back/i);
  expect(calls()).toBe(4);
});

it.each([
  [true, 'inboxListingPage_New'],
  [false, 'inboxListingPage'],
])('opens the inbox that the feature toggle selects: %s', async (isNew, page) => {
  vi.spyOn(featureConfig, 'isChpInboxEnabled', 'get').mockReturnValue(isNew);
  await openMenu();
  await press('Inbox');
  expect(currentPage()).toBe(page);
});

it('opens the success page of the preschool registration without a selected child', async () => {
  injectReducer({ preschool: PreschoolReducer });
  await renderScreen({ ...devMenuScreens, ...interestRegistrationScreens }, 'developerMenu');
  await press('Go to Preschool Submission Success');
  expect(screen.getByText('Thank you!')).toBeTruthy();
});

it('clears the list of messages that the home page has opened', async () => {
  await redirectedInboxRefId.save(['A1', 'B2']);
  await openMenu();
  expect(pageText()).toContain('Redirected Inbox RefId: A1B2');
  await press('Clear clearRedirectedInboxRefId Key');
  expect(pageText()).not.toContain('A1B2');
  expect(await redirectedInboxRefId.load()).toBeUndefined();
});

it('shows the versions even if the backend does not answer', async () => {
  const alert = vi.spyOn(alerts, 'alert').mockImplementation(() => {});
  await openMenu();
  await press('Version');
  expect(alert.mock.lastCall?.[1]).toMatch(/^App Version\n.+\nBackend Version\n-$/s);
});

it('shows the button for the joint application only if there is an id', async () => {
  await openMenu();
  const button = () => screen.queryByRole('button', { name: 'Birth Reg SSO (Spouse)' });
  expect(button()).toBeNull();
  fireEvent.change(screen.getByLabelText('Application id'), { target: { value: '7' } });
  await settled();
  expect(button()).not.toBeNull();
});
