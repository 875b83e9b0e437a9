import { cpSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vite'
import { missingFunctions } from '../packages/build/missingFunctions.ts'

const pdfPackage = dirname(fileURLToPath(import.meta.resolve('pdfjs-dist/package.json')))
const outDir = join(import.meta.dirname, 'dist/pages')

/** The pages of others that the apps frame: a viewer for files, an editor for mind maps, and simulations. */
export default defineConfig({
  root: join(import.meta.dirname, 'pages'),
  base: './',
  build: {
    outDir,
    emptyOutDir: true,
    // The apps frame them in the same old web views.
    target: 'chrome87',
    chunkSizeWarningLimit: 2000,
    rollupOptions: { input: ['file-reader', 'mindmap', 'simulation'].map((page) => join(import.meta.dirname, 'pages', page, 'index.html')) },
  },
  plugins: [missingFunctions(), {
    name: 'pdf-resources',
    // What a PDF may leave to its reader: character maps, the standard fonts and picture decoders.
    closeBundle() {
      for (const folder of ['cmaps', 'standard_fonts', 'wasm']) cpSync(join(pdfPackage, folder), join(outDir, 'pdf', folder), { recursive: true })
    },
  }],
})
