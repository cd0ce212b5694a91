import { defineConfig } from 'vitest/config';

/** What the tests of client and server share. `ng test` reads this file by its name. */
export default defineConfig({
  test: {
    globals: true,
    // Each file of tests has a server, a session and settings of its own.
    isolate: true,
    globalSetup: ['server/testing/global-setup.ts'],
    setupFiles: ['server/testing/fail-on-error.ts'],
    // Drawing the first screen of a file takes seconds on a busy machine.
    testTimeout: 30_000,
    // Since version 25, Node has a localStorage of its own, which hides that of the tested window.
    execArgv: process.allowedNodeEnvironmentFlags.has('--experimental-webstorage')
      ? ['--no-experimental-webstorage']
      : [],
  },
});
