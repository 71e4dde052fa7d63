// Bundles the app for one target: node scripts/bundle.mjs android | ios | web [--out FOLDER]
import { readdirSync, renameSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { offline, root, run } from './project.mjs';

const [platform, ...rest] = process.argv.slice(2);
if (!['android', 'ios', 'web'].includes(platform)) {
  console.error('Which target? node scripts/bundle.mjs android | ios | web');
  process.exit(2);
}
const out = resolve(root, rest[0] === '--out' ? rest[1] : join('dist', platform));

const exported = run(
  process.execPath,
  ['node_modules/expo/bin/cli', 'export', '--platform', platform, '--output-dir', out],
  { ...offline, NODE_ENV: 'production' },
);
if (!exported) process.exit(1);

// The export names a picture by its density, and the browser app asks for it without.
if (platform === 'web') {
  for (const file of readdirSync(out, { recursive: true, encoding: 'utf8' })) {
    if (file.endsWith('@3x.png')) renameSync(join(out, file), join(out, file.replace('@3x', '')));
  }
}
