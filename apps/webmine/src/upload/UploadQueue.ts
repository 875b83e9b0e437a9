/*
 * Takes files in, sends a limited number at a time through one CloudUploader and reports each step
 * to listeners. A task's id waits in the line until #dispatch finds a free place, then #upload
 * sends the file and runs its last step, and #fail decides between another attempt and the end.
 * Pausing and cancelling change the status at once, while the upload behind it may end later. For
 * that reason every start gets its own symbol, and an outcome counts only while that symbol is
 * current and the task is still uploading.
 */
import { logFailure } from '@teaching/failure-log'
import { wasWaitedFor } from '@teaching/uploads'
import { CloudUploader, type UploadTarget } from './CloudUploader'
import type { UploadAnswer, UploadOptions, UploadProvider, UploadRequest, UploadTask } from './UploadTask'

export type QueueEvent =
  | 'taskAdded' | 'taskStarted' | 'taskProgress' | 'taskSuccess' | 'taskFailed' | 'taskCanceled' | 'taskPaused' | 'queueCompleted'

export type QueueListener = (task: UploadTask, queue: UploadQueue) => void

interface QueueOptions {
  concurrency?: number
  autoStart?: boolean
  retryCount?: number
  /** Milliseconds. */
  retryDelay?: number
}

/**
 * Uploads files, a few at a time, and tries again after a failure. Every change is told as an event; a task
 * still counts as active while the end of its upload is told, and "queueCompleted" comes when none is left.
 */
export class UploadQueue {
  readonly concurrency: number
  readonly autoStart: boolean
  readonly retryCount: number
  readonly retryDelay: number
  readonly #uploader: CloudUploader
  readonly #tasks = new Map<string, UploadTask>()
  readonly #active = new Set<string>()
  /**
   * Automatic retries that each task has used up; a resume or a retry by the teacher sets the
   * number back to 0.
   */
  readonly #retries = new Map<string, number>()
  /** A paused upload goes on unseen beside the one that follows it. */
  readonly #attempts = new Map<string, symbol>()
  readonly #listeners = new Map<QueueEvent, Set<QueueListener>>()
  /**
   * Ids that wait for a place. New tasks join at the end, while resumed and repeated ones go to
   * the front.
   */
  #line: string[] = []
  #isProcessing: boolean

  constructor(target: UploadTarget, { concurrency, autoStart = true, retryCount, retryDelay }: QueueOptions = {}) {
    this.#uploader = new CloudUploader(target)
    // A concurrency of 0 would never let #dispatch start anything, so it gets the default just as
    // a missing one does.
    this.concurrency = concurrency || 3
    this.autoStart = autoStart
    this.retryCount = retryCount || 3
    this.retryDelay = retryDelay || 1000
    this.#isProcessing = autoStart
  }

  get provider(): UploadProvider {
    return this.#uploader.provider
  }

  addTask({ file, fileName = file.name, provider = this.provider, options = {}, uploadType = 'simple', path = '', customData }: UploadRequest): string {
    // The random part keeps tasks apart that are added within the same millisecond. The uploader
    // knows the upload by this id too, which is how cancelTask reaches it.
    const id = `task_${Date.now()}_${Array.from({ length: 9 }, () => Math.floor(Math.random() * 36).toString(36)).join('')}`
    const task: UploadTask = { id, file, fileName, provider, status: 'pending', progress: 0, options, uploadType, path, customData, wasPaused: false }
    this.#tasks.set(id, task)
    this.#line.push(id)
    this.#emit('taskAdded', task)
    // With a free place the upload starts before the id is returned, so listeners can hear of the
    // task before the caller knows its id.
    if (this.autoStart) this.#dispatch()
    return id
  }

  start(): void {
    this.#isProcessing = true
    this.#dispatch()
  }

  /** What is on its way goes on unseen; its outcome no longer counts. */
  pause(): void {
    this.#isProcessing = false
    for (const task of this.getActiveTasks()) {
      // A task counts as active while its success or failure is being told. A listener that pauses
      // the queue at that moment must not turn a finished task into a paused one.
      if (task.status !== 'uploading') continue
      Object.assign(task, { status: 'paused', wasPaused: true })
      this.#active.delete(task.id)
      this.#emit('taskPaused', task)
    }
  }

  resume(): void {
    // Paused tasks go back in line before the start, so they come ahead of those that have waited
    // all along. Their progress begins at 0 again.
    this.#putInFront(this.getPausedTasks())
    this.start()
  }

