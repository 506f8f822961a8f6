/*
 * Answers a browser's requests for the client, in one of two ways behind the same interface.
 * `builtPage` reads a file of the finished build for each request, while `livePage` lets Vite
 * serve the sources. Whoever uses a `Page` calls `show` for each request and `close` at the end.
 */
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

export interface Page {
  show(request: IncomingMessage, response: ServerResponse): void;
  close(): Promise<void>;
}

const ROOT = fileURLToPath(new URL('..', import.meta.url));

const TYPES: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** Files whose names contain a digest, and can therefore be cached. */
const DIGEST = /^\/assets\/[^/]+-[\w-]{8}\.\w+$/;
/**
 * The images, sounds, films and fonts left out here are mostly compressed by their own formats.
 */
const COMPRESSIBLE = new Set(['.css', '.html', '.js', '.json', '.svg', '.txt']);

/** Built client. */
export const builtPage: Page = {
  async show(request, response) {
    const { pathname } = new URL(request.url ?? '', 'http://localhost');
    const path = pathname.endsWith('/') ? `${pathname}index.html` : pathname;
    const ending = extname(path);
    const isShort =
      COMPRESSIBLE.has(ending) && /\bgzip\b/.test(String(request.headers['accept-encoding']));
    try {
      const file = await readFile(join(ROOT, 'dist', normalize(decodeURIComponent(path))));
      const body = isShort ? await promisify(gzip)(file) : file;
      // A name with a digest changes with its content, so such a file may be kept for a year;
      // others are checked again at each use, which lets a new build take effect.
      response
        .writeHead(200, {
          'Content-Type': TYPES[ending] ?? 'application/octet-stream',
          'Cache-Control': DIGEST.test(path) ? 'max-age=31536000, immutable' : 'no-cache',
          ...(isShort && { 'Content-Encoding': 'gzip' }),
        })
        .end(body);
    } catch {
      // Also reached when the path cannot be decoded.
      response.writeHead(404).end();
    }
  },
  async close() {},
};

/** Client from its sources, which reloads after each change. */
export async function livePage(server: Server): Promise<Page> {
  // Imported only here, so that serving the built client does not load Vite.
  const { createServer } = await import('vite');
  // Vite opens no web server of its own: it works within the given one, also for its reload
  // messages.
  const vite = await createServer({
    root: ROOT,
    server: { middlewareMode: true, hmr: { server } },
  });
  return { show: vite.middlewares, close: () => vite.close() };
}
