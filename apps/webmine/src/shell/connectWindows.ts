import { type DriveChange, eventBus } from './eventBus'

/** The windows of one browser tell each other when the teacher changes the drive. */
export function connectWindows(): void {
  const otherWindows = new BroadcastChannel('drive')
  eventBus.on('drive.changed', (change) => otherWindows.postMessage(change ?? null)) // oxlint-disable-line unicorn/require-post-message-target-origin -- a channel has no other origins
  otherWindows.addEventListener('message', ({ data }: MessageEvent<DriveChange | null>) => eventBus.emit('drive.changedElsewhere', data ?? undefined))
}
