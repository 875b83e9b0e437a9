import { logFailure } from '@teaching/failure-log'
import { painted } from '@teaching/painted'
import { once } from '@teaching/painted/once'
import { formulaPattern } from './formulaPattern'
import { loadCode } from './loadLater'

/** One dead line is told once for all texts of a page. */
const loadTypesetter = once(() => loadCode(() => import('./typesetInline')))

const running = new Set<Promise<void>>()

/** Settles when no formula of the page waits any more. */
export async function whenTypeset(): Promise<void> {
  await Promise.all(running)
}

/** Turns the formulas of an element's texts into pictures. Until then their places are kept; what can't be read stays as it was written. */
export async function typesetFormulas(element: HTMLElement): Promise<void> {
  const formulas = markFormulas(element)
  if (!formulas.length) return
  const work = draw(formulas).catch((error: unknown) => logFailure('typeset a text', error))
  running.add(work)
  await work
  running.delete(work)
}

interface Formula { place: HTMLElement; latex: string; isBlock: boolean }

function markFormulas(element: HTMLElement): Formula[] {
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  const found: Text[] = []
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    if (text.data.search(formulaPattern) >= 0 && !text.parentElement?.closest('pre,code,a')) found.push(text)
  }
  const formulas: Formula[] = []
  for (const text of found) {
    const pieces: (string | Node)[] = []
    let end = 0
    for (const match of text.data.matchAll(formulaPattern)) {
      const [source, block, bracketed, inline, parenthesised] = match
      const place = document.createElement('span')
      place.className = 'formula'
      place.textContent = source
      formulas.push({ place, latex: (block ?? bracketed ?? inline ?? parenthesised)!, isBlock: Boolean(block ?? bracketed) })
      pieces.push(text.data.slice(end, match.index), place)
      end = match.index + source.length
    }
    text.replaceWith(...pieces, text.data.slice(end))
  }
  return formulas
}

async function draw(formulas: Formula[]): Promise<void> {
  try {
    // The typesetter is large; the texts come first.
    await painted()
    const { typesetInline } = await loadTypesetter()
    for (const { place, latex, isBlock } of formulas) {
      const drawing = await typesetInline(latex, isBlock)
      if (!drawing) continue
      drawing.dataset.source = place.textContent
      place.replaceWith(drawing)
    }
  } finally {
    for (const { place } of formulas) place.replaceWith(...place.childNodes)
  }
}
