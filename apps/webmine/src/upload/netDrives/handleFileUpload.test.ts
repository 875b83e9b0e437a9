/*
 * Starts two uploads into one drive and ends the older one first, to check that only the newer one
 * then reaches the event bus. The faked uploader leaves each promise open until the test calls its
 * entry in `ends`.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, expect, it, vi } from 'vitest'
import { eventBus } from '../../shell/eventBus'
import { handleFileUpload } from './handleFileUpload'
import { progressOf } from './transfer'

/** What ends the uploads, by their folders. */
const ends = vi.hoisted(() => new Map<string, (error?: Error) => void>())
vi.mock('../CloudUploader', () => ({
  CloudUploader: class {
    provider = 'baidupan'
    multipartUpload(_file: File, options: { folder: string }) {
      const report = progressOf(options, new AbortController().signal)
      return new Promise<void>((resolve, reject) => {
        ends.set(options.folder, (error) => {
          report(100)
          if (error) reject(error)
          else resolve()
        })
      })
    }
  },
}))

// The bus is shared, and a `*` listener left on it would hear the next case, too.
afterEach(() => eventBus.all.clear())

it.each([undefined, new Error('refused')])('shows the newer of two uploads, however the older one ends: %s', async (failure) => {
  vi.spyOn(console, 'error').mockReturnValue()
  setActivePinia(createPinia())
  const older = handleFileUpload(new File(['a'], 'a.txt'), '2', '7', 'older')
  const newer = handleFileUpload(new File(['b'], 'b.txt'), '2', '7', 'newer')
  const seen: string[] = []
  // Both uploads have emitted `netDrive.openProgressDialog` by now, in the synchronous part of
  // `handleFileUpload`, so `seen` holds only what their ends bring.
  eventBus.on('*', (name) => seen.push(name))
  ends.get('older')!(failure)
  expect([await older, seen]).toEqual([!failure, []])
  ends.get('newer')!()
  expect([await newer, seen]).toEqual([true, ['netDrive.progress', 'netDrive.uploaded']])
})
