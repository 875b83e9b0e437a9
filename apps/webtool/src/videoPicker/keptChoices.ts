import { tellHost } from '../shell/host/tellHost'
import { getLocalItem, setLocalItem } from '../shell/utils/storage'

/**
 * What the teacher chose last: the tab, the textbook with its chapter, and the thematic entry. The Windows host keeps
 * the last two as well and hands them back with the next start, both as JSON texts.
 */
interface KeptChoices {
  discipline: { treeKey: number; schoolSegment?: number[] }
  topics: { treeKey: number }
}

export interface HostSettings { discipline?: string; topics?: string }

export function takeHostSettings({ discipline, topics }: HostSettings = {}): void {
  if (discipline) setLocalItem('discipline', discipline)
  if (topics) setLocalItem('topics', topics)
}

export function readChoice<Name extends keyof KeptChoices>(name: Name): KeptChoices[Name] {
  try {
    return JSON.parse(getLocalItem(name)) as KeptChoices[Name]
  } catch {
    return { treeKey: 0 }
  }
}

export function keepChoice<Name extends keyof KeptChoices>(name: Name, choice: KeptChoices[Name]): void {
  setLocalItem(name, JSON.stringify(choice))
  const [discipline, topics] = [getLocalItem('discipline'), getLocalItem('topics')]
  if (discipline) void tellHost('keep the choice of videos', (host) => host.localStorage(JSON.stringify({ discipline, ...(topics && { topics }) })))
}

export const readTab = (): 0 | 1 => (getLocalItem('tabIndex') === '1' ? 1 : 0)
export const keepTab = (tab: 0 | 1) => setLocalItem('tabIndex', String(tab))
