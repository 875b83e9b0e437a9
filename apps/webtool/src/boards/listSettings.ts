import { getLocalItem, setLocalItem } from '../shell/utils/storage'
import type { SchoolPhase } from './netpadApi'

/** What the teacher chose last in the list of boards. */
export interface NetpadListSettings {
  subject?: Partial<SchoolPhase>
  /** The chapter that is unfolded. */
  selectItemId: number | null
  /** -1 for the teacher's own boards. */
  selectSubItemId: number | null
  selectSubItemVersionId: number | string | null
}

const key = 'netpad-detail'

export function readListSettings(): NetpadListSettings | undefined {
  try {
    return (JSON.parse(getLocalItem(key)) as NetpadListSettings | null) ?? undefined
  } catch {
    return undefined
  }
}

export const keepListSettings = (settings: NetpadListSettings) => setLocalItem(key, JSON.stringify(settings))
