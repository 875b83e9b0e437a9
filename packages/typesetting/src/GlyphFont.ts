import { MathJaxNewcmFont } from '@mathjax/mathjax-newcm-font/js/svg.js'
import type { DynamicFile } from '@mathjax/src/js/output/common/FontData.js'
import { logFailure } from '@teaching/failure-log'
import { glyphFiles } from './glyphFiles.ts'

const loading = new Map<string, Promise<void>>()
/** After a failure, a drawing that asks at once would ask for ever. */
const restMs = 10_000

/** Settles when the glyphs that the latest drawings lack have arrived; undefined when none are on their way. */
export function missingGlyphs(): Promise<unknown> | undefined {
  return loading.size === 0 ? undefined : Promise.all(loading.values())
}

/**
 * A font that never keeps a drawing waiting: a glyph that isn't there yet is drawn in a font of the system, and loads
 * for the next drawing.
 */
export class GlyphFont extends MathJaxNewcmFont {
  override getChar(variant: string, code: number): ReturnType<MathJaxNewcmFont['getChar']> {
    const glyph = this.variant[variant]!.chars[code]
    if (!glyph || Array.isArray(glyph)) return glyph!
    this.request(glyph)
    return undefined!
  }

  override getDelimiter(code: number): ReturnType<MathJaxNewcmFont['getDelimiter']> {
    const delimiter = this.delimiters[code]
    if (!delimiter || 'dir' in delimiter) return delimiter!
    this.request(delimiter)
    return undefined!
  }

  private request(file: DynamicFile): void {
    const load = glyphFiles[file.file]
    if (!load || file.failed || loading.has(file.file)) return
    const loaded = load()
      .then(() => file.setup(this))
      .catch((error: unknown) => {
        file.failed = true
        setTimeout(() => { file.failed = false }, restMs)
        logFailure(`load glyphs "${file.file}"`, error)
      })
      .finally(() => loading.delete(file.file))
    loading.set(file.file, loaded)
  }
}
