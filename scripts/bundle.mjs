// Bundles the app for one target: node scripts/bundle.mjs android | ios | web [--out FOLDER]
import { spawnSync } from 'node:child_process';
import { join, resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');
const [platform, ...rest] = process.argv.slice(2);
if (!['android', 'ios', 'web'].includes(platform)) {
  console.error('Which target? node scripts/bundle.mjs android | ios | web');
  process.exit(2);
}
const out = rest[0] === '--out' ? rest[1] : join('dist', platform);

const { status } = spawnSync(
  process.execPath,
  [join('node_modules', 'expo', 'bin', 'cli'), 'export', '--platform', platform, '--output-dir', out],
  {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_GIT_STATUS: '1', NODE_ENV: 'production' },
  },
);
process.exit(status ?? 1);
