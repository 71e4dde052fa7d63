// npm start: installs, builds and opens the whole app on a local backend.
// npm run dev: the same with fast refresh.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { createInterface } from 'node:readline';
import { buildWeb } from './build-web.mjs';
import { bin, install, offline, root, run, withoutReleaseSettings } from './project.mjs';

const options = process.argv.slice(2);
const fastRefresh = options.includes('--dev');

function openInBrowser(address) {
  const isMac = process.platform === 'darwin';
  const hasScreen = isMac || process.env.DISPLAY || process.env.WAYLAND_DISPLAY;
  if (!hasScreen || process.env.CI || options.includes('--no-open')) return;
  spawn(isMac ? 'open' : 'xdg-open', [address], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}

await install();

const children = [];
const start = (command, args, more = {}) => {
  const child = spawn(command, args, { cwd: root, stdio: 'inherit', ...more });
  children.push(child);
  return child;
};

/** Finds a free port. On a fixed port, the bundler of another project might be running. */
const freePort = () =>
  new Promise((resolve) => {
    const server = createServer().listen(0, () => {
      const { port } = server.address();
      server.close(() => resolve(String(port)));
    });
  });

const bundler = await freePort();
if (fastRefresh) {
  run(bin('tsx'), ['scripts/assets.ts']);
  // Expo's output is piped. In a terminal, Expo offers keys that do nothing here, and a QR code for Expo Go, which
  // can't open Kindora. The line with the bundler's own address is left out, because no backend answers there.
  const expo = start(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', bundler], {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: {
      ...process.env,
      ...offline,
      ...withoutReleaseSettings,
      FORCE_COLOR: process.stdout.isTTY ? '1' : '0',
      TELL_PROGRESS: '1',
      // Without it, Expo downloads a debugger of 115 MB, which only works with phones.
      EXPO_UNSTABLE_HEADLESS: '1',
    },
  });
  createInterface({ input: expo.stdout }).on('line', (line) => {
    if (!line.startsWith('Waiting on ')) console.log(line);
  });
} else {
  await buildWeb();
}

const backend = start(
  process.execPath,
  ['--import', 'tsx', 'dev-backend/main.ts', ...(fastRefresh ? ['--bundler', bundler] : [])],
  { stdio: ['inherit', 'inherit', 'inherit', 'ipc'] },
);
backend.on('message', ({ port }) => openInBrowser(`http://localhost:${port}`));
backend.on('exit', (status) => {
  for (const child of children) child.kill();
  process.exit(status ?? 0);
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => backend.kill());
