import path from 'node:path';
import { transformWithOxc } from 'vite';
import { defineConfig, defineProject } from 'vitest/config';

const here = (folder: string) => path.resolve(import.meta.dirname, folder);

const ownFolders = [
  { find: /^@\//, replacement: `${here('src')}/` },
  { find: /^@contracts\//, replacement: `${here('contracts')}/` },
  { find: /^@contracts$/, replacement: here('contracts/index.ts') },
];

const unit = defineProject({
  plugins: [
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
      // Fonts never load in jsdom, and waiting for them outlives the test.
      name: 'fonts',
      enforce: 'pre',
      resolveId: (id) => (id === 'fontfaceobserver' ? '\0fontfaceobserver' : null),
      load: (id) =>
        id === '\0fontfaceobserver' ? 'export default class { load() { return Promise.resolve(); } }' : null,
    },
    {
      // Pictures and fonts are what Metro makes of them: here a source without content.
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
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  test: {
    name: 'unit',
    environment: 'jsdom',
    include: ['contracts/**/*.test.ts', 'src/**/*.test.{ts,tsx}', 'dev-backend/**/*.test.ts', 'scripts/**/*.test.ts'],
    setupFiles: ['scripts/test-setup.ts'],
    server: { deps: { inline: [/^(?!.*@js-joda).*$/] } },
    testTimeout: 15_000,
  },
});

/** Whole journeys through the built app in Chromium, each on a local backend of its own. */
const journeys = defineProject({
  resolve: { alias: ownFolders },
  // A warning for each package whose source maps lead nowhere helps nobody.
  logLevel: 'error',
  test: {
    name: 'journeys',
    environment: 'node',
    include: ['e2e/**/*.test.ts'],
    globalSetup: ['e2e/browser-server.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
});

export default defineConfig({ cacheDir: '.cache/vite', test: { projects: [unit, journeys], pool: 'threads' } });
