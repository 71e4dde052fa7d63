// Helpers that the commands share. They use only Node's own modules, because they run before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { hostname } from 'node:os';
import { delimiter, dirname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

// `import.meta.dirname` is missing in the old versions of Node that `install` refuses.
export const root = join(dirname(fileURLToPath(import.meta.url)), '..');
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
  });
  return status === 0;
}

/**
 * Runs a command in parallel with others. Prints its output in one piece at the end, or immediately if `isLong`.
 * Resolves to the name and output of a command that has failed, else to undefined.
 */
export function runBeside(name, command, args, { isLong = false } = {}) {
  const started = Date.now();
  return new Promise((resolve) => {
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
      resolve(status === 0 ? undefined : { name, text });
    });
  });
}

export const bin = (name) => join(root, 'node_modules', '.bin', name);

export function stop(message) {
  console.error(message);
  process.exit(1);
}

/** Runs npm, and returns whether it has succeeded. */
const npm = (...args) =>
  new Promise((resolve) => {
    const child = spawn('npm', args, { cwd: root, stdio: 'inherit' });
    const quit = () => {
      // npm itself would go on for a minute to undo its work, and break an installation that starts meanwhile.
      child.kill('SIGKILL');
      // Packages may be half installed now. Without these stamps, the next installation begins with an empty folder.
      for (const name of ['patches', 'installed']) rmSync(stamp(name), { force: true });
      process.exit(130);
    };
    // Sent by Ctrl+C, by `kill`, and when the terminal is closed.
    const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
    for (const signal of signals) process.once(signal, quit);
    child.on('close', (status) => {
      for (const signal of signals) process.off(signal, quit);
      resolve(status === 0);
    });
  });

/** Installs the packages when they are missing, or when the lock file or a patch has changed. */
export function install() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    stop(`Kindora needs Node 20.19 or newer; this is ${process.version}.`);
  return oneAtATime('installing', async () => {
    const patches = hash(describe(join(root, 'patches')));
    const wanted = hash([patches, ...describe(join(root, 'package-lock.json'))]);
    const there = existsSync(join(root, 'node_modules'));
    if (there && hasStamp('installed', wanted)) return;
    console.log('Installing the packages …');
    // `npm install` keeps the patched files, and a patch that has changed doesn't fit them.
    const command = there && hasStamp('patches', patches) ? 'install' : 'ci';
    if (!(await npm(command, '--loglevel=error'))) stop('The packages could not be installed.');
    setStamp('patches', patches);
    setStamp('installed', wanted);
  });
}

const sources = [
  'src',
  'contracts',
  'patches',
  'index.ts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

/** Lists the paths and contents of a file, or of all files in a folder but its tests. */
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

function isRunning(processId) {
  try {
    return process.kill(processId, 0);
  } catch (error) {
    return error.code === 'EPERM';
  }
}

/** Creates the file. Returns false if it exists already, even if another process has created it just before. */
function createNew(path, content) {
  try {
    writeFileSync(path, content, { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
    return false;
  }
}

/**
 * Runs `work` under a lock file, so that other processes wait for its end. `name` says what it does, as in "building".
 * The lock of a dead process is removed.
 */
export async function oneAtATime(name, work) {
  // Each host has locks of its own. An interrupted container may leave one behind, and in the next container, an
  // unrelated process can have the id that it names.
  const lock = stamp(`${name}-${hostname()}.lock`);
  mkdirSync(cache, { recursive: true });
  let isWaiting = false;
  while (!createNew(lock, String(process.pid))) {
    const owner = existsSync(lock) ? Number(readFileSync(lock, 'utf8')) : 0;
    // In a restarted container, this process can have the same id as the one that was interrupted.
    if (owner && (owner === process.pid || !isRunning(owner))) rmSync(lock, { force: true });
    else if (!isWaiting) console.log(`Another process is ${name}. Waiting for it …`);
    isWaiting = true;
    await pause(200);
  }
  try {
    return await work();
  } finally {
    rmSync(lock, { force: true });
  }
}

const onPath = (names) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((path) => existsSync(path));

/** Finds Chromium: named by CHROMIUM, on the PATH, or newly installed from Debian's packages. */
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
  return find() ?? stop('Chromium is missing: install it, or name its program in the variable CHROMIUM.');
}
