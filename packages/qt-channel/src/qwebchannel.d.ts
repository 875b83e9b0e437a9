declare module 'qwebchannel' {
  export class QWebChannel {
    constructor(transport: unknown, ready?: (channel: QWebChannel) => void)
    readonly objects: Record<string, unknown>
  }
}
