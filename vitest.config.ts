import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    projects: [
      'apps/*/vite.config.ts',
      {
        test: {
          name: 'packages',
          include: ['packages/*/**/*.test.ts'],
          environment: 'happy-dom',
        },
      },
      {
        test: {
          name: 'platform',
          include: ['platform/**/*.test.ts'],
          environment: 'node',
        },
      },
    ],
  },
})
