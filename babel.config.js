module.exports = (api) => {
  api.cache(true);
  // Runs each module when it is first used, default imports too. So the start doesn't run every page's code.
  const imports = { disableImportExportTransform: false, lazyImports: () => true };
  return { presets: [['babel-preset-expo', imports]] };
};
