/*
 * Runs the upload client inside a real page against the board's storage, and checks that files
 * arrive whole despite faults, closed windows, cancelling and expired credentials. The work
 * happens in page.evaluate, where window.openStorage hands out the client, a folder and the
 * address prefix to read back from. Faults are set from outside by matching part of the request
 * address. What the storage really took is read from the board's list of requests, not from what
 * the client says.
 */
import { mkdtemp, rm, utimes, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { expect, it, onTestFinished } from 'vitest'
import { type Board, openBoard } from './support/Board.ts'
import { openUploadPage } from './support/openUploadPage.ts'

async function openUploads(): Promise<{ board: Board; page: Page }> {
  const board = await openBoard()
  const page = await board.context.newPage()
  await openUploadPage(page, board.address('webmine', 'Windows'))
  return { board, page }
}

/** The numbers of the parts that the storage has taken. */
async function takenParts(board: Board): Promise<string[]> {
  const requests = await board.requests('/files/')
  // Parts that failed or still hang have no status 200 and are left out. A part sent twice with
  // success appears twice.
  return requests.filter(({ status, query }) => status === 200 && query.partNumber).map(({ query }) => String(query.partNumber))
}

it('stores files of any name as they are and deletes them', async () => {
  const { page } = await openUploads()
  const seen = await page.evaluate(async () => {
    const { storage, dir, prefix } = await window.openStorage()
    // Encodes the pieces between the slashes one by one. The folders stay folders, while #, % and
    // + in a name do not change the address.
    const read = async (name: string) => (await fetch(prefix + name.split('/').map(encodeURIComponent).join('/'))).text()
    const small = `${dir}/第1课 #2 (终稿)+100%.txt`
    const large = `${dir}/large.txt`
    // Three characters of three bytes and a space make 10 bytes, so 600,000 bytes in all, or six
    // parts of 102,400.
    const text = '老师好 '.repeat(60_000)
    const progress: number[] = []
    await storage.upload(small, new File(['课文'], 'a.txt'))
    await storage.upload(large, new File([text], 'b.txt'), { partSize: 102_400, onProgress: (fraction) => progress.push(fraction) })
    const stored = [await read(small), (await read(large)) === text]
    // Becomes true only if the upload is rejected and isNameTaken recognises the error. An upload
    // that went through would leave its result here and fail the comparison.
    const refused = await storage.upload(large, new File(['x'], 'b.txt'), { overwrite: false }).catch(window.uploads.isNameTaken)
    await storage.deleteMany([small, large])
    // Both files are already gone. Deleting them again must still answer 204 and not fail.
    const left = await Promise.all([small, large].map((name) => storage.delete(name)))
    return { stored, refused, progress, left: left.map(({ status }) => status), gone: await read(small) }
  })
  expect(seen).toMatchObject({ stored: ['课文', true], refused: true, left: [204, 204], gone: expect.stringContaining('NoSuchKey') })
  // Progress must never go back, although several parts may be under way at a time.
  expect(seen.progress).toEqual(seen.progress.toSorted((one, other) => one - other))
  // The first 1 is also the last entry, so the end is not announced early.
  expect(seen.progress.indexOf(1)).toBe(seen.progress.length - 1)
})

it('outlasts a storage that breaks off, is overloaded and stays away for a while', async () => {
  const { board, page } = await openUploads()
  await board.fault({ path: '?uploads', cut: 'middle', times: 1 })
  await board.fault({ path: 'partNumber=2', cut: 'middle', times: 1 })
  await board.fault({ path: 'partNumber=3', status: 503, times: 1 })
  // Three broken attempts in a row for one part, where the other faults strike once.
  await board.fault({ path: 'partNumber=4', cut: 'before', times: 3 })
  const whole = await page.evaluate(async () => {
    const { storage, dir, prefix } = await window.openStorage()
    // The numbers from 0 to 99,999 with spaces take 588,889 bytes, which makes six parts, so the
    // faults on parts 2 to 4 all find a target. No stretch of the text repeats, so a swapped or
    // doubled part would show.
    const text = Array.from({ length: 100_000 }, (_, line) => line).join(' ')
    await storage.upload(`${dir}/long.txt`, new File([text], 'long.txt'), { partSize: 102_400 })
    return (await (await fetch(`${prefix}${dir}/long.txt`)).text()) === text
  })
  expect(whole).toBe(true)
})

it('continues after the window was closed, but never with another file of the same name and size', async () => {
  const { board, page } = await openUploads()
  // Uploads 500,000 equal letters in five parts, going on from the checkpoint in localStorage if
  // there is one. Name and size are the same for both letters; content and modification time
  // differ.
  const send = (letter: string, lastModified: number) => page.evaluate(async ([content, modified]) => {
    const { storage, dir, prefix } = await window.openStorage()
    const file = new File([content.repeat(500_000)], 'same.txt', { lastModified: modified })
    const kept = localStorage.getItem('checkpoint')
    await storage.upload(`${dir}/same.txt`, file, {
      parallel: 1,
      partSize: 102_400,
      checkpoint: kept ? JSON.parse(kept) : undefined,
      // Kept at every report, so that the last state outlives the page.
      onProgress: (_fraction, checkpoint) => localStorage.setItem('checkpoint', JSON.stringify(checkpoint)),
    })
    return (await (await fetch(`${prefix}${dir}/same.txt`)).text()) === await file.text()
  }, [letter, lastModified] as const)

  // Part 4 hangs for a minute. As parts go one at a time, exactly 1, 2 and 3 are taken before the
  // window closes.
  await board.fault({ path: 'partNumber=4', delayMs: 60_000 })
  // The handler is attached right away, because the navigation below makes this call reject.
  const interrupted = send('a', 1).catch(() => 'window closed')
  await expect.poll(() => takenParts(board)).toEqual(['1', '2', '3'])
  await openUploadPage(page, board.address('webmine', 'Windows'))
  expect(await interrupted).toBe('window closed')
  await board.clearFaults()

  // Set aside here, since the upload of the other file overwrites the entry.
  const checkpoint = await page.evaluate(() => localStorage.getItem('checkpoint')!)
  expect(await send('b', 2)).toBe(true)
  await page.evaluate((earlier) => localStorage.setItem('checkpoint', earlier), checkpoint)
  expect(await send('a', 1)).toBe(true)
  // After the first three parts, the other file starts from 1 and sends all five. The first file
  // then needs nothing but 4 and 5.
  expect((await takenParts(board)).slice(3)).toEqual(['1', '2', '3', '4', '5', '4', '5'])
})

it('cancels one of two uploads at once and leaves nothing of it', async () => {
  const { board, page } = await openUploads()
  // Holds part 3 back, so that the upload is still busy when two parts are done.
  await board.fault({ path: 'partNumber=3', delayMs: 500 })
  const seen = await page.evaluate(async () => {
    const { storage, dir, prefix } = await window.openStorage()
    const file = new File(['x'.repeat(500_000)], 'x.txt')
    const stop = new AbortController()
    const one = storage.upload(`${dir}/one.txt`, file, {
      partSize: 102_400,
      signal: stop.signal,
      // Cancels from within the upload's own report, a moment when the client is in the middle of
      // its work.
      onProgress: (_fraction, checkpoint) => { if (checkpoint?.doneParts.length === 2) stop.abort() },
    })
    const other = storage.upload(`${dir}/other.txt`, file, { partSize: 102_400 })
    const failure = await one.catch((error: Error) => error.name)
    // Shares the client and the file with the cancelled upload, and must still finish.
    await other
    const sizes = await Promise.all(['one', 'other'].map(async (name) => {
      const reply = await fetch(`${prefix}${dir}/${name}.txt`)
      return reply.ok ? (await reply.blob()).size : undefined
    }))
    return { failure, sizes }
  })
  expect(seen).toEqual({ failure: 'UploadCancelled', sizes: [undefined, 500_000] })
  // The parts already taken have to be removed from the storage too. The poll allows for a removal
  // that ends after the upload was rejected.
  await expect.poll(async () => (await board.requests('one.txt')).some(({ method, status }) => method === 'DELETE' && status === 204)).toBe(true)
})

it('renews credentials in time, and also when the storage no longer takes them', async () => {
  const { board, page } = await openUploads()
  const upload = (refreshSTSTokenInterval: number) => page.evaluate(async ([interval, expire]) => {
    const { storage, dir } = await window.openStorage({ refreshSTSTokenInterval: interval })
    // Makes the credentials expire after the client has got them. The board's door is another
    // origin, so no-cors sends the request without a readable answer.
    await fetch(expire, { method: 'POST', mode: 'no-cors' })
    return storage.upload(`${dir}/x.txt`, new File(['x'.repeat(300_000)], 'x.txt')).then(() => 'stored', (error: { code: string }) => error.code)
  }, [refreshSTSTokenInterval, new URL(`/control/${board.name}/switch/expireUploadCredentials`, board.door).href] as const)
  // An interval of 0 makes the credentials due for renewal at once. With 60,000 they still look
  // fresh, so the client must learn from the refusal of the storage.
  expect(await upload(0)).toBe('stored')
  expect(await upload(60_000)).toBe('stored')
})

it('tells a file that was changed on the disk from a broken line', async () => {
  const { page } = await openUploads()
  const folder = await mkdtemp(join(tmpdir(), 'uploads-'))
  onTestFinished(() => rm(folder, { recursive: true }))
  const file = join(folder, 'plan.txt')
  await writeFile(file, 'first draft')
  await page.setInputFiles('input', file)
  // Until its first reading the page may not know the file's age, which it keeps in whole seconds.
  await page.evaluate(() => document.querySelector('input')!.files![0]!.text())
  // The page still holds the file as it was chosen, while the disk now has another text of another
  // length.
  await writeFile(file, 'second, longer draft')
  // Puts the time a minute ahead, so that it differs even when compared in whole seconds. A number
  // given to utimes counts in seconds, hence the division.
  await utimes(file, new Date(), Date.now() / 1000 + 60)
  const failure = await page.evaluate(async () => {
    const { storage, dir } = await window.openStorage()
    const chosen = document.querySelector('input')!.files![0]!
    return storage.upload(`${dir}/plan.txt`, chosen).catch((error: Error) => error.name)
  })
  expect(failure).toBe('FileChangedError')
})
