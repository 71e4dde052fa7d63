/*
 * Tests the browser's push messaging with a fake `EventSource` and fake timers. Each test
 * subscribes, then plays the server's or the browser's part through the streams recorded in
 * `Stream.opened`. The tested module keeps its stream and its pause between tests, so each test
 * must unsubscribe before it ends.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { onMessage, onNotificationOpened } from './push-messaging';

class Stream {
  /**
   * Also read by the tested code as `EventSource.CLOSED`, because this class replaces the global
   * one.
   */
  static readonly CLOSED = 2;
  static opened: Stream[] = [];
  readyState = 1;
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onerror?: () => void;
  constructor(readonly address: string) {
    Stream.opened.push(this);
  }
  /**
   * The state must change before `onerror` runs: an error on a stream that isn't closed is left to
   * the browser's own reconnecting.
   */
  refuse() {
    this.readyState = Stream.CLOSED;
    this.onerror?.();
  }
  close() {
    this.readyState = Stream.CLOSED;
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  Stream.opened = [];
  vi.stubGlobal('EventSource', Stream);
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('passes each message to all subscribers, and closes the stream after the last one has left', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const leave = [onMessage(first), onMessage(second), onNotificationOpened(vi.fn())];
  expect(Stream.opened).toHaveLength(1);
  const [stream] = Stream.opened;
  // This text isn't JSON and must be dropped without reaching a subscriber.
  stream?.onmessage?.({ data: 'no message' });
  stream?.onmessage?.({ data: '{"messageId":"1","data":{"route":"inbox","payload":{"id":7}}}' });
  // Values in `data` are always texts, so the nested object arrives as JSON.
  const message = { messageId: '1', data: { route: 'inbox', payload: '{"id":7}' } };
  expect(first.mock.calls).toEqual([[message]]);
  expect(second.mock.calls).toEqual([[message]]);

  for (const unsubscribe of leave) unsubscribe();
  expect(stream?.readyState).toBe(Stream.CLOSED);
});

test('opens a refused stream again after growing pauses, while there are subscribers', () => {
  const leave = onMessage(vi.fn());
  Stream.opened[0]?.refuse();
  vi.advanceTimersByTime(1_000);
  expect(Stream.opened).toHaveLength(2);
  Stream.opened[1]?.refuse();
  // The second pause is twice the first, 2,000 ms: nothing may happen after 1,999, and the stream
  // opens one millisecond later.
  vi.advanceTimersByTime(1_999);
  expect(Stream.opened).toHaveLength(2);
  vi.advanceTimersByTime(1);
  expect(Stream.opened).toHaveLength(3);
  Stream.opened[2]?.refuse();
  leave();
  // Ten minutes is far beyond the longest pause of one minute, so a retry that was still pending
  // would show up.
  vi.advanceTimersByTime(600_000);
  expect(Stream.opened).toHaveLength(3);
});

test('a hidden tab leaves its stream to another tab, and opens it again when the user returns', () => {
  const leave = onMessage(vi.fn());
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  window.dispatchEvent(new StorageEvent('storage', { key: 'push.latestStream' }));
  expect(Stream.opened.map((it) => it.readyState)).toEqual([Stream.CLOSED]);

  isHidden.mockReturnValue(false);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(Stream.opened.map((it) => it.readyState)).toEqual([Stream.CLOSED, 1]);
  leave();
});
