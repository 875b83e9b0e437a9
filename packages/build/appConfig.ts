import { existsSync } from 'node:fs'
import { join } from 'node:path'
import vue from '@vitejs/plugin-vue'
import elementPlus from 'unplugin-element-plus/vite'
import { loadEnv } from 'vite'
import { defineConfig, mergeConfig, type ViteUserConfig } from 'vitest/config'
import { eagerFunctions } from './eagerFunctions.ts'
import { importAgain } from './importAgain.ts'
import { keepStrokes } from './keepStrokes.ts'
import { loadingStyle } from './loadingStyle.ts'
import { markBoard } from './markBoard.ts'
import { missingFunctions } from './missingFunctions.ts'
import { spareStorage } from './spareStorage.ts'
import { svgSprite } from './svgSprite.ts'
import { typeTags } from './typeTags.ts'

/**
 * The build of one app. Settings come from its `.env.MODE`, and each mode has a folder of its own
 * in `dist`, so that the local platform and a deployment never serve each other's files.
 */
export function appConfig(root: string, own: ViteUserConfig = {}) {
  return defineConfig(({ mode }) =>
    mergeConfig(
      {
        root,
        // Hosts and the teacher space open the apps below any path.
        base: './',
        cacheDir: join(root, 'node_modules/.vite'),
        plugins: [spareStorage(), missingFunctions(), importAgain(), markBoard(), keepStrokes(), typeTags(), vue(), elementPlus({}), loadingStyle(), svgSprite(join(root, 'src/icons')), eagerFunctions()],
        define: {
          // Only the composition form of the message catalogue is used.
          __VUE_I18N_LEGACY_API__: false,
          __INTLIFY_PROD_DEVTOOLS__: false,
        },
        build: {
          outDir: `dist/${mode}`,
          emptyOutDir: true,
          // Whiteboard hosts are slow to update their web views.
          target: 'chrome87',
          assetsInlineLimit: 2048,
          chunkSizeWarningLimit: 2500,
          reportCompressedSize: false,
        },
        test: {
          environment: 'happy-dom',
          include: ['src/**/*.test.ts'],
          env: existsSync(join(root, '.env.platform')) ? loadEnv('platform', root, 'VITE_') : {},
          server: { deps: { inline: [/element-plus/] } },
          restoreMocks: true,
          // A busy machine may need longer than the usual five seconds.
          testTimeout: 20_000,
          unstubGlobals: true,
        },
      } satisfies ViteUserConfig,
      own,
    ),
  )
}
