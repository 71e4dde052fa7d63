/*
 * Bundles a demo screen for the browser and serves it together with the development backend from
 * one port. The bundle is built once, in memory, so a changed demo needs a restart. The server
 * answers the page and its script itself and passes other requests to the backend.
 */
import { build } from 'esbuild';
import { serve } from '@hono/node-server';
import { createBackend } from '/work/main/dev-backend/backend.ts';
const root = '/work/main';
const r = await build({ stdin: { contents: (await import('node:fs')).readFileSync('/tmp/mapwork/demo.tsx','utf8'), resolveDir: root, loader: 'tsx', sourcefile: root+'/demo.tsx' }, bundle: true, write: false, format: 'iife', jsx: 'automatic', tsconfig: root+'/tsconfig.json',
  resolveExtensions: ['.web.tsx','.web.ts','.web.js','.tsx','.ts','.jsx','.js','.mjs','.json'], mainFields: ['browser','module','main'], alias: { 'react-native': 'react-native-web' },
  loader: { '.png': 'dataurl', '.ttf': 'dataurl', '.js': 'jsx' }, define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"', 'process.env.NODE_ENV': '"development"', global: 'window', 'process.env.EXPO_PUBLIC_ENVIRONMENT': '""' }, logLevel: 'error',
  plugins: [{ name: 'png3x', setup(b) { b.onResolve({ filter: /\.png$/ }, async (a) => { if (a.pluginData) return; const p = a.path.startsWith('@/') ? root+'/src/'+a.path.slice(2) : (await import('node:path')).resolve(a.resolveDir, a.path); const f = p.replace(/\.png$/, '@3x.png'); return { path: (await import('node:fs')).existsSync(f) ? f : p, namespace: 'file' }; }); } }] });
const js = r.outputFiles[0]!.text;
const { app } = createBackend();
serve({ port: 3977, fetch: (req) => { const u = new URL(req.url); if (u.pathname === '/demo') return new Response('<!doctype html><meta name=viewport content="width=device-width"><style>html,body,#root{height:100%;margin:0}#root{display:flex;flex-direction:column}</style><div id=root></div><script src=/demo.js></script>', { headers: { 'content-type': 'text/html' } }); if (u.pathname === '/demo.js') return new Response(js, { headers: { 'content-type': 'text/javascript' } }); return app.fetch(req); } }, () => console.log('up'));
