import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { AsyncAuth } from '@/auth/async-auth';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { userAuthManager } from '@/profile/person-data/user-auth-manager';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { apiClient } from '@/shared/requests/api-client';
import { redirectOnApiError } from '@/shared/requests/redirect-on-api-error';
import { answerRequests, currentPage, openRoutes, pass, press, pressRetry, renderScreen, settled, signInAs } from '.';

function Page({ route }: { route: { params?: object } }) {
  const [answer, setAnswer] = useState('nothing');
  useEffect(() => {
    const load = async () => setAnswer((await apiClient.get<string>('money')).body);
    void redirectOnApiError(load);
  }, []);
  return (
    <Text role="button" onPress={() => navigateToRoute('citizenHomepage')}>
      {`${JSON.stringify(route.params)} ${answer}`}
    </Text>
  );
}
const screens = { webViewPage: { component: Page } };

it('renders a screen in its navigators, and waits until it is idle', async () => {
  const answers = [{ status: 500 }, { body: 'money' }];
  const requests = answerRequests(() => answers.shift() ?? {});
  await renderScreen(screens, 'webViewPage', { title: 'Benefits' });
  expect([currentPage(), requests.length]).toEqual(['genericErrorPage', 1]);
  await pressRetry();
  expect(openRoutes()).toEqual(['MainBottomTab', 'webViewPage']);
  navigateToRoute('onboardingPage');
  await settled();
  expect(openRoutes()).toEqual(['MainBottomTab', 'webViewPage', 'onboardingPage']);
  navigateBack();
  await press('{"title":"Benefits"} money');
  expect([currentPage(), openRoutes()]).toEqual(['citizenHomepage', ['citizenHomepage']]);
});

it('signs users in and out', async () => {
  const requests = answerRequests(() => ({}));
  const nameOf = () => userProfileSelectors.getName(store.getState());
  await signInAs('parent');
  const children = AsyncAuth.create((token) => userAuthManager.getChildren(token));
  expect([nameOf(), (await children.execute())?.length]).toEqual(['MAREN SOLVIK', 2]);
  const late = AsyncAuth.create(async () => {
    await signInAs('senior');
    return 'of the parent';
  });
  expect([await late.execute(), nameOf(), requests]).toEqual([null, 'BENEDEK TARN', []]);
  await expect(signInAs('nobody')).rejects.toThrow('parent');
});

it('waits for short timers that follow each other, and for longer ones on the test’s own clock only', async () => {
  const done: string[] = [];
  setTimeout(() => setTimeout(() => done.push('short'), 100), 100);
  const long = setTimeout(() => done.push('long'), 1000);
  await settled();
  clearTimeout(long);
  vi.useFakeTimers();
  setTimeout(() => done.push('later'), 60_000);
  await pass(60_000);
  vi.useRealTimers();
  expect(done).toEqual(['short', 'later']);
});
