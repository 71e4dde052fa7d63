// Checks the imports: they follow the order of the folders and form no circles, and no two features import each other.
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');

/** The rows of the README's table, from the ground up. A file may import from its own row and from those before it. */
const rows = [
  ['contract', 'contracts'],
  ['pictures', 'src/assets'],
  ['device', 'src/platform'],
  ['base', 'src/base'],
  ['interface', 'src/design-system', 'src/i18n'],
  ['shared means', 'src/shared', 'src/forms'],
  ['configuration', 'src/config'],
  ["screens' means", 'src/navigation/helpers'],
  ['features', 'src'],
  ['navigators', 'src/navigation'],
  ['app', 'src/app'],
];

/**
 * Pairs of features that have to import each other, with the reason: ['benefits', 'inbox', 'why neither can hand its
 * part in through src/app/connections.tsx, nor leave it to src/shared'].
 */
const forcedPairs = [];

/**
 * Whether a file must not load the interface, not even through its imports. Such files only send requests. Tests and
 * the app's start use them, and would otherwise have to wait for the interface.
 */
const isLogicAlone = (file) => /^src\/.*-client\.ts$/.test(file) || file === 'src/auth/async-auth.ts';
const interfaceFolder = 'src/design-system/';

/** Outside the design system, files may import only its index, and its fonts, which load before any component. */
const isBesideIndex = (file, found) =>
  found.startsWith(interfaceFolder) &&
  !file.startsWith(interfaceFolder) &&
  ![`${interfaceFolder}index.ts`, `${interfaceFolder}fonts.ts`].includes(found);

/** These indexes add whole folders to the app's bundle: long tables, and operations that only other clients call. */
const isWholeFamily = (file, found) =>
  file.startsWith('src/') &&
  file !== 'src/codes/tables.ts' &&
  ['contracts/codes/index.ts', 'contracts/person-data/index.ts'].includes(found);

const rowOf = (file) => {
  let best = { length: -1, row: -1 };
  for (const [row, [, ...folders]] of rows.entries()) {
    for (const folder of folders) {
      if (file.startsWith(`${folder}/`) && folder.length > best.length) best = { length: folder.length, row };
    }
  }
  return best.row;
};
const nameOfRow = (file) => rows[rowOf(file)]?.[0];

const featureOf = (file) => (nameOfRow(file) === 'features' ? file.split('/')[1] : undefined);

const isCode = (name) => /\.(ts|tsx)$/.test(name) && !name.endsWith('.d.ts');
const isTest = (name) => /\.test\.tsx?$/.test(name) || name.includes('/testing/');

const endings = ['', '.ts', '.tsx', '.web.ts', '.web.tsx', '/index.ts', '/index.tsx'];
function locate(from, target) {
  const isPackage = !/^(\.|@\/|@contracts\b)/.test(target);
  if (isPackage) return undefined;
  const base = target.startsWith('.')
    ? resolve(dirname(from), target)
    : join(root, target.replace('@/', 'src/').replace('@contracts', 'contracts'));
  const found = endings.map((ending) => base + ending).find((path) => existsSync(path) && statSync(path).isFile());
  return found && isCode(found) ? relative(root, found) : undefined;
}

const statement = /^(?:import|export)\s+(type\s)?(?:[^'";]*?\sfrom\s+)?['"]([^'"]+)['"]/gm;
const faults = [];
const graph = new Map();
/** Keys have the form "importing feature,imported feature". The value is one such import, for the error message. */
const featureImports = new Map();

const files = ['contracts', 'src'].flatMap((folder) =>
  readdirSync(join(root, folder), { recursive: true }).map((name) => join(folder, name)),
);
for (const file of files.filter((it) => isCode(it) && !isTest(it))) {
  const path = join(root, file);
  const targets = [];
  for (const [whole, onlyTypes, target] of readFileSync(path, 'utf8').matchAll(statement)) {
    const found = locate(path, target);
    if (!found) continue;
    if (rowOf(found) > rowOf(file)) {
      faults.push(`${file} (${nameOfRow(file)}) imports ${found} (${nameOfRow(found)}), which stands above it`);
    }
    if (isTest(found)) faults.push(`${file} imports ${found}, which is for tests only`);
    if (isBesideIndex(file, found)) faults.push(`${file} imports ${found}, not the design system's index`);
    if (!onlyTypes && isWholeFamily(file, found)) faults.push(`${file} imports ${found}, not the file that it needs`);
    const [feature, otherFeature] = [featureOf(file), featureOf(found)];
    if (feature && otherFeature && feature !== otherFeature) {
      featureImports.set(`${feature},${otherFeature}`, `${file} -> ${found}`);
    }
    // Type-only imports don't exist at run time, so they can't form a circle.
    const valuesToo = !onlyTypes && !/^(?:import|export)\s*\{(?:\s*type\s[^,}]+,?)+\s*\}/.test(whole);
    if (valuesToo) targets.push(found);
  }
  graph.set(file, targets);
}

const done = new Set();
const open = [];
/** Searches for circles, depth first. No file may appear twice in `open`, the current chain of imports. */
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

const isForced = (one, other) => forcedPairs.some((pair) => pair.includes(one) && pair.includes(other));
for (const [pair, there] of featureImports) {
  const [one, other] = pair.split(',');
  const back = featureImports.get(`${other},${one}`);
  if (one < other && back && !isForced(one, other)) {
    faults.push(`the features ${one} and ${other} import each other: ${there}, ${back}`);
  }
}
for (const [one, other] of forcedPairs) {
  const isMutual = featureImports.has(`${one},${other}`) && featureImports.has(`${other},${one}`);
  if (!isMutual) faults.push(`${one} and ${other} no longer import each other: take them off the list of forced pairs`);
}

/** The shortest chain of imports from the file to the interface. */
function wayToInterface(start) {
  const ways = [[start]];
  const seen = new Set([start]);
  for (const way of ways) {
    const file = way.at(-1);
    if (file.startsWith(interfaceFolder)) return way;
    for (const target of graph.get(file) ?? []) {
      if (!seen.has(target)) ways.push([...way, target]);
      seen.add(target);
    }
  }
  return undefined;
}
for (const file of graph.keys()) {
  const way = isLogicAlone(file) && wayToInterface(file);
  if (way) faults.push(`logic loads the interface: ${way.join(' -> ')}`);
}

if (faults.length > 0) {
  console.error(faults.join('\n'));
  console.error(`\n${faults.length} imports against the order of the folders`);
  process.exit(1);
}
console.log(`imports: ${graph.size} files, one way, no circles`);
