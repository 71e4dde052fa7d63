// Imports run one way through the folders, and no two files import each other in a circle.
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');

/** From the ground up. A file may import from its own floor and from those below. */
const floors = [
  ['contracts'],
  ['src/assets'],
  ['src/platform'],
  ['src/base'],
  ['src/i18n', 'src/design-system'],
  ['src/shared', 'src/forms'],
  ['src/config'],
  ['src/navigation/helpers'],
  ['src'], // the features
  ['src/navigation'],
  ['src/app'],
];

const floorOf = (file) => {
  let best = { length: -1, floor: -1 };
  for (const [floor, folders] of floors.entries()) {
    for (const folder of folders) {
      if (file.startsWith(`${folder}/`) && folder.length > best.length) best = { length: folder.length, floor };
    }
  }
  return best.floor;
};

const isCode = (name) => /\.(ts|tsx)$/.test(name) && !name.endsWith('.d.ts');
const isTest = (name) => /\.test\.tsx?$/.test(name) || name.includes('/testing/');

function filesBelow(folder) {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    return entry.isDirectory() ? filesBelow(path) : isCode(entry.name) ? [path] : [];
  });
}

const endings = ['', '.ts', '.tsx', '.web.ts', '.web.tsx', '/index.ts', '/index.tsx'];
function locate(from, target) {
  const base = target.startsWith('@/')
    ? join(root, 'src', target.slice(2))
    : target === '@contracts'
      ? join(root, 'contracts')
      : target.startsWith('@contracts/')
        ? join(root, 'contracts', target.slice(11))
        : target.startsWith('.')
          ? resolve(dirname(from), target)
          : undefined;
  if (!base) return undefined;
  const found = endings.map((ending) => base + ending).find((path) => existsSync(path) && statSync(path).isFile());
  return found && isCode(found) ? relative(root, found) : undefined;
}

const statement = /^(?:import|export)\s+(type\s)?(?:[^'";]*?\sfrom\s+)?['"]([^'"]+)['"]/gm;
const faults = [];
const graph = new Map();

for (const path of [...filesBelow(join(root, 'contracts')), ...filesBelow(join(root, 'src'))]) {
  const file = relative(root, path);
  if (isTest(file)) continue;
  const targets = [];
  for (const [whole, onlyTypes, target] of readFileSync(path, 'utf8').matchAll(statement)) {
    const found = locate(path, target);
    if (!found) continue;
    const [own, other] = [floorOf(file), floorOf(found)];
    if (other > own) faults.push(`${file} imports ${found}, which stands above it`);
    // An import of types alone is gone at run time and closes no circle.
    const valuesToo = !onlyTypes && !/^(?:import|export)\s*\{(?:\s*type\s[^,}]+,?)+\s*\}/.test(whole);
    if (valuesToo) targets.push(found);
  }
  graph.set(file, targets);
}

const done = new Set();
const open = [];
function walk(file) {
  if (done.has(file)) return;
  const start = open.indexOf(file);
  if (start >= 0) {
    faults.push(`circle: ${[...open.slice(start), file].join(' -> ')}`);
    return;
  }
  open.push(file);
  for (const target of graph.get(file) ?? []) walk(target);
  open.pop();
  done.add(file);
}
for (const file of graph.keys()) walk(file);

if (faults.length > 0) {
  console.error(faults.join('\n'));
  console.error(`\n${faults.length} imports against the order of the folders`);
  process.exit(1);
}
console.log(`imports: ${graph.size} files, one way, no circles`);
