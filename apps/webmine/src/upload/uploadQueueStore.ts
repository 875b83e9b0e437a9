/*
 * Keeps one `UploadQueue` for the page and mirrors its tasks into reactive lists. The queue's
 * events lead to `refresh`, which replaces the lists with fresh copies; the same lists decide
 * whether the tab is held. A queue must be made with `createUploadQueue` before tasks can be
 * added, while the other controls do nothing without one.
 */
import { holdTab } from '@teaching/host/holdTab'
import { defineStore } from 'pinia'
import { computed, shallowRef, watch } from 'vue'
import type { UploadTarget } from './CloudUploader'
import { type QueueEvent, UploadQueue } from './UploadQueue'
import type { UploadRequest, UploadTask } from './UploadTask'

/**
 * Pausing and resetting aren't covered by these, so `pauseQueue` and `resetQueue` refresh by
 * themselves.
 */
const refreshing: QueueEvent[] = ['taskAdded', 'taskStarted', 'taskProgress', 'taskSuccess', 'taskFailed', 'taskCanceled', 'queueCompleted']

/** The queue changes its tasks in place, which nobody would see. */
const copy = (list?: UploadTask[]) => (list ?? []).map((task) => ({ ...task }))

/** The page's one upload queue, with its lists as screens show them. It ends with the page. */
export const useUploadQueueStore = defineStore('uploadQueue', () => {
  const uploadQueue = shallowRef<UploadQueue>()
  const tasks = shallowRef<UploadTask[]>([])
  const pendingTasks = shallowRef<UploadTask[]>([])
  const activeTasks = shallowRef<UploadTask[]>([])
  // Failed tasks count as completed, too; cancelled ones don't.
  const completedTasks = computed(() => tasks.value.filter(({ status }) => status === 'success' || status === 'failed'))

  function refresh(): void {
    tasks.value = copy(uploadQueue.value?.getAllTasks())
    pendingTasks.value = copy(uploadQueue.value?.getPendingTasks())
    activeTasks.value = copy(uploadQueue.value?.getActiveTasks())
  }

  function createUploadQueue(target: UploadTarget): UploadQueue {
    const queue = new UploadQueue(target)
    // A replaced queue isn't stopped here and may still emit; the check keeps its events from
    // refreshing the lists.
    for (const event of refreshing) queue.on(event, () => { if (uploadQueue.value === queue) refresh() })
    uploadQueue.value = queue
    refresh()
    return queue
  }

  function getUploadQueue(): UploadQueue {
    if (!uploadQueue.value) throw new Error('上传队列尚未创建，请先调用createUploadQueue方法')
    return uploadQueue.value
  }

  const addUploadTask = (request: UploadRequest): string => getUploadQueue().addTask(request)

  // Watching a boolean means that further tasks take no second hold while work goes on.
  // `onCleanup` releases the hold once both lists are empty, and the sync flush takes it in the
  // very call that adds the first task.
  watch(() => pendingTasks.value.length + activeTasks.value.length > 0, (isAtWork, _before, onCleanup) => {
    if (isAtWork) onCleanup(holdTab())
  }, { flush: 'sync' })

  /** Cancels what is under way; the next upload gets a queue of its own. */
  function dropUploadQueue(): void {
    uploadQueue.value?.resetQueue()
    uploadQueue.value = undefined
    // With no queue left, this empties all lists.
    refresh()
  }

  return {
    uploadQueue,
    tasks,
    pendingTasks,
    activeTasks,
    completedTasks,
    createUploadQueue,
    getUploadQueue,
    addUploadTask,
    dropUploadQueue,
    startQueue: () => uploadQueue.value?.start(),
    pauseQueue() {
      uploadQueue.value?.pause()
      refresh()
    },
    resumeQueue: () => uploadQueue.value?.resume(),
    retryTask: (id: string): boolean => uploadQueue.value?.retryTask(id) ?? false,
    // False also stands for a missing queue; `clear` in `useFolderUploads` then puts the task out
    // of view instead.
    cancelTask: (id: string): boolean => uploadQueue.value?.cancelTask(id) ?? false,
    clearQueue: (includeActive = false) => uploadQueue.value?.clearQueue(includeActive),
    resetQueue() {
      uploadQueue.value?.resetQueue()
      refresh()
    },
    getTask: (id: string): UploadTask | undefined => uploadQueue.value?.getTask(id),
  }
})
