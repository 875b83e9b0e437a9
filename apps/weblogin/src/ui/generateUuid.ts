/** A fresh version-4 UUID. */
export function generateUuid(): string {
  return crypto.randomUUID()
}
