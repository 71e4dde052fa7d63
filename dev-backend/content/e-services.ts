import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import { answer } from '../answers';

const uuidOf = (contentId: string) =>
  createHash('md5')
    .update(contentId)
    .digest('hex')
    .replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

/** The e-services that are also native features of the app, looked up when it starts. */
export const eServicesRouter = () =>
  new Hono().get('/content/api/v2/queryESeriveByContentID/:id', (context) =>
    answer(context, { id: uuidOf(context.req.param('id')), currentStatus: 'PUBLISHED' }),
  );
