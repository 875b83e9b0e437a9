/**
 * Types the package only as far as opening the channel needs.
 */
declare module 'qwebchannel' {
  export class QWebChannel {
    constructor(transport: unknown, ready?: () => void)
    readonly objects: Record<string, unknown>
  }
}
