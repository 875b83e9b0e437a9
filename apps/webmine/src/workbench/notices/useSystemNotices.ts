import { onScopeDispose, watch } from 'vue'
import { useInfiniteList } from '../../lists/useInfiniteList'
import { usePager } from '../../lists/usePager'
import { clearWorkerInterval, setWorkerInterval } from '../../shell/workerTimer'
import { getSystemNoticePage, type NoticeRow } from '../scheduleApi'

const reloadMs = 60_000

/** The notices of the system. They stay fresh by themselves, except while the teacher reads them. */
export function useSystemNotices(tellAllRead: (isAllRead: boolean) => void) {
  const list = useInfiniteList<NoticeRow>(getSystemNoticePage, usePager())
  const { dataLists, infiniteLoading, hasFailed, handleResetLoading } = list

  let timer: number | undefined
  function stopReloading(): void {
    clearWorkerInterval(timer)
  }
  function startReloading(): void {
    stopReloading()
    timer = setWorkerInterval(() => void handleResetLoading(), reloadMs)
  }
  startReloading()
  onScopeDispose(stopReloading)

  // A list that is still on its way or couldn't be loaded is empty too, which says nothing.
  watch([dataLists, infiniteLoading], () => {
    const isKnown = dataLists.value.length > 0 || !(infiniteLoading.value || hasFailed.value)
    if (isKnown) tellAllRead(dataLists.value.every(({ isRead }) => isRead))
  }, { deep: true })
  void handleResetLoading()

  function markRead(id: number): void {
    for (const notice of dataLists.value) if (notice.id === id) notice.isRead = true
  }

  return { ...list, startReloading, stopReloading, markRead }
}

export type SystemNotices = ReturnType<typeof useSystemNotices>
