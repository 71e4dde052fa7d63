// Before the journeys on phones: makes the app's bundles for both systems, unless the last ones still hold.
import { chmodSync, existsSync, mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { hasStamp, offline, oneAtATime, root, run, setStamp, stateOfApp } from '../scripts/project.mjs';

/** The phones run what a release made with these settings would be. */
const SETTINGS = '.env.example';
const folder = join(root, '.cache', 'phones');
const bundle = (system) => join(folder, `${system}.js`);

/**
 * A native build translates the bundle into the phones' own code at last. A compiler that only copies leaves it readable,
 * and everything before it as it is.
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

/** Makes the bundle for a system, unless the last one still holds. False while somebody's file is unfinished. */
export const makeBundle = (system) =>
  oneAtATime('phones', () => {
    const state = stateOfApp('phones/app.tsx', SETTINGS);
    if (hasStamp(`phones-${system}`, state) && existsSync(bundle(system))) return true;
    const made = join(folder, 'made.js');
    const target = ['--platform', system, '--bundle-output', made, '--assets-dest', join(folder, system)];
    const expo = [`--env-file=${SETTINGS}`, 'node_modules/expo/bin/cli'];
    const command = [...expo, 'export:embed', '--entry-file', 'phones/app.tsx', ...target];
    const environment = { ...offline, NODE_ENV: 'production', ...copyingCompiler() };
    if (!run(process.execPath, [...command, '--dev', 'false', '--bytecode'], environment)) return false;
    // In one step: somebody may be about to read the last one.
    renameSync(made, bundle(system));
    setStamp(`phones-${system}`, state);
    return true;
  });

export default async function makeBundles() {
  for (const system of ['android', 'ios']) {
    if (!(await makeBundle(system))) throw new Error(`The app could not be bundled for ${system}`);
  }
}
