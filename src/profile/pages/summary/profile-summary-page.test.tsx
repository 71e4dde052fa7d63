import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { AuthResult, FailureType } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { setIsBioAuthValid } from '@/auth/biometric-auth-slice';
import { ZonedDateTime } from '@/base/dates/dates';
import { navigateBack } from '@/base/root-routes';
import { store } from '@/base/store';
import * as device from '@/platform/device-authentication';
import { answerRequests, currentPage, press, pressRetry, renderScreen, settled, signInAs } from '@/testing';
import { people } from '../../../../dev-backend/data/people';
import { personAttributes, sensitiveAttributes } from '../../../../dev-backend/person-data/person-records';
import { profileScreens } from '../../profile-screens';
import { resetIsShow, setRecordiaMaintenanceEndDateTimeDisplay } from '../../profile-summary-slice';
import { updateProfileWithSideEffects } from '../../user-profile-slice';

const personOf = (key: string) => people().find((person) => person.key === key) ?? people()[0]!;

let user = 'parent';
/** Answers in place of the person's data, one a request. */
let troubles: (number | undefined)[] = [];

const requests = answerRequests(({ path }) => {
  const status = troubles.shift();
  if (status) return { status };
  const person = personOf(user);
  if (path.endsWith('info-sensitive')) return { data: { info: sensitiveAttributes(person) } };
  return { data: { personData: personAttributes(person), lastUpdated: '2024-12-31T15:07:00Z' } };
});

const logIn = vi.spyOn(authenticator, 'authenticateWithConsent');
const login = (isSameUser: boolean) => {
  const result = AuthResult.createSuccessResult({ value: 'a token' });
  result.setIsSameUser(isSameUser);
  return result;
};

async function open(key: string, level?: AuthLevel) {
  user = key;
  await signInAs(key, level);
  await renderScreen(profileScreens, 'profileSummaryPage');
}

beforeEach(() => {
  troubles = [];
  requests.length = 0;
  logIn.mockReset();
  store.dispatch(setIsBioAuthValid(false));
});

const texts = () => document.body.textContent ?? '';
