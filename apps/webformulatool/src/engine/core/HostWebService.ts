/** The part of the message service that the editor itself and its components use. */
export interface HostWebService {
  send(message: { type: string; data?: Record<string, unknown> }): unknown
  on(type: string, listener: (data: Record<string, unknown>) => void): unknown
}
