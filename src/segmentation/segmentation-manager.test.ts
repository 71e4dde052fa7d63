import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { Logger } from '@/base/logger';
import { answerRequests, type TestAnswer, type TestRequest } from '@/testing/answer-requests';
import { signInAs } from '@/testing/sign-in';
import { SegmentationManager } from './segmentation-manager';

const { L0, L2 } = AuthLevel;
const staff = { data: { DEV_MENU: { show: true } } };

/** One function for each request, in the order of the requests. It answers the request. */
let answers: ((answer: TestAnswer) => void)[];
let requests: TestRequest[];
let manager: SegmentationManager;

beforeEach(async () => {
  await signInAs('parent');
  vi.spyOn(Logger, 'debug').mockImplementation(() => {});
  answers = [];
  requests = answerRequests(() => new Promise((resolve) => answers.push(resolve)));
  manager = new SegmentationManager();
});
afterEach(() => vi.restoreAllMocks());

const sent = (count: number) => vi.waitFor(() => expect(answers).toHaveLength(count));
async function load(answer: TestAnswer) {
  const fetching = manager.fetchSegmentations(L2);
  await sent(answers.length + 1);
  answers.at(-1)?.(answer);
  await fetching;
}

it('returns the first web page that fits between two screens', async () => {
  const link = (webviewLink: string) => ({ prevScreen: 'a', nextScreen: 'b', webviewLink });
  await load({ data: { NAV_WEBVIEW: [link('https://one.example'), link('https://two.example')] } });
  expect(requests[0]?.address).toMatch(/\/personalise\/segmentation\/api\/v1\/user$/);
  expect(manager.getNavWebviewLink('a', 'b')?.webviewLink).toBe('https://one.example');
  expect(manager.getNavWebviewLink('b', 'a')).toBeUndefined();
  expect(manager.devMenuSegmentShow()).toBe(false);
});

it.each([[{ a: 'b' }], [[null]], ['x']])('returns no web page for malformed links: %j', async (links) => {
  await load({ data: { NAV_WEBVIEW: links } });
  expect(manager.getNavWebviewLink('a', 'b')).toBeUndefined();
});

it('ignores an answer that arrives after a logout', async () => {
  const slow = manager.fetchSegmentations(L2);
  await sent(1);
  await manager.fetchSegmentations(L0);
  answers[0]?.(staff);
  await slow;
  expect([manager.devMenuSegmentShow(), requests.length]).toEqual([false, 1]);
});

it('opens no login if the session has ended', async () => {
  const login = vi.spyOn(authenticator, 'authenticate');
  await expect(load({ status: 401 })).rejects.toMatchObject({ type: 'USER_NOT_AUTHENTICATED' });
  expect(login).not.toHaveBeenCalled();
});

it('keeps the values after a failed request, but only for the same user', async () => {
  await load(staff);
  await expect(load({ status: 500 })).rejects.toMatchObject({ type: 'HTTP_ERROR' });
  expect(manager.devMenuSegmentShow()).toBe(true);
  authenticator.userGeneration += 1;
  expect(manager.devMenuSegmentShow()).toBe(false);
  await expect(load({ status: 500 })).rejects.toMatchObject({ type: 'HTTP_ERROR' });
  expect(manager.devMenuSegmentShow()).toBe(false);
});
