import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    root: import.meta.dirname,
    include: ['*.test.ts'],
    globalSetup: 'support/startPlatform.ts',
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // A busy machine may need more than the second that is usual.
    expect: { poll: { timeout: 25_000 } },
    // Each worker runs a browser of its own, which needs a core.
    maxWorkers: Math.min(4, availableParallelism()),
  },
})
