import { expect, it, vi } from 'vitest'
import { commonUtils } from '../../shell/utils/commonUtils'
import { IframeMessageChannel, type ResourceSiteMessage } from './IframeMessageChannel'

const key = 'channel_of_a_test_'
const site = 'http://site.example'
const app = 'http://app.example'

function openChannel() {
  const postMessage = vi.fn()
  const frame = { postMessage } as unknown as Window
  const callback = vi.fn()
  const channel = new IframeMessageChannel({ iframe: { contentWindow: frame } as HTMLIFrameElement, sendUrl: site, originUrl: app, key, callback })
  const receive = (command: string, { from = frame, origin = site, source = app, code = 'success' } = {}) => {
    const text = commonUtils.encryption(JSON.stringify({ source, code, data: { command, data: {} } }), key)
    channel.handleEventListener({ data: text, source: from, origin } as unknown as MessageEvent)
  }
  const sent = () => postMessage.mock.calls.map(([text, target]) => {
    const { source, data } = JSON.parse(commonUtils.decryption(String(text), key)) as ResourceSiteMessage
    return [data.command, source, target]
  })
  return { callback, receive, sent }
}

it('acknowledges a message before it is handled, and no acknowledgement', () => {
  const { callback, receive, sent } = openChannel()
  callback.mockImplementation(() => expect(sent()).toEqual([['received', site, site]]))
  receive('ready')
  expect(callback).toHaveBeenCalledExactlyOnceWith('ready', {})
  receive('received')
  expect(sent()).toHaveLength(1)
})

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
