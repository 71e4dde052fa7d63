import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createCollector } from './collector';

const network = vi.fn<(address: string, request: { body: string }) => Promise<{ status: number }>>();
const sent = (call: number): string[] => {
  const entries: { name: string }[] = JSON.parse(network.mock.calls[call]?.[1].body ?? '[]');
  return entries.map(({ name }) => name);
};

beforeEach(() => {
  vi.useFakeTimers();
  network.mockReset().mockResolvedValue({ status: 200 });
  vi.stubGlobal('fetch', network);
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('sends each entry once, in order, with at most 20 in a request', async () => {
  const { collect } = createCollector('https://collector');
  for (let number = 0; number < 45; number++) collect('event', `${number}`);
  await vi.advanceTimersByTimeAsync(60_000);

  expect(network.mock.calls.map(([address]) => address)).toEqual(Array(3).fill('https://collector/collect'));
  expect([0, 1, 2].flatMap(sent)).toEqual(Array.from({ length: 45 }, (_, number) => `${number}`));
});

test('sends failed entries again, in order and after growing pauses', async () => {
  network.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ status: 503 });
  const { collect } = createCollector('https://collector');
  collect('event', 'a');
  await vi.advanceTimersByTimeAsync(5_000);
  collect('event', 'b');
  await vi.advanceTimersByTimeAsync(9_999);
  expect(network).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(1);
  await vi.advanceTimersByTimeAsync(20_000);

  expect(sent(1)).toEqual(['a', 'b']);
  expect(sent(2)).toEqual(['a', 'b']);
  await vi.advanceTimersByTimeAsync(600_000);
  expect(network).toHaveBeenCalledTimes(3);
});

test('drops entries that the collector rejects', async () => {
  network.mockResolvedValueOnce({ status: 400 });
  const { collect } = createCollector('https://collector');
  collect('event', 'bad');
  await vi.advanceTimersByTimeAsync(5_000);
  collect('event', 'good');
  await vi.advanceTimersByTimeAsync(5_000);
  expect(sent(1)).toEqual(['good']);
});

test("accepts parameters that JSON can't express, and sends an urgent entry at once", async () => {
  const { collect } = createCollector('https://collector');
  const circle: Record<string, unknown> = {};
  circle.self = circle;
  collect('event', 'circle', circle);
  collect('event', 'number', { big: 10n });
  collect('error', 'crash', {}, true);
  await vi.advanceTimersByTimeAsync(0);
  expect(sent(0)).toEqual(['circle', 'number', 'crash']);
});

test('sends nothing without an address', async () => {
  const debug = vi.spyOn(console, 'debug').mockImplementation(() => {});
  createCollector('').collect('event', 'a');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(network).not.toHaveBeenCalled();
  debug.mockRestore();
});
