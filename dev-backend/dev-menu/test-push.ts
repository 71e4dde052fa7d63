import { Hono } from 'hono';
import type { BackendState } from '../state';

/** Stands in for the push service. Accepts any key, and sends the message to every browser that listens. */
export const testPushRouter = ({ push }: BackendState) =>
  new Hono().post('/fcm/send', async (context) => {
    const { notification }: { notification?: { title?: string; body?: string } } = await context.req.json();
    push.send({ title: notification?.title, body: notification?.body });
    return context.json({ success: 1, failure: 0 });
  });
