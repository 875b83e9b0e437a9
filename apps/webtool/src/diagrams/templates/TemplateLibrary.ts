import type { GraphData } from '../graphData'
import type { PlacedNode } from './countOffset'
import type { DiagramTemplateRecord } from './encodeTemplate'

/** A template as its service gives it. Shared ones have an English title too. */
export interface StoredTemplate {
  resourceId: string | number
  name: string
  resourceName?: string | null
  englishResourceName?: string | null
  coverPath: string
  nodes: unknown[]
  edges: unknown[]
}

/** An entry of the sidebar. */
export interface DiagramTemplateItem {
  resourceId: string | number
  type: string
  title: string
  imgSrc: string
  /** JSON text of the stored nodes and edges. */
  templateData: string
}

export interface TemplateService {
  list: () => Promise<{ drawingList?: StoredTemplate[]; userDrawingList?: StoredTemplate[] }>
  save: (template: DiagramTemplateRecord) => Promise<StoredTemplate>
  /** Answers the id of what it has deleted. */
  remove: (resourceId: string | number) => Promise<string | number | null | undefined>
}

/** The teacher's own templates, which the page adds to and the sidebar shows. */
export interface OwnTemplates {
  userDrawingList: DiagramTemplateItem[]
  unshiftUserDrawingData: (item: DiagramTemplateItem) => void
}

/** Where the templates of one diagram tool live, and how it writes and reads them. */
export interface TemplateLibrary {
  service: TemplateService
  useStore: () => OwnTemplates
  /** Under which name the service gives out vouchers for the covers. */
  uploadModule: string
  /** `placed` are the graph's nodes in their order. */
  encode: (graph: GraphData, placed: PlacedNode[]) => Pick<DiagramTemplateRecord, 'nodes' | 'edges'>
  read: (templateData: string, offsetX?: number, offsetY?: number) => GraphData
  /** Where a template goes that is dropped beside a drawing. */
  placeBeside: (nodes: PlacedNode[]) => { x: number; y: number }
  /** Says that there is nothing to save. */
  tellEmpty?: () => void
}

export function toTemplateItem({ resourceId, name, coverPath, nodes, edges }: StoredTemplate, title?: string | null): DiagramTemplateItem {
  return { resourceId, type: name, title: title || name, imgSrc: coverPath, templateData: JSON.stringify({ nodes, edges }) }
}

/** The service's list, behind the templates that were saved while it was on its way. */
export function addToSaved(saved: DiagramTemplateItem[], list: DiagramTemplateItem[]): DiagramTemplateItem[] {
  const listed = new Set(list.map(({ resourceId }) => String(resourceId)))
  return [...saved.filter(({ resourceId }) => !listed.has(String(resourceId))), ...list]
}
