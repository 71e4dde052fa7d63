import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';
import { page } from '../outside/layout';
import { answerPng } from '../png';

const newAddress = () =>
  page('Immigration Authority', {
    title: 'Report a new address',
    body: '<h1>Have you moved?</h1><p>Tell us your new address within 28 days. It reaches Recordia the next morning.</p>',
  });

/** Serves the picture and the web page that the app's page for estate notices uses. */
export const estateNoticesRouter = () =>
  new Hono()
    .get('/estate-notice/minor-works.png', async (context) =>
      answerPng(context, await readFile(join(import.meta.dirname, 'minor-works.svg'), 'utf8'), 3),
    )
    .get('/outside/immigration/esvclandingpage/ecoa', (context) => context.html(newAddress()));
