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
  #renewal: Promise<Credentials> | undefined

  constructor(credentials: Credentials, readonly fetch?: () => Promise<Credentials>, readonly renewAfterMs = 5 * 60_000) {
    this.#credentials = pick(credentials)
  }

  async get(): Promise<Credentials> {
    if (this.fetch && Date.now() - this.#fetchedAt >= this.renewAfterMs) {
      this.#renewal ??= this.#renew(this.fetch).finally(() => { this.#renewal = undefined })
      await this.#renewal
    }
    return this.#credentials
  }

  async #renew(fetch: () => Promise<Credentials>): Promise<Credentials> {
    this.#credentials = pick(await fetch())
    this.#fetchedAt = Date.now()
    return this.#credentials
  }
}

/** The client copies every field it gets over its own settings. */
function pick({ accessKeyId, accessKeySecret, stsToken }: Credentials): Credentials {
  return { accessKeyId, accessKeySecret, stsToken }
}
