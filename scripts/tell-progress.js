// A line for each tenth of a build. The bundler's own bar shows in terminals alone, and it measures by what it has found.
const { readdirSync } = require('node:fs');
const path = require('node:path');

const folders = ['src', 'contracts'].map((name) => path.join(__dirname, '..', name) + path.sep);
const isModule = (name) => /\.tsx?$/.test(name) && !/\.(test|d)\.tsx?$/.test(name);

/** Roughly so many of the modules import others and belong to the app in the browser; only those are counted. */
const SHARE_OF_BUILD = 0.6;

/** Wraps the resolver, which is asked for the imports of each module once that has been read. */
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
