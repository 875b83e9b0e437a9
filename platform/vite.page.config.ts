import { join } from 'node:path'
import { defineConfig } from 'vite'

/** The hosts' script: one classic script that runs before anything else in a page. */
export default defineConfig({
  root: import.meta.dirname,
  build: {
    outDir: 'dist/page',
    lib: { entry: join(import.meta.dirname, 'hosts/page.ts'), formats: ['iife'], name: 'hostPage', fileName: () => 'page.js' },
  },
})
