// oxlint-disable-next-line typescript/triple-slash-reference -- the package brings no types, and apps compile this file by themselves
/// <reference path="./qwebchannel.d.ts" />
import { once } from '@teaching/painted/once'
import { QWebChannel } from 'qwebchannel'

/** The host's object on the channel: methods answer nothing, results come as signals, properties keep themselves current. */
export type QtHostObject = Record<string, unknown>

/** A signal of a channel object. It hands nothing back on connecting and is left by the callback itself. */
export interface QtSignal<Arguments extends unknown[] = unknown[]> {
  connect(callback: (...values: Arguments) => void): void
  disconnect(callback: (...values: Arguments) => void): void
}

interface QtGlobals {
  qt?: { webChannelTransport?: unknown }
  /** An embedded page finds its container's window here. */
  rawWindow?: { channel?: { objects: Record<string, unknown> } }
}

/**
 * Opens the page's one web channel and answers its objects. A second channel would take over the transport's
 * message handler and leave the first unanswered, so every caller shares this opening. A failed one may be tried again.
 */
export const openQtChannel = once(connect)

/** The object under which the Qt host publishes its operations; undefined when the channel lacks it. */
export async function openQtHost(): Promise<QtHostObject | undefined> {
  const objects = await openQtChannel()
  return objects.CoreId as QtHostObject | undefined
}

async function connect(): Promise<Record<string, unknown>> {
  const { qt, rawWindow } = globalThis as QtGlobals
  if (!qt && rawWindow?.channel) return rawWindow.channel.objects
  const transport = qt?.webChannelTransport
  if (!transport) throw new Error('The Qt host offers no qt.webChannelTransport')
  return new Promise((resolve) => {
    const channel: QWebChannel = new QWebChannel(transport, () => {
      // The host finds the page's channel under this name.
      Object.assign(globalThis, { channel })
      resolve(channel.objects)
    })
  })
}
