/** How an upload ends that was stopped by its signal. */
export class UploadCancelled extends Error {
  override name = 'UploadCancelled'

  constructor() {
    super('The upload was cancelled')
  }
}

/** Whether a file was refused because another one has its name. */
export function isNameTaken(error: unknown): boolean {
  return (error as { code?: unknown } | undefined)?.code === 'FileAlreadyExists'
}
