import { texts } from '../texts'
import './reader.css'

/** Shows a file into an element. Each kind loads its own reader. */
export type Reader = (file: Blob, into: HTMLElement) => Promise<void>

const readers: Record<string, () => Promise<Reader>> = {
  pdf: async () => (await import('./showPdf')).showPdf,
  docx: async () => (await import('./showWord')).showWord,
  xlsx: async () => (await import('./showSheets')).showSheets,
  mp4: async () => (await import('./showMedia')).showVideo,
  mp3: async () => (await import('./showMedia')).showSound,
}

const main = document.querySelector('main')!
const extension = new URLSearchParams(location.search).get('name')?.toLowerCase() ?? ''

/** The page that frames this one sends the whole file once, a moment after loading. */
addEventListener('message', ({ source, data }) => {
  if (source === parent && data instanceof Blob) void show(data)
})
notify(texts.loading)

async function show(file: Blob): Promise<void> {
  try {
    const reader = await readers[extension]!()
    const shown = document.createElement('div')
    shown.className = extension
    await reader(file, shown)
    main.replaceChildren(shown)
  } catch {
    notify(texts.broken)
  }
}

function notify(text: string): void {
  const notice = document.createElement('p')
  notice.className = 'notice'
  notice.textContent = text
  main.replaceChildren(notice)
}
