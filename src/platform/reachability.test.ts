import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { fetchState, setProbeAddress, subscribe } from './reachability';

const probe = vi.fn<(url: string, options: RequestInit) => Promise<{ ok: boolean }>>();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', probe);
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('notices when the server is back, and reports each state only once', async () => {
  const reports: (boolean | null)[] = [];
  const remove = subscribe((state) => reports.push(state.isInternetReachable));
  await vi.advanceTimersByTimeAsync(0);
  probe.mockRejectedValue(new TypeError('no answer'));
  setProbeAddress('https://kindora.example/generate_204');
  await vi.advanceTimersByTimeAsync(12_000);
  expect(reports).toEqual([true, false]);
  probe.mockResolvedValue({ ok: true });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(reports).toEqual([true, false, true]);
  remove();
  expect(vi.getTimerCount()).toBe(0);
});

it('notices the return of a server that was already down at the first subscription', async () => {
  probe.mockRejectedValue(new TypeError('no answer'));
  setProbeAddress('https://kindora.example/generate_204');
  await vi.advanceTimersByTimeAsync(0);
  const reports: (boolean | null)[] = [];
  const remove = subscribe((state) => reports.push(state.isInternetReachable));
  await vi.advanceTimersByTimeAsync(0);
  probe.mockResolvedValue({ ok: true });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(reports).toEqual([false, true]);
  remove();
});

it('ignores an answer if the network has changed since the request', async () => {
  const reports: string[] = [];
  probe.mockResolvedValue({ ok: true });
  const remove = subscribe(({ type }) => reports.push(type));
  await vi.advanceTimersByTimeAsync(0);
  let answer = (_: { ok: boolean }) => {};
  probe.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  window.dispatchEvent(new Event('online'));
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  window.dispatchEvent(new Event('offline'));
  await vi.advanceTimersByTimeAsync(0);
  answer({ ok: true });
  await vi.advanceTimersByTimeAsync(0);
  expect(reports).toEqual(['wifi', 'none']);
  remove();
});

it('counts a server that never answers as unreachable, and then returns that without waiting', async () => {
  probe.mockImplementation(
    (_, { signal }) =>
      new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason))),
  );
  const reports: (boolean | null)[] = [];
  const remove = subscribe((state) => reports.push(state.isInternetReachable));
  setProbeAddress('https://kindora.example/generate_204');
  await vi.advanceTimersByTimeAsync(10_000);
  expect(reports).toEqual([false]);
  const answered = vi.fn();
  void fetchState().then(answered);
  await vi.advanceTimersByTimeAsync(0);
  expect(answered).toHaveBeenCalledWith({ type: 'wifi', isInternetReachable: false });
  remove();
});
