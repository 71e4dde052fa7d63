// Prints a line for each tenth of a build. The bundler's own progress bar appears only in terminals, and its total
// grows while the bundler finds more modules.
const { readdirSync } = require('node:fs');
const path = require('node:path');

const folders = ['src', 'contracts'].map((name) => path.join(__dirname, '..', name) + path.sep);
const isModule = (name) => /\.tsx?$/.test(name) && !/\.(test|d)\.tsx?$/.test(name);

/** Only modules with imports are counted. Roughly this share of all modules has some and belongs to the browser app. */
const SHARE_OF_BUILD = 0.6;

/** Wraps the bundler's resolver. The bundler calls it for the imports of a module once it has read that module. */
exports.tellProgress = (resolveRequest) => {
  const modules = folders.flatMap((folder) => readdirSync(folder, { recursive: true })).filter(isModule);
  const total = modules.length * SHARE_OF_BUILD;
  const read = new Set();
  let told = 0;
  return (context, ...request) => {
    const { originModulePath: name } = context;
    if (folders.some((folder) => name.startsWith(folder))) read.add(name);
    const share = Math.min(10, Math.floor((10 * read.size) / total)) * 10;
    if (share > told) console.log(`… ${share} %`);
    told = Math.max(told, share);
    return resolveRequest(context, ...request);
  };
};
