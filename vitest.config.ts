import { fileURLToPath } from 'node:url';
import { mergeConfig } from 'vitest/config';
import base from './vitest-base.config';

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The server's tests, which run in plain Node. */
export default mergeConfig(base, {
  resolve: { alias: { '@app': folder('src/app'), '@server': folder('server') } },
  test: { include: ['server/**/*.spec.ts'] },
});
