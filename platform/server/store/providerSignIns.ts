import { randomUUID } from 'node:crypto'
import { worldPart } from '../World.ts'

export type Provider = 'google' | 'microsoft' | 'baidu'

/** What a page has asked for: the provider's site leads back to it. */
export interface ProviderRequest {
  provider: Provider
  /** Origin of the app and host that asked. */
  origin: string
  /** "web" signs in the page itself, "h5" the page whose QR code a phone has scanned, "drive" nobody. */
  type: string
  /** The QR code behind an "h5" request. */
  codeUuid: string
  /** The teacher who binds a drive. */
  driveFor?: number
}

export interface Identity {
  email: string
  request: ProviderRequest
}

/** Sign-ins by Google and Microsoft: first a request, then, once a person has chosen an account there, an identity. */
export class ProviderSignIns {
  readonly #requests = new Map<string, ProviderRequest>()
  readonly #identities = new Map<string, Identity>()

  ask(request: ProviderRequest): string {
    const id = randomUUID()
    this.#requests.set(id, request)
    return id
  }

  findRequest(id: string): ProviderRequest | undefined {
    return this.#requests.get(id)
  }

  /** Gives the `uuid` under which the service knows the identity from now on. */
  confirm(request: ProviderRequest, email: string): string {
    const uuid = randomUUID()
    this.#identities.set(uuid, { email, request })
    return uuid
  }

  find(uuid: string): Identity | undefined {
    return this.#identities.get(uuid)
  }

  /** An identity signs in once. */
  take(uuid: string): Identity | undefined {
    const identity = this.#identities.get(uuid)
    this.#identities.delete(uuid)
    return identity
  }
}

export const providerSignIns = worldPart(() => new ProviderSignIns())
