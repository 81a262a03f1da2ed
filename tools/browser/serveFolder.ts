/*
 * Serves the files of one folder over HTTP on the local machine. The promise resolves once the
 * server listens, and whoever called has to close it.
 */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
};

/** Serves a folder as any static file server does; answers its address. */
export function serveFolder(folder: string, port = 0): Promise<{ url: string; close: () => void }> {
  const server = createServer((request, response) => {
    // The base is only there because a request names just a path. The query is dropped here, so
    // “/?route=Example” gets index.html like “/” does.
    const { pathname } = new URL(request.url ?? '/', 'http://localhost');
    const file = path.join(folder, path.normalize(decodeURIComponent(pathname === '/' ? '/index.html' : pathname)));
    if (!file.startsWith(folder) || !existsSync(file) || !statSync(file).isFile()) {
      response.writeHead(404).end();
      return;
    }
    response.writeHead(200, { 'Content-Type': TYPES[path.extname(file)] ?? 'application/octet-stream' });
    createReadStream(file).pipe(response);
  });
  return new Promise((resolve) => {
    // With port 0 the system picks a free one, which is known only when the server listens.
    server.listen(port, () => {
      const address = server.address() as AddressInfo;
      resolve({ url: `http://localhost:${address.port}`, close: () => server.close() });
    });
  });
}
