import { createRequire } from 'node:module';
import type { Context } from 'hono';

const fontFiles = [
  '400Regular/OpenSans_400Regular',
  '600SemiBold/OpenSans_600SemiBold',
  '700Bold/OpenSans_700Bold',
].map((name) => createRequire(import.meta.url).resolve(`@expo-google-fonts/open-sans/${name}.ttf`));

/** Sends a drawing as PNG, because phones can't show an SVG from the network. Its texts are set in Open Sans. */
export async function answerPng(context: Context, svg: string, scale = 1) {
  const { Resvg } = await import('@resvg/resvg-js');
  const font = { loadSystemFonts: false, fontFiles, defaultFontFamily: 'Open Sans' };
  const picture = new Resvg(svg, { fitTo: { mode: 'zoom', value: scale }, font }).render().asPng();
  return context.body(new Uint8Array(picture), 200, {
    'content-type': 'image/png',
    'cache-control': 'public, max-age=86400',
  });
}
