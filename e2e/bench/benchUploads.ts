import { randomBytes } from 'node:crypto'
import { mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { openUploadPage } from '../support/openUploadPage.ts'
import { median } from './median.ts'

const megabyte = 1024 * 1024

const ways = [
  { name: '100 MB in large parts', options: {} },
  { name: '100 MB in 3 parts of 512 KiB at once', options: { parallel: 3, partSize: megabyte / 2 } },
  { name: '100 MB in 20 parts of 2 MiB at once', options: { parallel: 20, partSize: 2 * megabyte } },
]

/** How long uploads take as a ratio to one plain PUT of the same file; `address` is an app's on the local platform. */
export async function benchUploads(page: Page, address: string): Promise<{ name: string; ratio: number }[]> {
  const folder = await mkdtemp(join(tmpdir(), 'uploads-'))
  try {
    // A file from the disk, as teachers choose one: the browser treats bytes that a script made differently.
    const file = join(folder, 'lesson.mp4')
    await writeFile(file, randomBytes(100 * megabyte))
    await openUploadPage(page, address)
    await page.setInputFiles('input', file)
    const plainMs: number[] = []
    const waysMs = ways.map((): number[] => [])
    // In turns, so that a busy moment of the machine strikes all alike.
    for (let round = 0; round < 7; round++) {
      plainMs.push(await timeUpload(page))
      for (const [index, { options }] of ways.entries()) waysMs[index]!.push(await timeUpload(page, options))
    }
    return ways.map(({ name }, index) => ({ name, ratio: median(waysMs[index]!) / median(plainMs) }))
  } finally {
    await rm(folder, { recursive: true })
  }
}

/** Without options the file goes in one plain PUT. */
function timeUpload(page: Page, options?: { parallel?: number; partSize?: number }): Promise<number> {
  return page.evaluate(async (inParts) => {
    const { storage, dir } = await window.openStorage()
    const file = document.querySelector('input')!.files![0]!
    const name = `${dir}/${file.name}`
    const startedAt = performance.now()
    await (inParts ? storage.upload(name, file, inParts) : storage.put(name, file))
    const tookMs = performance.now() - startedAt
    await storage.delete(name)
    return tookMs
  }, options)
}
