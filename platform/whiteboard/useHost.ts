/*
 * Keeps the page's picture of one whiteboard host and sends the page's orders to the server.
 * `useHost` listens through `watchBoard` and fetches the host's present state once; after that,
 * `receive` turns messages into changes of the state, windows, calls and handovers. The list of
 * windows lives only here, while state changes, sign-ins and inserts go out as requests. The
 * board's name is part of each path, which keeps boards apart.
 */
import { onScopeDispose, ref, shallowReactive } from 'vue'
import { place } from '../hosts/place.ts'
import type { Handover, HostCall, HostKind, HostMessage, HostState } from '../hosts/types.ts'
import type { AppWindow } from './windows/types.ts'

export interface OpenWindow extends AppWindow {
  id: string
  address: string
  hidden: boolean
  /** The page may hide the host's insert button for a while. */
  hasInsertButton: boolean
}

const board = new URLSearchParams(location.search).get('board') ?? 'demo'
/** What a board other than the demo's adds to the name of its hosts. */
export const boardLabel = board === 'demo' ? '' : `-${board}`

/**
 * Shared by the hosts of the page, so window ids differ even within one millisecond.
 */
let opened = 0

/** One host of the board as the page shows it: its windows, what it remembers, and what pages handed over. */
export function useHost(kind: HostKind) {
  const state = ref<Partial<HostState>>({})
  const windows = ref<OpenWindow[]>([])
  const calls = shallowReactive<HostCall[]>([])
  const handovers = shallowReactive<Handover[]>([])

  function open(window: AppWindow): void {
    // For the app `webtool` and the kind "Browser" this gives `webtool.browser.localhost`, and on
    // a board named "b2" `webtool.browser-b2.localhost`.
    const origin = `http://${window.app}.${kind.toLowerCase()}${boardLabel}.localhost:${location.port}`
    show(window, `${origin}/${window.route ?? ''}`)
  }

  function show(window: AppWindow, address: string): void {
    const id = `window-${kind}-${Date.now()}-${++opened}`
    windows.value.push({ ...window, id, address, hidden: false, hasInsertButton: kind !== 'Browser' })
  }

  // Replaces the changed window with a copy; an unknown id changes nothing.
  function update(id: string, change: Partial<OpenWindow>): void {
    windows.value = windows.value.map((window) => window.id === id ? { ...window, ...change } : window)
  }

  function close(id: string): void {
    windows.value = windows.value.filter((window) => window.id !== id)
  }

  /** Gives the teacher a moment to read that it worked. */
  function closeSignIn(): void {
    windows.value = windows.value.filter(({ isForSignIn }) => !isForSignIn)
  }

  // The last window in the list is the raised one, so this moves it to the end. One that is there
  // already leaves the list untouched.
  function raise(id: string): void {
    if (windows.value.at(-1)?.id === id) return
    const window = windows.value.find((candidate) => candidate.id === id)
    if (window) windows.value = [...windows.value.filter((other) => other !== window), window]
  }

  function receive(message: HostMessage): void {
    if (message.type === 'state') {
      state.value = { ...state.value, ...message.change }
      // An empty `newToken` closes nothing; any other closes the sign-in windows after 1.5
      // seconds.
      if (message.change.newToken) setTimeout(closeSignIn, 1500)
    }
    // The newest call comes first.
    if (message.type === 'call') calls.unshift(message.call)
    if (message.type === 'handover') place(handovers, message.handover)
    if (message.type === 'open') {
      // The reverse of the address made in `open`: the first label of `webtool.browser.localhost`
      // is the app.
      const app = new URL(message.address).hostname.split('.')[0]!
      show({ title: app, app, width: 1100, height: 700, isForSignIn: message.isForSignIn }, message.address)
    }
    if (message.type === 'close') close(message.page)
    if (message.type === 'hide') update(message.page, { hidden: true })
    if (message.type === 'insertButton') update(message.page, { hasInsertButton: message.isShown })
  }

  // Needs an active effect scope, such as a component's setup; without one the socket would stay
  // open.
  onScopeDispose(watchBoard(kind, receive))

  void control('GET').then((host: { state: HostState; calls: HostCall[]; handovers: Handover[] }) => {
    state.value = host.state
    // Turned round to fit the `unshift` in `receive`, and put behind calls that the socket has
    // brought in the meantime.
    calls.push(...host.calls.toReversed())
    handovers.push(...host.handovers)
  })

  // The action follows the kind directly, so it brings its own slash: "/run" gives
  // `/control/demo/host/Browser/run`. Without an action the path means the host itself.
  async function control(method: string, action = '', body?: unknown) {
    const path = `/control/${board}/host/${kind}${action}`
    const response = await fetch(path, { method, body: body === undefined ? undefined : JSON.stringify(body) })
    return response.json()
  }

  return {
    state,
    windows,
    calls,
    handovers,
    open,
    close,
    raise,
    reveal: (id: string) => update(id, { hidden: false }),
    /** Presses the insert button beside a page. */
    insert: ({ id, app, insertFunction }: OpenWindow) => control('POST', '/run', { app, name: insertFunction, page: id }),
    change: (change: Partial<HostState>) => control('PATCH', '', change),
    signIn: (account: string) => control('POST', '/sign-in', { account }),
    signOut: () => control('POST', '/sign-out'),
  }
}

export type Host = ReturnType<typeof useHost>

/** Hears of a host, or of the "phone". Gives a function that ends it. */
export function watchBoard<Message>(subject: string, receive: (message: Message) => void): () => void {
  const socket = new WebSocket(`ws://${location.host}/watch/${board}/${subject}`)
  socket.addEventListener('message', (event) => receive(JSON.parse(String(event.data)) as Message))
  return () => socket.close()
}

/** Switches of the whole board, such as faults. */
export async function controlBoard(method: string, path: string, body?: unknown): Promise<unknown> {
  const response = await fetch(`/control/${board}/${path}`, { method, body: body === undefined ? undefined : JSON.stringify(body) })
  return response.json()
}
