// A line for each tenth of a build. The bundler's own bar shows in terminals alone, and it measures by what it has found.
const { readdirSync } = require('node:fs');
const path = require('node:path');

const folders = ['src', 'contracts'].map((name) => path.join(__dirname, '..', name) + path.sep);
const isModule = (name) => /\.tsx?$/.test(name) && !/\.(test|d)\.tsx?$/.test(name);

/** Wraps the resolver, which is asked for the imports of each module once that has been read. */
exports.tellProgress = (resolveRequest) => {
  const total = folders.flatMap((folder) => readdirSync(folder, { recursive: true })).filter(isModule).length;
  const read = new Set();
  let told = 0;
  return (context, ...request) => {
    const { originModulePath: name } = context;
    if (folders.some((folder) => name.startsWith(folder))) read.add(name);
    const share = Math.floor((10 * read.size) / total) * 10;
    if (share > told) console.log(`… ${share} %`);
    told = Math.max(told, share);
    return resolveRequest(context, ...request);
  };
};