  /** Gives a failed task all its attempts back. */
  retryTask(id: string): boolean {
    const task = this.#tasks.get(id)
    if (task?.status !== 'failed') return false
    task.error = undefined
    // A result from an earlier attempt stays on the task, so #upload then skips the sending.
    this.#putInFront([task])
    this.#emit('taskAdded', task)
    this.#dispatch()
    return true
  }

  /** False when there is nothing left to cancel. */
  cancelTask(id: string): boolean {
    const task = this.#tasks.get(id)
    if (!task || !['pending', 'paused', 'uploading'].includes(task.status)) return false
    const isOnItsWay = task.status === 'uploading'
    // The file is there; its last step can't be called back.
    if (isOnItsWay && task.result) return false
    // The status changes before the upload is stopped, so the rejection that follows finds the
    // task no longer current and isn't told as a failure.
    this.#cancel(task)
    if (isOnItsWay) this.#uploader.cancelSpecificTask(id)
    this.#dispatch()
    return true
  }

  clearQueue(includeActive = false): void {
    const waiting = this.getPendingTasks()
    // Collected before the first cancel, because #cancel changes the statuses that this filter
    // reads.
    const unfinished = includeActive ? [...this.#tasks.values()].filter(({ status }) => status === 'uploading' || status === 'paused') : []
    for (const task of [...waiting, ...unfinished]) this.#cancel(task)
    if (unfinished.length) this.#uploader.cancel()
    this.#dispatch()
  }

  /** Cancels everything and forgets it. */
  resetQueue(): void {
    // While this is false, the #dispatch at the end of clearQueue neither starts a task nor tells
    // a completion. Listeners still hear of each cancelled task, and they stay registered after
    // the reset.
    this.#isProcessing = false
    this.clearQueue(true)
    this.#tasks.clear()
    this.#active.clear()
    this.#retries.clear()
    this.#attempts.clear()
    this.#line = []
    this.#isProcessing = this.autoStart
  }

  getTask(id: string): UploadTask | undefined {
    return this.#tasks.get(id)
  }

  getAllTasks(): UploadTask[] {
    return [...this.#tasks.values()]
  }

  getPendingTasks(): UploadTask[] {
    return this.getAllTasks().filter(({ status }) => status === 'pending')
  }

  getPausedTasks(): UploadTask[] {
    return this.getAllTasks().filter(({ status }) => status === 'paused')
  }

  getActiveTasks(): UploadTask[] {
    return [...this.#active].map((id) => this.#tasks.get(id)).filter((task) => task !== undefined)
  }

  on(event: QueueEvent, listener: QueueListener): void {
    const listeners = this.#listeners.get(event) ?? new Set()
    // A set holds a listener once per event, so adding the same function again doesn't make it
    // hear the event twice.
    this.#listeners.set(event, listeners.add(listener))
  }

  off(event: QueueEvent, listener: QueueListener): void {
    this.#listeners.get(event)?.delete(listener)
  }

  #dispatch(): void {
    // Fills free places from the front of the line. It has to be called after each change that
    // frees a place or adds to the line; a call too many does no harm to the limit, as the loop
    // checks it before each start.
    while (this.#isProcessing && this.#active.size < this.concurrency) {
      const id = this.#line.shift()
      if (id === undefined) return this.#tellWhenCompleted()
      const task = this.#tasks.get(id)
      if (task?.status !== 'pending') continue
      // Active and uploading before the event, so that a listener of "taskStarted" already counts
      // this task.
      this.#active.add(id)
      task.status = 'uploading'
      this.#emit('taskStarted', task)
      const attempt = Symbol(id)
      this.#attempts.set(id, attempt)
      void this.#upload(task, attempt).finally(() => {
        // After pause and resume, the older upload of a task may end while the newer one runs. Its
        // symbol is outdated then, and without this comparison it would free the newer one's place
        // and let one task too many start.
        if (this.#attempts.get(id) === attempt) this.#active.delete(id)
        this.#dispatch()
      })
    }
  }

  #tellWhenCompleted(): void {
    const tasks = this.getAllTasks()
    // Failed and cancelled tasks count as done, while a paused task or one waiting for its retry
    // holds the event back. An empty queue tells nothing. Listeners get the task added last, which
    // needn't be the one that ended last.
    const isCompleted = !this.#active.size && tasks.every(({ status }) => ['success', 'failed', 'canceled'].includes(status))
    if (isCompleted && tasks.length) this.#emit('queueCompleted', tasks.at(-1)!)
  }

