import { emptyFormula, type FormulaEditor } from '../engine/index.ts'
import { presentHosts } from '../shell/hosts.ts'
import { copyDrawing, standaloneSvg } from './standaloneSvg.ts'

/** What `get.source` gives for the empty formula. */
const emptySource = `${emptyFormula} `

/** A host or browser may still be reading the picture after it has loaded. */
const pictureLifeMs = 5000

/** Hands the formula over: to a framing page as a message, to the hosts as SVG, PNG and LaTeX. The page stays open. */
export function submitFormula(editor: FormulaEditor): void {
  hideCursor(editor)
  const formula = editor.execCommand('get.source')
  if (formula === emptySource) return
  const drawing = copyDrawing(editor.execCommand('getPaper'))
  editor.execCommand('get.image.data', ({ img: formulaSrc }) => {
    const picture = addPicture(formulaSrc)
    picture.addEventListener('load', () => {
      const svg = standaloneSvg(drawing, picture.naturalWidth, picture.naturalHeight)
      for (const host of presentHosts()) {
        host.SubmitSvgData?.(svg, formula)
        host.NewSubmitData?.(formulaSrc, formula)
        host.SubmitData?.({ formulaSrc, formula })
      }
    })
    editor.tovinWebService.send({ type: 'common.setFormula', data: { body: { formulaSrc, formula } } })
  })
  // Taking the picture has put the cursor back. Its place is kept for the next key.
  hideCursor(editor)
}

export function cancelFormula(editor: FormulaEditor): void {
  for (const host of presentHosts()) host.CloseWindow?.()
  editor.tovinWebService.send({ type: 'common.closeModal' })
}

function hideCursor(editor: FormulaEditor): void {
  editor.requestService('control.cursor.hide')
  editor.requestService('render.clear.select')
}

function addPicture(source: string): HTMLImageElement {
  const picture = new Image()
  picture.src = source
  picture.style.display = 'none'
  document.body.append(picture)
  setTimeout(() => picture.remove(), pictureLifeMs)
  return picture
}
