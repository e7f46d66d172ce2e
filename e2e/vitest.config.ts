import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  root: resolve(import.meta.dirname, '..'),
  test: {
    include: ['e2e/*.journey.ts'],
    globalSetup: ['e2e/serve.ts'],
    reporters: ['verbose'],
    // Each step has a limit of its own. The look for barriers opens fifty places, on a busy machine too.
    testTimeout: 600_000,
    expect: { poll: { timeout: 60_000 } },
    maxWorkers: '50%',
  },
});
