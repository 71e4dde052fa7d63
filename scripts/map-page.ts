import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(import.meta.dirname, '..', 'src', 'lib', 'mapview', 'page');

/** The page of the app's map in one file: pages of an app's package can't load modules. */
export async function buildMapPage(): Promise<string> {
  const { build } = await import('esbuild');
  const { outputFiles } = await build({
    entryPoints: [join(folder, 'main.ts')],
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    target: 'es2020',
  });
  const code = outputFiles.map(({ text }) => text).join('\n');
  return readFileSync(join(folder, 'index.html'), 'utf8').replace(
    '<script src="main.ts"></script>',
    () => `<script>${code}</script>`,
  );
}
