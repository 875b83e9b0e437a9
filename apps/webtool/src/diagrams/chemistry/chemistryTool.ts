/*
 * Describes the chemistry tool as one object of labels, palette entries and callbacks. The palette
 * is drawn from the same formula and sign tables as the elements on the canvas, and an entry
 * refers to its element by type alone, so the two must agree. Saving a template moves the drawing
 * to the corner before it is encoded.
 */
import { computed } from 'vue'
import { getWebviewEnv } from '../../shell/host'
import { WebviewEnv } from '../../shell/host/rawHost'
import { insertIntoBoard } from '../../shell/host/tellHost'
import { useHostOffers } from '../../shell/host/useHostOffers'
import { delTemplate } from '../circuit/services'
import type { DiagramTool, PaletteEntry } from '../DiagramTool'
import { encodeTemplate } from '../templates/encodeTemplate'
import { saveDataToTemplate } from '../templates/saveDataToTemplate'
import { drawFormula, elementarySubstances, type Formula, metallicOxides, nonMetallicOxides } from './formulas'
import { moveToCorner } from './moveToCorner'
import { ShangXiaBiao } from './scriptPieces'
import { getChemistryDrawingList, saveChemistryDrawing } from './services'
import { signs } from './signs'
import { useChemicalFormulaStore } from './useChemicalFormulaStore'

/**
 * Gives a catalogue key, not the words, so the object can be built once whatever the language:
 * 'toolBar.save' becomes 'chemicalFormula.toolBar.save'.
 */
const text = (key: string) => `chemicalFormula.${key}`
/**
 * The middle of a 64 by 64 tile, the size at which the signs are drawn as well.
 */
const inTile = { x: 32, y: 32, size: 22 }
/**
 * Runs from 14, 16 to 50, 48 and so has its centre at 32, 32, where the letter stands.
 */
const frame = '<path stroke-dasharray="3 3" stroke-width="1.500" d="M14 16H50V48H14Z"/>'

const formulaEntry = ({ type, name, parts }: Formula): PaletteEntry => ({ type, label: text(`comps.${name}`), drawing: drawFormula(parts, inTile) })
const signEntry = (type: string, drawing: string): PaletteEntry => ({ type, label: text(`signs.${type}`), drawing, isTipless: true })

export const chemistryTool: DiagramTool = {
  tabs: {
    palette: { name: 'elementalLibrary', label: text('sidebar.elementalLibrary') },
    templates: { name: 'formulaLibrary', label: text('sidebar.formulaLibrary') },
  },
  sections: { shared: text('sidebar.defaultFormula'), own: text('sidebar.myFormula') },
  hasLongTemplates: true,
  refreshesCovers: true,
  keepsFolds: true,
  palette: [
    {
      title: text('sidebar.element'),
      entries: [
        ...signs.map(({ type, draw }) => signEntry(type, draw(64, 64))),
        signEntry('SubTextNode', drawFormula([['X', '2']], inTile)),
        signEntry('SuperTextNode', drawFormula([['X', '2']], { ...inTile, rise: true })),
        { type: 'pro-text', label: text('comps.txt'), drawing: `${frame}${drawFormula([['T', '']], inTile)}`, isTipless: true },
      ],
    },
    { title: text('sidebar.elementarySubstance'), entries: elementarySubstances.map(formulaEntry) },
    { title: text('sidebar.nonMetallicOxide'), entries: nonMetallicOxides.map(formulaEntry) },
    { title: text('sidebar.metallicOxide'), entries: metallicOxides.map(formulaEntry) },
  ],
  readyPieces: [
    { sign: 'x₂', label: text('signs.SubTextNode'), create: ShangXiaBiao.xiaBiao },
    { sign: 'x²', label: text('signs.SuperTextNode'), create: ShangXiaBiao.shangBiao },
  ],
  keepsGraph: true,
  toolbar: {
    areaSelect: text('toolBar.selectTheArea'),
    undo: text('toolBar.lastStep'),
    redo: text('toolBar.nextStep'),
    clear: text('toolBar.emptyAll'),
    save: text('toolBar.save'),
  },
  insertLabel: text('footer.insertDrawingBoard'),
  savedTip: text('tip.successSave'),
  emptyTip: text('tip.please'),
  // Imported on demand; a static import would load the element classes along with the palette.
  loadElements: () => import('./registerCustomElement'),
  labelOverflow: 'autoWrap',
  // Both must hold: the host offers the very call that insert makes, and the webview is the
  // Windows one.
  useCanInsert() {
    const isOffered = useHostOffers('insertPhysicalMapPng')
    return computed(() => isOffered.value && getWebviewEnv() === WebviewEnv.Windows)
  },
  insert: (picture) => insertIntoBoard('insert the formulas', picture, (host, data) => host.insertPhysicalMapPng(data)),
  templates: {
    service: { list: getChemistryDrawingList, save: saveChemistryDrawing, remove: delTemplate },
    useStore: useChemicalFormulaStore,
    // Spelled so by the service.
    uploadModule: 'whitboardChemistryDrawing',
    // A leftmost node at x 200 with a width of 64 shifts everything by 156, which leaves its edge
    // at 12.
    encode: (graph, placed) => encodeTemplate(moveToCorner(graph, placed)),
    read: saveDataToTemplate,
    // The rightmost node is found by its x alone, without its width, and the first one wins a tie.
    // With nodes at x 100 and 180, the latter at y 200, the place is 250, 155. The list must not
    // be empty, since reduce has no starting value and would throw.
    placeBeside(nodes) {
      const right = nodes.reduce((most, node) => (node.x > most.x ? node : most))
      return { x: right.x + 70, y: right.y - 45 }
    },
  },
}
