import { afterEach, expect, it, vi } from 'vitest';
import { getInitialDynamicLink, onAppLink, onDynamicLink, open } from './links';

const { origin } = window.location;
const dynamicLink = `${origin}/link/code%3D`;

afterEach(() => window.history.replaceState(null, '', '/'));

it('passes app links and dynamic links only to their own listeners', async () => {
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

it('returns the launch link only once, unchanged and without the query', async () => {
  window.history.replaceState(null, '', '/link/code%3D?phone=');
  expect(await getInitialDynamicLink()).toEqual({ url: dynamicLink });
  expect(await getInitialDynamicLink()).toBeNull();
  expect(window.location.search).toBe('?phone=');
});

it.each([['geo:0,0?q= 1.5,103.75 (Hall 5,2 %26 Co)'], ['maps:0,0?q=Hall 5,2 %26 Co@1.5,103.75']])(
  'opens %s on the page of the map service',
  async (address) => {
    const openWindow = vi.spyOn(window, 'open').mockReturnValue(window);
    await open(address);
    const { pathname, searchParams } = new URL(String(openWindow.mock.lastCall?.[0]));
    expect([pathname, ...searchParams.values()]).toEqual(['/maps/index.html', '1.5,103.75', 'Hall 5,2 & Co']);
  },
);

it('rejects if nothing can open the address', async () => {
  await expect(open('unheard-of:thing')).rejects.toThrow('Nothing opens');
  vi.spyOn(window, 'open').mockReturnValue(null);
  await expect(open('https://elsewhere.example')).rejects.toThrow('refused');
});
