import { type Component, computed, onScopeDispose, ref } from 'vue'
import { ResourceDisplayType } from '../../resources/files/resourceLists'
import CardItem from './CardItem.vue'
import ListItemV2 from './ListItemV2.vue'
import TouchGridItem from './TouchGridItem.vue'
import TouchListItem from './TouchListItem.vue'

export interface Layout {
  item: Component
  /** Cells a line on windows below 768, 992, 1200 and 1920 pixels, and on wider ones. */
  cells: [number, number, number, number, number]
  gap: number
  /** With the gap below it, in pixels. */
  lineHeight: number
  /** Files on their way have a line here; elsewhere the list of uploads alone tells of them. */
  hasUploads?: boolean
}

const oneCell: Layout['cells'] = [1, 1, 1, 1, 1]

export const layouts: Record<ResourceDisplayType, Layout> = {
  [ResourceDisplayType.LIST_V2]: { item: ListItemV2, cells: oneCell, gap: 0, lineHeight: 56, hasUploads: true },
  [ResourceDisplayType.TOUCH_LIST]: { item: TouchListItem, cells: oneCell, gap: 0, lineHeight: 72, hasUploads: true },
  [ResourceDisplayType.TOUCH_GRID]: { item: TouchGridItem, cells: [3, 4, 6, 6, 8], gap: 20, lineHeight: 156 },
  [ResourceDisplayType.GRID]: { item: CardItem, cells: [2, 3, 4, 6, 8], gap: 16, lineHeight: 220 },
}

const widths = [768, 992, 1200, 1920]

export function useColumnCount(layout: () => Layout) {
  const width = ref(window.innerWidth)
  const measure = () => { width.value = window.innerWidth }
  window.addEventListener('resize', measure)
  onScopeDispose(() => window.removeEventListener('resize', measure))
  return computed(() => layout().cells[widths.filter((limit) => width.value >= limit).length]!)
}
