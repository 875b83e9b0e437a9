import { eventBus } from '../eventBus'
import { commonCallbacks } from './commonCallbacks'

export const QtWebviewHandler = {
  ...commonCallbacks,
  updateUsb: (): void => eventBus.emit('host.drivesChanged', undefined),
  notify_token_change: (): void => console.info('notify_token_change'),
}
