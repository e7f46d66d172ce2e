import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.bcmap': 'application/octet-stream',
  '.pfb': 'application/octet-stream',
  '.ttf': 'font/ttf',
};

const PACKERS: Record<string, (content: Buffer) => Promise<Buffer>> = {
  br: promisify(brotliCompress),
  gzip: promisify(gzip),
};

/** A release never changes while it is served, so each file is read and packed once. */
const packed = new Map<string, Promise<Buffer | undefined>>();

/** Sends a file of the release, if the address names one. Pages are none: each answer needs a nonce of its own. */
export async function sendBuiltFile(dist: string, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const { pathname } = new URL(`http://page${request.url}`);
  const type = TYPES[extname(pathname)];
  if (!type) return false;

  const isText = /^(text|application\/(json|wasm)|image\/svg)/.test(type);
  const accepted = String(request.headers['accept-encoding'] ?? '').split(/[\s,;]+/);
  const encoding = isText ? Object.keys(PACKERS).find((name) => accepted.includes(name)) : undefined;
  const key = `${encoding} ${pathname}`;
  const content = packed.get(key) ?? read(join(dist, pathname), encoding);
  packed.set(key, content);

  const body = await content;
  if (!body) return false;
  response
    .writeHead(200, {
      'content-type': type,
      'content-length': body.length,
      ...(encoding && { 'content-encoding': encoding }),
      vary: 'accept-encoding',
      // The names of built files change with their content.
      'cache-control': pathname.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache',
    })
    .end(body);
  return true;
}

async function read(file: string, encoding?: string): Promise<Buffer | undefined> {
  const content = await readFile(file).catch(() => undefined);
  return content && encoding ? PACKERS[encoding]!(content) : content;
}
