import { fileURLToPath } from 'node:url';
import { mergeConfig } from 'vitest/config';
import base from './vitest-base.config';

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The tests of the server and the scripts, which run in plain Node. */
export default mergeConfig(base, {
  resolve: {
    alias: {
      '@app': folder('src/app'),
      '@screens': folder('src/screens'),
      '@server': folder('server'),
    },
  },
  test: { include: ['server/**/*.spec.ts', 'scripts/*.spec.ts'] },
});
