import { expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { store } from '@/base/store';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { getHomepageOrder } from './homepage-order';

vi.mock('@/base/environment', async (original) => ({
  ...(await original<object>()),
  citizenHomepageSequenceUrl: 'https://config.example/usual.json',
  QELS3ConfigDomainUrl: 'https://config.example/personal',
}));

const fallback = expect.arrayContaining(['ACTION_ITEMS', 'SENIOR_CAROUSEL']);
const experiment = (variantType: string) => ({ id: 1, variantType, experimentType: 'CHP_SEQUENCE' }) as never;
const setPersonalised = (isOn: boolean) =>
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, PERSONALISE_CHP_SEQUENCE_TOGGLE: isOn }));

it.each<[isPersonalised: boolean, variant: string | undefined, answer: TestAnswer, document: string, order: unknown]>([
  [false, 'TEST', { body: ['SERVICES'] }, '/usual.json', ['SERVICES']],
  [false, undefined, { body: [] }, '/usual.json', []],
  [false, undefined, { body: { order: [] } }, '/usual.json', fallback],
  [true, 'CONTROL', { body: ['SERVICES'] }, '/personal/control.json', ['SERVICES']],
  [true, 'TEST', { body: [] }, '/personal/test.json', fallback],
  [true, 'NULL', { status: 500 }, '/personal/default.json', fallback],
  [true, undefined, { body: ['SERVICES'] }, '/personal/default.json', ['SERVICES']],
])('personalised: %s, variant: %s, answer: %j: reads %s', async (isPersonalised, variant, answer, document, order) => {
  setPersonalised(isPersonalised);
  const requests = answerRequests(() => answer);
  expect(await getHomepageOrder(variant ? experiment(variant) : undefined)).toEqual(order);
  expect(requests.map(({ address }) => address)).toEqual([`https://config.example${document}`]);
});

it('uses the default order if the host never answers', async () => {
  vi.useFakeTimers();
  answerRequests(() => new Promise(() => {}));
  const order = getHomepageOrder(undefined);
  await vi.advanceTimersByTimeAsync(5000);
  expect(await order).toEqual(fallback);
  vi.useRealTimers();
});
