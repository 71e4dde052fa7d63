import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';

const photograph = join(import.meta.dirname, '../../src/assets/dev-menu/sample-photograph@3x.png');

/** Serves the picture that the design system's showcase loads from the network. */
export const designSystemRouter = () =>
  new Hono().get('/design-system/sample-photograph.png', async (context) =>
    context.body(new Uint8Array(await readFile(photograph)), 200, { 'content-type': 'image/png' }),
  );
