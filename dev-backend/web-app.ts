import { existsSync, readFileSync, statSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import { type Context, Hono } from 'hono';
import { proxy } from 'hono/proxy';
import { escaped } from './html';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
};

/**
 * A page that shows the app in a frame of a phone's size. A style alone can't do that on a wide screen, because the app
 * measures the window when it loads.
 */
const phone = (address: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Kindora</title>
<style>
  html, body { margin: 0; height: 100%; background: #e2ecfd; overscroll-behavior: none; }
  body { display: flex; align-items: center; justify-content: center; }
  iframe { border: 0; width: 390px; height: min(844px, 100vh); background: #fff; box-shadow: 0 8px 40px #4b539f40; border-radius: 28px; }
  @media (max-width: 480px) { iframe { width: 100%; height: 100%; border-radius: 0; } }
</style>
</head>
<body><iframe title="Kindora" src="${address}" allow="geolocation; camera; clipboard-write"></iframe></body>
</html>`;

/** All of the app's own addresses ("/", "/link/…") lead to the same page. */
const isPage = (path: string) => path === '/' || path.startsWith('/link/');

/** Returns the page with the frame when a user opens the app's address. Undefined for the frame's own request. */
function phoneFor(context: Context): Response | undefined {
  const { pathname, searchParams } = new URL(context.req.url);
  if (!isPage(pathname) || searchParams.has('phone') || context.req.header('sec-fetch-dest') !== 'document') return;
  searchParams.set('phone', '');
  return context.html(phone(escaped(`${pathname}?${searchParams}`)));
}

export const builtApp = (folder: string) =>
  new Hono().get('*', (context) => {
    const path = normalize(decodeURIComponent(context.req.path));
    const file = join(folder, path);
    if (file.startsWith(folder) && existsSync(file) && statSync(file).isFile()) {
      const type = types[extname(file)] ?? 'application/octet-stream';
      // The names of all built files but the page contain a hash of their content, so browsers may cache them forever.
      const lasting = path.startsWith('/_expo/') || path.startsWith('/assets/');
      const caching = lasting ? 'public, max-age=31536000, immutable' : 'no-cache';
      const headers = { 'content-type': type, 'cache-control': caching };
      const compressed = `${file}.gz`;
      return context.req.header('accept-encoding')?.includes('gzip') && existsSync(compressed)
        ? context.body(readFileSync(compressed), 200, { ...headers, 'content-encoding': 'gzip' })
        : context.body(readFileSync(file), 200, headers);
    }
    if (!isPage(path)) return context.notFound();
    return phoneFor(context) ?? context.html(readFileSync(join(folder, 'index.html'), 'utf8'));
  });

export const appFromBundler = (port: number) =>
  new Hono().all('*', async (context) => {
    const framed = phoneFor(context);
    if (framed) return framed;
    const { pathname, search } = new URL(context.req.url);
    const path = isPage(pathname) ? '/' : pathname + search;
    const answer = await proxy(`http://localhost:${port}${path}`, { ...context.req, headers: context.req.header() });
    // The bundler answers unknown paths with the app's page. Those are 404 errors here.
    const isAppPage = answer.headers.get('content-type')?.startsWith('text/html');
    return isAppPage && !isPage(pathname) ? context.notFound() : answer;
  });
