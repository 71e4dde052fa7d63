import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import type { BackendState } from './backend';

export type PushMessage = { title?: string; body?: string; data?: Record<string, string> };

export function createPush() {
  const listeners = new Set<(message: string) => void>();
  return {
    listeners,
    send({ title, body, data }: PushMessage) {
      const notification = title || body ? { title, body } : undefined;
      const message = JSON.stringify({ messageId: randomUUID(), notification, data });
      for (const listener of listeners) listener(message);
    },
  };
}

/** Push messages reach the browser as server-sent events. */
export const pushRouter = ({ push }: BackendState) =>
  new Hono().get('/dev/push', (context) =>
    streamSSE(context, async (stream) => {
      const listener = (data: string) => void stream.writeSSE({ data });
      push.listeners.add(listener);
      stream.onAbort(() => void push.listeners.delete(listener));
      while (!stream.aborted) {
        await stream.writeSSE({ event: 'alive', data: '' });
        await stream.sleep(20_000);
      }
    }),
  );
