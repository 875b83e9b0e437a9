/*
 * Binds the circuit parts, their requests, their store and their message keys into one object of
 * the shape that `DiagramTool` asks for. The palette is worked out from `circuitParts` once, when
 * this module loads, and its labels are keys, not finished texts. The module with the canvas
 * elements is imported only when `loadElements` is called. A graph is normalised before it is
 * encoded as a template, and `saveDataToTemplate` serves for the way back.
 */
import { ElMessageBox } from 'element-plus'
import { insertIntoBoard } from '../../shell/host/tellHost'
import { useHostOffers } from '../../shell/host/useHostOffers'
import { useI18n } from '../../shell/locale/LocalI18n'
import type { DiagramTool } from '../DiagramTool'
import { countOffset } from '../templates/countOffset'
import { encodeTemplate, normalise } from '../templates/encodeTemplate'
import { saveDataToTemplate } from '../templates/saveDataToTemplate'
import { circuitParts } from './circuitParts'
import { delTemplate, getPhysicalDrawingList, savePhysicalDrawing } from './services'
import { usePhysicalMap } from './usePhysicalMap'

/** Between a drawing and a template that is dropped beside it. */
const gap = 50

export const circuitTool: DiagramTool = {
  tabs: {
    palette: { name: 'componentLibrary', label: 'physicalMap.sidebar.componentLibrary' },
    templates: { name: 'templateLibrary', label: 'physicalMap.sidebar.templateLibrary' },
  },
  sections: {
    shared: 'physicalMap.sidebar.sharedLibrary',
    own: 'physicalMap.sidebar.myTemplate',
  },
  palette: [{
    title: 'physicalMap.sidebar.electricity',
    entries: circuitParts.map(({ type, name, drawing }) => ({ type, label: `physicalMap.coms.${name}`, drawing })),
  }],
  toolbar: {
    areaSelect: 'physicalMap.toolBar.selectTheArea',
    undo: 'physicalMap.toolBar.lastStep',
    redo: 'physicalMap.toolBar.nextStep',
    clear: 'physicalMap.toolBar.emptyAll',
    save: 'physicalMap.toolBar.saveToTemplateLib',
  },
  insertLabel: 'physicalMap.footer.insertDrawingBoard',
  savedTip: 'physicalMap.tip.successSave',
  loadElements: () => import('./registerCustomElement'),
  labelOverflow: 'ellipsis',
  // Wrapped in a function so that the question is put when the tool is in use, not while this
  // module loads.
  useCanInsert: () => useHostOffers('insertPhysicalMapPng'),
  insert: (picture) => insertIntoBoard('insert the circuit', picture, (host, data) => host.insertPhysicalMapPng(data)),
  templates: {
    service: { list: getPhysicalDrawingList, save: savePhysicalDrawing, remove: delTemplate },
    useStore: usePhysicalMap,
    uploadModule: 'whiteboardPhysicalDrawing',
    encode: (graph) => encodeTemplate(normalise(graph)),
    read: saveDataToTemplate,
    // The gap is added to x alone, so an offset of (300, 80) puts the template at (350, 80).
    placeBeside(nodes) {
      const { currentNodex, currentNodey } = countOffset(nodes)
      return { x: currentNodex + gap, y: currentNodey }
    },
    tellEmpty() {
      const { t } = useI18n()
      // The promise rejects when the box is closed without its button; the empty catch keeps that
      // from becoming an unhandled rejection.
      ElMessageBox.alert(t('physicalMap.tip.please'), { confirmButtonText: t('common.confirm') }).catch(() => {})
    },
  },
}
