import { logFailure } from '@teaching/failure-log'
import { commonUtils } from '../../shell/utils/commonUtils'

/** A message between the teacher space and the resource site. It travels as one encrypted text. */
export interface ResourceSiteMessage {
  /** The origin that the message is meant for. Not every site names it. */
  source?: string
  /** Only "success" is acted on. */
  code: string
  data: { command: string; data: object }
}

interface ChannelOptions {
  iframe: HTMLIFrameElement
  /** The site's origin. */
  sendUrl: string
  /** The origins by which the site may know this app; `undefined` for messages that name none. */
  originUrls: (string | undefined)[]
  /** The cipher's key and vector. */
  key: string
  callback: (command: string, data: object) => void
}

/** Talks with the resource site in a frame, and with nobody else. */
export class IframeMessageChannel {
  readonly #listen = (event: MessageEvent<unknown>) => this.handleEventListener(event)

  constructor(private readonly options: ChannelOptions) {}

  handleReceiveMessage(): void {
    window.addEventListener('message', this.#listen)
  }

  handleRemoveMessage(): void {
    window.removeEventListener('message', this.#listen)
  }

  handleSendCmd(command: string, data: object = {}): void {
    const { iframe, sendUrl: source, key } = this.options
    const message: ResourceSiteMessage = { source, code: 'success', data: { command, data } }
    iframe.contentWindow?.postMessage(commonUtils.encryption(JSON.stringify(message), key), source)
  }

  handleEventListener({ data: text, source, origin }: MessageEvent<unknown>): void {
    const { iframe, sendUrl, originUrls, callback } = this.options
    if (source !== iframe.contentWindow || origin !== sendUrl || typeof text !== 'string') return
    const message = this.#decrypt(text)
    if (message?.code !== 'success' || !originUrls.includes(message.source)) return
    const { command, data } = message.data
    // Two sides that acknowledge acknowledgements would never come to an end.
    if (command === 'received') return
    this.handleSendCmd('received')
    callback(command, data)
  }

  #decrypt(text: string): ResourceSiteMessage | undefined {
    try {
      return JSON.parse(commonUtils.decryption(text, this.options.key)) as ResourceSiteMessage
    } catch (error) {
      logFailure('<<< 解密失败 >>>', error)
      return undefined
    }
  }
}
