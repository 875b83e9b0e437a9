import { shallowReactive } from 'vue'
import { type DictItem, getDictItems } from '../shell/services/dictionary'

/** The platform's file types by their codes in the new and in the old system. */
const fileIconMap = shallowReactive(new Map<string, DictItem>())
const oldFileIconMap = shallowReactive(new Map<string, DictItem>())

async function loadingFileIconDict(): Promise<void> {
  const { data } = await getDictItems({ enCodeName: 'velmo.SystemConfig.resourcePlatform.resourceType' })
  for (const item of data ?? []) {
    fileIconMap.set(item.code, item)
    if (item.ext2) oldFileIconMap.set(item.ext2, item)
  }
}

/** One dictionary for the whole page; it fills once a teacher is signed in. */
export function useFileIcon() {
  return { fileIconMap, oldFileIconMap, loadingFileIconDict }
}
