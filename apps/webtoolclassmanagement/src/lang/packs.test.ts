/*
 * Hands the language packs to `testPacks`, along with the app's sources as plain text, tests left
 * out.
 */
import type { LanguagePack } from '@teaching/locales/pack'
import { testPacks } from '@teaching/locales/testPacks'

testPacks(
  import.meta.glob<LanguagePack>('./??-??.ts', { eager: true, import: 'default' }),
  import.meta.glob<string>(['../**/*.{ts,vue}', '!../**/*.test.ts'], { eager: true, query: '?raw', import: 'default' }),
)
