import { randomBytes } from 'node:crypto'
import { worldPart } from '../World.ts'
import { sampleDrives } from './netDrives/sampleDrives.ts'
import { NetDrive, type NetDriveKind } from './netDrives/NetDrive.ts'

export { NetDrive, type NetDriveItem, type NetDriveKind, netDriveKinds } from './netDrives/NetDrive.ts'

/** An external drive that a teacher has let the platform into. */
export interface BoundDrive {
  id: string
  teacherId: number
  drive: NetDrive
  /** The service knows that the binding has lapsed. */
  isPastDue: boolean
  /** The provider has ended the sign-in, and the service is still to learn of it. */
  isSignedOut: boolean
}

/** The accounts that people have at Baidu, Google and Microsoft, and which teacher has bound which. */
export class NetDrives {
  readonly accounts: NetDrive[] = []
  #bound: BoundDrive[] = []
  readonly #tokens = new Map<string, BoundDrive>()
  #lastId = 300

  constructor() {
    for (const { drive, boundBy = [], lapsedFor = [] } of sampleDrives()) {
      this.accounts.push(drive)
      for (const teacherId of boundBy) this.bind(teacherId, drive)
      for (const teacherId of lapsedFor) this.bind(teacherId, drive).isPastDue = true
    }
  }

  /** A provider's account by its e-mail address; somebody new gets an empty drive. */
  accountOf(kind: NetDriveKind, email: string): NetDrive {
    let drive = this.accounts.find((account) => account.kind === kind && account.email === email)
    if (!drive) this.accounts.push((drive = new NetDrive(kind, email, email.split('@')[0]!)))
    return drive
  }

  boundBy(teacherId: number, kind: NetDriveKind): BoundDrive[] {
    return this.#bound.filter((bound) => bound.teacherId === teacherId && bound.drive.kind === kind)
  }

  find(teacherId: number, id: string): BoundDrive | undefined {
    return this.#bound.find((bound) => bound.teacherId === teacherId && bound.id === id)
  }

  /** Binding an account again renews it. */
  bind(teacherId: number, drive: NetDrive): BoundDrive {
    const known = this.#bound.find((bound) => bound.teacherId === teacherId && bound.drive === drive)
    if (known) return Object.assign(known, { isPastDue: false, isSignedOut: false })
    const bound = { id: String(++this.#lastId), teacherId, drive, isPastDue: false, isSignedOut: false }
    this.#bound.push(bound)
    return bound
  }

  unbind(bound: BoundDrive): void {
    this.#bound = this.#bound.filter((other) => other !== bound)
  }

  /** Lets pages speak to the provider themselves. */
  issueToken(bound: BoundDrive): string {
    const token = `drive-${randomBytes(16).toString('hex')}`
    this.#tokens.set(token, bound)
    return token
  }

  /** The drive that a token opens, read from an `Authorization` header or bare. */
  findByToken(kind: NetDriveKind, token: string | null | undefined): NetDrive | undefined {
    const bound = this.#tokens.get(String(token ?? '').replace(/^Bearer /, ''))
    return bound?.drive.kind === kind && !bound.isSignedOut && this.#bound.includes(bound) ? bound.drive : undefined
  }

  /** The provider ends the sign-in of all its accounts. */
  signOutAll(kind: NetDriveKind): void {
    for (const bound of this.#bound) if (bound.drive.kind === kind) bound.isSignedOut = true
  }
}

export const netDrives = worldPart(() => new NetDrives())
