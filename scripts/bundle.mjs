// Bundles the app for one target: node scripts/bundle.mjs android | ios | web [--out FOLDER] [options of expo export]
import { existsSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { offline, root, run } from './project.mjs';

const [platform, ...rest] = process.argv.slice(2);
if (!['android', 'ios', 'web'].includes(platform)) {
  console.error('Which target? node scripts/bundle.mjs android | ios | web');
  process.exit(2);
}
const [folder, options] = rest[0] === '--out' ? [rest[1], rest.slice(2)] : [join('dist', platform), rest];
const out = resolve(root, folder);

// With a cache, only the changed files have to be transformed. Starting many workers would take longer than that.
const workers = existsSync(join(root, '.cache', 'metro')) ? ['--max-workers', '2'] : [];
const exported = run(
  process.execPath,
  ['node_modules/expo/bin/cli', 'export', '--platform', platform, '--output-dir', out, ...workers, ...options],
  { ...offline, NODE_ENV: 'production' },
);
if (!exported) process.exit(1);

if (platform === 'web') {
  for (const name of readdirSync(out, { recursive: true, encoding: 'utf8' })) {
    const file = join(out, name);
    // The export adds the pixel density to the names of pictures, but the browser app requests them without it.
    if (name.endsWith('@3x.png')) renameSync(file, file.replace('@3x', ''));
    if (!name.endsWith('.js')) continue;
    // Starts the app only after its script has ended. When developer tools or journeys record stack traces, the browser
    // reads the whole script again for each trace that begins in it.
    const script = readFileSync(file, 'utf8').replace(/^__r\(0\);$/m, 'setTimeout(__r, 0, 0);');
    writeFileSync(file, script);
    // Compresses the script once here, instead of at every visit.
    writeFileSync(`${file}.gz`, gzipSync(script));
  }
}
