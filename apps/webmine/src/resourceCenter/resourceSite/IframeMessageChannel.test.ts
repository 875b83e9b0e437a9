/*
 * Feeds an `IframeMessageChannel` encrypted messages and checks which ones it acknowledges, passes
 * on or drops. The frame is a stub with a mocked `postMessage`, and messages go straight to
 * `handleEventListener`, so no window listener takes part.
 */
import { expect, it, vi } from 'vitest'
import { commonUtils } from '../../shell/utils/commonUtils'
import { IframeMessageChannel, type ResourceSiteMessage } from './IframeMessageChannel'

const key = 'channel_of_a_test_'
const site = 'http://site.example'
const app = 'http://app.example'

function openChannel(originUrls: (string | undefined)[] = [app]) {
  const postMessage = vi.fn()
  const frame = { postMessage } as unknown as Window
  const callback = vi.fn()
  const channel = new IframeMessageChannel({ iframe: { contentWindow: frame } as HTMLIFrameElement, sendUrl: site, originUrls, key, callback })
  const receive = (command: string, message: { from?: Window; origin?: string; source?: string; code?: string } = {}) => {
    // The default `source` comes from the spread because a destructuring default would also
    // replace an explicit `undefined`. The test of messages that name nobody depends on it staying
    // undefined.
    const { from = frame, origin = site, source, code = 'success' } = { source: app, ...message }
    const text = commonUtils.encryption(JSON.stringify({ source, code, data: { command, data: {} } }), key)
    channel.handleEventListener({ data: text, source: from, origin } as unknown as MessageEvent)
  }
  // Decrypts everything posted so far into command, named origin and target origin.
  const sent = () => postMessage.mock.calls.map(([text, target]) => {
    const { source, data } = JSON.parse(commonUtils.decryption(String(text), key)) as ResourceSiteMessage
    return [data.command, source, target]
  })
  return { callback, receive, sent }
}

it('acknowledges a message before it is handled, and no acknowledgement', () => {
  const { callback, receive, sent } = openChannel()
  // The expectation runs inside the callback, so it sees what had been sent at that moment: the
  // acknowledgement must already be there.
  callback.mockImplementation(() => expect(sent()).toEqual([['received', site, site]]))
  receive('ready')
  expect(callback).toHaveBeenCalledExactlyOnceWith('ready', {})
  receive('received')
  // Still the one answer to "ready"; "received" has added none.
  expect(sent()).toHaveLength(1)
})

it('takes a message that names nobody only where the app has no origin of its own', () => {
  // With `[app]` alone the message is dropped; `undefined` in the list lets it through once.
  for (const [originUrls, count] of [[[app], 0], [[app, undefined], 1]] as const) {
    const { callback, receive } = openChannel([...originUrls])
    receive('ready', { source: undefined })
    expect(callback).toHaveBeenCalledTimes(count)
  }
})

// Each row spoils one property of a message that would otherwise be accepted, so each check is
// proved separately. A dropped message may not be acknowledged either.
it.each([
  ['from another window', { from: window }],
  ['of another origin', { origin: app }],
  ['for somebody else', { source: site }],
  ['about a failure', { code: 'error' }],
])('drops a message %s', (_what, message) => {
  const { callback, receive, sent } = openChannel()
  receive('ready', message)
  expect(sent()).toEqual([])
  expect(callback).not.toHaveBeenCalled()
})
