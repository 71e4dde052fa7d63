// Runs before the journeys on phones, and bundles the app for both systems. Does nothing if no source has changed.
import { chmodSync, existsSync, mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { hasStamp, offline, oneAtATime, root, run, setStamp, stateOfApp } from '../scripts/project.mjs';

/** The bundles are the same as in a release with these settings. */
const SETTINGS = '.env.example';
const folder = join(root, '.cache', 'phones');
const bundle = (system) => join(folder, `${system}.js`);

/**
 * At the end of a native build, a compiler turns the bundle into bytecode. This one only copies the bundle, so that
 * Node can run it. All steps before that stay the same.
 */
function copyingCompiler() {
  const programs = join(folder, 'build', 'bin');
  const program = join(programs, 'hermesc');
  mkdirSync(programs, { recursive: true });
  // Called with: -emit-binary -out TARGET SOURCE …
  writeFileSync(program, '#!/bin/sh\ncp "$4" "$3"\n');
  chmodSync(program, 0o755);
  return { REACT_NATIVE_OVERRIDE_HERMES_DIR: folder };
}

/**
 * Bundles the app for a system if a source has changed. Returns false if that fails, for instance because somebody is
 * still editing a file.
 */
export const makeBundle = (system) =>
  oneAtATime('bundling', () => {
    const state = stateOfApp('phones/app.tsx', SETTINGS);
    if (hasStamp(`phones-${system}`, state) && existsSync(bundle(system))) return true;
    const made = join(folder, 'made.js');
    const target = ['--platform', system, '--bundle-output', made, '--assets-dest', join(folder, system)];
    const expo = [`--env-file=${SETTINGS}`, 'node_modules/expo/bin/cli'];
    const command = [...expo, 'export:embed', '--entry-file', 'phones/app.tsx', ...target];
    const environment = { ...offline, NODE_ENV: 'production', ...copyingCompiler() };
    if (!run(process.execPath, [...command, '--dev', 'false', '--bytecode'], environment)) return false;
    // Replaces the last bundle in one step, because another process may be about to read it.
    renameSync(made, bundle(system));
    setStamp(`phones-${system}`, state);
    return true;
  });

export default async function makeBundles() {
  for (const system of ['android', 'ios']) {
    if (!(await makeBundle(system))) throw new Error(`The app could not be bundled for ${system}`);
  }
}
