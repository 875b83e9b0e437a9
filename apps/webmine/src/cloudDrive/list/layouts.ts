import type { Component } from 'vue'
import { ResourceDisplayType } from '../../resources/files/resourceLists'
import { type CellCounts, touchGrid, touchList } from '../../resources/list/useColumnCount'
import CardItem from './CardItem.vue'
import ListItemV2 from './ListItemV2.vue'
import TouchGridItem from './TouchGridItem.vue'
import TouchListItem from './TouchListItem.vue'

export interface Layout {
  item: Component
  cells: CellCounts
  gap: number
  /** With the gap below it, in pixels. */
  lineHeight: number
  /** Files on their way have a line here; elsewhere the list of uploads alone tells of them. */
  hasUploads?: boolean
  /** Its items hold no controls. */
  isPlain?: boolean
}

export const layouts: Record<ResourceDisplayType, Layout> = {
  [ResourceDisplayType.LIST_V2]: { item: ListItemV2, ...touchList, lineHeight: 56, hasUploads: true },
  [ResourceDisplayType.TOUCH_LIST]: { item: TouchListItem, ...touchList, hasUploads: true, isPlain: true },
  [ResourceDisplayType.TOUCH_GRID]: { item: TouchGridItem, ...touchGrid, isPlain: true },
  [ResourceDisplayType.GRID]: { item: CardItem, cells: [2, 3, 4, 6, 8], gap: 16, lineHeight: 220 },
}
