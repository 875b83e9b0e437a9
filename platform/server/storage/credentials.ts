import { randomBytes } from 'node:crypto'
import { worldPart } from '../World.ts'

export interface TemporaryCredentials {
  accessKeyId: string
  accessKeySecret: string
  /** Lasting credentials have none. */
  securityToken?: string
  /** They open this folder for writing and nothing else. */
  folder: string
  expiresAt: number
}

/** For people who type their keys by hand: this pair opens the whole storage, and lasts. */
const lastingPair: TemporaryCredentials = { accessKeyId: 'LOCAL-KEY', accessKeySecret: 'local-secret', folder: '', expiresAt: Infinity }

/** The temporary credentials that a board's vouchers have handed out. */
export class CredentialList {
  readonly #issued = new Map<string, TemporaryCredentials>()

  issue(folder: string, minutes: number, { isTemporary = true } = {}): TemporaryCredentials {
    const credentials = {
      accessKeyId: `STS.${randomBytes(8).toString('hex')}`,
      accessKeySecret: randomBytes(16).toString('hex'),
      securityToken: isTemporary ? randomBytes(24).toString('base64url') : undefined,
      folder,
      expiresAt: Date.now() + minutes * 60_000,
    }
    this.#issued.set(credentials.accessKeyId, credentials)
    return credentials
  }

  find(accessKeyId: string): TemporaryCredentials | undefined {
    return accessKeyId === lastingPair.accessKeyId ? lastingPair : this.#issued.get(accessKeyId)
  }

  expireAll(): void {
    for (const credentials of this.#issued.values()) credentials.expiresAt = 0
  }
}

export const credentials = worldPart(() => new CredentialList())
