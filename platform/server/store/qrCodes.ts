import { randomUUID } from 'node:crypto'
import type { WebSocket } from 'ws'
import { worldPart } from '../World.ts'
import type { Teacher } from './accounts.ts'

/** What the service says of a code, to the page that shows it and to the phone that has scanned it. */
export const scanCodeTypes = {
  failed: '2',
  noCode: '2001',
  scanned: '2002',
  expired: '2004',
  noUser: '2005',
  notBound: '2006',
  unauthorized: '2007',
  authorized: '2008',
} as const

export type QrKind = 'wechat' | 'international'

const lifetimeMs = 5 * 60_000

/** One sign-in by phone: a page shows the code and hears what becomes of it, a phone scans it and decides. */
export class QrCode {
  readonly uuid = randomUUID()
  /** The WeChat account that has scanned the code. */
  wechat = ''
  /** Expired, or decided on. */
  isOver = false
  #teacher: Teacher | undefined
  #lastReport = ''
  readonly #pages = new Set<WebSocket>()
  readonly #expiry = setTimeout(() => this.report(scanCodeTypes.expired), lifetimeMs).unref()

  constructor(
    readonly kind: QrKind,
    readonly address: (uuid: string, wechat?: string) => string,
  ) {}

  /** The code's text: where a phone goes that scans it, with the demo teacher's WeChat account or another one. */
  phoneAddress(wechat?: string): string {
    return this.address(this.uuid, wechat)
  }

  /** A page that connects anew hears what it has missed. */
  connect(page: WebSocket): void {
    this.#pages.add(page)
    page.on('close', () => this.#pages.delete(page))
    page.on('message', (message) => {
      if (JSON.parse(String(message)).type === 'ping') page.send(JSON.stringify({ type: 'pong' }))
    })
    if (this.#lastReport) this.#tell(page, this.#lastReport)
  }

  scan(wechat: string): void {
    if (this.isOver) return
    this.wechat = wechat
    this.report(scanCodeTypes.scanned)
  }

  report(scanCodeType: string): void {
    if (scanCodeType === scanCodeTypes.expired) this.isOver = true
    this.#lastReport = scanCodeType
    for (const page of this.#pages) this.#tell(page, scanCodeType)
  }

  authorize(teacher: Teacher): void {
    clearTimeout(this.#expiry)
    this.isOver = true
    this.#teacher = teacher
    this.report(scanCodeTypes.authorized)
  }

  /** Whom the code lets in. It does so once. */
  takeTeacher(): Teacher | undefined {
    const teacher = this.#teacher
    this.#teacher = undefined
    if (teacher) this.#lastReport = ''
    return teacher
  }

  #tell(page: WebSocket, scanCodeType: string): void {
    page.send(JSON.stringify({ type: 'scan', data: { scanCodeType, uuid: this.uuid } }))
  }
}

export class QrCodes {
  readonly #codes = new Map<string, QrCode>()

  add(code: QrCode): QrCode {
    this.#codes.set(code.uuid, code)
    return code
  }

  find(uuid?: string | null): QrCode | undefined {
    return this.#codes.get(uuid ?? '')
  }

  get newest(): QrCode | undefined {
    return [...this.#codes.values()].at(-1)
  }
}

export const qrCodes = worldPart(() => new QrCodes())
