import compress from '@fastify/compress';
import fileServer from '@fastify/static';
import { FastifyInstance } from 'fastify';

/** The build names a file after its content, as in "main-5INURTSO.js", so such a file never changes. */
const HASHED = /-[A-Z0-9]{8}\.\w+$/;

/** Serves the built client, compressed. A browser asks each time only for the files without a hash. */
export async function clientFiles(server: FastifyInstance, { root }: { root: string }) {
  await server.register(compress);
  await server.register(fileServer, {
    root,
    cacheControl: false,
    setHeaders: (response, path) =>
      response.setHeader(
        'cache-control',
        HASHED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      ),
  });
}
