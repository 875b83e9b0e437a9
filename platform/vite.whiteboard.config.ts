import { join } from 'node:path'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vite'

/** The page that shows the whiteboards with their hosts. */
export default defineConfig({
  root: join(import.meta.dirname, 'whiteboard'),
  plugins: [vue()],
  build: { outDir: '../dist/whiteboard', emptyOutDir: true },
})
