import { outerWindow } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { onScopeDispose, type Ref } from 'vue'

/** All that leaves the page goes through here, by the window that others know. */
export { outerWindow }

export const isEmbedded = Boolean(window.__MICRO_APP_ENVIRONMENT__)

/** Functions of the page that hosts and the teacher space call by their names. */
export function publish(functions: Record<string, unknown>): void {
  Object.assign(outerWindow, functions)
}

/** News for the teacher space that embeds the app. */
export function tellContainer(news: Record<string, unknown>): void {
  window.microApp?.dispatch(news)
}

/**
 * The teacher space takes the whole app out of its page as soon as the teacher goes on. What is still laid out then needs
 * a place there: until the work is done, the app lies beside the window.
 */
export async function stayInPage<Result>(work: Promise<Result>): Promise<Result> {
  let beside: HTMLElement | undefined
  let isOver = false
  const stay = (event: Event) => {
    if ((event as CustomEvent<{ appState: string }>).detail.appState === 'afterhidden') queueMicrotask(() => { if (!isOver) beside ??= keepBeside() })
  }
  window.addEventListener('appstate-change', stay)
  try {
    return await work
  } finally {
    isOver = true
    window.removeEventListener('appstate-change', stay)
    beside?.remove()
  }
}

function keepBeside(): HTMLElement {
  const { document: page } = outerWindow
  const beside = page.createElement('div')
  Object.assign(beside.style, { position: 'fixed', top: '0', left: '-20000px', width: '100vw', height: '100vh' })
  beside.inert = true
  // The app's styles ask for this name. An element of no language has it without being one more app.
  const place = page.createElementNS(null, 'micro-app')
  place.setAttribute('name', window.__MICRO_APP_NAME__!)
  place.append(document.microAppElement!)
  beside.append(place)
  page.documentElement.append(beside)
  return beside
}

/** Hears the page in a frame for as long as the component lives. What is handed back tells that page something. */
export function useFrame(frame: Readonly<Ref<HTMLIFrameElement | null>>, hear?: (message: unknown) => void): (message: unknown) => void {
  if (hear) {
    const listen = ({ source, data }: MessageEvent<unknown>) => { if (source && source === frame.value?.contentWindow) hear(data) }
    outerWindow.addEventListener('message', listen)
    onScopeDispose(() => outerWindow.removeEventListener('message', listen))
  }
  return (message) => {
    const framed = frame.value?.contentWindow
    // Framed pages trust only the window around them. A message comes from the window whose code sends it.
    if (framed) (outerWindow.tellFrame ?? tellFrame)(framed, message)
  }
}

function tellFrame(framed: Window, message: unknown): void {
  framed.postMessage(message, '*')
}

/** Rejects where the browser refuses. Only a window with the focus may copy, which the app's own never has. */
export function copyText(text: string): Promise<void> {
  return outerWindow.navigator.clipboard.writeText(text)
}

export async function copyPicture(png: Blob): Promise<void> {
  await outerWindow.navigator.clipboard.write([new outerWindow.ClipboardItem({ [png.type]: png })])
}

/**
 * The windows of one browser hear each other on a channel, as long as the component lives and until its last work is done.
 * What is handed back tells the others something.
 */
export function useOtherWindows(channelName: string, hear: (message: unknown) => void, whenDone: () => Promise<unknown>): (message: unknown) => void {
  const channel = new BroadcastChannel(channelName)
  channel.addEventListener('message', ({ data }: MessageEvent<unknown>) => hear(data))
  onScopeDispose(() => void whenDone().finally(() => channel.close()))
  return (message) => channel.postMessage(message) // oxlint-disable-line unicorn/require-post-message-target-origin -- a channel has no other origins
}

/** Also for work that ends when its component is gone. */
export function tellOtherWindows(channelName: string, message: unknown): void {
  const channel = new BroadcastChannel(channelName)
  channel.postMessage(message) // oxlint-disable-line unicorn/require-post-message-target-origin -- a channel has no other origins
  channel.close()
}

interface Turn { subject: string; key: string; isOver?: boolean }

/** No request takes longer. */
const longestTurnMs = 60_000

/**
 * Lets only one window of a browser at a time work on a subject. All windows hear who asks and who is done in the same
 * order, each itself included: so all know whose turn it is, and have heard by then what the window before has told.
 * Locks would do, but pages without encryption have none. Where a page goes or crashes in its turn, `whenCut` tells of it.
 */
export function useTurns(
  channelName: string,
  whenDone: () => Promise<unknown>,
  whenCut: (subject: string) => void,
): <Result>(subject: string, work: () => Promise<Result>) => Promise<Result> {
  let turns: Turn[] = []
  let own: Turn | undefined
  let look: (() => void) | undefined
  useOtherWindows(channelName, (message) => {
    const turn = message as Turn | null
    if (!turn) {
      if (own) tellOtherWindows(channelName, own)
      return
    }
    if (turn.isOver) turns = turns.filter(({ key }) => key !== turn.key)
    else if (!turns.some(({ key }) => key === turn.key)) turns = [...turns, turn]
    look?.()
  }, whenDone)
  // Who has just opened hasn't heard who asked before: they say it again.
  tellOtherWindows(channelName, null)
  return async (subject, work) => {
    const turn: Turn = { subject, key: crypto.randomUUID() }
    own = turn
    const first = () => turns.find((one) => one.subject === subject)
    const begins = new Promise<true>((resolve) => { look = () => { if (first()?.key === turn.key) resolve(true) } })
    let hasBegun = false
    const end = () => {
      own = undefined
      tellOtherWindows(channelName, { ...turn, isOver: true })
    }
    const cut = () => {
      if (hasBegun) whenCut(subject)
      end()
    }
    // The others would wait also for a window that has closed before its turn.
    outerWindow.addEventListener('pagehide', cut)
    tellOtherWindows(channelName, turn)
    // A window that has crashed in its turn can't end it. Who hears nobody at all doesn't wait for ever.
    for (let ahead = turns.length; ahead >= 0 && !await inTime(begins, longestTurnMs); ahead--) {
      if (first()) whenCut(subject)
      tellOtherWindows(channelName, { ...first(), isOver: true })
    }
    hasBegun = true
    try {
      return await work()
    } finally {
      outerWindow.removeEventListener('pagehide', cut)
      end()
    }
  }
}
