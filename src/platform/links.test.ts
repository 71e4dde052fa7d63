import { afterEach, expect, it, vi } from 'vitest';
import { getInitialDynamicLink, onAppLink, onDynamicLink, open } from './links';

const { origin } = window.location;
const dynamicLink = `${origin}/link/code%3D`;

afterEach(() => window.history.replaceState(null, '', '/'));

it('hands each link to the listeners of its kind only', async () => {
  const onApp = vi.fn();
  const onDynamic = vi.fn();
  const removals = [onAppLink(onApp), onDynamicLink(onDynamic)];
  const post = (from: string, link: unknown) =>
    window.dispatchEvent(new MessageEvent('message', { origin: from, data: { link } }));

  await open('qelapp://iab/success/42');
  expect([onApp.mock.calls, onDynamic.mock.calls]).toEqual([[[{ url: 'qelapp://iab/success/42' }]], []]);
  post(origin, dynamicLink);
  expect(onDynamic.mock.calls).toEqual([[{ url: dynamicLink }]]);

  post('https://elsewhere.example', 'qelapp://iab/success/1');
  post(origin, `https://elsewhere.example/link/code`);
  for (const remove of removals) remove();
  post(origin, 'qelapp://iab/success/2');
  expect([onApp.mock.calls.length, onDynamic.mock.calls.length]).toEqual([1, 1]);
});

it('gives the launch link once, as it was written and without the query', async () => {
  window.history.replaceState(null, '', '/link/code%3D?phone=');
  expect(await getInitialDynamicLink()).toEqual({ url: dynamicLink });
  expect(await getInitialDynamicLink()).toBeNull();
  expect(window.location.search).toBe('?phone=');
});

it('fails when nothing opens the address', async () => {
  await expect(open('unheard-of:thing')).rejects.toThrow('Nothing opens');
  vi.spyOn(window, 'open').mockReturnValue(null);
  await expect(open('https://elsewhere.example')).rejects.toThrow('refused');
});
