import { eventBus } from '../../shell/eventBus'

declare module '../../shell/eventBus' {
  interface AppEvents {
    /** An upload into an external drive has begun. Whoever started it sends false when it has failed or was cancelled. */
    'netDrive.openProgressDialog': boolean
    /** The whole percentage that has left. The file is there only when its upload ends. */
    'netDrive.progress': number
  }
}

export interface DriveUploadOptions {
  /** The file's own when missing. */
  name?: string
  /** Where the file goes: a path at Baidu Netdisk, the id of a folder elsewhere. Empty for the drive's top. */
  folder?: string
  /** Bytes of each piece; each drive has its own when missing. */
  chunkSize?: number
  /** How often a piece is sent at most; three times when missing. */
  retryLimit?: number
  /** Where an upload that can be continued keeps how far it is; by the file's name when missing. */
  checkpointKey?: string
  /** Gets the whole percentage, and what drives in pieces know: how many have arrived, of how many. */
  onProgress?: (percent: number, done?: number, total?: number) => void
  /** Whether screens still show this upload, and not a newer one. They do when missing. */
  isShown?: () => boolean
}

export function openProgressDialog({ isShown = () => true }: DriveUploadOptions): void {
  if (isShown()) eventBus.emit('netDrive.openProgressDialog', true)
}

/** Tells the screens and the caller how far an upload is, until it is cancelled. */
export function progressOf({ onProgress, isShown = () => true }: DriveUploadOptions, signal: AbortSignal): NonNullable<DriveUploadOptions['onProgress']> {
  return (percent, ...pieces) => {
    if (signal.aborted) return
    if (isShown()) eventBus.emit('netDrive.progress', percent)
    onProgress?.(percent, ...pieces)
  }
}
