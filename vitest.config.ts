/*
 * Sorts the tests by place: each app brings its own config, packages get Vue compilation and a
 * simulated DOM, and the platform runs in plain Node.
 */
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    projects: [
      'apps/*/vite.config.ts',
      {
        plugins: [vue()],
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
