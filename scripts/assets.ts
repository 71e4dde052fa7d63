// Turns the pictures under src/assets into what the app loads:
//   name.svg           -> name@3x.png  (three pixels a layout point)
//   name.animation.ts  -> name.json    (a Bodymovin document)
// Skips files that are newer than their source, unless `--all` is given.
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Resvg } from '@resvg/resvg-js';

const root = join(import.meta.dirname, '..', 'src', 'assets');
const all = process.argv.includes('--all');

const isCurrent = (source: string, made: string) =>
  !all && existsSync(made) && statSync(made).mtimeMs >= statSync(source).mtimeMs;

async function main() {
  for (const name of readdirSync(root, { recursive: true, encoding: 'utf8' })) {
    const source = join(root, name);
    if (source.endsWith('.svg')) {
      const made = source.replace(/\.svg$/, '@3x.png');
      if (isCurrent(source, made)) continue;
      const picture = new Resvg(readFileSync(source, 'utf8'), {
        fitTo: { mode: 'zoom', value: 3 },
        font: { loadSystemFonts: false },
      });
      writeFileSync(made, picture.render().asPng());
      console.log(relative(root, made));
    } else if (source.endsWith('.animation.ts')) {
      const made = source.replace(/\.animation\.ts$/, '.json');
      if (isCurrent(source, made)) continue;
      const { default: document } = await import(pathToFileURL(source).href);
      writeFileSync(made, `${JSON.stringify(document)}\n`);
      console.log(relative(root, made));
    }
  }
}

void main();
