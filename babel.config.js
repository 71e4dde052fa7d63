module.exports = (api) => {
  api.cache(true);
  // Every module, also one that is imported as a default, runs when it is first used: the start waits for no other page's.
  const imports = { disableImportExportTransform: false, lazyImports: () => true };
  return { presets: [['babel-preset-expo', imports]] };
};
