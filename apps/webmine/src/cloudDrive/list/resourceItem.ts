import type { ResourceListColumn } from '../../resources/list/fileColumns'
import type { ResourceRecord } from '../../resources/ResourceRecord'

/** What the list tells each of its items, and what these report. */
export interface ResourceItemProps {
  resource: ResourceRecord
  isChecked: boolean
  isRename?: boolean
  isCanSelect?: boolean
  /** Only rows that stand below a header have some. */
  columns?: ResourceListColumn[]
}

export interface ResourceItemEvents {
  /** By the check box. */
  check: []
  /** By its name. */
  open: []
  rename: [name: string]
  menu: [anchor: HTMLElement]
  cancelUpload: []
  retryUpload: []
}
