// Bundles the page of the app's map view into a single HTML file: a page in the app's package can't load modules.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(import.meta.dirname, '..', 'src', 'lib', 'mapview', 'page');

export async function buildMapPage() {
  const { build } = await import('esbuild');
  const { outputFiles } = await build({
    entryPoints: [join(folder, 'main.ts')],
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    target: 'es2020',
  });
  return readFileSync(join(folder, 'index.html'), 'utf8').replace(
    '<script src="main.ts"></script>',
    () => `<script>${outputFiles[0].text}</script>`,
  );
}
