import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, statSync, unlinkSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createInterface } from 'node:readline';
import { stripVTControlCharacters } from 'node:util';
import {
  bin,
  hasStamp,
  oneAtATime,
  root,
  run,
  setStamp,
  stateOfApp,
  stop,
  withoutReleaseSettings,
} from './project.mjs';

const webFolder = join(root, 'dist', 'web');
const page = join(webFolder, 'index.html');

const filesBelow = (folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) => statSync(join(folder, name)).isFile());

/** How much older than the last build a file has to be until it is deleted. */
const KEPT_MS = 3_600_000;

/**
 * Replaces the last build. The names of all files but `index.html` contain a hash of their content, so pages that are
 * still open find their old files beside the new ones. `index.html` is replaced last, in one step.
 */
function publish(made) {
  const files = filesBelow(made);
  const lastBuild = existsSync(page) ? statSync(page).mtimeMs : 0;
  for (const name of [...files.filter((it) => it !== 'index.html'), 'index.html']) {
    mkdirSync(dirname(join(webFolder, name)), { recursive: true });
    renameSync(join(made, name), join(webFolder, name));
  }
  for (const name of filesBelow(webFolder)) {
    const file = join(webFolder, name);
    if (!files.includes(name) && lastBuild - statSync(file).mtimeMs > KEPT_MS) unlinkSync(file);
  }
}

/** Extracts the error message from the bundler's output, without the progress and the import stack around it. */
const faultIn = (output) => output.slice(Math.max(0, output.search(/^\w*Error: /m))).split('\nImport stack:')[0];

/** Returns the bundler's error message, or undefined when the build has succeeded. */
async function exportWeb() {
  const made = join(root, '.cache', `web-${process.pid}`);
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
    const status = await new Promise((resolve) => child.on('close', resolve));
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
  const failure = await oneAtATime('building', async () => {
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
