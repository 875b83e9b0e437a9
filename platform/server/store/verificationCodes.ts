import { randomInt, randomUUID } from 'node:crypto'
import { worldPart } from '../World.ts'

/** What a code is for; the old system's codes are for anything. */
export type Purpose = 'LOGIN' | 'REGISTER' | 'CHANGE_PWD' | 'ANYTHING'

interface Sent {
  code: string
  expiresAt: number
}

interface Proof {
  key: string
  value: string
}

const lifetimeMs = 5 * 60_000

/** Codes that went to phones and mailboxes: the newest one for each account and purpose counts, until it is used. */
export class VerificationCodes {
  readonly #sent = new Map<string, Sent>()
  readonly #proofs = new Map<string, Proof>()

  create(account: string, purpose: Purpose): string {
    const code = String(randomInt(100_000, 1_000_000))
    this.#sent.set(`${purpose} ${account}`, { code, expiresAt: Date.now() + lifetimeMs })
    return code
  }

  isGood(account: string, purpose: Purpose, code: unknown): boolean {
    const sent = this.#sent.get(`${purpose} ${account}`)
    return sent !== undefined && sent.code === code && sent.expiresAt > Date.now()
  }

  use(account: string, purpose: Purpose, code: unknown): boolean {
    return this.isGood(account, purpose, code) && this.#sent.delete(`${purpose} ${account}`)
  }

  /** Gives a value that proves, together with the page's `token`, that the account's owner has had the code. */
  prove(account: string, purpose: Purpose, token: string): string {
    const value = randomUUID()
    this.#proofs.set(token, { key: `${purpose} ${account}`, value })
    return value
  }

  /** A proof is good for one registration or one new password, and the code with it. */
  useProof(account: string, purpose: Purpose, { token, code }: { token: string; code: string }): boolean {
    const proof = this.#proofs.get(token)
    if (!proof || proof.key !== `${purpose} ${account}` || proof.value !== code) return false
    this.#sent.delete(proof.key)
    return this.#proofs.delete(token)
  }

  expireAll(): void {
    for (const sent of this.#sent.values()) sent.expiresAt = 0
  }
}

export const verificationCodes = worldPart(() => new VerificationCodes())
