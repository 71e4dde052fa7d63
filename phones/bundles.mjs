// Before the journeys on phones: makes the app's bundles for both systems, unless the last ones still hold.
import { chmodSync, existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { hasStamp, offline, oneAtATime, root, run, setStamp, stateOfApp } from '../scripts/project.mjs';

const folder = join(root, '.cache', 'phones');
const bundle = (system) => join(folder, `${system}.js`);

/**
 * A native build translates the bundle into the phones' own code at last. A compiler that only copies leaves it readable,
 * and everything before it as it is: what the bundler keeps serves this build, `npm run bundle:…` and native builds alike.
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

export default function makeBundles() {
  oneAtATime('phones', () => {
    const state = stateOfApp('phones/app.tsx', 'phones/settings.ts', 'phones/address.ts');
    const systems = ['android', 'ios'];
    if (hasStamp('phones.state', state) && systems.every((system) => existsSync(bundle(system)))) return;
    const environment = { ...offline, NODE_ENV: 'production', ...copyingCompiler() };
    for (const system of systems) {
      const options = ['--platform', system, '--dev', 'false', '--bytecode', '--bundle-output', bundle(system)];
      const command = ['node_modules/expo/bin/cli', 'export:embed', '--entry-file', 'phones/app.tsx', ...options];
      if (!run(process.execPath, command, environment)) throw new Error(`The app could not be bundled for ${system}`);
    }
    setStamp('phones.state', state);
  });
}
