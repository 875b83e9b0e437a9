import { insertIntoBoard } from '../shell/host/tellHost'
import { useI18n } from '../shell/locale/LocalI18n'
import { isZhCN } from '../shell/utils/isZhCN'
import { showLoadingMask } from '../shell/utils/loadingMask'
import { drawElement } from '../sheets/drawElement'
import type { DisplayStyle } from './cellDrawings'
import type { ElementRecord } from './elements'

const { t } = useI18n('periodic')

/** Hands the host the records of the marked elements, which it draws itself. */
export function insertSelected(elements: ElementRecord[], style: DisplayStyle): void {
  const data = isZhCN() ? elements : elements.map((element) => ({ ...element, chName: t(element.name) }))
  void insertIntoBoard('insert the marked elements', JSON.stringify({ data, style }), (host, records) => host.insertBroad(records))
}

/** Hands the host a picture of the whole table, without zoom and marks. */
export async function insertWholeTable(table: HTMLElement): Promise<void> {
  showLoadingMask(true, t('inserting'))
  try {
    // The mask has to stand before the picture takes the page's time.
    await new Promise((resolve) => { setTimeout(resolve, 100) })
    await insertIntoBoard('insert the periodic table', drawTable(table), (host, picture) => host.insertTable(picture))
  } finally {
    showLoadingMask(false)
  }
}

async function drawTable(table: HTMLElement): Promise<string> {
  const copy = table.cloneNode(true) as HTMLElement
  Object.assign(copy.style, { position: 'absolute', top: 0, left: 0, zIndex: -100, transform: 'none' })
  copy.querySelectorAll('.active').forEach((cell) => cell.classList.remove('active'))
  document.body.append(copy)
  try {
    return (await drawElement(copy, { scale: 2 })).toDataURL('image/png')
  } finally {
    copy.remove()
  }
}
