import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Logger } from '@/base/logger';
import { getItem, removeItem, setItem } from '@/platform/key-value-storage';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { BETA_CODE_ASYNC_STORAGE_KEY, Beta } from './beta-programme';

const overlay = (name: string) => ({ DEVELOPER_MENU: { status: 'SHOW', name } });
const documentOf = (status: string, name: string): TestAnswer => ({
  body: { status, featureToggle: overlay(name), navigation: name },
});

beforeEach(() => {
  vi.spyOn(Logger, 'debug').mockImplementation(() => {});
});
afterEach(async () => {
  vi.restoreAllMocks();
  await removeItem(BETA_CODE_ASYNC_STORAGE_KEY);
});

const answers = {
  active: documentOf('ACTIVE', 'active'),
  expired: documentOf('EXPIRED', 'expired'),
  revoked: documentOf('REVOKED', 'revoked'),
  paused: documentOf('PAUSED', 'paused'),
  missing: { status: 404 },
  busy: { status: 503 },
  page: { body: '<html>Log in to this network</html>' },
} satisfies Record<string, TestAnswer>;
type Code = keyof typeof answers;

const isCode = (text: string): text is Code => Object.hasOwn(answers, text);
const answerCodes = () =>
  answerRequests(({ path }) => {
    const code = /([^/]*)\.json$/.exec(path)?.[1] ?? '';
    return isCode(code) ? answers[code] : { status: 404 };
  });

it.each<{ given?: Code; stored?: Code | 'older'; inForce?: Code; kept?: Code }>([
  { given: 'active', inForce: 'active', kept: 'active' },
  { given: 'active', stored: 'expired', inForce: 'active', kept: 'active' },
  { given: 'expired' },
  { given: 'expired', stored: 'active', inForce: 'active', kept: 'active' },
  { given: 'revoked', stored: 'expired', inForce: 'expired', kept: 'expired' },
  { given: 'missing', stored: 'active', inForce: 'active', kept: 'active' },
  { given: 'missing', stored: 'revoked' },
  { given: 'paused', stored: 'active', kept: 'active' },
  { given: 'page', stored: 'active', inForce: 'active', kept: 'active' },
  { given: 'missing' },
  { stored: 'active', inForce: 'active', kept: 'active' },
  { stored: 'expired', inForce: 'expired', kept: 'expired' },
  { stored: 'revoked' },
  { stored: 'missing' },
  { stored: 'paused', kept: 'paused' },
  { stored: 'busy', kept: 'busy' },
  { stored: 'page', kept: 'page' },
  {},
])(
  'with the new code $given and the stored code $stored, applies $inForce and stores $kept',
  async ({ given, stored, inForce, kept }) => {
    if (stored) await setItem(BETA_CODE_ASYNC_STORAGE_KEY, stored);
    answerCodes();
    const beta = new Beta();
    await beta.initialize(given);
    expect(beta.code).toBe(inForce);
    expect(beta.featureToggle).toEqual(inForce && overlay(inForce));
    expect(beta.navigation).toBe(given && inForce === given ? given : undefined);
    expect((await getItem(BETA_CODE_ASYNC_STORAGE_KEY)) ?? undefined).toBe(kept);
  },
);

it('keeps the code active while the host is unreachable', async () => {
  answerCodes();
  const beta = new Beta();
  await beta.initialize('active');
  answerRequests(() => {
    throw new Error('no answer');
  });
  await beta.initialize('some-token');
  expect(beta.featureToggle).toEqual(overlay('active'));
  expect(await beta.retrieveCodeFromStorage()).toBe('active');
});

it("encodes a code from a link, so that it can't select another document", async () => {
  const requests = answerCodes();
  await new Beta().initialize('../upgrade/prod.json?x=');
  expect(requests.map(({ path }) => path)).toEqual(['/..%2Fupgrade%2Fprod.json%3Fx%3D.json']);
});
