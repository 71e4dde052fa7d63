// Serves the app and everything it talks to on one port:
// tsx dev-backend/main.ts [--port N] [--app FOLDER | --bundler PORT]
import { watch } from 'node:fs';
import type { IncomingMessage, Server } from 'node:http';
import { connect, type Socket } from 'node:net';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { createAdaptorServer } from '@hono/node-server';
import type { Backend } from './backend';

const { values } = parseArgs({
  options: { port: { type: 'string' }, app: { type: 'string' }, bundler: { type: 'string' } },
});
const wanted = Number(values.port ?? process.env.PORT ?? 3008);
const bundlerPort = values.bundler ? Number(values.bundler) : undefined;

/** Creates a backend from the current code. People who were logged in to the last backend stay logged in. */
function load(last?: Backend): Backend {
  for (const file of Object.keys(require.cache)) {
    if (!file.includes('node_modules')) delete require.cache[file];
  }
  const { createBackend }: typeof import('./backend') = require('./backend');
  const backend = createBackend(bundlerPort ? { bundlerPort } : { appFolder: resolve(values.app ?? 'dist/web') });
  if (last) backend.state.sessions.takeOver(last.state.sessions);
  return backend;
}

/** Watches for changed sources. Debounced, because editors may save several files at once. */
function onChange(folders: readonly string[], callback: () => void) {
  let timer: NodeJS.Timeout | undefined;
  for (const folder of folders) {
    watch(join(__dirname, '..', folder), { recursive: true }, (_event, file) => {
      if (!file?.endsWith('.ts') || file.endsWith('.test.ts')) return;
      clearTimeout(timer);
      timer = setTimeout(callback, 300);
    });
  }
}

/** Listens on the given port, or on the next free one. Resolves to the port that was used. */
const listen = (server: Server, port: number) =>
  new Promise<number>((tell, fail) => {
    const tryNext = (error: NodeJS.ErrnoException) =>
      error.code === 'EADDRINUSE' ? tell(listen(server, port + 1)) : fail(error);
    server.once('error', tryNext);
    server.listen(port, () => {
      server.off('error', tryNext);
      tell(port);
    });
  });

/** Forwards web sockets to the bundler, because fast refresh uses one. */
function passSockets(server: Server, port: number) {
  server.on('upgrade', (request: IncomingMessage, socket: Socket, head: Buffer) => {
    const bundler = connect(port, 'localhost', () => {
      const headers = request.rawHeaders.map((text, at) => (at % 2 ? `${text}\r\n` : `${text}: `)).join('');
      bundler.write(`${request.method} ${request.url} HTTP/1.1\r\n${headers}\r\n`);
      bundler.write(head);
      socket.pipe(bundler).pipe(socket);
    });
    bundler.on('error', () => socket.destroy());
    socket.on('error', () => bundler.destroy());
  });
}

async function untilAnswered(address: string) {
  while (!(await fetch(address).catch(() => undefined))?.ok) await new Promise((next) => setTimeout(next, 200));
}

async function main() {
  let backend = load();
  const server = createAdaptorServer({ fetch: (...request) => backend.fetch(...request) }) as Server;
  const port = await listen(server, wanted);
  if (port !== wanted) console.log(`Port ${wanted} is taken, using ${port}.`);

  onChange(['dev-backend', 'contracts'], () => {
    try {
      backend = load(backend);
      // Open pages still listen to the last backend for push messages. They reconnect to the new one.
      server.closeAllConnections();
      console.log('The local backend has restarted.');
    } catch (error) {
      console.error('The local backend keeps running with its old code, because the new code fails:', error);
    }
  });

  if (bundlerPort) {
    passSockets(server, bundlerPort);
    await untilAnswered(`http://localhost:${bundlerPort}/status`);
  }
  console.log(`Kindora runs at http://localhost:${port}`);
  process.send?.({ port });
}

void main();
