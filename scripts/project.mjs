// Helpers that the commands share. They use only Node's own modules, because they run before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  unlinkSync,
  writeFileSync,
} from 'node:fs';
import { delimiter, dirname, join, resolve } from 'node:path';
import { createInterface } from 'node:readline';
import { stripVTControlCharacters } from 'node:util';

export const root = resolve(import.meta.dirname, '..');
const cache = join(root, '.cache');

export const offline = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_GIT_STATUS: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};
/** Makes Expo ignore `.env`. That file holds the settings of a release, not those for the local backend. */
export const withoutReleaseSettings = { EXPO_NO_DOTENV: '1' };

/** Stamps are small files that remember for which state of the sources a step was last done. */
const stamp = (name) => join(cache, name);
export const hasStamp = (name, value) => existsSync(stamp(name)) && readFileSync(stamp(name), 'utf8') === value;
export const setStamp = (name, value) => {
  mkdirSync(cache, { recursive: true });
  writeFileSync(stamp(name), value);
};

const hash = (texts) => texts.reduce((sum, text) => sum.update(text), createHash('sha256')).digest('hex');

/** Runs a command, shows its output, and returns whether it has succeeded. */
export function run(command, args, environment = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...environment },
    shell: process.platform === 'win32',
  });
  return status === 0;
}

/**
 * Runs a command in parallel with others. Prints its output in one piece at the end, or immediately if `isLong`.
 * Resolves to the name and output of a command that has failed, else to undefined.
 */
export function runBeside(name, command, args, { isLong = false } = {}) {
  const started = Date.now();
  return new Promise((tell) => {
    const output = [];
    const take = (piece) => {
      output.push(piece);
      if (isLong) process.stdout.write(piece);
    };
    const child = spawn(command, args, { cwd: root });
    child.stdout.on('data', take);
    child.stderr.on('data', take);
    child.on('close', (status) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      console.log(`\n== ${name}: ${status === 0 ? 'good' : 'FAILED'} (${seconds} s)`);
      const text = Buffer.concat(output).toString();
      if (!isLong) process.stdout.write(text);
      tell(status === 0 ? undefined : { name, text });
    });
  });
}

export const bin = (name) => join(root, 'node_modules', '.bin', name);

function stop(message) {
  console.error(message);
  process.exit(1);
}

/** Installs the packages when they are missing, or when the lock file or a patch has changed. */
export function install() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    stop(`Kindora needs Node 20.19 or newer; this is ${process.version}.`);
  const patches = hash(describe(join(root, 'patches')));
  const wanted = hash([patches, ...describe(join(root, 'package-lock.json'))]);
  const there = existsSync(join(root, 'node_modules'));
  if (there && hasStamp('installed', wanted)) return;
  console.log('Installing the packages …');
  // `npm install` keeps the patched files, and a patch that has changed doesn't fit them.
  const command = there && hasStamp('patches', patches) ? 'install' : 'ci';
  if (!run('npm', [command, '--loglevel=error'])) stop('The packages could not be installed.');
  setStamp('patches', patches);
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

/** The build settings. A build copies their values into the bundle. */
const buildSettings = () =>
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .map((entry) => entry.join('='))
    .sort();

/** Hashes everything that a bundle of the app is made of, and the given files. */
export const stateOfApp = (...files) =>
  hash([...buildSettings(), ...[...sources, ...files].flatMap((path) => describe(join(root, path)))]);

const webFolder = join(root, 'dist', 'web');
const page = join(webFolder, 'index.html');
const pause = (milliseconds) => Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, milliseconds);

function isRunning(processId) {
  try {
    return process.kill(processId, 0);
  } catch (error) {
    return error.code === 'EPERM';
  }
}

/** Runs `work` under a lock file, so that other processes wait for its end. The lock of a dead process is removed. */
export async function oneAtATime(name, work) {
  const lock = stamp(`${name}.lock`);
  mkdirSync(cache, { recursive: true });
  for (let isWaiting = false; ; isWaiting = true) {
    try {
      writeFileSync(lock, String(process.pid), { flag: 'wx' });
      break;
    } catch (error) {
      if (error.code !== 'EEXIST') throw error;
    }
    const owner = existsSync(lock) ? Number(readFileSync(lock, 'utf8')) : 0;
    if (owner && !isRunning(owner)) rmSync(lock, { force: true });
    else if (!isWaiting) console.log('Somebody else is building; waiting for that …');
    pause(200);
  }
  try {
    return await work();
  } finally {
    rmSync(lock, { force: true });
  }
}

const filesBelow = (folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) => statSync(join(folder, name)).isFile());

const KEPT_MS = 3_600_000;

/**
 * Replaces the last build. The names of all files but `index.html` contain a hash of their content, so pages that are
 * still open find their old files beside the new ones. `index.html` is replaced last, in one step.
 */
function publish(made) {
  const files = filesBelow(made);
  for (const name of [...files.filter((it) => it !== 'index.html'), 'index.html']) {
    mkdirSync(dirname(join(webFolder, name)), { recursive: true });
    renameSync(join(made, name), join(webFolder, name));
  }
  for (const name of filesBelow(webFolder)) {
    const file = join(webFolder, name);
    if (!files.includes(name) && Date.now() - statSync(file).mtimeMs > KEPT_MS) unlinkSync(file);
  }
}

/** Extracts the error message from the bundler's output, without the progress and the import stack around it. */
const faultIn = (output) => output.slice(Math.max(0, output.search(/^\w*Error: /m))).split('\nImport stack:')[0];

/** Returns the bundler's error message, or undefined when the build has succeeded. */
async function exportWeb() {
  const made = join(cache, `web-${process.pid}`);
  try {
    const child = spawn(process.execPath, ['scripts/bundle.mjs', 'web', '--out', made], {
      cwd: root,
      env: { ...process.env, ...withoutReleaseSettings, FORCE_COLOR: '0', TELL_PROGRESS: '1' },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    const output = [];
    for (const input of [child.stdout, child.stderr]) {
      createInterface({ input }).on('line', (line) => {
        if (/^… \d+ %$/.test(line)) console.log(line);
        else output.push(line);
      });
    }
    const status = await new Promise((tell) => child.on('close', tell));
    if (status !== 0) return faultIn(stripVTControlCharacters(output.join('\n')));
    publish(made);
  } finally {
    rmSync(made, { recursive: true, force: true });
  }
}

/**
 * Builds the browser app into dist/web if a source has changed since the last build. With `orLast`, a failed build
 * falls back to the last good one, for instance while somebody is editing a file.
 */
export async function buildWeb({ orLast = false } = {}) {
  const failure = await oneAtATime('build', async () => {
    if (!run(bin('tsx'), ['scripts/assets.ts'])) return 'The pictures could not be made.';
    const state = stateOfApp();
    if (existsSync(page) && hasStamp('web', state)) return undefined;
    console.log('Building the app …');
    const fault = await exportWeb();
    if (fault === undefined) setStamp('web', state);
    return fault;
  });
  if (failure === undefined) return;
  console.error(failure);
  if (!orLast || !existsSync(page)) stop('The app could not be built.');
  console.error(`So this shows the last good build, of ${statSync(page).mtime.toLocaleTimeString()}.\n`);
}

const onPath = (names) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((path) => existsSync(path));

/** Finds Chromium for the journeys: named by CHROMIUM, on the PATH, or newly installed from Debian's packages. */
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
