import { eventBus } from './eventBus'

/** The windows of one browser tell each other when the teacher changes the drive. */
export function connectWindows(): void {
  const otherWindows = new BroadcastChannel('drive')
  eventBus.on('drive.changed', () => otherWindows.postMessage(null)) // oxlint-disable-line unicorn/require-post-message-target-origin -- a channel has no other origins
  otherWindows.addEventListener('message', () => eventBus.emit('drive.changedElsewhere', undefined))
}
