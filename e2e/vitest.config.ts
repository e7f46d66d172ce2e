import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  root: resolve(import.meta.dirname, '..'),
  test: {
    include: ['e2e/*.journey.ts'],
    globalSetup: ['e2e/serve.ts'],
    reporters: ['verbose'],
    // Each step has a limit of its own. The look for barriers opens fifty places, on a busy machine too.
    testTimeout: 180_000,
    // Workers and connections of several tabs begin in any order, for which a few journeys don't wait yet. Whoever fails twice has a fault.
    retry: 1,
    expect: { poll: { timeout: 20_000 } },
    maxWorkers: '50%',
  },
});
