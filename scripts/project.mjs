// What the commands share. Plain Node: it runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';

export const root = resolve(import.meta.dirname, '..');
const cache = join(root, '.cache');

export const offline = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_GIT_STATUS: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};

const stamp = (name) => join(cache, name);
const hasStamp = (name, value) => existsSync(stamp(name)) && readFileSync(stamp(name), 'utf8') === value;
const setStamp = (name, value) => {
  mkdirSync(cache, { recursive: true });
  writeFileSync(stamp(name), value);
};

const hash = (texts) => texts.reduce((sum, text) => sum.update(text), createHash('sha256')).digest('hex');

/** Runs a command to its end, its output shown; false when it failed. */
export function run(command, args, environment = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...environment },
    shell: process.platform === 'win32',
  });
  return status === 0;
}

/** Runs a command beside others; its output comes in one piece when it has ended. */
export function runBeside(name, command, args, environment = {}) {
  const started = Date.now();
  return new Promise((tell) => {
    const output = [];
    const child = spawn(command, args, { cwd: root, env: { ...process.env, ...environment } });
    child.stdout.on('data', (piece) => output.push(piece));
    child.stderr.on('data', (piece) => output.push(piece));
    child.on('close', (status) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      console.log(`\n== ${name}: ${status === 0 ? 'good' : 'FAILED'} (${seconds} s)`);
      process.stdout.write(Buffer.concat(output));
      tell(status === 0);
    });
  });
}

export const bin = (name) => join(root, 'node_modules', '.bin', name);

function stop(message) {
  console.error(message);
  process.exit(1);
}

/** Installs the packages when they are missing or the lock file has changed. */
export function install() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    stop(`Kindora needs Node 20.19 or newer; this is ${process.version}.`);
  const wanted = hash([readFileSync(join(root, 'package-lock.json'))]);
  const there = existsSync(join(root, 'node_modules'));
  if (there && hasStamp('installed', wanted)) return;
  console.log('Installing the packages …');
  if (!run('npm', [there ? 'install' : 'ci', '--loglevel=error'])) stop('The packages could not be installed.');
  setStamp('installed', wanted);
}

const sources = ['src', 'contracts', 'index.ts', 'app.json', 'babel.config.js', 'metro.config.js', 'package-lock.json'];

function describe(path) {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path, readFileSync(path)];
  return readdirSync(path)
    .sort()
    .filter((name) => !/\.test\.tsx?$/.test(name))
    .flatMap((name) => describe(join(path, name)));
}

/** Builds the browser app into dist/web when a source has changed since the last time. */
export function buildWeb() {
  if (!run(bin('tsx'), ['scripts/assets.ts'])) stop('The pictures could not be made.');
  const state = hash(sources.flatMap((path) => describe(join(root, path))));
  if (existsSync(join(root, 'dist', 'web', 'index.html')) && hasStamp('web', state)) return;
  console.log('Building the app …');
  if (!run(process.execPath, ['scripts/bundle.mjs', 'web'])) stop('The app could not be built.');
  setStamp('web', state);
}

const onPath = (names) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((path) => existsSync(path));

/** Chromium for the journeys: named by CHROMIUM, found on the PATH, or installed from Debian's packages. */
export function chromium() {
  const find = () => process.env.CHROMIUM ?? onPath(['chromium', 'chromium-browser', 'google-chrome']);
  const found = find();
  if (found) return found;
  if (onPath(['apt-get']) && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk', 'fonts-noto-core'], {
      DEBIAN_FRONTEND: 'noninteractive',
    });
  }
  return find() ?? stop('The browser tests need Chromium: install it, or name its program in the variable CHROMIUM.');
}
