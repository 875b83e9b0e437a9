/*
 * Keeps one session for each kind of host in a world, between its open pages, its watchers and
 * callers in this process. A state change from a caller goes to pages and watchers, one from a
 * page to everyone but that page. Calls, handovers and opened addresses are recorded and passed to
 * watchers only. The other way round, `run` sends a numbered request to one page and waits for the
 * answer with that number.
 */
import type { WebSocket } from 'ws'
import type { Handover, HostCall, HostKind, HostMessage, HostState, PageMessage } from '../hosts/types.ts'
import { place } from '../hosts/place.ts'
import { coursewares } from './services/library/Library.ts'
import { accounts, demoAccount } from './store/accounts.ts'
import { courses } from './store/courses.ts'
import { chapterNamed, textbookOfChapter } from './store/exercises/curriculum.ts'
import type { World } from './World.ts'
import { worldPart } from './World.ts'

interface Page {
  app: string
  page: string
  socket: WebSocket
}

/** The lesson that the whiteboard shows: the windows beside it open on its textbook. */
function openLesson(world: World): Partial<HostState> {
  const chapter = chapterNamed('口算除法')!
  // Relies on the order of the path: phase, course, edition, grade, volume.
  const [phase, course, edition, grade, volume] = textbookOfChapter(chapter.id)!.path.map(({ id }) => id)
  // Compares by identity, so a courseware must hold the very object that chapterNamed returned.
  // Without one this throws, whereas a course that isn't found only leaves currentCourse
  // undefined.
  const { id: srcId } = coursewares.find((courseware) => courseware.chapter === chapter)!
  const openCourse = courses(world).library().find(({ courseId, gradeId }) => courseId === course && gradeId === grade)
  return {
    currentCourse: openCourse && { ...openCourse, chapterId: chapter.id },
    coursewareSettings: JSON.stringify({ ids: [phase, course, edition, volume], nodeKey: chapter.id, versionFlag: false }),
    previewData: JSON.stringify({ srcId, chapterId: chapter.id, volumeId: volume, versionFlag: false }),
  }
}

/** One whiteboard host of a board: it owns the session, remembers every call and reaches its open pages. */
export class HostSession {
  readonly calls: HostCall[] = []
  readonly handovers: Handover[] = []
  readonly opened: string[] = []
  state: HostState
  #pages: Page[] = []
  #watchers = new Set<WebSocket>()
  /**
   * Runs still waiting, by id; an answer takes its entry out.
   */
  #answers = new Map<number, (answer: { value?: unknown; error?: string }) => void>()
  #nextId = 1

  constructor(readonly world: World, readonly kind: HostKind) {
    // The state must stand before signIn, which merges the tokens into it.
    this.state = { language: 'zh', answerDelayMs: 0, answersByValue: false, oldToken: '', newToken: '', userInfo: '', ...openLesson(world) }
    this.signIn()
  }

  /**
   * An unknown account throws before anything changes. Otherwise tokens and user go out as one
   * change, so no page sees the tokens of one teacher with the record of another.
   */
  signIn(account = demoAccount): void {
    const store = accounts(this.world)
    const teacher = store.find(account)
    if (!teacher) throw new Error(`No teacher ${account}`)
    const { accessToken, oldToken } = store.openSession(teacher)
    this.change({ newToken: accessToken, oldToken, userInfo: JSON.stringify({ ...store.record(teacher), newUserId: String(teacher.userId) }) })
  }

  signOut(): void {
    this.change({ newToken: '', oldToken: '', userInfo: '' })
  }

  /**
   * Merges one level deep: a nested value is replaced whole.
   */
  change(change: Partial<HostState>): void {
    this.state = { ...this.state, ...change }
    this.#tell({ type: 'state', change })
  }

  connectPage(socket: WebSocket): void {
    // Both names stay empty until the page's hello, so `run` can't find it by its app before then,
    // though state changes reach it already.
    const page: Page = { app: '', page: '', socket }
    this.#pages.push(page)
    socket.on('message', (data) => this.#receive(page, JSON.parse(String(data)) as PageMessage))
    socket.on('close', () => { this.#pages = this.#pages.filter((other) => other !== page) })
  }

  /** The whiteboard that shows this host's windows; it hears everything. */
  connectWatcher(socket: WebSocket): void {
    this.#watchers.add(socket)
    socket.on('close', () => this.#watchers.delete(socket))
  }

  /** Calls a function that an open page of an app has published, as the host does: of one page, or the newest. */
  async run(app: string, name: string, args: unknown[], pageId?: string): Promise<unknown> {
    // Pages are appended as they connect, so the search from the end meets the newest first.
    const page = this.#pages.findLast((candidate) => candidate.app === app && (!pageId || candidate.page === pageId))
    if (!page) throw new Error(`No open page of ${app}`)
    const id = this.#nextId++
    const answer = new Promise<{ value?: unknown; error?: string }>((resolve) => this.#answers.set(id, resolve))
    send(page.socket, { type: 'run', id, name, args })
    const { value, error } = await answer
    // Even an empty error text counts as a failure; a missing value is a valid result.
    if (error !== undefined) throw new Error(error)
    return value
  }

  #receive(page: Page, message: PageMessage): void {
    switch (message.type) {
      case 'hello':
        page.app = message.app
        page.page = message.page
        return
      case 'answer':
        this.#answers.get(message.id)?.(message)
        this.#answers.delete(message.id)
        return
      case 'state':
        this.state = { ...this.state, ...message.change }
        return this.#tell(message, page)
      case 'call':
        this.calls.push(message.call)
        break
      case 'handover':
        place(this.handovers, message.handover)
        break
      case 'open':
        this.opened.push(message.address)
        break
    }
    // Only call, handover and open get here; a state message has reached the watchers through
    // #tell.
    this.#watchers.forEach((watcher) => send(watcher, message))
  }

  #tell(message: HostMessage, except?: Page): void {
    for (const page of this.#pages) if (page !== except) send(page.socket, message)
    this.#watchers.forEach((watcher) => send(watcher, message))
  }
}

function send(socket: WebSocket, message: HostMessage): void {
  // A socket that isn't open misses the message; nothing is queued for it.
  if (socket.readyState === socket.OPEN) socket.send(JSON.stringify(message))
}

/**
 * Kept as a part of the world, so a board that was forgotten starts with new sessions.
 */
const sessions = worldPart(() => new Map<HostKind, HostSession>())

export function hostSession(world: World, kind: HostKind): HostSession {
  const known = sessions(world)
  let session = known.get(kind)
  if (!session) known.set(kind, (session = new HostSession(world, kind)))
  return session
}
