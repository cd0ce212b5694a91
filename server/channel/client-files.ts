import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import fileServer from '@fastify/static';
import { FastifyInstance } from 'fastify';
import { SystemParam } from '@app/core/entity/system-param';

/**
 * The build names a file after its content, as in "chunk-D1BbS4-G.js", so such a file never changes. The first
 * script can: it gets its name before its parts are joined, which another version of the build's tools may do
 * in another way.
 */
const HASHED = /(?<!\bmain)-[\w-]{8}\.(js|css)$/;
const cachingOf = (name: string) =>
  HASHED.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache';

/** What a page of the app may load, and that no other page may frame it or learn its address. */
function protection() {
  const servers = Object.values(SystemParam).filter((value) => /^(https?|wss?):/.test(`${value}`));
  const origins = servers.map((address) => new URL(String(address)).origin);
  return {
    'content-security-policy': [
      // A photo that was just taken or chosen is read from a blob.
      `default-src 'self' blob: ${origins.join(' ')}`,
      // sql.js is WebAssembly.
      "script-src 'self' 'wasm-unsafe-eval'",
      "style-src 'self' 'unsafe-inline'",
      // The central server may keep its pictures anywhere.
      'img-src * data: blob:',
      "base-uri 'self'",
      "frame-ancestors 'none'",
    ].join('; '),
    'referrer-policy': 'no-referrer',
    'x-content-type-options': 'nosniff',
  };
}

/** Serves the built client, compressed. A browser asks each time only for the files that may change. */
export async function clientFiles(server: FastifyInstance, { root }: { root: string }) {
  const headers = protection();
  server.addHook('onRequest', async (_, reply) => void reply.headers(headers));
  await server.register(fileServer, {
    root,
    cacheControl: false,
    setHeaders: (response, path) => response.setHeader('cache-control', cachingOf(path)),
  });

  // A screen takes dozens of small scripts. Reading and compressing each anew would delay it.
  const gzipped = new Map<string, { bytes: Buffer; etag: string }>();
  server.get<{ Params: { name: string } }>(
    '/:name(^\\w+-[\\w-]{8}\\.(js|css)$)',
    (request, reply) => {
      const { name } = request.params;
      const file = join(root, name);
      if (!request.headers['accept-encoding']?.includes('gzip') || !existsSync(file)) {
        return reply.sendFile(name);
      }
      if (!gzipped.has(name)) gzipped.set(name, gzip(file));
      const { bytes, etag } = gzipped.get(name)!;
      const isKnown = request.headers['if-none-match'] === etag;
      return reply
        .code(isKnown ? 304 : 200)
        .type(`text/${name.endsWith('.css') ? 'css' : 'javascript'}; charset=utf-8`)
        .headers({
          'content-encoding': 'gzip',
          vary: 'accept-encoding',
          'cache-control': cachingOf(name),
          etag,
        })
        .send(isKnown ? undefined : bytes);
    },
  );
}

function gzip(file: string) {
  const bytes = gzipSync(readFileSync(file));
  return { bytes, etag: `"${createHash('sha256').update(bytes).digest('base64url')}"` };
}
