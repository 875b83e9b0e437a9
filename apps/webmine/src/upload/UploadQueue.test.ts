/*
 * Checks the queue's order of events, its retries and its handling of outdated results, with no
 * real transfer. The upload method of CloudUploader is replaced by a mock, so each test decides
 * when and how an upload ends. Fake timers let the delays between attempts pass at once, and every
 * event is written down with the number of tasks active at that moment.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { CloudUploader } from './CloudUploader'
import { type QueueEvent, UploadQueue } from './UploadQueue'

const upload = vi.fn<CloudUploader['upload']>()
const answer = { url: 'stored', provider: 'alioss' as const }
const options = { config: { region: '', bucket: '', accessKeyId: '', accessKeySecret: '' }, provider: 'alioss' as const }
let events: string[]

function openQueue() {
  const queue = new UploadQueue(options)
  const names: QueueEvent[] = ['taskStarted', 'taskSuccess', 'taskFailed', 'taskCanceled', 'queueCompleted']
  // The active count is read inside the listener, so it shows the queue's state while the event is
  // being told, not afterwards.
  for (const name of names) queue.on(name, (task) => events.push(`${name} ${task.fileName}, ${queue.getActiveTasks().length} active`))
  return queue
}

const add = (queue: UploadQueue, name: string, more = {}) => queue.addTask({ file: new File(['x'], name), options: more })

beforeEach(() => {
  events = []
  upload.mockReset()
  vi.useFakeTimers()
  vi.spyOn(CloudUploader.prototype, 'upload').mockImplementation(upload)
  // No upload really runs under the mock, so the uploader would find nothing to cancel.
  vi.spyOn(CloudUploader.prototype, 'cancelSpecificTask').mockReturnValue(true)
})

it('tells a success while the task is still active, and the end when none is', async () => {
  upload.mockResolvedValue(answer)
  const queue = openQueue()
  for (const name of 'abcd') add(queue, name)
  // Three is the default concurrency: "d" has to wait until one of the first three has ended.
  expect(events).toEqual(['taskStarted a, 1 active', 'taskStarted b, 2 active', 'taskStarted c, 3 active'])
  await vi.runAllTimersAsync()
  expect(events.slice(-2)).toEqual(['taskSuccess d, 1 active', 'queueCompleted d, 0 active'])
})

it('gives up after four attempts, and a retry by the teacher brings all of them back', async () => {
  upload.mockRejectedValue(new Error('unreachable'))
  const queue = openQueue()
  const id = add(queue, 'a')
  await vi.runAllTimersAsync()
  // The first attempt and three retries, the default count.
  expect(upload).toHaveBeenCalledTimes(4)
  expect(queue.getTask(id)?.status).toBe('failed')
  expect(queue.cancelTask(id)).toBe(false)
  // One more failure before the success shows that the count started again: with the old count
  // still at three, this failure would be final.
  upload.mockRejectedValueOnce(new Error('unreachable')).mockResolvedValue(answer)
  expect(queue.retryTask(id)).toBe(true)
  await vi.runAllTimersAsync()
  expect(queue.getTask(id)).toMatchObject({ status: 'success', progress: 100 })
})

it('sends a file once when only its last step has to be repeated', async () => {
  upload.mockResolvedValue(answer)
  // A plain object instead of an Error, to see that its msg becomes the task's error message.
  const complete = vi.fn().mockRejectedValueOnce({ code: 1, msg: '云空间不足' }).mockResolvedValue(undefined)
  const queue = openQueue()
  const id = add(queue, 'a', { complete })
  await vi.runAllTimersAsync()
  expect(queue.getTask(id)).toMatchObject({ status: 'failed', error: { message: '云空间不足' } })
  queue.retryTask(id)
  await vi.runAllTimersAsync()
  expect(queue.getTask(id)?.status).toBe('success')
  // The stored answer of the first upload is reused, so the retry runs only complete.
  expect(upload).toHaveBeenCalledTimes(1)
})

it('ignores what comes of a canceled upload, and of a paused one that has started again', async () => {
  const finish: ((result: typeof answer) => void)[] = []
  // Each call leaves its resolver in finish: 0 belongs to "a", 1 to the first upload of "b", 2 to
  // the one after resume.
  upload.mockImplementation(() => new Promise((resolve) => { finish.push(resolve) }))
  const complete = vi.fn().mockResolvedValue(undefined)
  const queue = openQueue()
  const canceled = add(queue, 'a', { complete })
  const paused = add(queue, 'b', { complete })
  expect(queue.cancelTask(canceled)).toBe(true)
  queue.pause()
  queue.resume()
  // Both outdated uploads succeed now. Neither may change a status, run complete or free the place
  // that the new upload of "b" holds.
  finish.slice(0, 2).forEach((end) => end(answer))
  await vi.runAllTimersAsync()
  expect([canceled, paused].map((id) => queue.getTask(id)?.status)).toEqual(['canceled', 'uploading'])
  expect(queue.getActiveTasks().map(({ id }) => id)).toEqual([paused])
  finish[2]!(answer)
  await vi.runAllTimersAsync()
  expect(queue.getTask(paused)?.status).toBe('success')
  expect(complete).toHaveBeenCalledTimes(1)
})
