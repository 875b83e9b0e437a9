import type { LogicFlow } from '@logicflow/core'
import type { Ref } from 'vue'
import type { LabelOverflow } from './canvas/createKitCanvas'
import type { GraphData } from './graphData'
import type { TemplateLibrary } from './templates/TemplateLibrary'

export interface PaletteEntry {
  /** The element that it puts onto the canvas. */
  type: string
  /** Key of its name. */
  label: string
  /** SVG pieces within 64 × 64 pixels, drawn in lines. */
  drawing: string
  /** The drawing says it all; the name is for those who can't see it. */
  isTipless?: boolean
}

/** Each folds by itself. */
export interface PaletteGroup {
  title: string
  entries: PaletteEntry[]
}

/** A small drawing that a button of the toolbar puts beside the last node. */
export interface ReadyPiece {
  sign: string
  label: string
  create: (x: number, y: number) => GraphData
}

/** What one diagram tool differs in from another: the page around the canvas is the same. Texts are keys of the catalogue. */
export interface DiagramTool {
  tabs: Record<'palette' | 'templates', { name: string; label: string }>
  sections: Record<'shared' | 'own', string>
  /** The teacher's own templates are long, and no title tells them apart: each has a row of the sidebar to itself. */
  hasLongTemplates?: boolean
  /** Whether the covers of shared templates change under the same address. */
  refreshesCovers?: boolean
  /** Whether groups stay folded while the teacher looks into the other tab. */
  keepsFolds?: boolean
  palette: PaletteGroup[]
  readyPieces?: ReadyPiece[]
  /** Whether a drawing can be kept under the name that the address gives it. */
  keepsGraph?: boolean
  toolbar: Record<'areaSelect' | 'undo' | 'redo' | 'clear' | 'save', string>
  insertLabel: string
  /** Told when a drawing has been saved as a template. */
  savedTip: string
  /** Told when there is nothing to save; a tool without it asks `tellEmpty`. */
  emptyTip?: string
  /** The elements come with the canvas, which is much heavier than the page around it. */
  loadElements: () => Promise<{ registerCustomElement: (canvas: LogicFlow) => void }>
  /** What happens to a label that is wider than its element. */
  labelOverflow: LabelOverflow
  /** Whether the present host takes pictures from this tool. */
  useCanInsert: () => Readonly<Ref<boolean>>
  insert: (picture: Promise<string>) => Promise<boolean>
  templates: TemplateLibrary
}
