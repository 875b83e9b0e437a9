/** What the service takes as proof that a teacher may register an account or change its password. */
export interface AccountProof {
  account: string
  token: string
  code: string
}
