import { missingPictureText, tryPicturesAgain } from '../ui/missingPicture'
import { readDataUrl } from '../ui/readDataUrl'

/** The pictures of a text by their addresses, as data that a drawing can hold. */
export interface Pictures {
  data: Map<string, string>
  /** How many stand there as an empty frame. */
  missing: number
}

const limitMs = 20_000

/**
 * Waits for the pictures of some elements and reads them. Those that don't come within the limit, and those of sites that
 * let no page read them, become a frame that says so: drawings wait for none, and would go on without a word.
 */
export async function readPictures(elements: Iterable<Element>, signal?: AbortSignal): Promise<Pictures> {
  const patience = new AbortController()
  const stop = () => patience.abort()
  const timer = setTimeout(stop, limitMs)
  signal?.addEventListener('abort', stop)
  const data = new Map<string, string>()
  let missing = 0
  try {
    const shown = new Map<string, Promise<void>[]>()
    for (const element of elements) {
      missing += tryPicturesAgain(element)
      for (const picture of element.querySelectorAll<HTMLImageElement | HTMLVideoElement>('img, video[poster]')) {
        const loading = picture instanceof HTMLVideoElement ? [] : [whenLoaded(picture, patience.signal)]
        shown.set(addressOf(picture), [...shown.get(addressOf(picture)) ?? [], ...loading])
      }
    }
    shown.delete('')
    await Promise.all([...shown].map(async ([address, loading]) => {
      await Promise.all(loading)
      const picture = await read(address, patience.signal)
      if (!picture) missing += 1
      data.set(address, picture ?? emptyFrame())
    }))
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', stop)
  }
  return { data, missing }
}

export const addressOf = (picture: HTMLImageElement | HTMLVideoElement): string =>
  (picture instanceof HTMLVideoElement ? picture.poster : picture.src)

/** Settles as well when the picture can't be had. */
function whenLoaded(picture: HTMLImageElement, signal: AbortSignal): Promise<void> {
  // Out of sight it would never begin.
  picture.loading = 'eager'
  if (picture.complete) return Promise.resolve()
  return new Promise((resolve) => {
    for (const [target, event] of [[picture, 'load'], [picture, 'error'], [signal, 'abort']] as const) {
      target.addEventListener(event, () => resolve(), { once: true })
    }
    if (signal.aborted) resolve()
  })
}

async function read(address: string, signal: AbortSignal): Promise<string | undefined> {
  if (address.startsWith('data:')) return address
  // What the page has fetched to show it may lack the leave to read it. The storage gives that when asked anew.
  for (const cache of ['force-cache', 'reload'] as const) {
    if (signal.aborted) break
    try {
      const response = await fetch(address, { cache, signal })
      return response.ok ? await readDataUrl(await response.blob()) : undefined
    } catch {
      // Refused or too late.
    }
  }
  return undefined
}

/** Fills the place of any picture without being stretched. */
const emptyFrame = () => `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="100%" height="100%">
<rect width="100%" height="100%" fill="#f5f7fa" stroke="#c5ccd6" stroke-width="2" stroke-dasharray="4"/>
<text x="50%" y="50%" fill="#5c6675" font-family="sans-serif" font-size="14" text-anchor="middle" dominant-baseline="middle">${missingPictureText()}</text>
</svg>`)}`
