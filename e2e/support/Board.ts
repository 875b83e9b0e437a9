import { join } from 'node:path'
import type { BrowserContext, BrowserContextOptions, Page } from 'playwright-core'
import { expect, inject, onTestFinished } from 'vitest'
import type { Handover, HostCall, HostKind, HostState } from '../../platform/hosts/types.ts'
import type { Fault } from '../../platform/server/faults.ts'
import type { LoggedRequest } from '../../platform/server/World.ts'
import { browser } from './browser.ts'

interface HostReport {
  state: HostState
  calls: HostCall[]
  handovers: Handover[]
  opened: string[]
}

export const hostKinds = ['Windows', 'QT', 'Android'] as const
export const allKinds = [...hostKinds, 'Browser'] as const

let boards = 0

/**
 * A fresh platform for one test: hosts with the demo teacher signed in, untouched services and files.
 * It closes by itself; when the test fails, its pages leave pictures in `screenshots/`.
 */
export async function openBoard(options: BrowserContextOptions = {}, running = browser()): Promise<Board> {
  const context = await (await running).newContext({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 }, ...options })
  context.setDefaultTimeout(25_000)
  const board = new Board(`t${process.pid}x${++boards}`, context)
  // In a deployment the page would go without what its policy refuses.
  const refused: string[] = []
  context.on('console', (message) => { if (message.text().includes('Content Security Policy')) refused.push(message.text()) })
  onTestFinished(() => expect(refused).toEqual([]))
  // What waits for a failure comes later, when the pages are closed.
  onTestFinished(async ({ task }) => {
    if (task.result?.state === 'fail') await board.savePictures(task.name)
    await board.close()
  })
  return board
}

export class Board {
  readonly #port = inject('platformPort')

  /** Whether the apps stand side by side on one origin, as in a deployment, and their windows share a storage. */
  isDeployed = false

  constructor(readonly name: string, readonly context: BrowserContext) {}

  /** The page with all whiteboards of this board. */
  get door(): string {
    return `http://localhost:${this.#port}/?board=${this.name}`
  }

  /** The address of an app in a kind of host; `route` begins with "#/". */
  address(app: string, kind: HostKind, route = ''): string {
    const place = (label: string) => `http://${label}.${kind.toLowerCase()}-${this.name}.localhost:${this.#port}`
    return this.isDeployed ? `${place('dist')}/${app}/${route}` : `${place(app)}/${route}`
  }

  async open(app: string, kind: HostKind, route = ''): Promise<Page> {
    const page = await this.context.newPage()
    await page.goto(this.address(app, kind, route))
    return page
  }

  host(kind: HostKind): Promise<HostReport> {
    return this.control('GET', `host/${kind}`) as Promise<HostReport>
  }

  /** What the pages asked of the host under one name, as lists of arguments. */
  async calls(kind: HostKind, name: string): Promise<unknown[][]> {
    return (await this.host(kind)).calls.filter((call) => call.name === name).map((call) => call.args)
  }

  async changeHost(kind: HostKind, change: Partial<HostState>): Promise<void> {
    await this.control('PATCH', `host/${kind}`, change)
  }

  async signIn(kind: HostKind, account = '13800000001'): Promise<void> {
    await this.control('POST', `host/${kind}/sign-in`, { account })
  }

  async signOut(kind: HostKind): Promise<void> {
    await this.control('POST', `host/${kind}/sign-out`)
  }

  /** Calls a function that an open page has published for its host. */
  async run(kind: HostKind, app: string, name: string, ...args: unknown[]): Promise<unknown> {
    const answer = await this.control('POST', `host/${kind}/run`, { app, name, args })
    return (answer as { value?: unknown }).value
  }

  async fault(fault: Fault): Promise<void> {
    await this.control('POST', 'faults', fault)
  }

  async clearFaults(): Promise<void> {
    await this.control('DELETE', 'faults')
  }

  /** A service's own switch. */
  switch(name: string, value?: unknown): Promise<unknown> {
    return this.control('POST', `switch/${name}`, value)
  }

  async requests(path = ''): Promise<LoggedRequest[]> {
    const all = await this.control('GET', 'requests') as LoggedRequest[]
    return all.filter((request) => request.path.includes(path))
  }

  async control(method: string, path: string, body?: unknown): Promise<unknown> {
    const response = await fetch(`http://localhost:${this.#port}/control/${this.name}/${path}`, {
      method,
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    const answer: unknown = await response.json()
    if (!response.ok) throw new Error(`${method} ${path}: ${JSON.stringify(answer)}`)
    return answer
  }

  async savePictures(test: string): Promise<void> {
    const name = test.replace(/[^\p{L}\d]+/gu, '-')
    await Promise.all(this.context.pages().map((page, index) =>
      page.screenshot({ path: join(import.meta.dirname, `../screenshots/${name}-${index + 1}.png`) })))
  }

  async close(): Promise<void> {
    await this.context.close()
    await this.control('DELETE', '')
  }
}
