// Serves the app and everything it talks to on one port:
// tsx dev-backend/main.ts [--port N] [--app FOLDER | --bundler PORT]
import { createServer, type IncomingMessage, type Server } from 'node:http';
import { connect, type Socket } from 'node:net';
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { serve } from '@hono/node-server';
import { createBackend } from './backend';

const { values } = parseArgs({
  options: { port: { type: 'string' }, app: { type: 'string' }, bundler: { type: 'string' } },
});
const wanted = Number(values.port ?? process.env.PORT ?? 3008);
const bundlerPort = values.bundler ? Number(values.bundler) : undefined;

const isFree = (port: number) =>
  new Promise<boolean>((tell) => {
    const probe = createServer();
    probe.once('error', () => tell(false));
    probe.listen(port, () => probe.close(() => tell(true)));
  });

/** Fast refresh talks through a web socket, which goes on to the bundler as it is. */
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

async function main() {
  let port = wanted;
  while (!(await isFree(port))) port += 1;
  if (port !== wanted) console.log(`Port ${wanted} is taken, using ${port}.`);

  const backend = createBackend(bundlerPort ? { bundlerPort } : { appFolder: resolve(values.app ?? 'dist/web') });
  const server = serve({ fetch: backend.fetch, port }, () => {
    console.log(`Kindora runs at http://localhost:${port}`);
    process.send?.({ port });
  });
  if (bundlerPort) passSockets(server as Server, bundlerPort);
}

void main();
