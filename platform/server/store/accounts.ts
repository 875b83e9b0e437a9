import { randomBytes } from 'node:crypto'
import { md5 } from '@teaching/ciphers'
import seed from '../seed/accounts.json' with { type: 'json' }
import { worldPart } from '../World.ts'

export interface Teacher {
  userId: number
  userName: string
  telephone: string
  email: string
  /** MD5 of the password: the one stored digest that both sign-in services check against. */
  passwordDigest: string
  userIconPath: string
  roleList: string[]
  schoolId?: number | ''
  schoolDtoList: { schoolId: number; schoolName: string }[]
  /** The WeChat account with which the teacher signs in. */
  wechat?: string
}

export interface Session {
  teacher: Teacher
  accessToken: string
  refreshToken: string
  oldToken: string
}

type TokenState = { state: 'valid'; teacher: Teacher } | { state: 'expired' } | { state: 'unknown' }

/** The teacher whom the hosts have signed in when a board opens. */
export const demoAccount = '13800000001'

/** All teachers of a world with their tokens: one list for every app and every back end. */
export class Accounts {
  readonly teachers: Teacher[] = seed.map(({ password, ...teacher }) => ({ ...teacher, passwordDigest: md5(password) }))
  readonly #tokens = new Map<string, { teacher: Teacher; expired: boolean; kind: 'access' | 'refresh' | 'old' }>()

  /** By phone number or e-mail address. */
  find(account: string): Teacher | undefined {
    return this.teachers.find((teacher) => account !== '' && [teacher.telephone, teacher.email].includes(account))
  }

  get(userId: number): Teacher | undefined {
    return this.teachers.find((teacher) => teacher.userId === userId)
  }

  findByWechat(wechat: string): Teacher | undefined {
    return this.teachers.find((teacher) => wechat !== '' && teacher.wechat === wechat)
  }

  /** A WeChat account signs in one teacher, and a teacher has one. */
  bindWechat(teacher: Teacher, wechat: string): void {
    const former = this.findByWechat(wechat)
    if (former) delete former.wechat
    teacher.wechat = wechat
  }

  /** A new teacher, known by a phone number or an e-mail address. Without a password only codes let the teacher in. */
  register(account: string, passwordDigest = ''): Teacher {
    const isEmail = account.includes('@')
    const teacher: Teacher = {
      userId: Math.max(...this.teachers.map((other) => other.userId)) + 1,
      userName: isEmail ? account.split('@')[0]! : `老师${account.slice(-4)}`,
      telephone: isEmail ? '' : account,
      email: isEmail ? account : '',
      passwordDigest,
      userIconPath: '',
      roleList: ['teacher'],
      schoolDtoList: [],
    }
    this.teachers.push(teacher)
    return teacher
  }

  openSession(teacher: Teacher): Session {
    return {
      teacher,
      accessToken: this.#issue(teacher, 'access'),
      refreshToken: this.#issue(teacher, 'refresh'),
      oldToken: this.#issue(teacher, 'old'),
    }
  }

  /** A further token for a teacher who is signed in already. */
  issueOldToken(teacher: Teacher): string {
    return this.#issue(teacher, 'old')
  }

  /** The user record as services and hosts hand it out. */
  record(teacher: Teacher): Omit<Teacher, 'passwordDigest' | 'wechat'> {
    const { passwordDigest: _digest, wechat: _wechat, ...record } = teacher
    return record
  }

  /** Reads an `Authorization` header or a bare token. */
  check(token: string | string[] | undefined, kind: 'access' | 'refresh' | 'old'): TokenState {
    const issued = this.#tokens.get(String(token ?? '').replace(/^Bearer /, ''))
    if (!issued || issued.kind !== kind) return { state: 'unknown' }
    return issued.expired ? { state: 'expired' } : { state: 'valid', teacher: issued.teacher }
  }

  expire(kind?: 'access' | 'old'): void {
    for (const token of this.#tokens.values()) if (!kind || token.kind === kind) token.expired = true
  }

  revoke(token: string): void {
    this.#tokens.delete(token)
  }

  #issue(teacher: Teacher, kind: 'access' | 'refresh' | 'old'): string {
    const token = `${kind}-${randomBytes(12).toString('hex')}`
    this.#tokens.set(token, { teacher, expired: false, kind })
    return token
  }
}

export const accounts = worldPart(() => new Accounts())
