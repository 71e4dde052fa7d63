import { existsSync } from 'node:fs';
import path from 'node:path';
import { transformWithOxc } from 'vite';
import { defineConfig, defineProject, mergeConfig } from 'vitest/config';

// Some tests depend on the time zone, so it is the same on every machine. The test processes inherit this variable.
process.env.TZ ??= 'UTC';

const here = (folder: string) => path.resolve(import.meta.dirname, folder);

const ownFolders = [
  { find: /^@\//, replacement: `${here('src')}/` },
  { find: /^@contracts\//, replacement: `${here('contracts')}/` },
  { find: /^@contracts$/, replacement: here('contracts/index.ts') },
];

/** Resolves an import of one of the project's own files to the file's current path. */
function fileOf(importer: string, target: string): string | undefined {
  const alias = ownFolders.find(({ find }) => find.test(target));
  const place = alias ? target.replace(alias.find, alias.replacement) : path.resolve(path.dirname(importer), target);
  return ['.web.tsx', '.web.ts', '.tsx', '.ts', '/index.ts', ''].map((end) => place + end).find((it) => existsSync(it));
}

/** Does for the tests what Metro does for the app, as far as they need it. */
const likeMetro = defineProject({
  // Hides the warnings about packages whose source maps are broken.
  logLevel: 'error',
  plugins: [
    {
      // Transformed modules are cached between runs. They contain the paths of the files that they import, so the cache
      // key contains these paths, too: a cached module is stale as soon as one of its imports has moved.
      name: 'kept-modules',
      configureVitest: ({ experimental_defineCacheKeyGenerator: defineKey }) =>
        defineKey(({ id, sourceCode }) =>
          id.includes('node_modules')
            ? undefined
            : [...sourceCode.matchAll(/(?:from |import ?\(?)'([@.][^']*)'/g)]
                .map(([, it = '']) => fileOf(id, it))
                .join(),
        ),
    },
    {
      name: 'jsx-in-js',
      enforce: 'pre',
      async transform(code, id) {
        const file = id.split('?')[0] ?? id;
        return file.includes('node_modules') && file.endsWith('.js') && /<[A-Za-z]/.test(code) && /react/.test(code)
          ? transformWithOxc(code, file, { lang: 'jsx' })
          : null;
      },
    },
    {
      // Fonts never load in the test page, and the observer would still wait for them after the test has ended.
      name: 'fonts',
      enforce: 'pre',
      resolveId: (id) => (id === 'fontfaceobserver' ? '\0fontfaceobserver' : null),
      load: (id) =>
        id === '\0fontfaceobserver' ? 'export default class { load() { return Promise.resolve(); } }' : null,
    },
    {
      // Metro turns pictures and fonts into image sources. Here the sources have no content.
      name: 'assets',
      enforce: 'pre',
      resolveId: (id) => (/\.(png|jpe?g|gif|ttf|otf)$/.test(id) ? `\0asset:${path.basename(id)}.js` : null),
      load: (id) =>
        id.startsWith('\0asset:')
          ? `export default { uri: ${JSON.stringify(id.slice(7, -3))}, width: 100, height: 100 };`
          : null,
    },
  ],
  resolve: {
    mainFields: ['module', 'main'],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'],
    alias: [
      ...ownFolders,
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^@js-joda\/core$/, replacement: here('node_modules/@js-joda/core/dist/js-joda.js') },
    ],
  },
  test: {
    setupFiles: ['src/testing/set-up.ts'],
    server: { deps: { inline: [/^(?!.*@js-joda).*$/] } },
    testTimeout: 120_000,
    hookTimeout: 120_000,
  },
});

/** Creates a new object for each project, because Vitest empties the one that it is given. */
const define = () => ({ __DEV__: 'true', 'process.env.EXPO_OS': '"web"' });

const app = mergeConfig(likeMetro, {
  define: define(),
  test: { name: 'app', environment: 'happy-dom', include: ['src/**/*.test.{ts,tsx}'] },
});

/** These tests run without a DOM: creating one takes longer than most of them. */
const contractsAndBackend = mergeConfig(likeMetro, {
  define: define(),
  test: {
    name: 'contracts and backend',
    environment: 'node',
    include: ['contracts/**/*.test.ts', 'dev-backend/**/*.test.ts', 'scripts/**/*.test.ts'],
  },
});

const keptModules = { fsModuleCache: true, fsModuleCachePath: here('.cache/vitest') };
/** The global setup of the journeys runs in the test runner itself, which can't start with cached modules. */
const newModules = { fsModuleCache: false };

/** On a busy machine, it may take a while until the app shows what a journey expects. */
const expect = { poll: { timeout: 30_000 } };

/** Whole journeys through the built app in Chromium, each with a local backend of its own. */
const journeys = defineProject({
  resolve: { alias: ownFolders },
  logLevel: 'error',
  test: {
    name: 'journeys',
    environment: 'node',
    experimental: newModules,
    include: ['e2e/**/*.test.ts'],
    globalSetup: ['e2e/browser-server.ts'],
    testTimeout: 180_000,
    hookTimeout: 60_000,
    // One retry on CI, so that a busy machine doesn't fail a good change.
    retry: process.env.CI ? 1 : 0,
    expect,
  },
});

/** Journeys through the app's real Android and iOS bundles. Only native modules and views are replaced. */
const phones = defineProject({
  resolve: { alias: ownFolders },
  logLevel: 'error',
  test: {
    name: 'journeys on phones',
    environment: 'node',
    experimental: newModules,
    include: ['phones/**/*.test.ts'],
    globalSetup: ['phones/bundles.mjs'],
    testTimeout: 120_000,
    retry: process.env.CI ? 1 : 0,
    expect,
  },
});

export default defineConfig({
  cacheDir: '.cache/vite',
  test: {
    projects: [app, contractsAndBackend, journeys, phones],
    silent: 'passed-only',
    experimental: keptModules,
  },
});
