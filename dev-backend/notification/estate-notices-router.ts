import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { Hono } from 'hono';
import { page } from '../outside/layout';

const fonts = ['400Regular/OpenSans_400Regular.ttf', '700Bold/OpenSans_700Bold.ttf'].map((file) =>
  createRequire(import.meta.url).resolve(`@expo-google-fonts/open-sans/${file}`),
);

async function drawMinorWorks(): Promise<Uint8Array<ArrayBuffer>> {
  const { Resvg } = await import('@resvg/resvg-js');
  const drawing = await readFile(join(import.meta.dirname, 'minor-works.svg'), 'utf8');
  const picture = new Resvg(drawing, {
    fitTo: { mode: 'zoom', value: 3 },
    font: { loadSystemFonts: false, fontFiles: fonts, defaultFontFamily: 'Open Sans' },
  });
  return new Uint8Array(picture.render().asPng());
}

const newAddress = () =>
  page('Immigration Authority', {
    title: 'Report a new address',
    body: '<h1>Have you moved?</h1><p>Tell us your new address within 28 days. It reaches Recordia the next morning.</p>',
  });

/** Serves the picture and the web page that the app's page for estate notices uses. */
export const estateNoticesRouter = () =>
  new Hono()
    .get('/estate-notice/minor-works.png', async (context) =>
      context.body(await drawMinorWorks(), 200, { 'content-type': 'image/png' }),
    )
    .get('/outside/immigration/esvclandingpage/ecoa', (context) => context.html(newAddress()));
