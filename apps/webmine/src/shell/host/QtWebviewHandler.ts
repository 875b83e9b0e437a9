import { commonCallbacks } from './commonCallbacks'

export const QtWebviewHandler = {
  ...commonCallbacks,
  updateUsb: (): void => console.info('updateUsb'),
  notify_token_change: (): void => console.info('notify_token_change'),
}