  async #upload(task: UploadTask, attempt: symbol): Promise<void> {
    const { id, options } = task
    // Asked again after each wait, since the task may have been paused, cancelled or started anew
    // in the meantime.
    const isCurrent = () => task.status === 'uploading' && this.#attempts.get(id) === attempt
    const onProgress: UploadOptions['onProgress'] = (done, ...more) => {
      if (!isCurrent()) return
      task.progress = done
      this.#emit('taskProgress', task)
      options.onProgress?.(done, ...more)
    }
    try {
      const answer = task.result ?? await this.#send(task, { ...options, onProgress })
      if (!isCurrent()) return
      // Kept before the last step runs: if complete fails, #fail sees that the file is in place,
      // and a retry by the teacher repeats only that step.
      task.result = answer
      await options.complete?.(answer, task)
      if (!isCurrent()) return
      Object.assign(task, { status: 'success', progress: 100 })
      this.#emit('taskSuccess', task)
      // The status is already "success", so the catch below would drop an error from this callback
      // without a word; tell logs it.
      tell('onSuccess', () => options.onSuccess?.(answer, task))
    } catch (error) {
      if (isCurrent()) this.#fail(task, error)
    }
  }

  #send({ id, file, fileName, uploadType, path }: UploadTask, given: UploadOptions): Promise<UploadAnswer> {
    // A File's name can't be changed, so another name needs a new File around the same content.
    // The date is passed on because it would otherwise be the current time.
    const named = fileName === file.name ? file : new File([file], fileName, { type: file.type, lastModified: file.lastModified })
    // A folder among the given options wins over the task's path.
    const options = { folder: path, ...given }
    switch (uploadType) {
      case 'simple':
        return this.#uploader.upload(named, id)
      case 'multipart':
        return this.#uploader.multipartUpload(named, options, id)
      case 'resumable':
        return this.#uploader.advancedResumableUpload(named, options, id)
      default:
        return Promise.reject(new Error(`不支持的上传类型: ${String(uploadType)}`))
    }
  }

  #fail(task: UploadTask, reason: unknown): void {
    const error = reason instanceof Error ? reason : new Error(readMessage(reason))
    logFailure(`任务 ${task.id} 上传失败`, error)
    const retries = this.#retries.get(task.id) ?? 0
    const isAborted = error.message.includes('abort')
    // With the file in place only the teacher decides whether to go on: a second registration may be one too many.
    const isFinal = Boolean(task.result) || wasWaitedFor(reason)
    // With a retryCount of 3, failures that find 0, 1 or 2 used retries are tried again and the
    // one that finds 3 is final: four attempts in all. A message containing "abort" leads to a
    // retry that isn't counted.
    if (!isFinal && (isAborted || retries < this.retryCount)) {
      if (!isAborted) this.#retries.set(task.id, retries + 1)
      setTimeout(() => {
        // During the delay the task gives up its place but keeps the status "uploading", so others
        // can start and the queue isn't told as completed. If it is paused or cancelled when the
        // delay ends, it is left alone.
        if (task.status !== 'uploading') return
        // The count is handed over because #putInFront would otherwise set it to 0 and the
        // attempts would never run out.
        this.#putInFront([task], retries + Number(!isAborted))
        this.#dispatch()
      }, this.retryDelay)
      return
    }
    Object.assign(task, { status: 'failed', error })
    this.#emit('taskFailed', task)
    tell('onError', () => task.options.onError?.(error, task))
  }

  #putInFront(tasks: UploadTask[], retries = 0): void {
    for (const task of tasks) {
      Object.assign(task, { status: 'pending', progress: 0 })
      this.#retries.set(task.id, retries)
    }
    // Added in one call, so several tasks keep their order among themselves.
    this.#line.unshift(...tasks.map(({ id }) => id))
  }

  #cancel(task: UploadTask): void {
    task.status = 'canceled'
    this.#line = this.#line.filter((id) => id !== task.id)
    this.#active.delete(task.id)
    this.#retries.delete(task.id)
    this.#emit('taskCanceled', task)
  }

  #emit(event: QueueEvent, task: UploadTask): void {
    for (const listener of this.#listeners.get(event) ?? []) tell(event, () => listener(task, this))
  }
}

/** One listener's fault is not another's. */
function tell(event: string, call: () => void): void {
  try {
    call()
  } catch (error) {
    logFailure(`上传队列事件监听器错误 (${event})`, error)
  }
}

/** A refused request fails with the service's reply. */
function readMessage(reason: unknown): string {
  // Object() turns null and undefined into an empty object, so reading the fields can't throw. A
  // reply of { code: 1, msg: 'full' } gives "full", and one with only the code gives "1".
  const { message, msg, code } = Object(reason) as Record<string, unknown>
  return String(message ?? msg ?? code ?? reason)
}
