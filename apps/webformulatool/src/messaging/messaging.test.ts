/*
 * Runs real services over the native host's global and over document events, with the test playing
 * the peer. Covered are the queue before the host is ready, the matching of replies by `reqId`,
 * and the order of listeners.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { createWebService } from './index.ts'
import type { Message } from './Message.ts'

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
})

function receive(message: Partial<Message>): void {
  document.dispatchEvent(new CustomEvent('documentMessage', { detail: message }))
}

it('keeps messages for a host that is not ready yet, and sends them in order with their first ids', () => {
  const service = createWebService('webview')
  const ids = [service.send({ type: 'common.setType' }), service.send({ type: 'common.ready' })].map((message) => message!.headers.reqId)
  const received: Message[] = []
  // Setting the function fires the setter that `webviewMessager` has defined, which empties the
  // queue at once. The constructor's own question was queued first, hence its place ahead of the
  // two messages.
  window.tovinExtends!.sendAction = (text) => received.push(JSON.parse(text) as Message)
  expect(received.map(({ type }) => type)).toEqual(['common.requestFunctions', 'common.setType', 'common.ready'])
  expect(received.slice(1).map(({ headers }) => headers.reqId)).toEqual(ids)

  // `data` is nested twice because `fetchServices` gets the message's `data` and looks for
  // `data.body.functions` inside it.
  window.tovinExtends!.callback!(JSON.stringify({
    type: 'common.requestFunctions',
    headers: received[0]!.headers,
    data: { data: { body: { functions: ['common.ready'] } } },
  }))
  return vi.waitFor(() => expect(service.checkServiceAvailable('common.ready')).toBe(true))
})

describe('on the document, where the page hears itself', () => {
  it('does not take the question for its answer', async () => {
    // The listener is added after the sending but before `request` returns, so the next line
    // already reaches it.
    const reply = createWebService('documentEvent').request({ type: 'ask', headers: { reqId: '7' } })
    receive({ type: 'ask', headers: { reqId: '7' }, data: { answer: 42 } })
    expect(await reply).toEqual({ answer: 42 })
  })

  it('calls those who wait for this very message first, and answers with its id', () => {
    const service = createWebService('documentEvent')
    const heard: string[] = []
    service.on('common.ask', (data, context) => {
      heard.push(`all ${JSON.stringify(data)}`)
      // The service hears its own answer under the same type; without this check it would answer
      // itself endlessly.
      if (!data.answer) context.end({ data: { answer: 1 } })
    })
    service.on('common.ask', { callback: () => heard.push('this'), reqId: 'a', once: true })
    service.on('common.ask', { callback: () => heard.push('other'), reqId: 'b', once: true })
    receive({ type: 'common.ask', headers: { reqId: 'a' } })
    expect(heard).toEqual(['this', 'all {}', 'all {"answer":1}'])
  })
})
