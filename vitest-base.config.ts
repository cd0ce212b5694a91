import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // Each file of tests has a server, a session and settings of its own.
    isolate: true,
    // The first test that opens a screen waits for the server and its demo companies.
    testTimeout: 30_000,
  },
});
