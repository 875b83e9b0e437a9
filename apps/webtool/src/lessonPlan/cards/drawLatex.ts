import { logFailure } from '@teaching/failure-log'
import { editorPluginOptions } from '../editorPluginOptions'

const asked = new Map<string, Promise<string | undefined>>()

/** The address of a picture that the editor's service draws of a formula; nothing when it can't. */
export function drawLatex(latex: string): Promise<string | undefined> {
  if (!asked.has(latex)) asked.set(latex, ask(latex))
  return asked.get(latex)!
}

/** Settles once no formula waits for its picture any more. */
export const whenLatexDrawn = (): Promise<unknown> => Promise.all(asked.values())

async function ask(latex: string): Promise<string | undefined> {
  try {
    const body = JSON.stringify({ content: latex })
    const response = await fetch(editorPluginOptions.math.action, { method: 'POST', headers: { 'content-type': 'application/json' }, body })
    const { success, svg } = await response.json() as { success?: boolean; svg?: string }
    return success && svg ? `data:image/svg+xml,${encodeURIComponent(svg)}` : undefined
  } catch (error) {
    logFailure('draw a formula', error)
    return undefined
  }
}
