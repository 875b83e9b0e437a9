/*
 * Runs `readPictures` over pictures that load, stall or refuse to be read, with fake timers and a
 * stubbed `fetch`. Load events come from timers, so advancing the clock decides which pictures
 * arrive within the limit.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { frameMissingPicture } from '../ui/missingPicture'
import { readPictures } from './pictures'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const after = (delayMs: number) => new Promise((resolve) => { setTimeout(resolve, delayMs) })

it('waits for slow pictures, and frames only those that never come or may not be read', async () => {
  vi.useFakeTimers()
  document.body.innerHTML = ['ready', 'slow', 'silent', 'foreign'].map((name) => `<p><img src="https://files.test/${name}"></p>`).join('')
  for (const picture of document.querySelectorAll('img')) {
    const name = picture.src.split('/').at(-1)!
    // An own property shadows the element's read-only getter, so that only `ready` skips the wait
    // for a load event.
    Object.defineProperty(picture, 'complete', { value: name === 'ready' })
    void after(name === 'silent' ? 60_000 : 5000).then(() => picture.dispatchEvent(new Event('load')))
  }
  vi.stubGlobal('fetch', async (address: string) => {
    if (address.endsWith('foreign')) throw new TypeError('Failed to fetch')
    return new Response(new Blob(['picture'], { type: 'image/png' }))
  })
  // The page has given up on these: one may come now, of the other nobody knows an address.
  const lost = [...document.querySelectorAll('img')].filter(({ src }) => src.endsWith('slow'))
  document.body.append(new Image())
  for (const picture of [...lost, document.body.lastElementChild as HTMLImageElement]) frameMissingPicture(picture)
  const reading = readPictures([document.body])
  // Beyond the 20 s limit of `readPictures` but short of 60 s: `slow` loads at 5 s, `silent` is
  // given up at 20 s.
  await vi.advanceTimersByTimeAsync(30_000)
  const { data, missing } = await reading
  expect([...data].map(([address, picture]) => [address.split('/').at(-1), picture.split(/[;,]/)[0]])).toEqual(expect.arrayContaining([
    ['ready', 'data:image/png'],
    ['slow', 'data:image/png'],
    ['silent', 'data:image/svg+xml'],
    ['foreign', 'data:image/svg+xml'],
  ]))
  // `silent` and `foreign` add one each while being read; the third comes from the count that
  // `tryPicturesAgain` returns.
  expect(missing).toBe(3)
})
