/** How an upload ends that was stopped. Its text also tells a teacher. */
export class UploadCancelled extends Error {
  override name = 'UploadCancelled'

  constructor() {
    super('上传已取消')
  }
}

/** Whether a file was refused because another one has its name. */
export function isNameTaken(error: unknown): boolean {
  return (error as { code?: unknown } | undefined)?.code === 'FileAlreadyExists'
}

const refusals = ['InvalidAccessKeyId', 'InvalidSecurityToken', 'SecurityTokenExpired']

/** Whether the storage no longer takes the credentials, or never knew them. */
export function areCredentialsRefused(error: unknown): boolean {
  return refusals.includes(String((error as { code?: unknown } | undefined)?.code))
}

const waitedFor = new WeakSet<object>()

/** Notes that an upload has waited for the line or the storage as long as a teacher should. */
export function markAsWaitedFor(error: unknown): void {
  if (error instanceof Object) waitedFor.add(error)
}

/** Such a failure is final: another attempt right away would only keep the teacher waiting again. */
export function wasWaitedFor(error: unknown): boolean {
  return error instanceof Object && waitedFor.has(error)
}
