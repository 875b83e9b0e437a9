/** Temporary credentials, under the names that the storage client gives them. */
export interface Credentials {
  accessKeyId: string
  accessKeySecret: string
  /** Only lasting credentials have none. */
  stsToken?: string
}

/** Keeps the credentials of all uploads of a client, and fetches new ones once for all when they are due. */
export class CredentialKeeper {
  #credentials: Credentials
  #fetchedAt = Date.now()
  #renewal: Promise<void> | undefined

  constructor(credentials: Credentials, readonly fetch?: () => Promise<Credentials>, readonly renewAfterMs = 5 * 60_000) {
    this.#credentials = pick(credentials)
  }

  async get(): Promise<Credentials> {
    if (this.fetch && Date.now() - this.#fetchedAt >= this.renewAfterMs) await this.renew()
    return this.#credentials
  }

  /** Also ahead of time, when the storage no longer takes the ones at hand. False when there is nobody to ask. */
  async renew(): Promise<boolean> {
    if (!this.fetch) return false
    this.#renewal ??= this.#fetchNew(this.fetch).finally(() => { this.#renewal = undefined })
    await this.#renewal
    return true
  }

  async #fetchNew(fetch: () => Promise<Credentials>): Promise<void> {
    this.#credentials = pick(await fetch())
    this.#fetchedAt = Date.now()
  }
}

/** The client copies every field it gets over its own settings. */
function pick({ accessKeyId, accessKeySecret, stsToken }: Credentials): Credentials {
  return { accessKeyId, accessKeySecret, stsToken }
}
