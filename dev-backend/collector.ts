import { Hono } from 'hono';
import type { BackendState } from './state';

/** Receives the app's analytics events and crash reports. Journeys read them back from `/dev/collected`. */
export const collector = (state: BackendState) =>
  new Hono()
    .post('/collect', async (context) => {
      const batch: unknown = await context.req.json().catch(() => []);
      if (Array.isArray(batch)) state.collected.push(...batch);
      return context.body(null, 204);
    })
    .get('/dev/collected', (context) => context.json(state.collected));
